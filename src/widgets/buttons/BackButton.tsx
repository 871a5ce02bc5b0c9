import { IconButton } from './IconButton';

type Props = { color?: string; onPress: () => void };

/** Leaves a page. */
export const BackButton = (props: Props) => <IconButton icon="arrow-left" label="Back" {...props} />;
