import { useCallback, useState } from 'react';
import { clock } from '@/services/clock';
import { atMinute, hasClassEnded } from '@/services/dates/classTimes';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { navigate } from '@/services/navigation/NavigationService';
import { loadAvailability, loadCalendarEvents, loadLiveClasses } from '../api';
import { type CalendarEvent, isMasterClass } from '../records/CalendarEvent';
import { useNow } from '../timeline/useNow';
import { useFreshLoad } from '../week/useFreshLoad';
import { daysAfter, isSameDay, mondayOf, startOfDay, weekdayIndexOf, weekdayNameOf } from '../week/weeks';
import { correctAvailabilityData } from './correctAvailabilityData';

export type CalendarWeek = ReturnType<typeof useCalendarWeek>;

/** The selected day, what is loaded for it, and where it leads. What does not change with a swipe stays the same. */
export function useCalendarWeek() {
  const now = useNow();
  // `week` is the day by which the week was entered: a tap on another of its days keeps it.
  const [{ day, week }, select] = useState(() => entering(startOfDay(now)));

  const events = useFreshLoad(useCallback(() => loadCalendarEvents(day), [day]));
  const availability = useFreshLoad(
    useCallback(() => loadAvailability(week).then(correctAvailabilityData), [week]),
  );
  const liveClasses = useLoaded(loadLiveClasses);
  const availableTime = availability.data ?? {};
  const afterSaving = { refreshCalendarEvents: events.reload, getLiveClassEvents: liveClasses.reload };

  const addClass = useStableCallback((hour: number = clock.date().getHours()) => {
    const form = {
      selectedDate: day,
      weekDayName: weekdayNameOf(day),
      currentDateIndex: weekdayIndexOf(day),
      eventStart: atMinute(day, hour * 60),
      eventEnd: atMinute(day, (hour + 1) * 60),
      showInviteStudentsBlock: true,
    };
    navigate('NewClassScheduleModal', { ...form, ...afterSaving });
  });

  const openEvent = useStableCallback((event: CalendarEvent) => {
    const { courseSessionId, startTime } = event;
    const isPastClass = hasClassEnded(event);
    if (isMasterClass(event)) return navigate('MasterClassView', { event, isPastClass });
    if (isPastClass) return navigate('ConductedClassView', { sessionId: courseSessionId });
    const session = {
      courseSessionId,
      startTime,
      isTrialBooked: Boolean(event.trailClass && event.attendeeCount),
      liveClassEvents: liveClasses.data ?? {},
    };
    navigate('NewClassScheduleEditModal', { ...session, ...afterSaving });
  });

  const turnWeek = useCallback(
    (weeks: number) => select((before) => entering(daysAfter(before.day, 7 * weeks))),
    [],
  );
  const selectDay = useCallback((day: Date) => select(({ week }) => ({ day, week })), []);
  const openAvailability = useStableCallback(() =>
    navigate('DemoAvailability', { availableTime, refreshAvailability: availability.reload }),
  );

  return {
    now,
    day,
    events,
    availableTime,
    /** After a swipe the present week is near enough. */
    isAwayFromToday: day === week ? !isSameDay(mondayOf(day), mondayOf(now)) : !isSameDay(day, now),
    selectDay,
    turnWeek,
    scrollToToday: () => select(entering(startOfDay(clock.date()))),
    addClass,
    openEvent,
    openAvailability,
  };
}

const entering = (day: Date) => ({ day, week: day });
