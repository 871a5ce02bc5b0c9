import type { Account } from '../world/accounts';
import type { World } from '../world/world';
import type { Params } from './params';

/** For a door that the phone panel uses too, which knows its {memberId} but not its {account}. */
export const providerOf = (world: World, params: Params): Account =>
  world.accounts.withId(params.number('memberId')) ?? world.accounts.named(params.text('account'));
