import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { CountryBox, CountryCodeWithPhoneNumber, layout } from '@/widgets';

type Props = ComponentProps<typeof CountryCodeWithPhoneNumber> &
  Pick<ComponentProps<typeof CountryBox>, 'country'>;

/** A mobile number beside its country, which cannot be changed. */
export function NumberRow({ country, ...field }: Props) {
  return (
    <View style={styles.row}>
      <View style={styles.country}>
        <CountryBox country={country} />
      </View>
      <CountryCodeWithPhoneNumber
        aria-label="Mobile Number"
        placeholder="Enter your Mobile Number"
        style={layout.fill}
        {...field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM },
  // As wide as India's from the start, so that the field does not jump.
  country: { minWidth: 84, maxWidth: '40%' },
});
