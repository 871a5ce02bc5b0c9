import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { studentCountText } from '@/services/textFormats';
import { Theme } from '@/theme';
import { CheckBox, layout, PersonAvatar, RadioButton, Text, TextBolder } from '@/widgets';
import { rowStyles } from '../parts/rowStyles';
import type { BatchChoice, StudentFilterData } from './api';

type Props = {
  offered: Partial<StudentFilterData>;
  chosen: unknown[];
  onChange: (chosen: unknown[]) => void;
};

const STATUSES = {
  PENDING_CLASSES: 'Pending Classes',
  COMPLETED_CLASSES: 'Completed Classes',
  PAYMENT_DUE: 'Payment Due',
  ARCHIVED: 'Archived Students',
};

export const statusChoices = ({ chosen, onChange }: Props) => [
  <View key="status" role="radiogroup" aria-label="Status">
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
  </View>,
];

export const batchChoices = ({ offered: { batchList = [] }, ...props }: Props) =>
  customCheckboxGroup(batchList, props, (batch) => <Batch {...batch} />);

export const courseChoices = ({ offered: { courseList = [] }, ...props }: Props) =>
  customCheckboxGroup(courseList, props, ({ label }) => (
    <Text variant="body" style={layout.fill}>
      {label}
    </Text>
  ));

const customCheckboxGroup = <Entry extends { id: number }>(
  entries: Entry[],
  { chosen, onChange }: Pick<Props, 'chosen' | 'onChange'>,
  draw: (entry: Entry) => ReactNode,
) =>
  entries.map((entry) => (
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
