import { useEffect, useSyncExternalStore } from 'react';
import { StatusBar } from 'react-native';
import { tintFrame } from '@/platform/appChrome';
import { createSignal } from '@/platform/common/signal';

let edgeColor: string | undefined;
const changes = createSignal();

/** While it is drawn, a dark screen's colour goes on behind the phone's status bar and home bar. */
export function DarkEdges({ color }: { color: string }) {
  useEffect(() => {
    paint(color);
    return () => paint(undefined);
  }, [color]);
  return <StatusBar barStyle="light-content" />;
}

/** For the root, which keeps the screens clear of those bars. */
export function useEdgeColor() {
  return useSyncExternalStore(changes.listen, () => edgeColor);
}

function paint(color: string | undefined) {
  edgeColor = color;
  tintFrame(color);
  changes.send();
}
