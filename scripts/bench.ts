import { chromium } from '@playwright/test';
import { findChromium } from '../e2e/harness/chromium';
import { doorsOf } from '../e2e/harness/doors';
import { createMarketplace } from '../marketplace';
import { calendarSwipes } from './bench/calendar';
import { firstScreen } from './bench/firstScreen';
import { firstRows, scrolling, scrollingNewerHome, scrollingStudents } from './bench/inbox';
import { leftBehind } from './bench/leftBehind';
import type { Bench, Measurement } from './bench/measurement';
import { phoneBundles } from './bench/phoneBundles';
import { serveApp } from './lib/appServer';
import { buildWebIfStale } from './lib/webBuild';

const MEASUREMENTS: Record<string, Measurement> = {
  firstScreen,
  firstRows,
  scrolling,
  scrollingNewerHome,
  scrollingStudents,
  calendarSwipes,
  leftBehind,
  phoneBundles,
};

/** Prints figures and never fails. `npm run bench -- firstScreen` takes only the measurements named. */
export async function main(chosen: string[]) {
  await reportingFailure('bench', async () => {
    await buildWebIfStale();
    const browser = await chromium.launch(findChromium());
    const marketplace = await createMarketplace({ port: 0 });
    const app = await serveApp(0, marketplace.url);
    const bench: Bench = {
      browser,
      appUrl: app.url,
      marketplace: doorsOf(marketplace),
      report: (what, figures) => console.log(`${what.padEnd(46)}${figures}`),
    };

    for (const [name, measure] of Object.entries(MEASUREMENTS)) {
      if (chosen.length > 0 && !chosen.includes(name)) continue;
      marketplace.stage.startWorld('default');
      await reportingFailure(name, () => measure(bench));
    }
    await Promise.all([browser.close(), app.close(), marketplace.close()]);
  });
}

function reportingFailure(name: string, work: () => Promise<void>) {
  return work().catch((error) => console.log(`${name} could not be measured: ${error.message}`));
}
