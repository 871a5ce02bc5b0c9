import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { TextBolder } from '../text/Text';

type Props = {
  title?: string;
  /** A box with round corners, for a page that has padding of its own. */
  rounded?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** One white band of a grey page. */
export function SectionCard({ title, rounded, style, children }: Props) {
  return (
    <View style={[styles.card, rounded ? styles.box : styles.band, style]}>
      {title ? (
        <TextBolder role="heading" variant="subtitle" style={styles.title}>
          {title}
        </TextBolder>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: Theme.SPACE_XLARGE,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  band: { marginBottom: Theme.SPACE_MEDIUM, borderBottomWidth: 1 },
  box: { borderWidth: 1, borderRadius: 12 },
  title: { marginBottom: Theme.SPACE_SMALL },
});
