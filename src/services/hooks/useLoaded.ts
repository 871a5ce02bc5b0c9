import { useCallback, useEffect, useState } from 'react';
import { logFailure } from '../log';
import { failureText } from '../network/RequestError';
import { useLatest } from './useLatest';
import { useStableCallback } from './useStableCallback';

export type LoadStatus = 'loading' | 'failed' | 'ready';
type Loaded<Data> = { status: LoadStatus; data?: Data; message?: string };

/**
 * Loads on mount and at each `reload`; only the newest load counts. Once there is data it stays on
 * screen while a reload runs or after one has failed. Hand `status`, `message` and `reload` to `LoadFrame`.
 * A changed `subject` drops the data at once, and loads afresh.
 */
export function useLoaded<Data>(load: () => Promise<Data>, subject?: string | number) {
  const [loaded, setLoaded] = useState<Loaded<Data>>({ status: 'loading' });
  const [loadedSubject, setLoadedSubject] = useState(subject);
  const begin = useLatest();

  if (subject !== loadedSubject) {
    setLoadedSubject(subject);
    setLoaded({ status: 'loading' });
  }

  /** For a pull, with `useSubmitOnce`. It rejects if older data stays on screen, which does not tell of the failure. */
  const refresh = useStableCallback(async () => {
    const isLatest = begin();
    setLoaded((before) => (before.status === 'failed' ? { status: 'loading' } : before));
    try {
      const data = await load();
      if (isLatest()) setLoaded({ status: 'ready', data });
      return isLatest();
    } catch (error) {
      logFailure('Loading failed', error);
      const failed = { status: 'failed', message: failureText(error) } as const;
      if (isLatest()) setLoaded((before) => (before.status === 'ready' ? before : failed));
      if (loaded.status === 'ready') throw error;
      return false;
    }
  });

  /** Never rejects; settles with whether this load's data is now shown. */
  const reload = useStableCallback(() => refresh().catch(() => false));

  /** For a change that the server has taken and that needs no reload. */
  const update = useCallback((change: (data: Data) => Data) => {
    setLoaded((before) => (before.data === undefined ? before : { ...before, data: change(before.data) }));
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `load` reads the subject
  useEffect(() => void reload(), [reload, subject]);

  return { ...loaded, reload, refresh, update };
}
