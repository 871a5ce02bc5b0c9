import { existsSync, readdirSync } from 'node:fs';
import { runChecks } from './lib/checks';

/** One feature's unit tests, marketplace tests and walks. Further arguments go to the walks. */
export async function main([feature = '', ...walkArguments]: string[]) {
  const features = readdirSync('src');
  if (!features.includes(feature)) throw new Error(`Name one of: ${features.join(', ')}`);

  const serverTests = `marketplace/tests/${feature}`;
  const walks = `e2e/${feature}/`;
  await runChecks({
    'test:unit': `npm run test:unit -- --passWithNoTests src/${feature}/`,
    ...(existsSync(serverTests) && {
      'test:marketplace': `npx tsx --test --test-reporter=spec ${serverTests}/*.test.ts`,
    }),
    ...(existsSync(walks) && { 'test:e2e': ['npm run test:e2e --', walks, ...walkArguments].join(' ') }),
  });
}
