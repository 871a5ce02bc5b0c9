import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWatched, Watched } from '@/platform/common/signal';
import { useSnackBar } from '@/services/snackBar';
import type { Box } from './popoverPlace';
import { snackBarPlace, USUAL_PLACE } from './snackBarPlace';
import { LayerHeight } from './topLayer';

type Mark = { view: RefObject<View | null>; layer: number; isInFront: () => boolean };

const marks = new Watched<Mark[]>([]);

/** Inside a button, a link or a bar of controls: the snackbar, which may stay until it is answered, does not settle over it. */
export function KeepClear() {
  return useSnackBar() ? <MarkedArea /> : null;
}

function MarkedArea() {
  const view = useRef<View>(null);
  const layer = useContext(LayerHeight);
  const screen = useContext(NavigationContext);
  useEffect(() => {
    const mark = { view, layer, isInFront: () => screen?.isFocused() ?? true };
    marks.replace([...marks.getState(), mark]);
    return () => marks.replace(marks.getState().filter((other) => other !== mark));
  }, [layer, screen]);
  return <View ref={view} collapsable={false} style={styles.area} />;
}

/** How high above the foot of `stage` the bar stands. It moves when buttons come or go, not as they scroll. */
export function useClearPlace(stage: RefObject<View | null>, stageHeight: number, barHeight: number) {
  const layer = useContext(LayerHeight);
  const marked = useWatched(marks);
  const [place, setPlace] = useState(USUAL_PLACE);

  useEffect(() => {
    if (!stageHeight || !barHeight) return;
    let isCurrent = true;
    const shown = marked.filter((mark) => mark.layer === layer && mark.isInFront());
    void Promise.all([boxOf(stage), ...shown.map(({ view }) => boxOf(view))]).then(([screen, ...boxes]) => {
      if (!isCurrent) return;
      // In the browser the phone may be scaled to fit the window.
      const aboveFoot = (y: number) => ((screen.y + screen.height - y) * stageHeight) / screen.height;
      const buttons = boxes
        .filter(({ x, width }) => width > 0 && x < screen.x + screen.width && x + width > screen.x)
        .map(({ y, height }) => ({ from: aboveFoot(y + height), to: aboveFoot(y) }));
      setPlace(snackBarPlace(buttons, barHeight, stageHeight));
    });
    return () => {
      isCurrent = false;
    };
  }, [marked, layer, stage, stageHeight, barHeight]);
  return place;
}

function boxOf({ current: view }: RefObject<View | null>) {
  return new Promise<Box>((resolve) => {
    if (view) view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
    else resolve({ x: 0, y: 0, width: 0, height: 0 });
  });
}

const styles = StyleSheet.create({ area: { position: 'absolute', inset: 0, pointerEvents: 'none' } });
