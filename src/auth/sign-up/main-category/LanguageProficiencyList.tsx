import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { LanguageAutoComplete, SelectField } from '@/widgets';
import { type LanguageRow, PROFICIENCIES } from './languages';

type Props = {
  rows: LanguageRow[];
  updateLanguage: (field: keyof LanguageRow, value: string, place: number) => void;
};

/** A language field keeps its own text: give the list a new `key` when a row's language is set from outside. */
export function LanguageProficiencyList({ rows, updateLanguage }: Props) {
  return rows.map(({ language, proficiency }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: rows come and go at the end only
    <View key={place} style={styles.row}>
      <LanguageAutoComplete
        aria-label={`Language ${place + 1}`}
        placeholder="Enter a language"
        value={language}
        index={place}
        updateLanguage={updateLanguage}
        // Typing over a picked language takes it back: the form must not send what it no longer shows.
        onChangeText={() => language !== '' && updateLanguage('language', '', place)}
        textInputStyle={styles.nameText}
        style={styles.name}
      />
      <SelectField
        label={`Proficiency ${place + 1}`}
        placeholder="Add Proficiency"
        options={PROFICIENCIES}
        value={proficiency}
        onChange={(code = '') => updateLanguage('proficiency', code, place)}
        style={styles.proficiency}
      />
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: Theme.SPACE_MEDIUM },
  name: { flex: 6, minWidth: 0 },
  proficiency: { flex: 7, minWidth: 0 },
  nameText: { letterSpacing: 0, borderWidth: 1, borderRadius: Theme.BORDER_RADIUS },
});
