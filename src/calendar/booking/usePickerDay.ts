import { useEffect, useRef, useState } from 'react';
import { accountDate } from '@/services/dates/accountClock';
import { parseClassTime } from '@/services/dates/classTimes';
import { useLoaded } from '@/services/hooks/useLoaded';
import { inBackground } from '@/services/log';
import type { Id } from '@/services/navigation/routes';
import { loadCalendarEvents } from '../api';
import { USUAL_DEMO_MINUTES } from '../availability/availabilityRules';
import type { CalendarEvent } from '../records/CalendarEvent';
import { minuteOfDay } from '../timeline/CalendarUtil';
import { isSameDay } from '../week/weeks';
import { loadDemoSlots, loadStudentEvents } from './api';
import { daysForSlots, daysFrom, type PickerDays } from './pickerDays';
import { busyTimesOn } from './slotFit';

export type PickedDemo = {
  enquiryId: Id | undefined;
  seekerMemberId: Id | null | undefined;
  /** The demo that is being moved. */
  sessionId: Id | null | undefined;
};

/** The highlighted day, with the times at which provider or student are busy on it. */
export function usePickerDay({ enquiryId, seekerMemberId, sessionId }: PickedDemo) {
  const [days, setDays] = useState(() => daysFrom(accountDate()));
  const [demoMinutes, setDemoMinutes] = useState(USUAL_DEMO_MINUTES);
  const hasChosen = useRef(false);

  useEffect(() => {
    const slots = loadDemoSlots(enquiryId, sessionId).then((reply) => {
      const opening = daysForSlots(reply, accountDate());
      if (!opening) return;
      if (reply.demoDuration && Object.keys(reply.slotData?.slotList ?? {}).length > 0)
        setDemoMinutes(reply.demoDuration);
      // A slow reply must not take away the day that the provider has chosen since.
      if (!hasChosen.current) setDays((before) => (isSameDay(before.day, opening.day) ? before : opening));
    });
    inBackground(slots, 'Loading the demo slots');
  }, [enquiryId, sessionId]);

  const { day } = days;
  const load = useLoaded(() => loadDay(day, seekerMemberId, sessionId), day.getTime());

  function choose(chosen: PickerDays | undefined) {
    if (!chosen) return;
    hasChosen.current = true;
    setDays(chosen);
  }

  return { days, choose, demoMinutes, load };
}

async function loadDay(day: Date, memberId: PickedDemo['seekerMemberId'], movedId: PickedDemo['sessionId']) {
  const entries = (await Promise.all([loadCalendarEvents(day), loadStudentEvents(day, memberId)])).flat();
  const isMoved = ({ courseSessionId }: CalendarEvent) => String(courseSessionId) === String(movedId);
  const others = entries.filter((entry) => !isMoved(entry));
  const movedStart = parseClassTime(entries.filter(isMoved).at(-1)?.startTime);
  return { busyTimes: busyTimesOn(day, others), firstStart: movedStart ?? minuteOfDay(accountDate()) + 1 };
}
