import { HttpError } from '../core/feature';
import { defineTable, type World } from '../world/world';

/** An account, or any row of that provider. */
export interface Owner {
  memberId: number;
}

export interface Row extends Owner {
  id: number;
}

const deferredSeeds = defineTable(() => new Map<number, () => void>());

/** Runs when a row of this provider is first read by other than a seed, so that a world starts fast. */
export function seedWhenRead(world: World, { memberId }: Owner, seed: () => void) {
  deferredSeeds(world).set(memberId, seed);
}

/** A table of rows that each belong to one provider. What it hands out is the row itself: change it in place. */
export function defineRows<Kind extends Row>(kind: string, firstId: number) {
  const table = defineTable(() => new Map<number, Map<number, Kind>>());

  function rowsOf(world: World, { memberId }: Owner) {
    const seed = world.hasStarted && deferredSeeds(world).get(memberId);
    if (seed) {
      deferredSeeds(world).delete(memberId);
      seed();
    }
    const rows = table(world).get(memberId) ?? new Map<number, Kind>();
    table(world).set(memberId, rows);
    return rows;
  }

  function required(row: Kind | undefined): Kind {
    if (!row) throw new HttpError(404, `No such ${kind}`);
    return row;
  }

  const find = (world: World, owner: Owner, id: number | null | undefined) =>
    typeof id === 'number' ? rowsOf(world, owner).get(id) : undefined;

  return {
    /** In the order in which they were added. */
    of: (world: World, owner: Owner) => [...rowsOf(world, owner).values()],
    /** Absent for another provider's row, too. */
    find,
    /** The same, but answers 404 where there is none. */
    own: (world: World, owner: Owner, id: number | null | undefined) => required(find(world, owner, id)),
    /** Whoever the provider is: for doors only. */
    withId: (world: World, id: number | undefined) =>
      required(world.accounts.all.map((account) => find(world, account, id)).find(Boolean)),

    add(world: World, owner: Owner, fields: Omit<Kind, keyof Row>): Kind {
      const rows = rowsOf(world, owner);
      const row = { ...fields, id: world.nextId(kind, firstId), memberId: owner.memberId } as Kind;
      rows.set(row.id, row);
      return row;
    },

    remove(world: World, row: Kind) {
      rowsOf(world, row).delete(row.id);
    },
  };
}

export const sumOf = <Item>(items: Item[], amountOf: (item: Item) => number) =>
  items.reduce((sum, item) => sum + amountOf(item), 0);
