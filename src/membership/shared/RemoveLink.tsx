import { StyleSheet } from 'react-native';
import { Icon, Theme } from '@/theme';
import { Text, Touchable, touchLine } from '@/widgets';

export function RemoveLink({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={[touchLine, styles.link]}>
      <Icon name="trash" size={16} color={Theme.SECONDARY_COLOR} />
      <Text variant="note" tone="link">
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
});
