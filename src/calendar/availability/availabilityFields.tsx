import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { InfoPopover, Input, layout, RadioButton, Switch, Text, TextBolder } from '@/widgets';
import { DateTimeField } from '@/widgets/choices/DateTimeField';
import { studentCountOf, type Validity } from './availabilityRules';

const ALLOW_BOOKING = 'Allow potential Students to book a Demo Class on my Calendar';
const MOST_STUDENTS = 'Maximum number for Students allowed in one Demo Class';
const ADVISED_DEMOS = 10;

type SwitchProps = {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  /** Follows the sentence. */
  link?: ReactNode;
  /** The fields, which give way to a warning while the switch is off. */
  children: ReactNode;
};

export function AvailabilitySwitch({ isOn, onChange, link, children }: SwitchProps) {
  return (
    <>
      <View style={styles.row}>
        <TextBolder variant="body" style={layout.fill}>
          {ALLOW_BOOKING}
          {link ? <>. {link}</> : null}
        </TextBolder>
        <Switch controlled label={ALLOW_BOOKING} value={isOn} onValueChange={onChange} />
      </View>
      {isOn ? (
        children
      ) : (
        <Text variant="subtitle" tone="error">
          You will not receive any new Demo class requests from potential Students.
        </Text>
      )}
    </>
  );
}

type StudentsProps = { value: string; most: number; onChange: (typed: string) => void };

export function StudentsField({ value, most, onChange }: StudentsProps) {
  return (
    <View style={styles.field}>
      <Text variant="body">{MOST_STUDENTS}</Text>
      <Input
        aria-label={MOST_STUDENTS}
        placeholder="Enter the number of students"
        keyboardType="numeric"
        selectTextOnFocus
        value={value}
        onChangeText={onChange}
      />
      {studentCountOf(value) > most ? (
        <Text role="alert" variant="note" tone="error">
          Maximum of {most} students are allowed
        </Text>
      ) : null}
    </View>
  );
}

/** The last figure above 0, so that it does not jump to nothing while a field is being retyped. */
export function useMaxDemos(weeklyDemos: number) {
  const [maxDemos, setMaxDemos] = useState(0);
  if (weeklyDemos > 0 && weeklyDemos !== maxDemos) setMaxDemos(weeklyDemos);
  return maxDemos;
}

export function DemoCapacity({ maxDemos }: { maxDemos: number }) {
  return (
    <View style={styles.capacity}>
      <View style={styles.figure}>
        <Text variant="body" style={layout.fill}>
          Maximum Demos per Week
        </Text>
        <TextBolder variant="title" testID="max-demos">
          {maxDemos}
        </TextBolder>
        <InfoPopover
          icon="question"
          label="About the demos per week"
          text={`Only ${maxDemos} students can book a demo with you in a week. To increase this, either increase the maximum number of Students in one Demo class or increase the number of hours.`}
        />
      </View>
      {maxDemos < ADVISED_DEMOS ? (
        <Text variant="note" tone="error" style={styles.advice}>
          We suggest that you provide enough demo slots to allow at least 10 demos per week.
        </Text>
      ) : null}
    </View>
  );
}

export function ValidityChoice({
  value,
  onChange,
}: {
  value: Validity;
  onChange: (validity: Validity) => void;
}) {
  const choose = (expires: boolean) => () => onChange({ ...value, expires });
  return (
    <Question title="Above Demo availability is:">
      <RadioButton checked={!value.expires} onPress={choose(false)}>
        Valid until I change it
      </RadioButton>
      <View style={styles.figure}>
        <RadioButton checked={value.expires} onPress={choose(true)} containerStyle={layout.shrink}>
          Expires after a certain date
        </RadioButton>
        <InfoPopover
          icon="question"
          label="About the end date"
          text="Your demo availability will get turned off at the end of this date. Use this feature only if you are no available after certain date. E.g. if you plan to go on a vacation."
        />
      </View>
      {value.expires ? (
        <DateTimeField
          mode="date"
          label="Valid until"
          placeholder="Select a Date"
          pattern="DD MMM YY"
          value={value.lastDay}
          onChange={(lastDay) => onChange({ expires: true, lastDay })}
        />
      ) : null}
    </Question>
  );
}

export function Question({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View role="radiogroup" aria-label={title}>
      <TextBolder variant="body">{title}</TextBolder>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_LARGE },
  figure: { flexDirection: 'row', alignItems: 'center' },
  field: { gap: Theme.SPACE_MEDIUM },
  capacity: { paddingLeft: Theme.SPACE_LARGE, borderRadius: 10, backgroundColor: Theme.LIGHT_GREY_COLOR },
  advice: { paddingRight: Theme.SPACE_LARGE, paddingBottom: Theme.SPACE_LARGE },
});
