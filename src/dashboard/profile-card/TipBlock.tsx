import { Image, StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { textOf } from '@/services/textFormats';
import { Icon, Pictures, Theme } from '@/theme';
import { SafeHtml, TextBolder, Touchable } from '@/widgets';
import { getProductTip } from '../api';
import { type OpenTarget, tipLinkTarget } from './cardTargets';

const PANEL_COLOR = '#EAF7FB';
const DIVIDER_COLOR = '#CFE6EE';

/** The tip of the day. Without one, only the way to the Learn page is left. */
export function TipBlock({ open }: { open: OpenTarget }) {
  const { status, data: tips } = useLoaded(getProductTip);
  const tip = Array.isArray(tips) ? tips[0] : undefined;
  const hasBody = status === 'loading' || Boolean(tip);

  return (
    <View style={[styles.panel, !hasBody && styles.linkOnly]}>
      <Image source={Pictures.tip_of_day} resizeMode="contain" style={styles.bulb} />
      <View style={styles.column}>
        {hasBody ? (
          <View style={styles.body}>
            <TextBolder role="heading" style={styles.heading}>
              Tip of the day!
            </TextBolder>
            {tip ? (
              <>
                <TextBolder>{textOf(tip.productTip?.title)}</TextBolder>
                <SafeHtml
                  showImages
                  html={textOf(tip.newDescription).replaceAll('\n', '')}
                  onLinkPress={(address) => open(tipLinkTarget(address))}
                />
              </>
            ) : (
              <Image
                source={Pictures.tip_loading_block}
                aria-label="Loading the tip"
                resizeMode="stretch"
                style={styles.loading}
              />
            )}
          </View>
        ) : null}
        <Touchable role="link" onPress={() => open({ route: 'MyTaskList' })} style={styles.learn}>
          <TextBolder style={styles.learnText}>Learn how the Brivolo Platform Works</TextBolder>
          <Icon name="angle-double-right" size={16} color={Theme.SECONDARY_COLOR} />
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    gap: Theme.SPACE_LARGE,
    paddingTop: Theme.SPACE_XLARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
    backgroundColor: PANEL_COLOR,
  },
  linkOnly: { alignItems: 'center', paddingTop: 0 },
  bulb: { width: 32, height: 32 },
  column: { flex: 1 },
  body: { paddingBottom: Theme.SPACE_LARGE, borderBottomWidth: 1, borderBottomColor: DIVIDER_COLOR },
  heading: { marginVertical: 4, fontSize: 17 },
  loading: { width: '100%', height: 80, borderRadius: 8 },
  learn: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
  learnText: { flexShrink: 1, marginBottom: 0, color: Theme.SECONDARY_COLOR },
});
