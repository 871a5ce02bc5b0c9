import { IconButton } from './IconButton';

type Props = {
  /** A cross in the place of the arrow, for a page that is closed rather than left. */
  closes?: boolean;
  color?: string;
  onPress: () => void;
};

/** Leaves a page. */
export function BackButton({ closes, ...button }: Props) {
  return <IconButton icon={closes ? 'close' : 'arrow-left'} label={closes ? 'Close' : 'Back'} {...button} />;
}
