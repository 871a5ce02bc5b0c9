import { useRef, useState } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { useScreenSize } from '@/platform/device';

const BAR_FROM = 300;
const ARROW_UNTIL = 200;

/** How far down the enquiry the provider has read. Spread `watch` on the page's scroll view. */
export function useScrollDepth() {
  const ref = useRef<ScrollView>(null);
  const screen = useScreenSize();
  const [isPastNextStep, setPastNextStep] = useState(false);
  const [isNearTop, setNearTop] = useState(true);
  const [isLong, setLong] = useState(false);

  const watch = {
    scrollEventThrottle: 32,
    onContentSizeChange: (_width, height) => setLong(height > screen.height),
    onScroll({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) {
      const isAtEnd =
        contentOffset.y > 0 && contentOffset.y + layoutMeasurement.height >= contentSize.height - 1;
      setPastNextStep(contentOffset.y > BAR_FROM);
      setNearTop(contentOffset.y <= ARROW_UNTIL && !isAtEnd);
    },
  } satisfies ScrollViewProps;

  return {
    watch: { ...watch, ref },
    isPastNextStep,
    hasMoreBelow: isLong && isNearTop,
    toEnd: () => ref.current?.scrollToEnd(),
  };
}
