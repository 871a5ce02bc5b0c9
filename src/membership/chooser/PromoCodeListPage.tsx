import { Image, StyleSheet, View } from 'react-native';
import { copyToClipboard } from '@/platform/outside/otherApps';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { tellFailure } from '@/services/network/RequestError';
import { showSnackBarMessage } from '@/services/snackBar';
import { Pictures, Theme } from '@/theme';
import { FormPage, SafeHtml, Touchable } from '@/widgets';

const copyPromoCodeToClipBoard = (code: string) =>
  copyToClipboard(code).then(() => showSnackBarMessage('positive', 'Promo Code copied'), tellFailure);

export function PromoCodeListPage({ params }: ScreenProps<'PromoCodeListPage'>) {
  useHeader({ title: 'Promo Codes' });
  return (
    <FormPage>
      {params.promoList?.map(({ promotionCode, textOnPricingBanner }) => (
        <Touchable
          key={promotionCode}
          onPress={() => copyPromoCodeToClipBoard(promotionCode)}
          style={styles.card}
        >
          <View style={styles.stub}>
            <Image source={Pictures.coupon_stub} resizeMode="stretch" style={styles.gradient} />
            <Image source={Pictures.ic_coupon} resizeMode="contain" style={styles.coupon} />
          </View>
          <View style={styles.words}>
            <SafeHtml html={textOnPricingBanner} onLinkPress={null} />
          </View>
        </Touchable>
      ))}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 64,
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 8,
  },
  stub: { width: '15%', alignItems: 'center', justifyContent: 'center' },
  gradient: { position: 'absolute', width: '100%', height: '100%' },
  coupon: { width: 26, height: 26 },
  words: { flex: 1, justifyContent: 'center', padding: Theme.SPACE_LARGE },
});
