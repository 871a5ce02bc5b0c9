import { useState } from 'react';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import type { RouteParams } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { type ClassForm, changeRequest, problemOf, type Scope, standing } from '../form/classForm';
import { type ClassDetails, cancelClasses, rescheduleClasses } from './api';
import { questionBefore, seriesOf } from './scheduledClass';

/** Changing and cancelling: the question that comes first, the request, and what follows it. */
export function useRescheduling(
  params: RouteParams['NewClassScheduleEditModal'],
  details: ClassDetails,
  form: ClassForm,
) {
  const close = useCloseScreen();
  const [cancels, setCancels] = useState(false);
  const [question, setQuestion] = useState<ReturnType<typeof questionBefore>>();
  const [scope, setScope] = useState<Scope>();
  const [problem, setProblem] = useState<string>();
  const [error, setError] = useState<string>();

  const [save, isSaving] = useSubmitOnce(async (cancelClass: boolean) => {
    setQuestion(undefined);
    setCancels(cancelClass);
    // What the form holds by now is nothing to a class that is cancelled.
    const found = cancelClass ? undefined : problemOf(form);
    setProblem(found);
    setError(undefined);
    if (found) return;
    const request = changeRequest(form, { cancelClass, scope, series: seriesOf(details) });
    const send = cancelClass ? cancelClasses : rescheduleClasses;
    await send(details.event.courseSessionId, request, details.event);
    leave();
  }, useTellRefusalBy(setError));

  function leave() {
    if (params.isFromPopup) {
      params.refreshPopup?.();
      return close();
    }
    params.refreshCalendarEvents?.();
    close();
  }

  function begin(cancelClass: boolean) {
    if (isSaving) return;
    const first = questionBefore(details, form, cancelClass);
    if (!first) return save(cancelClass);
    setCancels(cancelClass);
    setScope(undefined);
    setQuestion(first);
  }

  const dialog = { details, onConfirm: () => save(cancels), onClose: () => setQuestion(undefined) };
  return {
    begin,
    question,
    dialog,
    cancels,
    scope,
    setScope,
    error: standing(problem, form) ?? error,
    setError,
    isSaving,
  };
}
