import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useWatched, Watched } from '@/platform/common/signal';
import type { Id } from '../navigation/routes';

const front = new Watched<{ sessionId?: Id | null }>({});

/** The class whose own page is in front, if any. */
export const useClassInFront = () => useWatched(front).sessionId;

/** For a page that shows one class: the bar that announces classes leaves that one out meanwhile. */
export function useShowsClass(sessionId: Id | null | undefined) {
  useFocusEffect(
    useCallback(() => {
      const shown = { sessionId };
      front.replace(shown);
      // The next page may have come to the front already.
      return () => void (front.getState() === shown && front.replace({}));
    }, [sessionId]),
  );
}
