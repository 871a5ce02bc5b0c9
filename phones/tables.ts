import { createRequire } from 'node:module';
import { join } from 'node:path';

type Tables = typeof import('../marketplace/tables');

// By the project's folder, where every command runs: the walks know no `import.meta`.
const requireHere = createRequire(join(process.cwd(), 'phones/'));

/** The marketplace's own tables. An `import` would make a second set here, in which a world has no rows. */
export const tables: Tables = requireHere('../marketplace/tables');
