import { NavigationService } from '../navigation/NavigationService';
import type { Id } from '../navigation/routes';

/** The way into a class for every screen, and for the bar that lies over them all. Either id is enough. */
export function launchLiveClass(liveClassId: Id | undefined, sessionId?: Id | null) {
  NavigationService.openOver('ZoomClassLauncher', { liveClassId, sessionId });
}
