import { Theme } from '@/theme';
import { IconButton } from '@/widgets';

export function StarButton({ isStarred, onPress }: { isStarred: boolean | undefined; onPress: () => void }) {
  return (
    <IconButton
      icon={isStarred ? 'star-filled' : 'star'}
      label={starLabel(isStarred)}
      size={isStarred ? 22 : 20}
      color={isStarred ? Theme.ORANGE_COLOR : Theme.LIGHT_TXT_COLOR}
      feedback="highlight"
      onPress={onPress}
    />
  );
}

export const starLabel = (isStarred: boolean | undefined) => (isStarred ? 'Remove star' : 'Star');
