import { defineConfig } from '@playwright/test';
import walks from '../playwright.config';

// `npm run look` runs throw-away walks from the ignored .cache/look/, to take screenshots of work in hand.
export default defineConfig(walks, {
  testDir: '../.cache/look',
  outputDir: '../.playwright',
  tsconfig: '../tsconfig.json',
  workers: 1,
  use: { deviceScaleFactor: 2 },
});
