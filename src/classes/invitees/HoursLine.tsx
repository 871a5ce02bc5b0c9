import { View } from 'react-native';
import { InfoPopover, layout, Text } from '@/widgets';

type Hours = {
  totalHours?: number | null;
  completedHours?: number | null;
  completedHoursFree?: number | null;
};

export const hoursText = ({ totalHours, completedHours, completedHoursFree }: Hours) =>
  totalHours
    ? `${completedHours ?? 0} of ${totalHours} hours completed`
    : `${completedHoursFree ?? 0} hours completed`;

/** How far a student has come. It may hold a button, so keep it out of a row's own touch area. */
export function HoursLine({ student }: { student: Hours }) {
  const text = student.totalHours ? hoursText(student) : `${hoursText(student)} - No payment`;
  const line = (
    <Text variant="caption" tone="muted" style={layout.shrink}>
      {text}
    </Text>
  );
  if (student.totalHours) return line;
  return (
    <View style={layout.row}>
      <InfoPopover
        label={text}
        text="This Student has not made a payment via Brivolo"
        size={16}
        style={[layout.shrink, { minHeight: 28 }]}
      >
        {line}
      </InfoPopover>
    </View>
  );
}
