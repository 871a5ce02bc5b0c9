import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showSnackBarMessage } from '@/services/snackBar';
import { Theme } from '@/theme';
import { ErrorLine, LinkText, PopupCard, Text, Touchable } from '@/widgets';
import { QuestionBlock } from '../../category-questions/QuestionBlock';
import { LanguageProficiencyList } from './LanguageProficiencyList';
import { LanguageQuickSelect } from './LanguageQuickSelect';
import {
  addLanguage,
  changeRow,
  EMPTY_ROW,
  FEWEST_ROWS,
  type LanguageRow,
  PROFICIENCIES,
  unfinishedRowText,
} from './languages';

type Props = {
  rows: LanguageRow[];
  onChange: (rows: LanguageRow[]) => void;
  isValid: boolean;
  onValidChange: (isValid: boolean) => void;
  areNamesValid: boolean;
  ref: Ref<View>;
};

export function LanguageSection({ rows, onChange, isValid, onValidChange, areNamesValid, ref }: Props) {
  const [quickSelects, setQuickSelects] = useState(0);
  /** The row whose proficiency the dialog asks for. */
  const [askedPlace, setAskedPlace] = useState<number>();

  function quickSelect(language: string) {
    const added = addLanguage(rows, language);
    onChange(added.rows);
    setQuickSelects(quickSelects + 1);
    setAskedPlace(added.place);
  }

  function updateLanguage(field: keyof LanguageRow, value: string, place: number) {
    onChange(changeRow(rows, place, { [field]: value }));
    setAskedPlace(field === 'language' && value !== '' ? place : undefined);
  }

  function addEmptyItem() {
    const objection = unfinishedRowText(rows);
    onValidChange(objection === undefined);
    if (objection) showSnackBarMessage('negetive', objection);
    else onChange([...rows, EMPTY_ROW]);
  }

  return (
    <QuestionBlock ref={ref} title="Add languages that you speak" isValid={isValid}>
      <View>
        <Text variant="note" tone="muted">
          Quick select
        </Text>
        <LanguageQuickSelect rows={rows} addLanguage={quickSelect} />
      </View>
      <LanguageProficiencyList key={quickSelects} rows={rows} updateLanguage={updateLanguage} />
      <View style={styles.links}>
        <LinkText onPress={addEmptyItem}>+Add More</LinkText>
        {rows.length > FEWEST_ROWS ? (
          <LinkText onPress={() => onChange(rows.slice(0, -1))}>Remove</LinkText>
        ) : null}
      </View>
      {areNamesValid ? null : <ErrorLine message="Please enter one language at a time" />}
      <PopupCard title="Add Proficiency" closeIcon={false} visible={askedPlace !== undefined}>
        {PROFICIENCIES.map(({ label, value }) => (
          <Touchable
            key={value}
            feedback="highlight"
            onPress={() => askedPlace !== undefined && updateLanguage('proficiency', value, askedPlace)}
            style={styles.proficiency}
          >
            <Text variant="subtitle">{label}</Text>
          </Touchable>
        ))}
      </PopupCard>
    </QuestionBlock>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', gap: Theme.SPACE_XXLARGE },
  proficiency: { minHeight: 48, justifyContent: 'center' },
});
