import { parseClassSpan } from '@/services/dates/classTimes';
import type { CalendarEvent } from '../records/CalendarEvent';

/** Counted from the left, and out of how many. */
export type Column = { place: number; count: number };
type Placed = Column & { event: CalendarEvent };

const rankOf = ({ event }: Placed) => (event.trailClass || event.isGroupDemoClass ? 0 : 1);

/**
 * Classes whose times overlap stand side by side: of two at one time, the second would else cover the first. A demo comes
 * first, where its message finds it in sight.
 */
export function inColumns(events: readonly CalendarEvent[]): Placed[] {
  const all = events.map((event): Placed => ({ event, place: 0, count: 1 }));
  const inOrder = all
    .flatMap((placed) => {
      const span = parseClassSpan(placed.event);
      return span ? { placed, ...span } : [];
    })
    .sort((one, other) => one.start - other.start || rankOf(one.placed) - rankOf(other.placed));

  let group: Placed[] = [];
  /** When the last class of each column is over. */
  let ends: number[] = [];
  for (const { placed, start, end } of inOrder) {
    if (ends.every((taken) => taken <= start)) [group, ends] = [[], []];
    const free = ends.findIndex((taken) => taken <= start);
    placed.place = free < 0 ? ends.length : free;
    ends[placed.place] = end;
    group.push(placed);
    for (const each of group) each.count = ends.length;
  }
  return all;
}
