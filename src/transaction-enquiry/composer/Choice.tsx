import { StyleSheet } from 'react-native';
import { CheckBox, Text } from '@/widgets';

type Props = { label: string; checked: boolean; onPress: (checked: boolean) => void };

export function Choice({ label, ...box }: Props) {
  return (
    <CheckBox {...box}>
      <Text variant="body" style={styles.label}>
        {label}
      </Text>
    </CheckBox>
  );
}

const styles = StyleSheet.create({ label: { flexShrink: 1 } });
