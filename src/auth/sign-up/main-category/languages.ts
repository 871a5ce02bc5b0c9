export type LanguageRow = { language: string; proficiency: string };

export const EMPTY_ROW: LanguageRow = { language: '', proficiency: '' };
export const FEWEST_ROWS = 2;

export const PROFICIENCIES = [
  { label: 'Mother Tongue (Native)', value: 'MOTHER_TONGUE' },
  { label: 'Proficient', value: 'PROFICIENT' },
  { label: 'Basic', value: 'BASIC' },
];

const isEmptyRow = ({ language, proficiency }: LanguageRow) => language === '' && proficiency === '';

export function changeRow(rows: LanguageRow[], place: number, change: Partial<LanguageRow>) {
  return rows.map((row, at) => (at === place ? { ...row, ...change } : row));
}

/** The rows after a quick select, and the place that the language took. */
export function addLanguage(rows: LanguageRow[], language: string) {
  const free = rows.length === FEWEST_ROWS ? rows.findIndex(isEmptyRow) : -1;
  if (free >= 0) return { rows: changeRow(rows, free, { language }), place: free };
  const kept = rows.at(-1)?.language ? rows : rows.slice(0, -1);
  return { rows: [...kept, { language, proficiency: '' }], place: kept.length };
}

/** Why no row may be added yet. */
export function unfinishedRowText(rows: LanguageRow[]) {
  const last = rows.at(-1) ?? EMPTY_ROW;
  if (isEmptyRow(last))
    return 'Please take a moment and fill up the empty language and proficiency field first';
  if (last.language === '') return 'Please take a moment and fill up the empty language field first';
  if (last.proficiency === '') return 'Please take a moment and fill up the empty proficiency field first';
  return undefined;
}

export function checkLanguages(rows: LanguageRow[]) {
  const begun = rows.filter((row) => !isEmptyRow(row));
  const whole = begun.filter(({ language, proficiency }) => language && proficiency);
  const taken = whole.filter(({ language }) => /^[A-Za-z]+$/.test(language));
  return {
    taken,
    areLanguagesValid: taken.length > 0 && whole.length === begun.length,
    areNamesValid: taken.length === whole.length,
  };
}
