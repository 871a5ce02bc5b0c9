import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { type FieldHandle, InputWithErrorBlock, LocalityAutoComplete, Text, TextBolder } from '@/widgets';
import type { Address } from './details';

type Props = {
  address: Address;
  onChange: (lines: Partial<Address>) => void;
  locality: string | undefined;
  isValid: boolean;
  /** The only one that can fail. */
  firstLine: Ref<FieldHandle>;
  ref: Ref<View>;
};

export function AddressSection({ address, onChange, locality, isValid, firstLine, ref }: Props) {
  const line = (key: keyof Address) => ({
    value: address[key],
    onChangeText: (text: string) => onChange({ [key]: text }),
  });
  return (
    <View ref={ref} collapsable={false} style={styles.section}>
      <TextBolder variant="lead">Add Main Branch Address</TextBolder>
      <InputWithErrorBlock
        ref={firstLine}
        placeholder="Address Line 1"
        isValid={isValid}
        errorMessage="Address Line 1"
        {...line('address1')}
      />
      <InputWithErrorBlock placeholder="Address Line 2" isValid {...line('address2')} />
      <InputWithErrorBlock placeholder="Landmark" isValid {...line('landmark')} />
      <LocalityAutoComplete
        placeholder="Enter Pincode or Locality Eg: 400076, Powai"
        value={{ item: locality }}
        isValid
        editable={false}
        textInputStyle={styles.readOnly}
      />
      <Text variant="note" tone="muted">
        Note: You can add more branches later
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: Theme.SPACE_MEDIUM },
  readOnly: { backgroundColor: Theme.LIST_BACKGROUND_COLOR },
});
