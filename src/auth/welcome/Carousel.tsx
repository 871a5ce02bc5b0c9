import { Children, type ReactNode, useState } from 'react';
import {
  Animated,
  Easing,
  PanResponder,
  type PanResponderGestureState,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useScreenSize } from '@/platform/device';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Theme, veil } from '@/theme';
import { Touchable } from '@/widgets';

/** A drag turns the page from this share of the width on, a flick from this many points a millisecond. */
const TURNING_DISTANCE = 0.25;
const TURNING_SPEED = 0.3;

/** Full-screen slides with their dots. Not a scroll view: a mouse cannot drag one. */
export function Carousel({ dotsStyle, children }: { dotsStyle: StyleProp<ViewStyle>; children: ReactNode }) {
  const slides = Children.toArray(children).map((content, place) => ({ content, place }));
  const { width } = useScreenSize();
  const [current, setCurrent] = useState(0);
  // Counted in slides, so that it still holds after the width has changed.
  const [position] = useState(() => new Animated.Value(0));

  const withinEnds = (place: number) => Math.min(Math.max(place, 0), slides.length - 1);
  function show(place: number) {
    setCurrent(place);
    const easing = Easing.out(Easing.cubic);
    Animated.timing(position, { toValue: place, duration: 260, easing, useNativeDriver: false }).start();
  }
  const follow = useStableCallback((_: unknown, { dx }: PanResponderGestureState) =>
    position.setValue(withinEnds(current - dx / width)),
  );
  const settle = useStableCallback((_: unknown, { dx, vx }: PanResponderGestureState) => {
    const turns = Math.abs(dx) > width * TURNING_DISTANCE || vx * Math.sign(dx) > TURNING_SPEED;
    show(withinEnds(turns ? current - Math.sign(dx) : current));
  });
  const [drag] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: follow,
      onPanResponderRelease: settle,
      onPanResponderTerminate: settle,
    }),
  );

  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  return (
    <View style={styles.window}>
      <Animated.View
        {...drag.panHandlers}
        style={[styles.strip, { width: width * slides.length, transform: [{ translateX }] }]}
      >
        {slides.map(({ content, place }) => (
          <View key={place} aria-hidden={place !== current} style={{ width }}>
            {content}
          </View>
        ))}
      </Animated.View>
      <View role="tablist" style={[styles.dots, dotsStyle]}>
        {slides.map(({ place }) => (
          <Touchable
            key={place}
            role="tab"
            label={`Slide ${place + 1} of ${slides.length}`}
            aria-selected={place === current}
            onPress={() => show(place)}
            style={[styles.dotArea, place === 0 && styles.first, place === slides.length - 1 && styles.last]}
          >
            <View style={[styles.dot, place === current && styles.currentDot]} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden', userSelect: 'none' },
  strip: { flex: 1, flexDirection: 'row' },
  dots: { position: 'absolute', flexDirection: 'row' },
  dotArea: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  // The outer dots lean inwards, so that full touch areas still read as one row.
  first: { paddingLeft: 34 },
  last: { paddingRight: 34 },
  dot: { width: 7, height: 7, borderRadius: 5, backgroundColor: veil(0.4) },
  currentDot: { width: 10, height: 10, backgroundColor: Theme.WHITE_COLOR },
});
