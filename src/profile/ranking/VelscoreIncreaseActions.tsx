import { ScrollView, StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import {
  BulletList,
  Button,
  ChecklistRow,
  LinkText,
  LoadFrame,
  SectionCard,
  Text,
  TextBolder,
} from '@/widgets';
import { loadPendingFactors } from './api';
import { adviceFor, factorAction, type ScoreAction } from './scoreActions';

export function VelscoreIncreaseActions() {
  useHeader({ title: 'Increase your Ranking' });
  const { isTransactionTutor, tutorType } = useAccount();
  const { data, status, message, reload } = useLoaded(loadPendingFactors);
  const actions = isTransactionTutor
    ? adviceFor(tutorType, data?.isTopTutor)
    : (data?.pendingRankingFactors ?? []).map((factor) => factorAction(factor, data?.providerInstance));

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.cards}>
      <TextBolder role="heading" variant="subtitle">
        Higher ranking gives you more visibility among Students looking for Tutors.
      </TextBolder>
      <LoadFrame status={isTransactionTutor ? 'ready' : status} message={message} onRetry={reload}>
        {actions.map((action, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat, and cards keep no state
          <ActionCard key={place} {...action} />
        ))}
      </LoadFrame>
    </ScrollView>
  );
}

function ActionCard({ title, lines, button, link, open }: ScoreAction) {
  if (open && !button && !link) {
    return <ChecklistRow title={title} status={lines[0]} onPress={open} style={styles.pressedCard} />;
  }
  return (
    <SectionCard rounded title={title} style={link && styles.endsInLink}>
      {lines.length > 1 ? (
        <BulletList lines={lines} tone="muted" />
      ) : (
        <Text variant="note" tone="muted">
          {lines[0]}
        </Text>
      )}
      {button ? (
        <Button onPress={open} containerStyle={styles.button}>
          {button}
        </Button>
      ) : null}
      {link ? (
        <View style={styles.link}>
          <LinkText onPress={open}>{link}</LinkText>
        </View>
      ) : null}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Theme.LIST_BACKGROUND_COLOR },
  cards: { flexGrow: 1, gap: Theme.SPACE_LARGE, padding: Theme.SPACE_XLARGE },
  pressedCard: { borderWidth: 1, borderRadius: 8 },
  button: { marginTop: Theme.SPACE_LARGE },
  link: { flexDirection: 'row' },
  // A link brings room of its own.
  endsInLink: { paddingBottom: Theme.SPACE_SMALL },
});
