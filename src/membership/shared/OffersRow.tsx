import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Icon, Pictures, Theme } from '@/theme';
import { layout, TextBolder, Touchable } from '@/widgets';

type Props = {
  label: string;
  onPress: () => void;
  /** In place of the arrow. */
  children?: ReactNode;
};

/** The way to the promotions. */
export function OffersRow({ label, onPress, children }: Props) {
  return (
    <View style={styles.row}>
      <Touchable onPress={onPress} style={styles.opener}>
        <Image source={Pictures.ic_coupon} resizeMode="contain" style={styles.coupon} />
        <TextBolder variant="body" style={layout.fill}>
          {label}
        </TextBolder>
        {children ? null : <Icon name="chevron-right" color={Theme.MEDIUM_TXT_COLOR} />}
      </Touchable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  opener: { flex: 1, minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  coupon: { width: 24, height: 24 },
});
