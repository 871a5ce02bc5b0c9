import type { ComponentProps } from 'react';
import { LoadFrame } from '@/widgets';

type Frame = ComponentProps<typeof LoadFrame>;
type Props = Pick<Frame, 'label' | 'wayOut' | 'children'> & {
  /** What `useLoaded` gave. */
  loaded: Pick<Frame, 'status' | 'message'> & { reload: () => void };
};

export function StepFrame({ loaded: { status, message, reload }, ...frame }: Props) {
  return <LoadFrame status={status} message={message} onRetry={reload} {...frame} />;
}
