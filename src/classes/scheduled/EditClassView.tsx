import { useState } from 'react';
import { View } from 'react-native';
import type { RouteParams } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Button, ErrorLine, FormFooter, FormPage, layout, Text, TopBar, WhiteButton } from '@/widgets';
import { ClassFormFrame } from '../form/ClassFormFrame';
import { RepeatField } from '../form/RepeatField';
import { UnlimitedFields } from '../form/UnlimitedFields';
import { type FormChoices, useClassForm } from '../form/useClassForm';
import { WhenFields } from '../form/WhenFields';
import { InviteeList } from '../invitees/InviteeList';
import { InviteeSearch } from '../invitees/InviteeSearch';
import { ClassTitleLine } from '../parts/ClassTitleLine';
import type { ClassDetails } from './api';
import { CancelConfirmation, ScopeDialog } from './changeDialogs';
import { formOf } from './scheduledClass';
import { useRescheduling } from './useRescheduling';

type Props = {
  params: RouteParams['NewClassScheduleEditModal'];
  details: ClassDetails;
  choices: FormChoices;
  reload: () => void;
};

export function EditClassView({ params, details, choices, reload }: Props) {
  const close = useCloseScreen();
  const state = useClassForm(() => formOf(details), details.hours);
  const { form, change, invite } = state;
  const [savedTitle, setSavedTitle] = useState(form.title);
  const { begin, question, dialog, cancels, error, ...saving } = useRescheduling(params, details, form);
  // After a failed change of the time zone, the form's times may still be those of the old one.
  const isClockAwaited = choices.timezone.status === 'ready' && choices.timezone.answers === undefined;
  const refuseRemoval = () => saving.setError('You cannot delete a student');

  return (
    <ClassFormFrame invite={invite}>
      {(addStudent) => (
        <>
          <TopBar title="Edit Class Schedule" onClose={close} />
          <FormPage>
            <WhenFields state={state} choices={choices} onZoneChange={reload} />
            <UnlimitedFields
              state={state}
              choices={choices}
              scheduled={{ wasUnlimited: Boolean(details.unlimitedClassEnabled), savedTitle }}
            />
            <RepeatField state={state} isScheduled />
            {form.isUnlimited ? null : (
              <ClassTitleLine
                sessionId={params.courseSessionId}
                savedTitle={savedTitle}
                title={form.title}
                onChange={(title) => change({ title })}
                onSaved={setSavedTitle}
                onCancel={() => change({ title: savedTitle })}
              />
            )}
            <InviteeSearch
              heading="Invite Students"
              placeholder="Search by Student or Batch Name"
              onInvite={invite}
              onAddStudent={addStudent}
            />
            <InviteeList
              isScheduled
              invitees={form.invitees}
              change={state.changeInvitees}
              refuseRemoval={details.isZoomMeetingIdAssociated ? refuseRemoval : undefined}
            />
            <Text variant="note" tone="muted">
              Note - Students will be notified of this change.
            </Text>
            <FormFooter>
              {error ? <ErrorLine message={error} /> : null}
              <View style={layout.buttons}>
                <Button
                  onPress={() => begin(false)}
                  isSubmitting={saving.isSaving || isClockAwaited}
                  containerStyle={layout.button}
                >
                  Change
                </Button>
                <WhiteButton onPress={() => begin(true)} containerStyle={layout.button}>
                  Cancel this class
                </WhiteButton>
              </View>
            </FormFooter>
          </FormPage>
          {question === 'scope' ? (
            <ScopeDialog {...dialog} cancels={cancels} scope={saving.scope} onChoose={saving.setScope} />
          ) : null}
          {question === 'confirmation' ? <CancelConfirmation {...dialog} /> : null}
        </>
      )}
    </ClassFormFrame>
  );
}
