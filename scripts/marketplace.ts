import { startMarketplace } from './lib/localRun';

export async function main() {
  const { url } = await startMarketplace();
  console.log(`The marketplace listens on ${url}`);
}
