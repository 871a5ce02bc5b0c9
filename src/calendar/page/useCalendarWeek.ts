import { useCallback, useMemo, useState } from 'react';
import { accountDate } from '@/services/dates/accountClock';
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
  const today = startOfDay(now).getTime();
  const present = useMemo(() => entering(new Date(today)), [today]);
  // Until the provider chooses, the calendar moves on with the days.
  const [chosen, choose] = useState<ShownDay>();
  const { day, week } = chosen ?? present;

  const events = useFreshLoad(useCallback(() => loadCalendarEvents(day), [day]));
  const availability = useFreshLoad(
    useCallback(() => loadAvailability(week).then(correctAvailabilityData), [week]),
  );
  const liveClasses = useLoaded(loadLiveClasses);
  const availableTime = availability.data ?? {};
  const afterSaving = { refreshCalendarEvents: events.reload, getLiveClassEvents: liveClasses.reload };

  const addClass = useStableCallback((hour: number = accountDate().getHours()) => {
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

  const turnWeek = useStableCallback((weeks: number) =>
    choose((before = present) => entering(daysAfter(before.day, 7 * weeks))),
  );
  const selectDay = useStableCallback((day: Date) => choose(({ week } = present) => ({ day, week })));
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
    scrollToToday: () => choose(undefined),
    addClass,
    openEvent,
    openAvailability,
  };
}

/** `week` is the day by which the week was entered: a tap on another of its days keeps it. */
type ShownDay = { day: Date; week: Date };

const entering = (day: Date): ShownDay => ({ day, week: day });
