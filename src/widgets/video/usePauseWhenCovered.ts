import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useEffect } from 'react';
import type { VideoControls } from '@/platform/media/VideoSurface';

/** A film falls silent under whatever covers its screen. */
export function usePauseWhenCovered(player: RefObject<VideoControls | null>) {
  const screen = useContext(NavigationContext);
  useEffect(() => screen?.addListener('blur', () => player.current?.pause()), [screen, player]);
}
