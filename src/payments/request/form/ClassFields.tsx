import { StyleSheet, View } from 'react-native';
import {
  figureField,
  InfoPopover,
  Input,
  Labelled,
  NoticeStrip,
  SelectField,
  Text,
  TextBolder,
} from '@/widgets';
import type { FeeProposal } from '../FeeProposal';
import { USUAL_HOURS } from '../feeChecks';
import { type ChargeType, PRICE_LABELS, whole } from '../feeForm';
import { EitherField, type FormProps } from './fields';

const CHARGE_TYPES = (Object.keys(PRICE_LABELS) as ChargeType[]).map((value) => ({ label: value, value }));

/** What kind of classes the fee is for, and how it is charged. */
export function ClassFields({ proposal, form, change }: FormProps & { proposal: FeeProposal }) {
  const { courseList = [], previousChargeType } = proposal;
  return (
    <>
      <EitherField
        label="Type of Class"
        choices={['1-on-1 Class', 'Group Class']}
        isSecond={form.isGroupClass}
        onChange={(isGroupClass) => change({ isGroupClass })}
      />
      {form.isGroupClass ? (
        <Labelled label="Maximum Students in a class">
          <Input
            aria-label="Maximum Students in a class"
            {...figureField(form.groupSize, (groupSize) => change({ groupSize }))}
            keyboardType="number-pad"
          />
        </Labelled>
      ) : null}
      <Labelled label="Class fees for">
        <SelectField
          label="Class fees for"
          options={courseList.map(({ courseName = '', topicId }) => ({ label: courseName, value: topicId }))}
          value={form.topicId}
          onChange={(topicId) => change({ topicId })}
        />
      </Labelled>
      <Labelled label="How do you charge?">
        {previousChargeType ? (
          <TextBolder variant="subtitle">{form.chargeType}</TextBolder>
        ) : (
          <SelectField
            label="How do you charge?"
            placeholder="Please select pricing type"
            options={CHARGE_TYPES}
            value={form.chargeType}
            onChange={(chargeType) => change({ chargeType })}
          />
        )}
      </Labelled>
    </>
  );
}

export function HoursField({ form, change, fault }: FormProps & { fault: string | undefined }) {
  return (
    <View>
      <View style={styles.label}>
        <TextBolder variant="body">Number of Hours</TextBolder>
        <InfoPopover
          label="How hours are counted"
          style={styles.about}
          text="Each class is rounded to the nearest hour or quarter-hour when calculating the number of hours for a class. For example, if you conduct a 50 minute class, it will be considered as a 0.75 hour (45min) class."
        />
      </View>
      <Input aria-label="Number of Hours" {...figureField(form.hours, (hours) => change({ hours }))} />
      {fault ? (
        <Text variant="note" tone="error" style={styles.below}>
          {fault}
        </Text>
      ) : whole(form.hours) > USUAL_HOURS ? (
        <NoticeStrip kind="trouble" role="alert" style={styles.below}>
          {'The number of hours seem higher than normal.\nAre you sure?'}
        </NoticeStrip>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center' },
  // The field stands as near as those under a plain label.
  about: { minHeight: 28 },
  below: { marginTop: 8 },
});
