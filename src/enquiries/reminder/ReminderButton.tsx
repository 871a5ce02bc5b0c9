import { Theme } from '@/theme';
import { IconButton } from '@/widgets';

export function ReminderButton({ isSet, onPress }: { isSet: boolean; onPress: () => void }) {
  return (
    <IconButton
      icon={isSet ? 'bell-filled' : 'bell'}
      label={reminderLabel(isSet)}
      size={20}
      color={isSet ? Theme.ORANGE_COLOR : Theme.LIGHT_TXT_COLOR}
      feedback="highlight"
      onPress={onPress}
    />
  );
}

export const reminderLabel = (isSet: boolean) => (isSet ? 'See reminder' : 'Set reminder');
