import { useState } from 'react';
import { View } from 'react-native';
import { GroupField, JudgedField, LocationField, PhoneAndEmailFields, useToldErrors } from '@/classes';
import { loadCountries } from '@/services/account/api';
import { localNumber, phoneCountryOf } from '@/services/account/phoneCountry';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import {
  ButtonFullWidth,
  ErrorLine,
  FormFooter,
  FormPage,
  Labelled,
  LoadFrame,
  layout,
  Text,
  TopBar,
} from '@/widgets';
import { removeStudents } from '../groups/api';
import { loadSavedStudent, type SavedStudent, saveStudent } from './api';
import {
  type EditedStudent,
  editedOf,
  errorsOf,
  firstCountryOf,
  groupInPlace,
  isFormFilled,
  saveRecordOf,
} from './editedStudent';

type Props = ScreenProps<'EditStudentPage'>;

export function EditStudentPage({ params }: Props) {
  const {
    data: saved,
    status,
    message,
    reload,
  } = useLoaded(() => loadSavedStudent(params.enquiryItem?.attendeeId));
  const close = useCloseScreen();
  return (
    <View style={layout.screen}>
      <TopBar title="Edit student details" onClose={close} />
      <LoadFrame status={status} message={message} onRetry={reload}>
        {saved ? <StudentForm saved={saved} params={params} /> : null}
      </LoadFrame>
    </View>
  );
}

function StudentForm({ saved, params }: Props & { saved: SavedStudent }) {
  const countries = useLoaded(loadCountries).data;
  const [changes, setChanges] = useState<Partial<EditedStudent>>({});
  const student = { ...editedOf(saved), ...changes };
  const [chosenCountryId, setCountryId] = useState<number>();
  const close = useCloseScreen();
  const countryId = chosenCountryId ?? firstCountryOf(saved, countries);
  const phoneCountry = phoneCountryOf(countries, countryId);
  const { judge, ...judged } = useToldErrors(errorsOf(saved, student, phoneCountry));
  const change = (fields: Partial<EditedStudent>) => setChanges((before) => ({ ...before, ...fields }));

  const [save, isSaving] = useSubmitOnce(async () => {
    if (!isFormFilled(saved, student) || !judge()) return;
    const { attendeeId = '' } = params.enquiryItem ?? {};
    // The whole record is sent, and another phone may have changed it since it was loaded.
    const latest = await loadSavedStudent(attendeeId);
    const wanted = { ...editedOf(latest), ...changes };
    // A number that was not changed, masked or not, goes back as it came.
    const phone =
      wanted.phone === latest.contactNumber ? wanted.phone : localNumber(wanted.phone, phoneCountry);
    const group = groupInPlace(latest, wanted.group);
    await saveStudent({
      ...saveRecordOf(latest, { ...wanted, phone, group }),
      attendeeId,
      countryId: chosenCountryId ?? firstCountryOf(latest, countries),
    });
    // The save can name another group, but not none.
    if (latest.batchId && !group) await removeStudents(latest.batchId, [attendeeId]);
    params.updateStateOnBack?.();
    close();
  });

  const problem = Object.values(judged.errors)[0];
  const country = { options: countries?.countryList ?? [], value: countryId, onChange: setCountryId };
  const form = { ...judged, student, change, country };
  return (
    <FormPage>
      <Labelled label="Student's Name" isRequired>
        <Text variant="lead" tone="muted">
          {saved.name}
        </Text>
      </Labelled>
      {saved.showPhoneNumber ? <PhoneAndEmailFields form={form} /> : null}
      <LocationField form={form} />
      <Labelled label="Course">
        <Text variant="lead" tone="muted">
          {saved.topic?.name}
        </Text>
      </Labelled>
      <JudgedField name="group" form={form}>
        <GroupField
          courseId={saved.topic?.id}
          group={student.group}
          onChoose={(group) => change({ group })}
          newGroupLabel="Add New Group"
          isValid={!form.errors.group}
        />
      </JudgedField>
      <FormFooter>
        {problem ? <ErrorLine message={problem} /> : null}
        <ButtonFullWidth onPress={save} disabled={!isFormFilled(saved, student)} isSubmitting={isSaving}>
          SAVE
        </ButtonFullWidth>
      </FormFooter>
    </FormPage>
  );
}
