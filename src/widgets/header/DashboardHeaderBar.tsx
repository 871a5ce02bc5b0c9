import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { useStoreField } from '@/services/store/hooks';
import { Palette, Pictures, Theme } from '@/theme';
import { BackButton } from '../buttons/BackButton';
import { RemoteImage } from '../pictures/RemoteImage';
import { TextBolder } from '../text/Text';
import { DashboardHeaderActions } from './DashboardHeaderActions';
import { LARGEST_FONT_SCALE, useIsNarrow } from './HeaderChip';

type TitleProps = {
  /** For a page that can also be open outside home's tabs. By default, the name of the active tab. */
  title?: string;
  hasIcon?: boolean;
};

type BarProps = { title?: string; onBack?: () => void; style?: StyleProp<ViewStyle> };

/** The strip on top of the home screens: where the provider is, and their streak, coins and hours. */
export function DashboardHeaderBar({ style, title, onBack }: BarProps) {
  return (
    <View style={[styles.bar, onBack && styles.afterArrow, style]}>
      {onBack ? <BackButton onPress={onBack} /> : null}
      <DashboardHeaderTitle title={title} hasIcon={!onBack} />
      <DashboardHeaderActions />
    </View>
  );
}

/** The app icon and the name of the page. */
export function DashboardHeaderTitle({ title, hasIcon = true }: TitleProps) {
  const activeTab = useStoreField('activeHeaderLabel');
  const label = title ?? activeTab;
  // Three chips and "Follow-up" just fit a small phone so.
  const isNarrow = useIsNarrow();
  const size = isNarrow ? 28 : 35;
  const iconStyle = { width: size, height: size };
  return (
    <View style={[styles.title, { height: size }]}>
      {label ? (
        <TextBolder
          role="heading"
          numberOfLines={1}
          maxFontSizeMultiplier={LARGEST_FONT_SCALE}
          variant={isNarrow ? 'lead' : 'subtitle'}
          style={[styles.label, { lineHeight: size }]}
        >
          {label}
        </TextBolder>
      ) : null}
      {hasIcon ? (
        <RemoteImage
          source={getImageUrl('brivolo_icon')}
          placeholder={<RemoteImage source={Pictures.brivolo_mark} style={iconStyle} />}
          resizeMode="contain"
          style={iconStyle}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 8,
    backgroundColor: Theme.WHITE_COLOR,
  },
  afterArrow: { gap: 0, paddingLeft: 0, paddingRight: 4 },
  // Beside long figures the name keeps its room: the icon, which stands before it, wraps out of sight.
  title: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 35,
    flexDirection: 'row-reverse',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 5,
    overflow: 'hidden',
  },
  label: { maxWidth: '100%', color: Palette.black },
});
