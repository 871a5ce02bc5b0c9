import { serveApp } from './lib/appServer';
import { announce, appPort, explainTakenPort, startMarketplace } from './lib/localRun';
import { buildWebIfStale } from './lib/webBuild';

export async function main() {
  const marketplace = await startMarketplace();
  await buildWebIfStale();
  const app = await serveApp(appPort, marketplace.url).catch(explainTakenPort('APP_PORT'));
  announce(app.url, marketplace);
}
