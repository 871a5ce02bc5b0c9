// biome-ignore-all lint/suspicious/noArrayIndexKey: a step is known by its place alone
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import { useOnReturn } from '@/services/navigation/screenHooks';
import { Icon, Palette, Theme } from '@/theme';
import { TextBolder, Touchable } from '@/widgets';
import { loadProfileSteps } from './api';

const SPOKEN: Record<string, string> = { currentStep: 'current', incomplete: 'to come' };

/** How far the server holds onboarding to have come. `currentStep` counts from 0. */
export function ProfileStatusSteps({ currentStep }: { currentStep: number }) {
  const { data: steps, status, reload } = useLoaded(loadProfileSteps);
  useOnReturn(reload);
  if (status === 'loading') return <View style={styles.awaited} />;
  if (!steps?.[currentStep]) return null;
  return (
    <View style={styles.frame}>
      <TextBolder role="heading" variant="body">
        Continue building your profile
      </TextBolder>
      <View style={styles.row}>
        <View style={styles.line} />
        {steps.map(({ status }, place) => (
          <Step key={place} number={place + 1} status={place === currentStep ? 'currentStep' : status} />
        ))}
      </View>
    </View>
  );
}

function Step({ number, status = '' }: { number: number; status?: string }) {
  const isCurrent = status === 'currentStep';
  const isToCome = status === 'incomplete';
  const circle = (
    <View style={[styles.circle, isCurrent && styles.current, isToCome && styles.toCome]}>
      {status === 'complete' ? <Icon name="check" size={20} color={Theme.WHITE_COLOR} /> : null}
      {isCurrent || isToCome ? (
        <TextBolder
          maxFontSizeMultiplier={1.3}
          variant={isCurrent ? 'figure' : 'body'}
          tone={isCurrent ? 'white' : 'faint'}
        >
          {number}
        </TextBolder>
      ) : null}
    </View>
  );
  // The server's first step is always the photo. It opens on top, and what is entered here stays.
  if (number === 1 && isToCome) {
    return (
      <Touchable
        label="Step 1, add your photo"
        onPress={() => navigate('UploadPhotoEnrollPage', { fromDetailScreen: true })}
        style={styles.place}
      >
        {circle}
      </Touchable>
    );
  }
  return (
    <View
      accessible
      role="img"
      aria-label={`Step ${number}, ${SPOKEN[status] ?? 'done'}`}
      style={styles.place}
    >
      {circle}
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as the title and the circles, which must not push the page down under a finger.
  awaited: { height: 80 },
  frame: { alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
  line: {
    position: 'absolute',
    top: 25,
    left: 25,
    right: 25,
    height: 1,
    backgroundColor: Palette.paleGrey,
  },
  place: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 35,
    height: 35,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  current: { width: 50, height: 50, backgroundColor: Palette.currentStep },
  toCome: { borderWidth: 1, borderColor: Palette.paleGrey, backgroundColor: Theme.WHITE_COLOR },
});
