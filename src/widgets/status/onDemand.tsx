import type { ComponentType } from 'react';
import { type CodeLoader, loadCode, loadedCode } from '@/services/codeOnDemand';
import { useLoaded } from '@/services/hooks/useLoaded';
import { Spinner } from './Spinner';

type Loader<Props> = CodeLoader<ComponentType<Props>>;

/**
 * A part of a page whose code is read when it is first drawn. Call it once, outside any component. A phone has all code
 * at hand: only a browser shows `Standby`, until it has fetched the part.
 */
export function onDemand<Props extends object>(loader: Loader<Props>, Standby: ComponentType = Waiting) {
  return function OnDemand(props: Props) {
    const { data: Part = loadedCode(loader) } = useLoaded(() => loadCode(loader));
    return Part ? <Part {...props} /> : <Standby />;
  };
}

/** For a dialog, and for what a page can do without: nothing stands in its place. */
export const extraOnDemand = <Props extends object>(loader: Loader<Props>) => onDemand(loader, () => null);

const Waiting = () => <Spinner size={30} />;
