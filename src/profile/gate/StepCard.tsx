import { Image, StyleSheet, View } from 'react-native';
import { Icon, type IconName, Palette, Pictures, Theme } from '@/theme';
import { LinkText, Text, TextBolder, TickOrArrow } from '@/widgets';

export type GateStep = {
  title: string;
  icon: IconName;
  isDone: boolean | undefined;
  link: string;
  onPress: () => void;
};

export function StepCard({ title, icon, isDone, link, onPress }: GateStep) {
  const color = isDone ? Palette.mint : Palette.stepToDo;
  return (
    <View role="group" aria-label={title} style={[styles.card, { borderColor: color }]}>
      <View style={[styles.panel, { backgroundColor: color }]}>
        <Icon name={icon} size={26} color={isDone ? Theme.WHITE_COLOR : Theme.MEDIUM_TXT_COLOR} />
      </View>
      <View style={styles.texts}>
        <TextBolder variant="body">{title}</TextBolder>
        <View style={styles.reward}>
          <Image source={Pictures.coins_icon_full} style={styles.coins} />
          <Text variant="caption" tone="muted">
            Earn 100 coins
          </Text>
        </View>
      </View>
      <View style={styles.end}>
        {isDone ? <TickOrArrow isDone /> : <LinkText onPress={onPress}>{link}</LinkText>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 64, flexDirection: 'row', overflow: 'hidden', borderWidth: 1, borderRadius: 10 },
  panel: { width: 52, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, justifyContent: 'center', gap: 2, padding: 10 },
  reward: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
  coins: { width: 16, height: 16 },
  end: { minWidth: 64, alignItems: 'center', justifyContent: 'center', paddingRight: Theme.SPACE_SMALL },
});
