import type { StyleProp, ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { IconButton } from '@/widgets';

type Props = { isSet: boolean; onPress: () => void; style?: StyleProp<ViewStyle> };

export function ReminderButton({ isSet, onPress, style }: Props) {
  return (
    <IconButton
      icon={isSet ? 'bell-filled' : 'bell'}
      label={reminderLabel(isSet)}
      size={20}
      color={isSet ? Theme.ORANGE_COLOR : Theme.LIGHT_TXT_COLOR}
      feedback="highlight"
      onPress={onPress}
      style={style}
    />
  );
}

export const reminderLabel = (isSet: boolean) => (isSet ? 'See reminder' : 'Set reminder');
