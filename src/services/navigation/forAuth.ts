import { NavigationService } from '@/services/navigation/NavigationService';
import type { RouteName } from '@/services/navigation/routes';
import { accountSnapshot } from '@/services/storage/StorageUtils';

type Twinned<Name = RouteName> = Name extends `${infer Plain extends RouteName}ForAuth` ? Plain : never;

export const isEnrolling = () => accountSnapshot().profileStatus === 'ENROLLMENT';

/**
 * The route, or its twin if the sign-in stack is open: on the other one, Back would lead nowhere. A payment step may
 * also come to somebody who signed up long ago.
 */
export function forAuth<Name extends Twinned>(route: Name): Name | `${Name}ForAuth` {
  return NavigationService.isHomeOpen() ? route : `${route}ForAuth`;
}
