import type { ReactNode } from 'react';
import { inBackground } from '@/services/log';
import { signOut } from '@/services/session/signOut';
import { LoadFrame, type LoadStatus } from '@/widgets';

type Props = {
  /** What `useLoaded` gave. */
  loaded: { status: LoadStatus; message?: string; reload: () => void };
  label?: string;
  children?: ReactNode;
};

const LOG_OUT = {
  label: 'Log out',
  onPress: () => inBackground(signOut({ tellServer: true }), 'Signing out'),
};

/** A step has no way back, so one that cannot be loaded offers a way out. */
export function StepFrame({ loaded: { status, message, reload }, ...frame }: Props) {
  return <LoadFrame status={status} message={message} onRetry={reload} wayOut={LOG_OUT} {...frame} />;
}
