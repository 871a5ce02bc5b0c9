import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { LinkText } from '@/widgets';
import type { LanguageRow } from './languages';

const COMMON_LANGUAGES = ['English', 'Hindi', 'Telugu', 'Tamil'];

type Props = { rows: LanguageRow[]; addLanguage: (language: string) => void };

export function LanguageQuickSelect({ rows, addLanguage }: Props) {
  const chosen = rows.map(({ language }) => language.toLowerCase());
  return (
    <View style={styles.row}>
      {COMMON_LANGUAGES.map((language) => (
        <LinkText
          key={language}
          disabled={chosen.includes(language.toLowerCase())}
          onPress={() => addLanguage(language)}
          style={styles.language}
        >
          {language}
        </LinkText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // A short name too has its full touch area, without standing further from the next one.
  row: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -Theme.SPACE_MEDIUM },
  language: { paddingHorizontal: Theme.SPACE_MEDIUM },
});
