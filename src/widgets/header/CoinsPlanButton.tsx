import { StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/device';
import type { UserDetailsReply } from '@/services/account/types';
import { isEmpty } from '@/services/isEmpty';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { useStoreField } from '@/services/store/hooks';
import { Icon, Pictures, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { RemoteImage } from '../pictures/RemoteImage';
import { Spinner } from '../status/Spinner';
import { ChipPicture, ChipText, HeaderChip } from './HeaderChip';
import { loadFigures, useHeaderFigures } from './headerFigures';
import { planLookOf, planStepOf } from './planRules';

/** The coin balance, and the next step of the provider's plan. */
export function CoinsPlanButton() {
  const plan = useStoreField('planData');
  const showsFreeTutorBadge = useStoreField('hideFreeTutorCount');
  const { membership, hasSettled } = useHeaderFigures();

  if (!membership || isEmpty(plan)) {
    if (!hasSettled) return <Spinner size={16} style={styles.square} />;
    return (
      <HeaderChip label="Coins could not be loaded. Try again" onPress={loadFigures}>
        <ChipPicture source={Pictures.coins_icon_full} size={16} />
        <Icon name="refresh" size={16} color={Theme.SECONDARY_COLOR} />
      </HeaderChip>
    );
  }
  if (isEmpty(membership)) return null;

  const look = planLookOf(plan);
  const onPress = () => takePlanStep(plan);
  switch (look.kind) {
    case 'freeTutor':
      return showsFreeTutorBadge ? (
        <Touchable label="Become a Top Tutor" onPress={onPress} style={styles.square}>
          <RemoteImage source={getImageUrl('topTutor')} resizeMode="contain" style={styles.badge} />
        </Touchable>
      ) : null;
    case 'coins':
      return (
        <HeaderChip label={`${look.coins} coins, ${look.label}`} onPress={onPress}>
          <ChipPicture source={Pictures.coins_icon_full} size={16} />
          <ChipText>{look.coins}</ChipText>
          <View style={styles.divider} />
          <ChipText style={styles.link}>{look.label}</ChipText>
        </HeaderChip>
      );
    case 'buyCoins':
      return (
        <HeaderChip label="BUY COINS" onPress={onPress}>
          <ChipPicture source={Pictures.coins_icon_low} size={16} />
          <View style={styles.buy}>
            <ChipText style={styles.buyText}>BUY COINS</ChipText>
          </View>
        </HeaderChip>
      );
    case 'label':
      return (
        <HeaderChip label={look.label} onPress={onPress}>
          <ChipText style={styles.link}>{look.label}</ChipText>
        </HeaderChip>
      );
  }
}

function takePlanStep(plan: UserDetailsReply) {
  const step = planStepOf(plan, isIos());
  if ('webPage' in step) void openUrl(step.webPage);
  else navigate(step.route, step.params);
}

const styles = StyleSheet.create({
  square: { flexGrow: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: { width: 22, height: 22 },
  divider: { width: 1, height: 14, marginHorizontal: 1, backgroundColor: Theme.DISABLE },
  link: { maxWidth: 96, color: Theme.SECONDARY_COLOR },
  buy: { marginRight: -2, paddingHorizontal: 7, borderRadius: 11, backgroundColor: Theme.BUTTON_COLOR },
  buyText: { fontSize: Theme.FONT_SIZE_XSMALL, color: Theme.WHITE_COLOR },
});
