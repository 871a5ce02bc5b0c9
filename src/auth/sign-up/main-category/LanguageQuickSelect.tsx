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
        <View key={language} style={styles.column}>
          <LinkText disabled={chosen.includes(language.toLowerCase())} onPress={() => addLanguage(language)}>
            {language}
          </LinkText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Theme.SPACE_MEDIUM },
  column: { minWidth: 62 },
});
