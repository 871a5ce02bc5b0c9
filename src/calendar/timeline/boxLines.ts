import { type DaySpan, minuteText } from '@/services/dates/classTimes';
import { studentCountText } from '@/services/textFormats';
import { type CalendarEvent, isMasterClass } from '../records/CalendarEvent';

export type BoxLine = {
  text: string;
  /** A `subject` is bold, and keeps its colour in a past box. */
  kind: 'bold' | 'smallBold' | 'subject' | 'plain' | 'times';
  /** Follows the text behind a dot. */
  aside?: string;
  isUnlimited?: boolean;
};

const ONE_TO_ONE_DEMO = '1-1 Demo Class';

const bold = (text = ''): BoxLine => ({ text, kind: 'bold' });
const plain = (text = ''): BoxLine => ({ text, kind: 'plain' });

function timesOf({ start, end }: DaySpan): BoxLine {
  return { text: `${minuteText(start, 'h:mma')} - ${minuteText(end, 'h:mma')}`, kind: 'times' };
}

export const availabilityLines = (span: DaySpan) => [bold('Available For Demo'), timesOf(span)];

export const eventLines = (event: CalendarEvent, span: DaySpan) =>
  linesOf(event, timesOf(span)).filter(({ text }) => text !== '');

function linesOf(event: CalendarEvent, times: BoxLine): BoxLine[] {
  const { attendeeCount = 0, unlimitedClassEnabled: isUnlimited } = event;
  if (isMasterClass(event)) return [bold(event.categoryName), plain(`${attendeeCount} students`), times];

  if (event.isGroupDemoClass) {
    const title = `Demo Class - ${event.goupDemoCategoryName ?? ''}`;
    const taken = (seats = 0) => `${attendeeCount} of ${seats} students`;
    if (event.classDuration === 30) {
      return [
        { text: title, kind: 'smallBold' },
        { ...times, aside: taken(event.maxAttendeeCount) },
      ];
    }
    return [
      bold(title),
      plain(taken(isUnlimited ? event.maxStudentCountForUnlimitedClass : event.maxAttendeeCount)),
      times,
    ];
  }

  const batches = Object.entries(event.batchAttendees ?? {});
  if (batches.length > 0) {
    const listed = batches
      .map(([name, members]) => `${name} (${studentCountText(members.length)})`)
      .join(',');
    const course = batches[0]?.[1][0]?.courseName ?? event.categoryName;
    return [
      bold(course),
      times,
      plain(attendeeCount > 0 ? `${listed} + ${studentCountText(attendeeCount)}` : listed),
    ];
  }

  const isBooked = attendeeCount > 0;
  return [
    bold(event.trailClass && !isBooked ? ONE_TO_ONE_DEMO : ''),
    { text: event.categoryName ?? '', kind: 'subject' },
    plain(event.trailClass && isBooked ? ONE_TO_ONE_DEMO : ''),
    plain(isBooked ? event.studentNamelist : ''),
    { ...times, isUnlimited },
    plain(event.isStudentEvent ? 'Student is Busy' : ''),
  ];
}
