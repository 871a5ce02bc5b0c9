import * as StoreReview from 'expo-store-review';
import InAppUpdates, { IAUUpdateKind } from 'sp-react-native-in-app-updates';
import type { Unsubscribe } from '../common/signal';

export { INSTALL_STATUS } from '../common/installStatus';

/** An immediate update covers the app until it is installed; a flexible one downloads behind it. */
export type UpdateKind = 'immediate' | 'flexible';

let updates: InAppUpdates | undefined;

/** The Android store's update service. */
function store() {
  updates ??= new InAppUpdates(false);
  return updates;
}

export async function isUpdateAvailable(): Promise<boolean> {
  // The store has compared the versions already; the library would compare its code with our name.
  return (await store().checkNeedsUpdate({ customVersionComparator: () => 1 })).shouldUpdate;
}

export function startUpdate(kind: UpdateKind): Promise<void> {
  const updateType = kind === 'immediate' ? IAUUpdateKind.IMMEDIATE : IAUUpdateKind.FLEXIBLE;
  return store().startUpdate({ updateType });
}

/** Restarts the app. */
export const installUpdate = () => store().installUpdate();

export function onUpdateStatus(listener: (event: { status: number }) => void): Unsubscribe {
  store().addStatusUpdateListener(listener);
  return () => store().removeStatusUpdateListener(listener);
}

export function onUpdateDialogResult(listener: (result: number) => void): Unsubscribe {
  // The code crosses the bridge as text.
  const report = (result: unknown) => listener(Number(result));
  store().addIntentSelectionListener(report);
  return () => store().removeIntentSelectionListener(report);
}

/** The store decides whether its prompt really shows. */
export async function askForStoreReview(): Promise<void> {
  if (await StoreReview.hasAction()) await StoreReview.requestReview();
}
