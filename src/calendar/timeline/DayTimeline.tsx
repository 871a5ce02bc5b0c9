import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { takesIdleSwipes } from '@/platform/device';
import { useTimers } from '@/services/clock';
import { type DaySpan, parseClassSpan } from '@/services/dates/classTimes';
import type { LoadStatus } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Theme } from '@/theme';
import { LoadFrame, layout, Spinner } from '@/widgets';
import type { CalendarEvent } from '../records/CalendarEvent';
import { isSameDay } from '../week/weeks';
import { CalendarEventBox } from './boxes';
import { DAY_HEIGHT, minuteOfDay, topOf } from './CalendarUtil';
import { HourLabels, HourRows } from './HourRows';
import { inColumns } from './inColumns';
import { useTouchPause } from './useTouchPause';

/** How far above the minute of interest the timeline begins, where it is high enough. */
const LEAD = 300;
/** What stays in sight around a span that is revealed. */
const MARGIN = 30;
/** More classes than this at one time have columns of a width that can be read, and scroll sideways. Others stay. */
const MOST_IN_SIGHT = 3;
const COLUMN_WIDTH = 100;
/** For a day that comes within so many milliseconds, a spinner would only flicker. */
const QUICK_ANSWER = 150;

export type TimelineHandle = { reveal(span: DaySpan): void };

type Props = {
  day: Date;
  now: Date;
  events?: readonly CalendarEvent[];
  onEventClick?: (event: CalendarEvent) => void;
  load: { status: LoadStatus; data?: unknown; message?: string; reload: () => unknown };
  /** Scrolled into view whenever a load is ready, unless the provider has scrolled the day meanwhile. */
  minuteOfInterest: number;
  /** Must stay the same from drawing to drawing. */
  onPressHour?: (hour: number) => void;
  /** Its height has changed, as when the class bar appears under it. */
  onResize?: () => void;
  /** Under the classes. */
  free?: ReactNode;
  /** Over the classes. It stays in sight when they scroll sideways. */
  children?: ReactNode;
  ref?: Ref<TimelineHandle>;
};

/** The 24 hours of one day. */
export function DayTimeline({
  day,
  now,
  events = [],
  onEventClick,
  load,
  minuteOfInterest,
  onPressHour,
  onResize,
  free,
  children,
  ref,
}: Props) {
  const scroll = useRef<ScrollView>(null);
  const across = useRef<ScrollView>(null);
  const scrolled = useRef(0);
  const placed = useRef(0);
  const [height, setHeight] = useState(0);

  const { whenFree, touches } = useTouchPause();

  function scrollTo(wanted: number) {
    scrolled.current = Math.max(Math.min(wanted, DAY_HEIGHT - height), 0);
    scroll.current?.scrollTo({ y: scrolled.current, animated: false });
  }
  const showInterest = useStableCallback(() => {
    scrollTo(topOf(minuteOfInterest) - Math.min(LEAD, Math.floor(height / 2)));
    placed.current = scrolled.current;
  });
  const dayChanged = useStableCallback(() => {
    const hasScrolledAway = Math.abs(scrolled.current - placed.current) > 1;
    if (!load.data) placed.current = scrolled.current;
    else if (!hasScrolledAway) whenFree(showInterest);
  });
  const resized = useStableCallback(() => onResize?.());
  const isMeasured = height > 0;
  // Also before the first answer, or the day would open at midnight and then jump.
  useEffect(() => void (isMeasured && whenFree(showInterest)), [isMeasured, whenFree, showInterest]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: for another day, and for each answer
  useEffect(dayChanged, [load.data, dayChanged]);
  useEffect(() => void (height > 0 && resized()), [height, resized]);

  const boxes = inColumns(events);
  const crowd = boxes.filter(({ count }) => count > MOST_IN_SIGHT);
  const columns = Math.max(0, ...crowd.map(({ count }) => count));
  const draw = (placed: (typeof boxes)[number]) => (
    <CalendarEventBox
      key={`${placed.event.isStudentEvent} ${placed.event.courseSessionId} ${placed.event.startTime}`}
      {...placed}
      now={now}
      onEventClick={onEventClick}
    />
  );
  const isCrowded = crowd.length > 0;
  // The demo for which the day was opened may stand behind many classes that begin earlier.
  const demo = crowd.find(
    ({ event }) => event.trailClass && parseClassSpan(event)?.start === minuteOfInterest,
  );
  const left = (demo?.place ?? 0) * COLUMN_WIDTH;
  // A phone would leave another day, or one that is no longer crowded, where it was scrolled to.
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each of both
  useEffect(() => across.current?.scrollTo({ x: left, animated: false }), [day, isCrowded]);

  useImperativeHandle(ref, () => ({
    reveal({ start, end }) {
      const y = Math.min(Math.max(scrolled.current, topOf(end) + MARGIN - height), topOf(start) - MARGIN);
      if (y !== scrolled.current) scrollTo(y);
    },
  }));

  return (
    // A covered screen measures as nothing in the browser.
    <View
      style={[styles.fill, !isMeasured && styles.unplaced]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height || height)}
      {...touches}
    >
      <ScrollView
        ref={scroll}
        testID="day-timeline"
        contentContainerStyle={styles.day}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => {
          scrolled.current = nativeEvent.contentOffset.y;
        }}
      >
        <HourLabels />
        <View style={layout.fill}>
          <ScrollView
            horizontal
            ref={across}
            scrollEnabled={isCrowded || !takesIdleSwipes()}
            alwaysBounceHorizontal={false}
            contentContainerStyle={[styles.hours, { minWidth: columns * COLUMN_WIDTH }]}
          >
            <HourRows onPressHour={onPressHour} />
            {free}
            {crowd.map((box) => draw({ ...box, count: columns }))}
          </ScrollView>
          {boxes.filter(({ count }) => count <= MOST_IN_SIGHT).map(draw)}
          {isSameDay(day, now) ? (
            <View testID="now-line" style={[styles.now, { top: topOf(minuteOfDay(now)) }]} />
          ) : null}
          {children}
        </View>
      </ScrollView>
      {load.status === 'loading' ? <LateSpinner /> : null}
      {load.status === 'failed' ? (
        <View style={styles.failed}>
          <LoadFrame status="failed" message={load.message} onRetry={load.reload} />
        </View>
      ) : null}
    </View>
  );
}

function LateSpinner() {
  const [isDue, setDue] = useState(false);
  const timers = useTimers();
  useEffect(() => timers.after(QUICK_ANSWER, () => setDue(true)), [timers]);
  return isDue ? <Spinner size={36} style={styles.loading} /> : null;
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: Theme.WHITE_COLOR },
  unplaced: { opacity: 0, pointerEvents: 'none' },
  day: { flexDirection: 'row' },
  hours: { flexGrow: 1, flexDirection: 'column' },
  now: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 2,
    backgroundColor: Theme.NEGETIVE_COLOR,
    pointerEvents: 'none',
  },
  loading: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  failed: { position: 'absolute', inset: 0, backgroundColor: Theme.WHITE_COLOR },
});
