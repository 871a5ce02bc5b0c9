import { useFocusEffect, useNavigation } from '@react-navigation/native';
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
} from 'react';
import { onBackPress } from '@/platform/backButton';
import { isAppActive, onAppStateChange } from '@/platform/lifecycle';
import { useStableCallback } from '../hooks/useStableCallback';
import { sessionNumber } from '../session/sessionNumber';
import { NavigationService } from './NavigationService';

export type HeaderContent = {
  title?: string;
  /** Stands between the back arrow and the title, such as an avatar. */
  beforeTitle?: ReactNode;
  right?: ReactNode;
  /** In place of closing the screen. */
  onBack?: () => void;
};

/** Given to every screen by the root navigator. */
export const ScreenContext = createContext<{ key: string; setHeader(content: HeaderContent): void }>({
  key: '',
  setHeader: () => undefined,
});

/** Fills the header that the route's preset draws. */
export function useHeader({ title, beforeTitle, right, onBack }: HeaderContent) {
  const { setHeader } = useContext(ScreenContext);
  useLayoutEffect(
    () => setHeader({ title, beforeTitle, right, onBack }),
    [setHeader, title, beforeTitle, right, onBack],
  );
}

/** Closes this screen and no other, however late or often it is called. */
export function useCloseScreen() {
  const { key } = useContext(ScreenContext);
  return useCallback(() => NavigationService.close(key), [key]);
}

/** Runs each time the screen or tab comes to the front, the first time too. */
export function useOnFocus(action: () => unknown) {
  const act = useStableCallback(action);
  useFocusEffect(useCallback(() => void act(), [act]));
}

/** Runs each time the provider comes back to the screen or tab; the first time too if it was loaded before it was seen. */
export function useOnReturn(action: () => unknown) {
  const { isFocused } = useNavigation();
  const hasLoaded = useRef(!isFocused());
  useOnFocus(() => {
    if (hasLoaded.current) void action();
    hasLoaded.current = true;
  });
}

/** Tells whenever the provider begins or ceases to see the screen: not under another one, nor with the app behind. */
export function useSeen(tell: (isSeen: boolean) => void) {
  const tellNow = useStableCallback(tell);
  useFocusEffect(
    useCallback(() => {
      tellNow(isAppActive());
      const stopWatching = onAppStateChange((state) => tellNow(state === 'active'));
      return () => {
        stopWatching();
        tellNow(false);
      };
    }, [tellNow]),
  );
}

/**
 * Takes the phone's Back while the screen is in front. Answer false to let it do what it usually does.
 * An iPhone's swipe can only close the whole screen: `stopsSwipe` switches it off where Back does something else.
 */
export function useBackPress(handler: () => boolean, stopsSwipe = false) {
  const handle = useStableCallback(handler);
  useFocusEffect(useCallback(() => onBackPress(handle), [handle]));
  const navigation = useNavigation();
  useEffect(() => {
    if (!stopsSwipe) return;
    navigation.setOptions({ gestureEnabled: false });
    return () => navigation.setOptions({ gestureEnabled: true });
  }, [navigation, stopsSwipe]);
}

/** For a step back inside the screen: as long as there is one, Back takes it. */
export function useBackStep(goBack: (() => unknown) | false | undefined) {
  const hasStep = Boolean(goBack);
  useBackPress(() => {
    if (goBack) goBack();
    return hasStep;
  }, hasStep);
}

/** Runs once when the screen goes, by arrow, Back, swipe or reset; not when its session has ended. */
export function useOnLeave(action: () => unknown) {
  const act = useStableCallback(action);
  useEffect(() => {
    const session = sessionNumber();
    return () => {
      if (session === sessionNumber()) act();
    };
  }, [act]);
}

/** Ask before a reply navigates: the provider may have left this screen, or covered it, in the meantime. */
export function useIsInFront() {
  const { key } = useContext(ScreenContext);
  return useCallback(() => NavigationService.openScreens().at(-1)?.key === key, [key]);
}
