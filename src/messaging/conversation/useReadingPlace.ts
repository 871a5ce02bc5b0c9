import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useTimers } from '@/services/clock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import type { ConversationRow } from './conversationRows';
import type { ShownConversation } from './useConversation';

/** Closer to the end than this, the reader is following the conversation. */
const NEAR_THE_END = 60;
const CHIP_LINGERS = 1000;

/** Follows new messages while the reader is at the end, and fetches older ones as they scroll up. */
export function useReadingPlace(
  list: RefObject<FlashListRef<ConversationRow> | null>,
  rows: ConversationRow[],
  { older, loadOlder, textOnItsWay }: ShownConversation,
  onScrollBack?: (distance: number) => void,
) {
  const place = useRef({ offset: 0, height: 0, contentHeight: 0, isFollowing: true, isDrawn: false }).current;
  const topRow = rows[0]?.key;
  const topRowAtLastScroll = useRef(topRow);
  const chipTimers = useTimers();
  const [topDay, setTopDay] = useState('');

  const follow = useStableCallback(() => {
    if (place.isFollowing) list.current?.getNativeScrollRef()?.scrollToEnd({ animated: false });
  });

  const look = useStableCallback(() => {
    if (!list.current || !place.isDrawn || place.height === 0) return;
    // Older rows move the offset, which only the next scroll event tells. Judged by the former one, the
    // reader would still be at the top, and page after page would be fetched.
    if (!place.isFollowing && topRowAtLastScroll.current !== topRow) return;
    const headerHeight = list.current.getFirstItemOffset();
    const offset = place.isFollowing ? Math.max(0, place.contentHeight - place.height) : place.offset;
    // At the end only to fill the screen, so that opening a chat costs one page wherever that is enough.
    const isOlderWanted = offset <= headerHeight + (place.isFollowing ? 0 : place.height);
    if (isOlderWanted && older === 'idle') void loadOlder();
  });

  /** The chip lies over the words, so it shows only while the reader scrolls. */
  function showDay() {
    if (!list.current) return;
    const isAmongRows = !place.isFollowing && place.offset > list.current.getFirstItemOffset();
    setTopDay(isAmongRows ? (rows[list.current.getFirstVisibleIndex()]?.day ?? '') : '');
    chipTimers.cancelAll();
    chipTimers.after(CHIP_LINGERS, () => setTopDay(''));
  }

  const showNewest = useStableCallback(() => {
    place.isFollowing = true;
    follow();
  });

  useEffect(() => {
    if (textOnItsWay !== undefined) showNewest();
  }, [textOnItsWay, showNewest]);

  // A page can arrive without changing the list's size, when none of its messages is drawn.
  useEffect(() => {
    if (rows.length === 0 && older === 'idle') void loadOlder();
    else look();
  });

  return {
    topDay,
    listProps: {
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
        // A covered screen has no size in the browser.
        if (layoutMeasurement.height === 0) return;
        const toEnd = contentSize.height - layoutMeasurement.height - contentOffset.y;
        const hasResized = Math.abs(contentSize.height - place.contentHeight) >= 1;
        // Only the reader leaves the end: the list also moves by itself when its size changes. When a tablet is turned,
        // that may be as far as its longer side.
        const isByReader = !hasResized || toEnd > Math.max(layoutMeasurement.width, layoutMeasurement.height);
        if (toEnd < NEAR_THE_END) place.isFollowing = true;
        else if (isByReader && contentOffset.y < place.offset) place.isFollowing = false;
        place.offset = contentOffset.y;
        topRowAtLastScroll.current = topRow;
        showDay();
        onScrollBack?.(place.isFollowing ? 0 : toEnd);
        look();
      },
      onContentSizeChange(_width: number, height: number) {
        place.contentHeight = height;
        follow();
      },
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        place.height = nativeEvent.layout.height;
        follow();
      },
      onLoad() {
        place.isDrawn = true;
        follow();
        look();
      },
    },
  };
}
