import { defineConfig, devices } from '@playwright/test';
import { findChromium } from './e2e/harness/chromium';

// Each worker starts a marketplace and an app server of its own, on free ports: see e2e/walk.ts.
export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.spec.ts',
  outputDir: '.playwright',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  // Long enough for a busy machine; what passes never waits for them.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 1,
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
    launchOptions: findChromium(),
  },
});
