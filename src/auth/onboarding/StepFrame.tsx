import type { ReactNode } from 'react';
import { inBackground } from '@/services/log';
import { signOut } from '@/services/session/signOut';
import { LoadFrame, type LoadStatus } from '@/widgets';

type Props = {
  /** What `useLoaded` gave. */
  loaded: { status: LoadStatus; message?: string; reload: () => void };
  label?: string;
  wayOut?: typeof LOG_OUT;
  children?: ReactNode;
};

const LOG_OUT = {
  label: 'Logout',
  onPress: () => inBackground(signOut({ tellServer: true }), 'Signing out'),
};

/** A step has no way back, so one that cannot be loaded offers a way out. */
export function StepFrame({ loaded: { status, message, reload }, wayOut = LOG_OUT, ...frame }: Props) {
  return <LoadFrame status={status} message={message} onRetry={reload} wayOut={wayOut} {...frame} />;
}
