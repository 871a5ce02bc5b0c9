import { clockText } from '@/services/dates/DateUtils';
import { classDay } from '../classTexts';
import { ClassFacts } from '../parts/ClassFacts';
import type { SessionEvent } from '../records';
import type { ConductedClassDetails } from './api';

type Props = { event: SessionEvent; details: ConductedClassDetails; timeZoneShort?: string };

export function HeldClassFacts({ event, details, timeZoneShort = '' }: Props) {
  const start = clockText(event.startTime, 'hh:mma');
  const { duration, attendeeData, sessionAttributeString } = details;
  return (
    <ClassFacts
      course={event.isGroupDemoClass ? event.goupDemoCategoryName : attendeeData?.[0]?.courseName}
      attributes={event.trailClass ? sessionAttributeString : undefined}
      day={classDay(event.date)}
      times={duration === undefined ? [start] : [`${start} ${timeZoneShort}`.trim(), `${duration} mins`]}
    />
  );
}
