export { buildWebIfStale as main } from './lib/webBuild';
