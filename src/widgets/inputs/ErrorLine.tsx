import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { decodeEntities } from '@/services/decodeEntities';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { validateUrl } from '@/services/network/SafeLink';
import { Theme } from '@/theme';
import { LinkText } from '../text/LinkText';
import { TextBolder } from '../text/Text';

const ANCHOR = /<a[^<>]+>([^<]+)<\/a>/;
const TARGET = /href=["']([^'"]+)/;

/** The red line under a field. A server's text may hold one link; any other markup stays text. */
export function ErrorLine({ message, style }: { message: string; style?: StyleProp<TextStyle> }) {
  const [before, linkText, after] = message.split(ANCHOR);
  const address = linkText && validateUrl(decodeEntities(TARGET.exec(message)?.[1] ?? ''));
  return (
    <TextBolder role={message ? 'alert' : undefined} variant="body" tone="error" style={[styles.line, style]}>
      {before}
      {address ? (
        <LinkText inline style={styles.link} onPress={() => void openDirectLink(address)}>
          {linkText}
        </LinkText>
      ) : (
        linkText
      )}
      {after}
    </TextBolder>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 22, marginTop: 5 },
  link: { color: Theme.BLUE_TEXT },
});
