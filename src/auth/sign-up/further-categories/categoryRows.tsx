import { StyleSheet, View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { IconButton, layout, Text, TextBolder, Touchable, useSettling } from '@/widgets';

type RowProps = { name: string; isChosen: boolean; onPress: () => void };

export function SuggestionRow({ name, isChosen, onPress }: RowProps) {
  const settling = useSettling(name);
  return (
    <Touchable
      role="checkbox"
      aria-checked={isChosen}
      feedback="highlight"
      onPress={onPress}
      style={[styles.row, settling]}
    >
      <Text variant="body" style={layout.shrink}>
        {name}
      </Text>
      <Icon
        name={isChosen ? 'checkbox-checked-filled' : 'plus-square'}
        size={24}
        color={isChosen ? Theme.PRIMARY_COLOR : Theme.BORDER_COLOR}
      />
    </Touchable>
  );
}

export function CategoryChip({ name, onRemove }: { name: string; onRemove?: () => void }) {
  return (
    <View style={[styles.chip, onRemove && styles.withCross]}>
      <TextBolder variant="body" tone="white" style={layout.shrink}>
        {name}
      </TextBolder>
      {onRemove ? (
        <IconButton
          icon="close"
          label={`Remove ${name}`}
          size={18}
          color={Theme.WHITE_COLOR}
          onPress={onRemove}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.INPUT_PADDING,
  },
  chip: {
    maxWidth: '100%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Theme.SPACE_XLARGE,
    borderRadius: 22,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  withCross: { paddingRight: 0 },
});
