import { createRequire } from 'node:module';

type Tables = typeof import('../marketplace/tables');

/** The marketplace's own tables. An `import` would make a second set here, in which a world has no rows. */
export const tables: Tables = createRequire(import.meta.url)('../marketplace/tables');
