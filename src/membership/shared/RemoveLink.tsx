import { Icon, Theme } from '@/theme';
import { layout, Text, Touchable, touchLine } from '@/widgets';

export function RemoveLink({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={[touchLine, layout.atStart]}>
      <Icon name="trash" size={16} color={Theme.SECONDARY_COLOR} />
      <Text variant="note" tone="link">
        {label}
      </Text>
    </Touchable>
  );
}
