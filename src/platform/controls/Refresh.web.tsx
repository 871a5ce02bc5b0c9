import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Shadows, Theme } from '@/theme';
import { hasPage } from '../pretend/browserStorage';
import { watchPull } from '../pretend/watchPull';
import type { RefreshProps } from './Refresh';

const PULL_TO_REFRESH = 80;
const BADGE_SIZE = 36;

/** The toolkit's own control does nothing in a browser. This one follows a finger or the mouse. */
export function Refresh({ refreshing, onRefresh, children }: RefreshProps) {
  const area = useRef<View>(null);
  const [pulled, setPulled] = useState(0);

  const release = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= PULL_TO_REFRESH && !refreshing) onRefresh?.();
  });
  useEffect(() => {
    if (hasPage && area.current instanceof HTMLElement) return watchPull(area.current, setPulled, release);
  }, []);

  const progress = refreshing ? 1 : Math.min(pulled / PULL_TO_REFRESH, 1);
  return (
    <View ref={area} style={styles.area}>
      {progress > 0 && (
        <View style={styles.topEdge}>
          <View
            style={[
              styles.badge,
              { top: progress * 16, opacity: progress, transform: [{ scale: progress }] },
            ]}
          >
            <ActivityIndicator
              aria-label={refreshing ? 'Refreshing' : 'Pull to refresh'}
              color={Theme.SECONDARY_COLOR}
              animating={refreshing}
              hidesWhenStopped={false}
            />
          </View>
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Has no box of its own, so the list lies exactly where it would without the control.
  area: { display: 'contents' },
  topEdge: { height: 0, zIndex: 1, alignItems: 'center', pointerEvents: 'none' },
  badge: {
    position: 'absolute',
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    justifyContent: 'center',
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.raised,
  },
});
