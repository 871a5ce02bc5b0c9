import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Fonts, TextVariants } from '@/theme';
import { SafeHtml, TextBolder } from '@/widgets';

type FoundNameProps = { name: string; query: string; style?: StyleProp<TextStyle> };

/** A name on one line, with what was searched for highlighted. */
export function FoundName({ name, query, style }: FoundNameProps) {
  return query ? (
    <SafeHtml
      html={name}
      highlight={query}
      onLinkPress={null}
      numberOfLines={1}
      style={[styles.name, style]}
    />
  ) : (
    <TextBolder numberOfLines={1} style={[styles.name, style]}>
      {name}
    </TextBolder>
  );
}

const styles = StyleSheet.create({ name: { ...TextVariants.subtitle, fontFamily: Fonts.medium } });
