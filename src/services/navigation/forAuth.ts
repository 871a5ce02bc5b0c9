import type { RouteName } from '@/services/navigation/routes';
import { accountSnapshot } from '@/services/storage/StorageUtils';

type Twinned<Name = RouteName> = Name extends `${infer Plain extends RouteName}ForAuth` ? Plain : never;

export const isEnrolling = () => accountSnapshot().profileStatus === 'ENROLLMENT';

/** The route, or its twin on the sign-in stack while the provider is signing up. */
export function forAuth<Name extends Twinned>(route: Name): Name | `${Name}ForAuth` {
  return isEnrolling() ? `${route}ForAuth` : route;
}
