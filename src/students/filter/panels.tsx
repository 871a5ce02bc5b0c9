import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStoreField } from '@/services/store/hooks';
import { studentCountText } from '@/services/textFormats';
import { Theme } from '@/theme';
import { CheckBox, layout, PersonAvatar, RadioButton, Text, TextBolder } from '@/widgets';
import { rowStyles } from '../parts/rowStyles';
import type { BatchChoice, StudentFilterData } from './api';

type Props = { chosen: unknown[]; onChange: (chosen: unknown[]) => void };

const STATUSES = {
  PENDING_CLASSES: 'Pending Classes',
  COMPLETED_CLASSES: 'Completed Classes',
  PAYMENT_DUE: 'Payment Due',
  ARCHIVED: 'Archived Students',
};

const useChoices = (): Partial<StudentFilterData> => useStoreField('studentFilterData');

export function StatusPanel({ chosen, onChange }: Props) {
  return (
    <View role="radiogroup" aria-label="Status">
      {Object.entries(STATUSES).map(([code, label]) => (
        <RadioButton
          key={code}
          placement="right"
          checked={chosen[0] === code}
          onPress={() => onChange([code])}
          containerStyle={[rowStyles.line, styles.choice]}
        >
          {label}
        </RadioButton>
      ))}
    </View>
  );
}

export function BatchesPanel(props: Props) {
  const { batchList = [] } = useChoices();
  return <CustomCheckboxGroup {...props} entries={batchList} draw={(batch) => <Batch {...batch} />} />;
}

export function CoursesPanel(props: Props) {
  const { courseList = [] } = useChoices();
  return (
    <CustomCheckboxGroup
      {...props}
      entries={courseList}
      draw={({ label }) => (
        <Text variant="body" style={layout.fill}>
          {label}
        </Text>
      )}
    />
  );
}

type GroupProps<Entry> = Props & { entries: Entry[]; draw: (entry: Entry) => ReactNode };

function CustomCheckboxGroup<Entry extends { id: number }>({
  entries,
  draw,
  chosen,
  onChange,
}: GroupProps<Entry>) {
  return entries.map((entry) => (
    <CheckBox
      key={entry.id}
      checkboxPosition="RIGHT"
      checked={chosen.includes(entry.id)}
      onPress={(isTicked) =>
        onChange(isTicked ? [...chosen, entry.id] : chosen.filter((id) => id !== entry.id))
      }
      containerStyle={[rowStyles.line, styles.choice]}
    >
      {draw(entry)}
    </CheckBox>
  ));
}

function Batch({ batchName, batchColour, courseName, studentCount = 0 }: BatchChoice) {
  return (
    <>
      <PersonAvatar isBatch imageUrl={batchColour} />
      <View style={layout.fill}>
        <TextBolder variant="body">{batchName}</TextBolder>
        <Text numberOfLines={1} variant="caption" tone="muted">
          {courseName}
        </Text>
        <Text variant="caption">{studentCountText(studentCount)}</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({ choice: { minHeight: 52, paddingVertical: Theme.SPACE_MEDIUM } });
