import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { tintFrame } from '@/platform/appChrome';
import { useWatched, Watched } from '@/platform/common/signal';

const edges = new Watched<{ color?: string }>({});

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
  return useWatched(edges).color;
}

function paint(color: string | undefined) {
  tintFrame(color);
  edges.replace({ color });
}
