import { type ComponentType, useEffect } from 'react';
import { type CodeLoader, loadCode, loadedCode } from '@/services/codeOnDemand';
import { type LoadStatus, useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { NO_ANSWER } from '@/services/network/RequestError';
import { showSnackBarMessage } from '@/services/snackBar';
import { LoadFrame } from './LoadFrame';

type Loader<Props> = CodeLoader<ComponentType<Props>>;
type Waiting<Props> = { status: LoadStatus; onRetry: () => void; props: Props };

/** A part of a page whose code is fetched when it is first drawn. Call it once, outside any component. */
export function onDemand<Props extends object>(
  loader: Loader<Props>,
  Standby: ComponentType<Waiting<Props>> = WaitingPage,
) {
  return function OnDemand(props: Props) {
    const { status, data: Part = loadedCode(loader), reload } = useLoaded(() => loadCode(loader));
    return Part ? <Part {...props} /> : <Standby status={status} onRetry={reload} props={props} />;
  };
}

/** For what a page can do without: nothing stands in its place. */
export const extraOnDemand = <Props extends object>(loader: Loader<Props>) => onDemand(loader, () => null);

/** For a dialog that is mounted while it is open. If its code does not come, it says so and closes. */
export const dialogOnDemand = <Props extends { onClose: () => void }>(loader: Loader<Props>) =>
  onDemand<Props>(loader, WaitingDialog);

function WaitingPage({ status, onRetry }: Waiting<unknown>) {
  return <LoadFrame status={status} message={NO_ANSWER} onRetry={onRetry} />;
}

function WaitingDialog({ status, props }: Waiting<{ onClose: () => void }>) {
  const close = useStableCallback(props.onClose);
  useEffect(() => {
    if (status !== 'failed') return;
    showSnackBarMessage('negetive', NO_ANSWER);
    close();
  }, [status, close]);
  return null;
}
