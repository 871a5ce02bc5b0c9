import { useState } from 'react';
import { View } from 'react-native';
import { useWatched, Watched } from '@/platform/common/signal';
import { IconButton } from './IconButton';
import { SecondTapShield } from './SecondTapShield';

type Props = {
  /** A cross in the place of the arrow, for a page that is closed rather than left. */
  closes?: boolean;
  color?: string;
  onPress: () => void;
};

const presses = new Watched({ count: 0 });

/** Leaves a page. The page below often has its own at the same place, which a double tap must not press too. */
export function BackButton({ closes, color, onPress }: Props) {
  const { count } = useWatched(presses);
  const [firstCount] = useState(count);

  function leave() {
    presses.change({ count: count + 1 });
    onPress();
  }

  return (
    <View>
      <IconButton
        icon={closes ? 'close' : 'arrow-left'}
        label={closes ? 'Close' : 'Back'}
        color={color}
        onPress={leave}
      />
      {count > firstCount ? <SecondTapShield key={count} /> : null}
    </View>
  );
}
