import { View } from 'react-native';
import { useReferralReward } from '@/services/account/storedAccount';
import { navigate } from '@/services/navigation/NavigationService';
import {
  AppModal,
  Button,
  ErrorLine,
  FormFooter,
  FormPage,
  LinkText,
  LoadFrame,
  layout,
  Text,
  TopBar,
  WhiteButton,
} from '@/widgets';
import { CourseField } from './CourseField';
import { GroupField } from './GroupField';
import { isFormFilled } from './newStudent';
import { ContactFields, FeeFields, JudgedField, LocationField } from './studentFields';
import { type NewStudentHost, useNewStudent } from './useNewStudent';

/** Registers a student whom the provider found elsewhere. It fills its host, or with `inModal` the screen. */
export function AddNewStudentForm({ inModal, ...host }: NewStudentHost & { inModal?: boolean }) {
  const form = useNewStudent(host);
  const { student, courses, problem } = form;
  const reward = useReferralReward();
  const close = () => host.hideStudentBlock();

  function openTerms() {
    close();
    navigate('ReferStudentsandEarn');
  }

  const page = (
    <View style={layout.screen}>
      <TopBar title="Add non-Brivolo Students to Teach" onClose={close} />
      <LoadFrame status={courses.status} message={courses.message} onRetry={courses.reload}>
        <FormPage>
          <Text variant="note" tone="muted">
            {`Brivolo offers free Online Tools to teach Students whom you find outside Brivolo. You also earn up to ₹${reward} per Student when these Students pay for any other classes via Brivolo.*`}
          </Text>
          <ContactFields form={form} />
          <LocationField form={form} />
          <FeeFields form={form} />
          <JudgedField name="course" form={form}>
            <CourseField
              courses={courses.data ?? []}
              course={student.course}
              isValid={!form.errors.course}
              onChoose={form.chooseCourse}
            />
          </JudgedField>
          <JudgedField name="group" form={form}>
            <GroupField
              courseId={student.course?.id}
              group={student.group}
              onChoose={(group) => form.change({ group })}
              newGroupLabel="Add New Batch"
              isValid={!form.errors.group}
            />
          </JudgedField>
          <Text variant="note" tone="muted">
            * For Terms & Conditions,{' '}
            <LinkText inline onPress={openTerms}>
              Visit Refer & Earn
            </LinkText>
          </Text>
          <FormFooter>
            {problem ? <ErrorLine message={problem} /> : null}
            <View style={layout.buttons}>
              <Button
                onPress={form.save}
                disabled={!isFormFilled(student)}
                isSubmitting={form.isSaving}
                containerStyle={layout.button}
              >
                Add Student
              </Button>
              <WhiteButton onPress={close} containerStyle={layout.button}>
                Cancel
              </WhiteButton>
            </View>
          </FormFooter>
        </FormPage>
      </LoadFrame>
    </View>
  );
  if (!inModal) return page;
  // The form's state stays out of the modal, whose contents go while another screen covers it.
  return (
    <AppModal visible placement="full" scrolls={false} label="Add Student">
      {page}
    </AppModal>
  );
}
