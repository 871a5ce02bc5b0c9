import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Fonts, Palette } from '@/theme';
import type { ErrorFieldProps } from '../inputs/inputs';
import type { FieldHandle } from '../inputs/useFieldHandle';
import { type Category, loadCategories, loadLanguages, loadLocalities } from './api';
import { SuggestField, type SuggestFieldProps } from './SuggestField';
import { useLookup } from './useLookup';

/** `onChangeText` tells of typing, which is not a pick: a form may drop its earlier pick there. */
export type AutoCompleteProps = Omit<ErrorFieldProps, 'value' | 'refName'>;

type AddInputRefs = (field: FieldHandle | null, name: string) => void;

type CategoryProps = AutoCompleteProps & {
  refName?: string;
  addInputRefs?: AddInputRefs;
  setUniqueId: (uniqueId: Category['uniqueId']) => void;
  changeText: (name: 'catName', label: string) => void;
};

export function CategoryAutoComplete({
  refName = 'catName',
  addInputRefs,
  setUniqueId,
  changeText,
  ...field
}: CategoryProps) {
  return (
    <LookupField
      {...field}
      find={loadCategories}
      textOf={categoryLabel}
      errorMessage="Please enter your category"
      rowTextStyle={styles.category}
      refName={(handle) => addInputRefs?.(handle, refName)}
      onPick={(category) => {
        setUniqueId(category.uniqueId);
        changeText('catName', categoryLabel(category));
      }}
    />
  );
}

function categoryLabel({ prefixToShow, searchName, postFixName }: Category) {
  return prefixToShow && searchName ? `${searchName} in ${postFixName}` : (postFixName ?? '');
}

/** `value.item` is the first text. */
type LocalityProps = AutoCompleteProps & { value?: { item?: string } | null };

const localities = {
  find: loadLocalities,
  textOf: (line: string) => line,
  highlights: false,
  errorMessage: 'Please enter your locality',
};

export function LocalityAutoComplete({
  value,
  localityRefName = 'pin',
  addInputRefs,
  changeText,
  ...field
}: LocalityProps & {
  localityRefName?: string;
  addInputRefs?: AddInputRefs;
  changeText?: (name: 'pin', line: string) => void;
}) {
  return (
    <LookupField
      {...field}
      {...localities}
      firstText={value?.item}
      refName={(handle) => addInputRefs?.(handle, localityRefName)}
      onPick={(line) => changeText?.('pin', line)}
    />
  );
}

export function LocalityAutoCompleteForAddingSchool({
  value,
  onSelectLocality,
  ...field
}: LocalityProps & { onSelectLocality: (line: string) => void }) {
  return (
    <LookupField
      {...field}
      {...localities}
      staysOpen
      firstText={value?.item}
      rowStyle={styles.paleLine}
      onPick={onSelectLocality}
    />
  );
}

type LanguageProps = AutoCompleteProps & {
  /** The first text. */
  value?: string;
  /** The form's row. */
  index: number;
  refName?: string;
  addInputRefs?: (field: FieldHandle | null, name: string, index: number) => void;
  updateLanguage: (field: 'language', name: string, index: number) => void;
};

export function LanguageAutoComplete({
  value,
  index,
  refName = 'language',
  addInputRefs,
  updateLanguage,
  ...field
}: LanguageProps) {
  return (
    <LookupField
      {...field}
      isValid
      look="underlined"
      find={loadLanguages}
      textOf={(language) => language.name}
      firstText={value}
      refName={(handle) => addInputRefs?.(handle, refName, index)}
      onPick={(language) => updateLanguage('language', language.name, index)}
    />
  );
}

type LookupFieldProps<Item> = Omit<SuggestFieldProps<Item>, 'value' | 'suggestions' | 'retry' | 'onPick'> & {
  firstText?: string;
  find: (text: string) => Promise<Item[] | undefined>;
  onPick: (item: Item) => void;
};

const NONE: never[] = [];

/** Asks the server at every change of the text. Only the answer to the newest text is shown. */
function LookupField<Item>({ firstText, find, onPick, ...field }: LookupFieldProps<Item>) {
  const [query, setQuery] = useState(firstText ?? '');
  const [suggestions, setSuggestions] = useState<Item[]>();
  const { lookUp, forget, retry } = useLookup();

  return (
    <SuggestField
      {...field}
      value={query}
      suggestions={suggestions ?? NONE}
      retry={retry}
      // One or two letters are not yet a word.
      hasFoundNothing={suggestions?.length === 0 && query.length > 2}
      onChangeText={(text) => {
        setQuery(text);
        field.onChangeText?.(text);
        void lookUp(
          () => find(text),
          (found) => found && setSuggestions(found),
        );
      }}
      onPick={(item, text) => {
        forget();
        setQuery(text);
        onPick(item);
      }}
    />
  );
}

const styles = StyleSheet.create({
  category: { fontFamily: Fonts.medium },
  paleLine: { borderColor: Palette.paleBorder },
});
