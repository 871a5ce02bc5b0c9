import { StyleSheet } from 'react-native';
import type { CountryListReply } from '@/services/account/api';
import { HOME_COUNTRY_ID } from '@/services/account/phoneCountry';
import { Theme } from '@/theme';
import { SelectField } from '../choices/SelectField';

type CountryPickerProps = {
  countries: CountryListReply | undefined;
  countryId: number | undefined;
  onPick(countryId: number | undefined): void;
  /** As the fields of the login form are. */
  isLarge?: boolean;
};

/** Stays empty without the list; the server then takes the number as one of the home country. */
export function CountryPicker({ countries, countryId, onPick, isLarge }: CountryPickerProps) {
  const options = countries?.countryList ?? [];
  const withId = (id: number | undefined) => options.find((option) => option.value === id);
  const shown = withId(countryId ?? HOME_COUNTRY_ID) ?? withId(countries?.indiaId);
  return (
    <SelectField
      label="Country code"
      options={options}
      value={shown?.value}
      // Beside the number there is room for the dialling code, but not for every country's name.
      shownText={shown?.label.match(/\+\d+/)?.[0]}
      onChange={onPick}
      disabled={options.length === 0}
      style={styles.picker}
      frameStyle={[styles.frame, isLarge && styles.largeFrame]}
      textStyle={isLarge && styles.largeText}
    />
  );
}

const styles = StyleSheet.create({
  picker: { minWidth: 84, maxWidth: '40%' },
  frame: { flexGrow: 1 },
  largeFrame: { paddingLeft: 12 },
  largeText: { fontSize: Theme.FONT_SIZE_LARGE },
});
