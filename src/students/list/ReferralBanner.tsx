import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReferralReward } from '@/services/account/storedAccount';
import { Icon, Theme } from '@/theme';
import { layout, Text, TextBolder, Touchable, touchLine } from '@/widgets';

export const ReferralBanner = memo(function ReferralBanner({ onAdd }: { onAdd: () => void }) {
  const reward = useReferralReward();
  return (
    <View style={styles.banner}>
      <Icon name="bulb" size={22} color={Theme.PRO} />
      <View style={layout.fill}>
        <Text variant="note">
          Add your non-Brivolo Students, use Free Online Tools to teach and
          {` earn up to ₹${reward} as referral amount per Student!`}
        </Text>
        <Touchable role="link" onPress={onAdd} style={[touchLine, layout.atStart]}>
          <TextBolder variant="note" tone="link">
            Add Student
          </TextBolder>
          <Icon name="angle-double-right" size={16} color={Theme.SECONDARY_COLOR} />
        </Touchable>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    gap: Theme.SPACE_MEDIUM,
    paddingTop: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    backgroundColor: Theme.PALE_YELLOW_COLOR,
  },
});
