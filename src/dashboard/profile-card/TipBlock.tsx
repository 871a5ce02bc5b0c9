import { Image, StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { Icon, Palette, Pictures, shade, Theme } from '@/theme';
import { layout, SafeHtml, TextBolder, Touchable } from '@/widgets';
import { loadProductTips, type ProductTip } from './api';
import { type OpenTarget, tipLinkTarget } from './cardTargets';

/** The tip of the day. Without one, only the way to the Learn page is left. */
export function TipBlock({ open }: { open: OpenTarget }) {
  const { status, data: tips } = useLoaded(loadProductTips);
  const tip = tips?.[0];
  const hasBody = status === 'loading' || Boolean(tip);
  const bulb = <Image source={Pictures.tip_of_day} resizeMode="contain" style={styles.bulb} />;

  return (
    <View style={styles.panel}>
      {hasBody ? (
        <View style={styles.body}>
          <View style={styles.row}>
            {bulb}
            <TextBolder role="heading" variant="subtitle" style={layout.shrink}>
              Tip of the day!
            </TextBolder>
          </View>
          {tip ? (
            <Tip tip={tip} open={open} />
          ) : (
            <View role="progressbar" aria-label="Loading the tip" style={styles.loadingFrame}>
              <Image source={Pictures.tip_loading_block} resizeMode="stretch" style={styles.loading} />
            </View>
          )}
        </View>
      ) : null}
      <Touchable role="link" onPress={() => open({ route: 'MyTaskList' })} style={[styles.row, styles.learn]}>
        {hasBody ? null : bulb}
        <TextBolder variant="body" tone="link" style={layout.shrink}>
          Learn how the Brivolo Platform Works
        </TextBolder>
        <Icon name="angle-double-right" size={16} color={Theme.SECONDARY_COLOR} />
      </Touchable>
    </View>
  );
}

function Tip({ tip, open }: { tip: ProductTip; open: OpenTarget }) {
  return (
    <View style={styles.tip}>
      <TextBolder>{tip.productTip?.title}</TextBolder>
      <SafeHtml
        showImages
        html={tip.newDescription?.replaceAll('\n', '')}
        onLinkPress={(address) => open(tipLinkTarget(address))}
      />
    </View>
  );
}

const LOADING_HEIGHT = 80;

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: Theme.SPACE_XLARGE,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Palette.paleBlue,
  },
  body: {
    gap: Theme.SPACE_MEDIUM,
    paddingTop: Theme.SPACE_LARGE,
    paddingBottom: Theme.SPACE_MEDIUM,
    borderBottomWidth: 1,
    borderBottomColor: shade(0.1),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bulb: { width: 28, height: 28 },
  // As high as the placeholder, so that a short tip moves nothing when it arrives.
  tip: { minHeight: LOADING_HEIGHT },
  loadingFrame: { paddingHorizontal: Theme.SPACE_LARGE, borderRadius: 8, backgroundColor: Theme.WHITE_COLOR },
  loading: { width: '100%', height: LOADING_HEIGHT },
  learn: { minHeight: 44, paddingVertical: Theme.SPACE_MEDIUM },
});
