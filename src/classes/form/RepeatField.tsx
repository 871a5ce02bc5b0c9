import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate, parseDate } from '@/services/dates/DateUtils';
import { capitalizeWord } from '@/services/textFormats';
import { Theme } from '@/theme';
import {
  Input,
  Labelled,
  LabelledChoice,
  layout,
  PopupCard,
  RadioButton,
  Text,
  TextBolder,
  Touchable,
} from '@/widgets';
import { DateTimeField } from '@/widgets/choices/DateTimeField';
import {
  FORM_DATE,
  firstRepeatRule,
  isRuleComplete,
  NO_REPEAT,
  type RepeatRule,
  repeatLabel,
  WEEKDAYS,
  withDayFlipped,
} from './repeat';
import type { ClassFormState } from './useClassForm';

const REPEAT = 'Repeat this Class';

type Props = {
  state: ClassFormState;
  /** The rule's entry then only chooses the rule, and "Repeat this Class" stays on offer to change it. */
  isScheduled?: boolean;
};

export function RepeatField({ state: { form, change }, isScheduled }: Props) {
  const [isOpen, setOpen] = useState(false);
  const ruleEntry = repeatLabel(form.rule);
  const further = isScheduled ? [REPEAT, ruleEntry] : [ruleEntry];

  function choose(entry: string) {
    if (entry === NO_REPEAT) change({ repeats: false });
    else if (entry === ruleEntry && isScheduled) change({ repeats: true });
    else setOpen(true);
  }

  function take(rule: RepeatRule) {
    setOpen(false);
    change({ rule, hasRule: true, repeats: true });
  }

  return (
    <>
      <LabelledChoice
        label="Repeat"
        value={form.repeats ? ruleEntry : NO_REPEAT}
        options={[NO_REPEAT, ...(form.hasRule ? further : [REPEAT])]}
        onChoose={choose}
      />
      {isOpen ? (
        <RepeatDialog
          firstRule={form.hasRule ? form.rule : firstRepeatRule(form.startDate)}
          onDone={take}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}

type DialogProps = { firstRule: RepeatRule; onDone: (rule: RepeatRule) => void; onClose: () => void };

function RepeatDialog({ firstRule, onDone, onClose }: DialogProps) {
  const [rule, setRule] = useState(firstRule);
  const change = (fields: Partial<RepeatRule>) => setRule({ ...rule, ...fields });
  const endAfterCount = () => change({ endsAfterCount: true });
  const endOnDate = () => change({ endsAfterCount: false });
  const buttons = [
    { label: 'Done', onPress: () => onDone(rule), disabled: !isRuleComplete(rule) },
    { label: 'Cancel', onPress: onClose, outlined: true },
  ];

  return (
    <PopupCard visible title={REPEAT} buttons={buttons} closeOnBackdrop={false} onClose={onClose}>
      <Labelled label="Repeat On">
        <View style={styles.week}>
          {WEEKDAYS.map((day) => {
            const isOn = rule.days.includes(day);
            return (
              <Touchable
                key={day}
                role="checkbox"
                label={capitalizeWord(day)}
                aria-checked={isOn}
                onPress={() => change({ days: withDayFlipped(rule, day) })}
                style={styles.day}
              >
                <View style={[styles.circle, isOn && styles.filled]}>
                  <TextBolder variant="body" tone={isOn ? 'white' : 'muted'} maxFontSizeMultiplier={1.3}>
                    {day.charAt(0)}
                  </TextBolder>
                </View>
              </Touchable>
            );
          })}
        </View>
      </Labelled>
      <Labelled label="Ends">
        <View style={layout.row}>
          <RadioButton checked={rule.endsAfterCount} onPress={endAfterCount} containerStyle={styles.end}>
            After
          </RadioButton>
          <Input
            aria-label="Number of classes"
            keyboardType="numeric"
            value={rule.count}
            onChangeText={(count) => /^\d*$/.test(count) && change({ count, endsAfterCount: true })}
            style={styles.count}
          />
          <Text variant="body">classes</Text>
        </View>
        <View style={layout.row}>
          <RadioButton checked={!rule.endsAfterCount} onPress={endOnDate} containerStyle={styles.end}>
            On
          </RadioButton>
          <DateTimeField
            mode="date"
            label="Last day"
            pattern={FORM_DATE}
            value={parseDate(rule.endDate, FORM_DATE)}
            onChange={(day) => change({ endDate: formatDate(day, FORM_DATE), endsAfterCount: false })}
            style={layout.fill}
          />
        </View>
      </Labelled>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', marginBottom: Theme.SPACE_LARGE },
  day: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.OFF_WHITE_COLOR,
  },
  filled: { backgroundColor: Theme.SECONDARY_COLOR },
  end: { minWidth: 72 },
  count: { width: 64 },
});
