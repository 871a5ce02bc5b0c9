// biome-ignore-all lint/suspicious/noArrayIndexKey: a part of a text has no identity but its place
import { memo, useState } from 'react';
import { Image, Text as PlatformText, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { Fonts, Italics, Palette } from '@/theme';
import { RemoteImage } from '../pictures/RemoteImage';
import { LinkText } from '../text/LinkText';
import { Text } from '../text/Text';
import {
  isRun,
  isWebAddress,
  type Picture,
  type Piece,
  type Reading,
  type Run,
  readHtml,
  splitAtMatches,
} from './readHtml';

type SafeHtmlProps = Reading & {
  html: string | null | undefined;
  /**
   * Gets a pressed link's target: an http(s) address or one without a scheme, never anything else.
   * Without it http(s) links open in the in-app browser. Null draws links as plain text.
   */
  onLinkPress?: ((target: string) => void) | null;
  /** Marks every occurrence of this text, whatever its case. */
  highlight?: string;
  /** Pictures are left out unless asked for: loading one tells its server who is reading. */
  showImages?: boolean;
  numberOfLines?: number;
  role?: 'alert';
  style?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
};

/** Draws a server's or a user's text with markup. Nothing in it can run, and only the look given here applies. */
export const SafeHtml = memo(function SafeHtml({ html, showImages, isTyped, ...look }: SafeHtmlProps) {
  const pieces = readHtml(html ?? '', { isTyped });
  if (!showImages) return <Paragraph runs={pieces.filter(isRun)} {...look} />;
  return (
    <View>
      {splitAtPictures(pieces).map((part, place) =>
        Array.isArray(part) ? (
          <Paragraph key={place} runs={part} {...look} />
        ) : (
          <WidePicture key={place} {...part} />
        ),
      )}
    </View>
  );
});

type Look = Omit<SafeHtmlProps, 'html' | 'showImages' | 'isTyped'>;

function Paragraph({ runs, numberOfLines, role, style, ...look }: Look & { runs: Run[] }) {
  return (
    <Text role={role} numberOfLines={numberOfLines} style={[styles.paragraph, style]}>
      {runs.map((run, place) => drawRun(run, place, look))}
    </Text>
  );
}

function drawRun({ text, href, ...marks }: Run, key: number, { highlight, onLinkPress, linkStyle }: Look) {
  const content = splitAtMatches(text, highlight).map((part, place) =>
    place % 2 === 0 ? (
      part
    ) : (
      <PlatformText key={`${key}.${place}`} style={styles.highlight}>
        {part}
      </PlatformText>
    ),
  );
  const emphasis: TextStyle[] = EMPHASES.filter((mark) => marks[mark]).map((mark) => styles[mark]);
  if (marks.italic) emphasis.push(marks.bold ? Italics.bold : Italics.book);
  const open = onLinkPress === undefined && href && isWebAddress(href) ? openInBrowser : onLinkPress;
  if (href && open) {
    return (
      <LinkText inline key={key} style={[emphasis, linkStyle]} onPress={() => open(href)}>
        {content}
      </LinkText>
    );
  }
  if (emphasis.length === 0) return content;
  return (
    <PlatformText key={key} style={emphasis}>
      {content}
    </PlatformText>
  );
}

function openInBrowser(address: string) {
  void openDirectLink(address);
}

function splitAtPictures(pieces: Piece[]) {
  const parts: (Run[] | Picture)[] = [];
  for (const piece of pieces) {
    const last = parts.at(-1);
    if (!isRun(piece)) parts.push(piece);
    else if (Array.isArray(last)) last.push(piece);
    else parts.push([piece]);
  }
  return parts;
}

function WidePicture({ src, alt }: Picture) {
  const [size, setSize] = useState({ width: 300, height: 160 });
  // A phone works the height out before it applies a largest width, so the two stand on different views.
  return (
    <View style={[styles.pictureFrame, { maxWidth: size.width }]}>
      <RemoteImage
        source={src}
        label={alt}
        placeholder={null}
        resizeMode="contain"
        // Decoded for its first size, it would be coarse in the size that it gets.
        resizeMethod="auto"
        onLoad={() =>
          Image.getSize(
            src,
            (width, height) => width > 0 && height > 0 && setSize({ width, height }),
            () => {},
          )
        }
        style={[styles.picture, { aspectRatio: size.width / size.height }]}
      />
    </View>
  );
}

const EMPHASES = ['bold', 'underline', 'strike'] as const;

const styles = StyleSheet.create({
  paragraph: { marginBottom: 0 },
  bold: { fontFamily: Fonts.bold },
  underline: { textDecorationLine: 'underline' },
  strike: { textDecorationLine: 'line-through' },
  highlight: { color: Palette.highlight },
  pictureFrame: { width: '100%', alignSelf: 'center' },
  picture: { width: '100%', marginVertical: 8 },
});
