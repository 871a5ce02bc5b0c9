import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette, Theme } from '@/theme';
import { TextBolder } from '../text/Text';

const STEPS = [1, 2, 3];

const LOOKS = {
  done: { fill: Palette.doneStep, border: Palette.doneStep, number: Theme.WHITE_COLOR },
  current: { fill: Palette.currentStep, border: Palette.currentStep, number: Theme.WHITE_COLOR },
  'to come': { fill: Theme.WHITE_COLOR, border: Palette.paleGrey, number: Theme.DARK_TXT_COLOR },
};

/** How far a tutor has come in onboarding. `activeStep` counts from 1; 4 shows all as done. */
export function StepsView({ activeStep }: { activeStep: number | string }) {
  return (
    <View style={styles.frame}>
      <TextBolder style={styles.title}>Continue building your profile</TextBolder>
      <View style={styles.row}>
        {STEPS.map((step) => (
          <Fragment key={step}>
            {step > 1 ? <View style={styles.line} /> : null}
            <Step step={step} activeStep={Number(activeStep)} />
          </Fragment>
        ))}
      </View>
    </View>
  );
}

function Step({ step, activeStep }: { step: number; activeStep: number }) {
  const state = step === activeStep ? 'current' : step < activeStep ? 'done' : 'to come';
  const look = LOOKS[state];
  return (
    <View
      accessible
      role="img"
      aria-label={`Step ${step}, ${state}`}
      style={[styles.circle, { backgroundColor: look.fill, borderColor: look.border }]}
    >
      <TextBolder maxFontSizeMultiplier={1.5} variant="subtitle" style={{ color: look.number }}>
        {step}
      </TextBolder>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { paddingVertical: 12, gap: 6 },
  title: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  line: { width: 30, height: 1, backgroundColor: Palette.paleGrey },
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
