import type { ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { Glyph, type GlyphSource } from '../pictures/Glyph';
import { RemoteImage } from '../pictures/RemoteImage';
import { Text, TextBolder } from '../text/Text';

export type EmptyStateProps = {
  /** One of `Pictures`, or an address. */
  picture?: ImageSourcePropType | string;
  icon?: GlyphSource;
  title?: string;
  text?: ReactNode;
  /** Buttons and links under the text. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** Fills the place of a list or page that has nothing to show, and says why. */
export function EmptyState({ picture, icon, title, text, children, style }: EmptyStateProps) {
  return (
    <View style={[styles.page, style]}>
      {picture ? <RemoteImage source={picture} resizeMode="contain" style={styles.picture} /> : null}
      {icon && !picture ? (
        <View style={styles.disc}>
          <Glyph icon={icon} size={34} color={Theme.SECONDARY_COLOR} />
        </View>
      ) : null}
      {title ? (
        <TextBolder role="heading" variant="title" style={styles.title}>
          {title}
        </TextBolder>
      ) : null}
      {text ? (
        <Text variant="lead" tone="muted" style={styles.text}>
          {text}
        </Text>
      ) : null}
      {children ? <View style={styles.actions}>{children}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  picture: { width: 180, height: 150, marginBottom: 20 },
  disc: {
    width: 76,
    height: 76,
    marginBottom: 20,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  title: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
  text: { marginBottom: Theme.SPACE_SMALL, maxWidth: 320, textAlign: 'center' },
  actions: { marginTop: 16, alignItems: 'center', gap: 8 },
});
