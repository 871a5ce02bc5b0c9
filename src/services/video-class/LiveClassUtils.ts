import { navigate } from '../navigation/NavigationService';
import type { Id } from '../navigation/routes';

/** The way into a class for every screen. Either id is enough. */
export function launchLiveClass(liveClassId: Id | undefined, sessionId?: Id | null) {
  navigate('ZoomClassLauncher', { liveClassId, sessionId });
}
