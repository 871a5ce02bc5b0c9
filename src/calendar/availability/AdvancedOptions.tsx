import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Theme } from '@/theme';
import { LinkText, RadioButton, Text, TextBolder, Touchable, useShownWhenOpen } from '@/widgets';
import type { PresentAvailability } from './api';
import { Question, ValidityChoice } from './availabilityFields';
import { USUAL_DEMO_MINUTES, type Validity } from './availabilityRules';

/** A duration or an audience that is not offered here goes back to the server as it came. */
export type DemoOptions = { validity: Validity; demoMinutes: number; demoClassFor: string | undefined };

type Props = {
  options: DemoOptions;
  onChange: (options: DemoOptions) => void;
  plan: Pick<PresentAvailability, 'isStarterPlan' | 'presentTier'>;
};

export function AdvancedOptions({ options, onChange, plan }: Props) {
  const [isOpen, setOpen] = useState(false);
  const whole = useShownWhenOpen(isOpen);
  const choiceOf = <Name extends keyof DemoOptions>(name: Name, value: DemoOptions[Name]) => ({
    checked: options[name] === value,
    onPress: () => onChange({ ...options, [name]: value }),
  });

  function upgrade() {
    const planType = plan.presentTier ? 'UPGRADE_TO_HIGHER_PLAN' : 'UPGRADE';
    navigate('UpgradePlanPage', { planType, headerTitle: 'Upgrade Plan' });
  }

  return (
    <View ref={whole} collapsable={false} style={styles.block}>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.toggle}>
        <TextBolder variant="subtitle">Advanced Options</TextBolder>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={Theme.MEDIUM_TXT_COLOR} />
      </Touchable>
      {isOpen ? (
        <>
          <ValidityChoice
            value={options.validity}
            onChange={(validity) => onChange({ ...options, validity })}
          />
          <Question title="Duration of the Demo Class">
            <RadioButton {...choiceOf('demoMinutes', USUAL_DEMO_MINUTES)}>50 minutes</RadioButton>
            <RadioButton {...choiceOf('demoMinutes', 30)}>30 minutes</RadioButton>
          </Question>
          <Question title="Which Students are allowed to Book a Demo class with you?">
            <RadioButton {...choiceOf('demoClassFor', 'ALL_STUDENTS')}>All Students</RadioButton>
            <RadioButton
              disabled={plan.isStarterPlan}
              {...choiceOf('demoClassFor', 'EXCLUDE_JUST_LOOKING_STUDENTS')}
            >
              Students who want to start classes Immediately or Within a month
            </RadioButton>
            <View style={styles.plan}>
              <Text variant="note" tone="muted">
                Requires Pro or Business Plan
              </Text>
              {plan.isStarterPlan ? <LinkText onPress={upgrade}>Upgrade</LinkText> : null}
            </View>
          </Question>
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: Theme.SPACE_LARGE },
  toggle: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  plan: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Theme.SPACE_MEDIUM,
    paddingLeft: 30,
  },
});
