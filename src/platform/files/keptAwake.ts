import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let worksSoFar = 0;

/** An iPhone breaks off what takes long soon after its screen has locked. */
export async function keptAwake<Result>(work: () => Promise<Result>): Promise<Result> {
  const tag = `work ${++worksSoFar}`;
  await activateKeepAwakeAsync(tag).catch(() => {});
  try {
    return await work();
  } finally {
    deactivateKeepAwake(tag).catch(() => {});
  }
}
