import { runInThisContext } from 'node:vm';

// The process follows its own environment, of which a test only has a copy.
const processEnv: NodeJS.ProcessEnv = runInThisContext('process.env');

/** Takes the phone to another time zone until the test ends. */
export function movePhoneTo(timeZone: string) {
  processEnv.TZ = timeZone;
}

const home = processEnv.TZ;

afterEach(() => {
  if (home === undefined) delete processEnv.TZ;
  else processEnv.TZ = home;
});
