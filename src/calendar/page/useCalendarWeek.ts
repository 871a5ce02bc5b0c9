import { useCallback, useEffect, useMemo, useState } from 'react';
import { knowAccountZone } from '@/services/account/api';
import { clock } from '@/services/clock';
import { accountDate } from '@/services/dates/accountClock';
import { atMinute, hasClassEnded } from '@/services/dates/classTimes';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { inBackground } from '@/services/log';
import { demoToShow } from '@/services/navigation/demoToShow';
import { navigate } from '@/services/navigation/NavigationService';
import type { Id } from '@/services/navigation/routes';
import { useNews } from '@/services/news';
import { loadAvailability, loadCalendarEvents, loadDemoTime } from '../api';
import { type CalendarEvent, isMasterClass } from '../records/CalendarEvent';
import { useNow } from '../timeline/useNow';
import { openDemoAvailability } from '../ways';
import { daysAfter, isSameDay, mondayOf, startOfDay } from '../week/weeks';
import { correctAvailabilityData } from './correctAvailabilityData';

export type CalendarWeek = ReturnType<typeof useCalendarWeek>;

/** The selected day, what is loaded for it, and where it leads. What does not change with a swipe stays the same. */
export function useCalendarWeek(demoOf: Id | undefined) {
  const now = useNow();
  const today = startOfDay(now).getTime();
  const present = useMemo(() => new Date(today), [today]);
  // Until the provider chooses, the calendar moves on with the days.
  const [chosen, choose] = useState<{ day: Date; demoTime?: Date; demoShownAt?: number }>();
  const day = chosen?.day ?? present;

  const events = useNews(useLoaded(() => loadCalendarEvents(day), day.getTime()));
  // Only the provider changes it, and never on this page.
  const availability = useLoaded(
    () => loadAvailability(day).then(correctAvailabilityData),
    mondayOf(day).getTime(),
  );

  const addClass = useStableCallback((hour: number = accountDate().getHours()) => {
    navigate('NewClassScheduleModal', {
      selectedDate: day,
      eventStart: atMinute(day, hour * 60),
      eventEnd: atMinute(day, (hour + 1) * 60),
      showInviteStudentsBlock: true,
    });
  });

  const openEvent = useStableCallback((event: CalendarEvent) => {
    const { courseSessionId, startTime } = event;
    const isPastClass = hasClassEnded(event);
    if (isMasterClass(event)) return navigate('MasterClassView', { event, isPastClass });
    if (isPastClass) return navigate('ConductedClassView', { sessionId: courseSessionId });
    navigate('NewClassScheduleEditModal', {
      courseSessionId,
      startTime,
      isTrialBooked: Boolean(event.trailClass && event.attendeeCount),
    });
  });

  const turnWeek = useStableCallback((weeks: number) =>
    choose((before) => ({ day: daysAfter(before?.day ?? present, 7 * weeks) })),
  );
  const selectDay = useCallback((day: Date) => choose({ day }), []);
  const showDemo = useStableCallback(async (enquiryId: Id) => {
    const [time] = await Promise.all([loadDemoTime(enquiryId), knowAccountZone()]);
    if (!time) return;
    const demoTime = accountDate(time);
    const shown = { day: startOfDay(demoTime), demoTime, demoShownAt: clock.moment() };
    // Unless the provider has gone to another day meanwhile.
    choose((latest) => (latest === chosen ? shown : latest));
  });
  useEffect(() => {
    const show = (enquiryId: Id) => inBackground(showDemo(enquiryId), 'Looking for a demo');
    if (demoOf) show(demoOf);
    return demoToShow.listen(({ enquiryId }) => show(enquiryId));
  }, [showDemo, demoOf]);

  return {
    now,
    day,
    /** Of the demo for which this day was opened. */
    demoTime: chosen?.demoTime,
    demoShownAt: chosen?.demoShownAt,
    events,
    reload: () => Promise.all([events.reload(), availability.reload()]),
    availableTime: availability.data ?? {},
    isAwayFromToday: !isSameDay(day, now),
    selectDay,
    turnWeek,
    scrollToToday: () => choose(undefined),
    addClass,
    openEvent,
    openAvailability: openDemoAvailability,
  };
}
