import type { StyleProp, ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { IconButton } from '@/widgets';

type Props = { isStarred: boolean | undefined; onPress: () => void; style?: StyleProp<ViewStyle> };

export function StarButton({ isStarred, onPress, style }: Props) {
  return (
    <IconButton
      icon={isStarred ? 'star-filled' : 'star'}
      label={starLabel(isStarred)}
      size={isStarred ? 22 : 20}
      color={isStarred ? Theme.ORANGE_COLOR : Theme.LIGHT_TXT_COLOR}
      feedback="highlight"
      onPress={onPress}
      style={style}
    />
  );
}

export const starLabel = (isStarred: boolean | undefined) => (isStarred ? 'Remove star' : 'Star');
