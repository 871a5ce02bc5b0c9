import { Image, StyleSheet, View } from 'react-native';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Pictures, Theme } from '@/theme';
import { layout, PopupCard, Text, TextBolder } from '@/widgets';

export function BoostSavedPopup({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const closeScreen = useCloseScreen();

  function leave() {
    onClose();
    closeScreen();
  }

  return (
    <PopupCard
      visible={visible}
      label="Congratulations"
      onClose={leave}
      buttons={[{ label: 'Okay', onPress: leave }]}
    >
      <View style={styles.body}>
        <Image source={Pictures.rsz_tick1} style={styles.tick} />
        <TextBolder variant="title">Congratulations</TextBolder>
        <Text variant="lead" tone="muted" style={layout.centred}>
          Boosted Vel Score will take effect from tomorrow
        </Text>
      </View>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  tick: { width: 64, height: 64 },
});
