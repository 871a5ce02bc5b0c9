import { runChecks } from './lib/checks';

const CHECKS = ['typecheck', 'lint', 'test:lint', 'test:marketplace', 'test:unit', 'test:e2e'];

export function main() {
  return runChecks(Object.fromEntries(CHECKS.map((check) => [check, `npm run ${check}`])));
}
