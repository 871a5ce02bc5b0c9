import { useMemo, useRef, useState } from 'react';
import { useTyping } from '@/platform/common/halfTyped';
import { loadCurrentTimezone, loadMembership } from '@/services/account/api';
import type { AccountZone } from '@/services/dates/accountClock';
import { useLatest } from '@/services/hooks/useLatest';
import { useLoaded } from '@/services/hooks/useLoaded';
import { inBackground } from '@/services/log';
import { useNews } from '@/services/news';
import { loadCourses } from '../api';
import type { Invitee } from '../invitees/invitees';
import { loadRoundedHours, loadTimezones } from './api';
import { type ClassForm, type ClassTimes, roundedHoursRequest, timesFrom, withEndAlong } from './classForm';
import { ruleByOtherClock, ruleMovedTo } from './repeat';

export type FormChoices = ReturnType<typeof useFormChoices>;
export type ClassFormState = ReturnType<typeof useClassForm>;

/** What both forms ask of the server as their screen opens. */
export function useFormChoices() {
  const timezone = useLoaded(loadCurrentTimezone);
  const timezones = useLoaded(loadTimezones);
  // A plan may be bought from the form.
  const membership = useNews(useLoaded(loadMembership), 'account news');
  const courses = useLoaded(loadCourses).data ?? [];
  return { timezone, timezones, membership, courses, isPremium: Boolean(membership.data?.presentTier) };
}

export function useClassForm(first: () => ClassForm, firstHours: number | undefined) {
  const [entered, setForm] = useState(first);
  // From the rule as it was chosen, so that a day picked by mistake leaves no trace.
  const form = useMemo(() => ({ ...entered, rule: ruleMovedTo(entered.startDate, entered.rule) }), [entered]);
  useTyping(JSON.stringify(form));
  const [hours, setHours] = useState(firstHours);
  /** The end time that the provider has set. A later start may have moved the class's end on since. */
  const setEnd = useRef<string>(undefined);
  const begin = useLatest();
  const change = (fields: Partial<ClassForm>) => setForm((before) => ({ ...before, ...fields }));

  function changeTimes(changed: Partial<ClassTimes>) {
    setEnd.current = changed.endTime ?? setEnd.current;
    const { startDate, startTime, endDate, endTime } = form;
    const before = { startDate, startTime, endDate, endTime };
    const times = withEndAlong(before, changed, endTime === setEnd.current);
    change(times);
    const isLatest = begin();
    const counted = loadRoundedHours(roundedHoursRequest(times));
    inBackground(
      counted.then((count) => isLatest() && setHours(count)),
      'Counting the hours of a class',
    );
  }

  /** The class and its series stay when they are. The account's clock was that of `zoneBefore`. */
  function changeClock(zoneBefore: AccountZone) {
    const times = timesFrom(zoneBefore, form);
    const last = timesFrom(zoneBefore, { ...form, startDate: form.rule.endDate });
    if (form.endTime === setEnd.current) setEnd.current = times.endTime;
    change({ ...times, rule: ruleByOtherClock(form.rule, times.startDate, last.startDate) });
  }

  /** Works on the list as it is by then: a reply may come after further changes. */
  const changeInvitees = (next: (invitees: Invitee[]) => Invitee[]) =>
    setForm((before) => ({ ...before, invitees: next(before.invitees) }));

  const invite = (invitee: Invitee) => changeInvitees((invitees) => [...invitees, invitee]);

  return { form, hours, change, changeTimes, changeClock, changeInvitees, invite };
}
