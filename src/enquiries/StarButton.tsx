import { Theme } from '@/theme';
import { IconButton } from '@/widgets';

export function StarButton({ isStarred, onPress }: { isStarred: boolean | undefined; onPress: () => void }) {
  return (
    <IconButton
      icon={isStarred ? 'star-filled' : 'star'}
      label={isStarred ? 'Remove star' : 'Star'}
      size={isStarred ? 22 : 20}
      color={isStarred ? Theme.ORANGE_COLOR : Theme.LIGHT_TXT_COLOR}
      feedback="highlight"
      onPress={onPress}
    />
  );
}
