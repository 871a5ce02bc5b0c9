import { type ReactNode, useEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { SETTLING_MILLISECONDS, SWIPE_DISTANCE, SWIPE_FOLLOWING } from '../common/gestureMeasures';

// Both follow the finger on the interface's own thread. Give them callbacks that stay the same.

export type SwipeAreaProps = {
  /** 1 for a swipe to the left, which asks for what comes next; -1 for one to the right. */
  onSwipe: (step: 1 | -1) => void;
  children: ReactNode;
};

export function SwipeArea({ onSwipe, children }: SwipeAreaProps): ReactNode {
  const shift = useSharedValue(0);
  // The library's own translation leaves out the way that made the gesture active: most of a short swipe.
  const touchedAt = useSharedValue({ x: 0, y: 0 });
  const swipe = useMemo(
    () =>
      Gesture.Pan()
        .activeOffsetX([-SWIPE_DISTANCE, SWIPE_DISTANCE])
        .onBegin(({ absoluteX, absoluteY }) => {
          touchedAt.value = { x: absoluteX, y: absoluteY };
        })
        .onUpdate(({ translationX }) => {
          shift.value = translationX * SWIPE_FOLLOWING;
        })
        .onEnd(({ absoluteX, absoluteY }, isReleased) => {
          shift.value = withTiming(0, { duration: SETTLING_MILLISECONDS });
          const across = absoluteX - touchedAt.value.x;
          const down = absoluteY - touchedAt.value.y;
          if (isReleased && Math.abs(across) > Math.abs(down)) scheduleOnRN(onSwipe, across < 0 ? 1 : -1);
        }),
    [shift, touchedAt, onSwipe],
  );
  const shifted = useAnimatedStyle(() => ({ transform: [{ translateX: shift.value }] }));
  return (
    <GestureDetector gesture={swipe}>
      <Animated.View style={shifted}>{children}</Animated.View>
    </GestureDetector>
  );
}

export type VerticalDragProps = {
  /** Points below the top of the parent, from 0 to `lowest`. */
  top: number;
  lowest: number;
  /** At each whole point. */
  onMove: (top: number) => void;
  children: ReactNode;
};

/** Lies over its parent at the parent's width. A scroll view around it stands still during the drag. */
export function VerticalDrag({ top, lowest, onMove, children }: VerticalDragProps): ReactNode {
  const place = useSharedValue(top);
  const grabbedAt = useSharedValue<number | null>(null);
  useEffect(() => {
    // During a drag `top` is an echo that lags behind the finger.
    if (grabbedAt.value === null) place.value = top;
  }, [top, place, grabbedAt]);

  const drag = useMemo(
    () =>
      Gesture.Pan()
        .minDistance(0)
        .onStart(() => {
          grabbedAt.value = place.value;
        })
        .onUpdate(({ translationY }) => {
          const next = Math.min(Math.max(Math.round((grabbedAt.value ?? 0) + translationY), 0), lowest);
          if (next === place.value) return;
          place.value = next;
          scheduleOnRN(onMove, next);
        })
        .onEnd(() => {
          grabbedAt.value = null;
        }),
    [place, grabbedAt, lowest, onMove],
  );
  const placed = useAnimatedStyle(() => ({ transform: [{ translateY: place.value }] }));
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.over, placed]}>{children}</Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ over: { position: 'absolute', top: 0, left: 0, right: 0 } });
