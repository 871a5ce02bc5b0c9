import { useRef, useState } from 'react';
import { accountDate } from '@/services/dates/accountClock';
import { clockText, formatDate } from '@/services/dates/DateUtils';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { doneIfAccepted } from '@/services/network/changes';
import { tellClassChange } from '@/services/news';
import { settings } from '@/services/settings';
import { showSnackBarMessage } from '@/services/snackBar';
import {
  ArticleLink,
  Button,
  ErrorLine,
  FormFooter,
  FormPage,
  LabelledInput,
  LoadFrame,
  Text,
  TopBar,
} from '@/widgets';
import { readInvitee } from '../invitees/api';
import { InviteeList } from '../invitees/InviteeList';
import { InviteeSearch } from '../invitees/InviteeSearch';
import { AddTitlePrompt } from '../parts/ClassTitleLine';
import { scheduleClasses } from './api';
import { ClassFormFrame } from './ClassFormFrame';
import { blankForm, type ClassForm, newClassRequest, problemOf, standing } from './classForm';
import { findSavedClass, firstStartOf, type SentClass } from './findSavedClass';
import { RepeatField } from './RepeatField';
import { FORM_DATE, FORM_TIME } from './repeat';
import { UnlimitedFields } from './UnlimitedFields';
import { useClassForm, useFormChoices } from './useClassForm';
import { WhenFields } from './WhenFields';

type Params = ScreenProps<'NewClassScheduleModal'>['params'];

const SAVED_BEFORE = 'Your new class was saved without your last changes.';

export function NewClassScheduleModal({ params }: ScreenProps<'NewClassScheduleModal'>) {
  const close = useCloseScreen();
  const choices = useFormChoices();
  const state = useClassForm(() => proposedClass(params), 1);
  const { form, change, invite } = state;
  const { save, isSaving, error } = useSaving(form, params);
  const [showsTitleInput, setShowsTitleInput] = useState(false);
  const { status, message, reload } = choices.membership;

  const titleField = showsTitleInput ? (
    <LabelledInput label="Class Title" value={form.title} onChangeText={(title) => change({ title })} />
  ) : (
    <AddTitlePrompt onPress={() => setShowsTitleInput(true)} />
  );
  return (
    <ClassFormFrame invite={invite}>
      {(addStudent) => (
        <>
          <TopBar title="Add a New Class Schedule" onClose={close} />
          <LoadFrame status={status} message={message} onRetry={reload}>
            <FormPage>
              <Text variant="note" tone="muted">
                All Paid classes must be scheduled as per the{' '}
                <ArticleLink url={settings.PAID_CLASS_POLICY_ARTICLE}>
                  Brivolo Policy for Paid Classes.
                </ArticleLink>
              </Text>
              <WhenFields state={state} choices={choices} />
              <RepeatField state={state} />
              <UnlimitedFields state={state} choices={choices} />
              {form.isUnlimited ? null : titleField}
              {params.showInviteStudentsBlock ? (
                <InviteeSearch
                  heading={form.isUnlimited ? 'Invite Students (Optional)' : 'Invite Students'}
                  placeholder="Search for an existing Student or Batch Name"
                  onInvite={invite}
                  onAddStudent={addStudent}
                />
              ) : null}
              <InviteeList
                invitees={form.invitees}
                change={state.changeInvitees}
                keepsGroups={!params.showInviteStudentsBlock}
              />
              <FormFooter>
                {error ? <ErrorLine message={error} /> : null}
                <Button onPress={save} isSubmitting={isSaving}>
                  Save
                </Button>
              </FormFooter>
            </FormPage>
          </LoadFrame>
        </>
      )}
    </ClassFormFrame>
  );
}

function proposedClass({
  selectedDate = accountDate(),
  eventStart,
  eventEnd,
  attendeeItem,
}: Params): ClassForm {
  const invitee = readInvitee(attendeeItem);
  return {
    ...blankForm({
      startDate: formatDate(selectedDate, FORM_DATE),
      // An hour that begins at eleven at night ends on the next day.
      endDate: formatDate(eventEnd ?? selectedDate, FORM_DATE),
      startTime: formatDate(eventStart, FORM_TIME),
      endTime: formatDate(eventEnd, FORM_TIME),
    }),
    invitees: invitee ? [invitee] : [],
  };
}

function useSaving(form: ClassForm, { refreshCalendarEvents }: Params) {
  const close = useCloseScreen();
  const isInFront = useIsInFront();
  const [problem, setProblem] = useState<string>();
  const [refusal, setRefusal] = useState<string>();
  /** What was sent last, until its answer is there. */
  const unanswered = useRef<SentClass>(undefined);

  const [save, isSaving] = useSubmitOnce(async () => {
    const found = problemOf(form);
    setProblem(found);
    setRefusal(undefined);
    if (found) return;
    const sent = unanswered.current;
    const saved = sent && (await findSavedClass(sent));
    const startsAt = firstStartOf(form);
    const lacksChanges = saved !== undefined && (sent?.form !== form || sent.startsAt !== startsAt);
    unanswered.current = { form, startsAt };
    const reply = saved ? undefined : await scheduleClasses(newClassRequest(form));
    unanswered.current = undefined;
    doneIfAccepted(reply ?? { success: true }, tellClassChange);

    const made = saved ? { ...saved, sessionId: saved.courseSessionId } : reply?.data?.classesTimings?.[0];
    const first = isInFront() && made;
    refreshCalendarEvents?.();
    if (!first) {
      close();
      return lacksChanges && showSnackBarMessage('negetive', SAVED_BEFORE);
    }
    NavigationService.replace('NewClassScheduleEditModal', {
      isResult: true,
      lacksChanges,
      courseSessionId: first.sessionId,
      startTime: clockText(first.startTime, 'HH:mm A'),
      refreshCalendarEvents,
    });
  }, useTellRefusalBy(setRefusal));

  return { save, isSaving, error: standing(problem, form) ?? refusal };
}
