import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { timeAgo } from '@/services/dates/DateUtils';
import { Icon, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Text, TextBolder } from '../text/Text';

type SuccessCardLayoutProps = {
  date?: string | number;
  /** What kind of success it is; stands after the time. */
  kind?: string;
  title: string;
  picture: ReactNode;
  link?: { text: string; onPress: () => void };
  hasDivider?: boolean;
  /** Beside the picture. */
  children: ReactNode;
};

/** Where the card is too narrow for both, the link moves under the picture and its text. */
export function SuccessCardLayout({
  date,
  kind,
  title,
  picture,
  link,
  hasDivider = true,
  children,
}: SuccessCardLayoutProps) {
  const when = timeAgo(date);
  return (
    <View>
      <View style={styles.card}>
        <View style={styles.when}>
          {when ? (
            <Text variant="caption" tone="faint" style={styles.small}>
              {when}
            </Text>
          ) : null}
          {when && kind ? <View style={styles.dot} /> : null}
          {kind ? (
            <Text variant="caption" tone="faint" style={styles.small}>
              {kind}
            </Text>
          ) : null}
        </View>
        <TextBolder>{title}</TextBolder>
        <View style={styles.body}>
          <View style={styles.story}>
            {picture}
            <View style={styles.beside}>{children}</View>
          </View>
          {link ? (
            <Touchable role="link" onPress={link.onPress} style={styles.link}>
              <TextBolder variant="note" tone="link" style={styles.linkText}>
                {link.text}
              </TextBolder>
              <Icon name="chevron-right" size={14} color={Theme.SECONDARY_COLOR} />
              <Icon
                name="chevron-right"
                size={14}
                color={Theme.SECONDARY_COLOR}
                style={styles.secondChevron}
              />
            </Touchable>
          ) : null}
        </View>
      </View>
      {hasDivider ? <View style={styles.divider} /> : null}
    </View>
  );
}

export const successStyles = StyleSheet.create({
  picture: { width: 55, height: 55, borderRadius: 8 },
  text: { marginBottom: 0, fontSize: Theme.FONT_SIZE_SMALL, lineHeight: 18, color: Theme.MEDIUM_TXT_COLOR },
});

const styles = StyleSheet.create({
  card: { padding: Theme.SPACE_LARGE },
  when: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 7 },
  small: { lineHeight: 22 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Theme.DARK_TXT_COLOR },
  body: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginTop: 4,
  },
  story: { flexGrow: 1, flexShrink: 1, flexBasis: 245, flexDirection: 'row', alignItems: 'center', gap: 10 },
  beside: { flex: 1, gap: 2 },
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingLeft: 6 },
  linkText: { lineHeight: 22 },
  secondChevron: { marginLeft: -9 },
  divider: { alignSelf: 'center', width: '92%', height: 1, backgroundColor: Theme.HAIRLINE_COLOR },
});
