import { Accounts } from './accounts';
import { Broker } from './broker';
import { WorldClock } from './clock';
import { OneTimeCodes } from './codes';
import { Sessions } from './sessions';
import { Uploads } from './uploads';

/** All have the same accounts. "empty" gives them nothing else, "busy" thousands of rows. */
export const WORLD_NAMES = ['default', 'empty', 'busy'] as const;
export type WorldName = (typeof WORLD_NAMES)[number];

const tables: ((world: World) => unknown)[] = [];

/**
 * Declares something that every world holds, and returns the way to it:
 * `const enquiries = defineTable((world) => [...])`, then `enquiries(world)`.
 * A seed may read other tables. Times in it count from `world.clock.now()`.
 */
export function defineTable<Table>(seed: (world: World) => Table): (world: World) => Table {
  const ofWorld = new WeakMap<World, Table>();
  function table(world: World) {
    if (!ofWorld.has(world)) ofWorld.set(world, seed(world));
    return ofWorld.get(world) as Table;
  }
  tables.push(table);
  return table;
}

/** Everything that the marketplace knows. Every answer is computed from it. */
export class World {
  readonly name: WorldName;
  /** The marketplace's own address, for links in replies. */
  readonly origin: string;
  readonly clock: WorldClock;
  readonly accounts = new Accounts();
  readonly broker = new Broker();
  readonly sessions = new Sessions(this.broker);
  readonly codes: OneTimeCodes;
  readonly uploads: Uploads;
  /** False while the tables are being seeded. */
  readonly hasStarted: boolean = false;
  private readonly lastIds = new Map<string, number>();

  constructor(name: WorldName, origin: string, now: number) {
    this.name = name;
    this.origin = origin;
    this.clock = new WorldClock(now);
    this.codes = new OneTimeCodes(this.clock);
    this.uploads = new Uploads(origin);
    for (const table of tables) table(this);
    this.hasStarted = true;
  }

  /** Each kind counts up by itself, so a fresh world always gives the same ids. */
  nextId(kind: string, first = 1): number {
    const id = (this.lastIds.get(kind) ?? first - 1) + 1;
    this.lastIds.set(kind, id);
    return id;
  }

  end() {
    this.clock.stopTimers();
    this.broker.cutAll();
  }
}
