import { Image, StyleSheet } from 'react-native';
import { Pictures, Theme } from '@/theme';
import { PopupCard, Text } from '@/widgets';
import { goToStore } from './goToStore';

type Props = { modalVisible: boolean; setUpgradeVisible: (visible: boolean) => void };

/** Offers a newer build on an iPhone. */
export function UpdateAvailableModal({ modalVisible, setUpgradeVisible }: Props) {
  const hide = () => setUpgradeVisible(false);
  return (
    <PopupCard
      visible={modalVisible}
      onClose={hide}
      label="Update available"
      buttons={[
        { label: 'Update', onPress: goToStore },
        { label: 'Cancel', onPress: hide, outlined: true },
      ]}
    >
      <Image source={Pictures.state_upgrade} aria-hidden resizeMode="contain" style={styles.picture} />
      <Text variant="subtitle" style={styles.question}>
        A new version of Brivolo app is available. Would you like to update?
      </Text>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: 160, height: 120, marginBottom: 12 },
  question: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
});
