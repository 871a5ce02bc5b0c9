import { Text as PlatformText, StyleSheet, View } from 'react-native';
import { settings } from '@/services/settings';
import { Palette, Theme } from '@/theme';
import { layout, PersonAvatar, Text } from '@/widgets';
import { splitAtMatches } from '@/widgets/html/readHtml';
import type { SchoolItem } from './api';

type Props = { school: SchoolItem; highlight?: string; initial?: string };

/** Any provider can name a school, so its texts are never read as markup. */
export function SchoolLine({ school, highlight, initial }: Props) {
  const { id, name = '', address = '' } = school;
  return (
    <View style={styles.line}>
      <PersonAvatar
        name={initial ?? name}
        fallbackInitial=""
        imageUrl={pictureOf(school)}
        style={{ backgroundColor: Palette.schools[id % Palette.schools.length] }}
      />
      <View style={layout.fill}>
        <Text variant="body">{marked(name, highlight)}</Text>
        <Text variant="caption" tone="muted">
          {marked(address, highlight)}
        </Text>
      </View>
    </View>
  );
}

function pictureOf({ id, image, imageExtension }: SchoolItem) {
  if (!imageExtension) return image;
  return `${settings.AWS_URL}/${settings.BUCKET_NAME}/school/logo/${id}-medium.${imageExtension}`;
}

function marked(text: string, sought: string | undefined) {
  return splitAtMatches(text, sought).map((part, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a part of a text has no identity but its place
    <PlatformText key={place} style={place % 2 === 1 && styles.hit}>
      {part}
    </PlatformText>
  ));
}

const styles = StyleSheet.create({
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
  },
  hit: { color: Palette.highlight },
});
