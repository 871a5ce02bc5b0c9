import { addCategory, profileOf, topics } from '../../marketplace/tables';
import type { Doors } from './doors';

/** For a sweep over the routes: two steps of onboarding move on by themselves when nothing is left to do. */
export function leaveStepsOpen(marketplace: Doors, name: string) {
  const world = marketplace.state();
  const account = world.accounts.named(name);
  account.isPhoneVerified = false;
  for (const topic of topics.slice(-1)) addCategory(world, profileOf(world, account), topic);
}
