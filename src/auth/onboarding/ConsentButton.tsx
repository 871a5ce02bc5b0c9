import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';
import { BorderButton, Spinner } from '@/widgets';

type Props = { label: string; isActive: boolean; isSubmitting?: boolean; onPress: () => void };

/** Grey and inert until consent is given. While it sends, a spinner stands in its place. */
export function ConsentButton({ label, isActive, isSubmitting, onPress }: Props) {
  if (isSubmitting) return <Spinner size={28} style={styles.spinner} />;
  const color = isActive ? Theme.BUTTON_COLOR : Theme.LIGHT_TXT_COLOR;
  return (
    <BorderButton
      label={label}
      backgroundColor={color}
      borderColor={color}
      alignSelf="stretch"
      style={styles.button}
      disabled={!isActive}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: 5 },
  spinner: { flexGrow: 0, minHeight: 44 },
});
