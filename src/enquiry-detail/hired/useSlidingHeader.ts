import { useEffect, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';

const SLIDE_TIME = 200;
const AT_REST = 4;
/** So much must still be left to scroll once the header's room has been gained, or it would come straight back. */
const SPARE = 80;

/** A header that slides up out of view as the page under it is scrolled, and returns with that page's start. */
export function useSlidingHeader(firstPage: string) {
  const [height, setHeight] = useState(0);
  const [isAway, setAway] = useState(false);
  const [isWriting, setWriting] = useState(false);
  const shownPage = useRef(firstPage);
  const [marginTop] = useState(() => new Animated.Value(0));

  const toValue = isAway || isWriting ? -height : 0;
  useEffect(() => {
    Animated.timing(marginTop, { toValue, duration: SLIDE_TIME, useNativeDriver: false }).start();
  }, [marginTop, toValue]);

  return {
    frame: {
      style: { marginTop },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    },
    /** The keyboard needs the header's room. */
    setWriting,
    turnTo(page: string) {
      shownPage.current = page;
      setAway(false);
    },
    /** `distance` is from the page's start, `reach` how far the page can be scrolled. */
    follow(page: string, distance: number, reach = distance) {
      // The page out of sight scrolls too, whenever the header changes its size.
      if (page !== shownPage.current) return;
      if (distance < AT_REST) setAway(false);
      else if (reach > height + SPARE) setAway(true);
    },
  };
}
