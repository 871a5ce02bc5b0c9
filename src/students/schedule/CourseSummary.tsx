import { ProgressHeader } from '../parts/ProgressHeader';
import { CompletedHours } from '../parts/studentLines';
import { progressOf } from '../parts/studentTexts';
import type { StudentCourseSummary } from './api';

const BILLING: Record<string, string | undefined> = { Hours: 'Hourly', Months: 'Monthly' };

export function CourseSummary({
  summary,
  onSchedule,
}: {
  summary: StudentCourseSummary;
  onSchedule: () => void;
}) {
  const { classesCompleted = 0, totalClasses, durationType = '' } = summary;
  return (
    <ProgressHeader
      title={BILLING[durationType] ?? durationType}
      progress={progressOf(classesCompleted, totalClasses)}
      link={summary.isStudentDeletedOrClosed ? undefined : { label: 'Schedule Class', onPress: onSchedule }}
    >
      <CompletedHours completed={classesCompleted} paid={totalClasses} hasNoneLeft={summary.zeroPaidHours} />
    </ProgressHeader>
  );
}
