import { useCallback, useEffect, useRef, useState } from 'react';
import { logFailure } from '../log';
import { failedWith, failureText } from '../network/RequestError';
import { newsCount, useRetries } from '../news';
import { useLatest } from './useLatest';
import { useStableCallback } from './useStableCallback';

export type LoadStatus = 'loading' | 'failed' | 'ready';
type Loaded<Data> = {
  subject?: string | number;
  status: LoadStatus;
  data?: Data;
  message?: string;
  answers?: number;
};

/**
 * Loads on mount, for each new `subject` and at each `reload`; only the newest load counts. Once there is
 * data it stays on screen while a reload runs or after one has failed, but never for another subject, nor once the
 * server has answered that it is gone. A load that failed is tried again by itself.
 * Hand `status`, `message` and `reload` to `LoadFrame`, and the whole to `useNews` if others change what it shows.
 */
export function useLoaded<Data>(load: () => Promise<Data>, subject?: string | number) {
  const [loaded, setLoaded] = useState<Loaded<Data>>({ subject, status: 'loading' });
  const { status, data, message, answers }: Loaded<Data> =
    loaded.subject === subject ? loaded : { status: 'loading' };
  const begin = useLatest();
  const underWay = useRef<Promise<boolean>>(undefined);
  /** What was changed since the newest load began. Its answer may know nothing of it. */
  const changes = useRef<((data: Data) => Data)[]>([]);

  const loadNow = useStableCallback(async () => {
    const isLatest = begin();
    const answers = newsCount();
    changes.current = [];
    try {
      let data: Data = await load();
      for (const change of changes.current) data = change(data);
      if (isLatest()) setLoaded({ subject, status: 'ready', data, answers });
      return isLatest();
    } catch (error) {
      logFailure('Loading failed', error);
      const isGone = failedWith(error, 'gone');
      const failed: Loaded<Data> = { subject, status: 'failed', message: failureText(error) };
      if (isGone) failed.answers = answers;
      if (isLatest()) setLoaded((before) => (before.status === 'ready' && !isGone ? before : failed));
      throw error;
    } finally {
      if (isLatest()) underWay.current = undefined;
    }
  });
  const start = useCallback(() => {
    underWay.current = loadNow();
    return underWay.current;
  }, [loadNow]);
  const catchUp = useCallback(() => underWay.current ?? start(), [start]);

  /** For a pull, with `useSubmitOnce`. It rejects if older data stays on screen, which does not tell of the failure. */
  const refresh = useStableCallback(async () => {
    setLoaded((before) =>
      before.subject === subject && before.status !== 'failed'
        ? { ...before, answers: undefined }
        : { subject, status: 'loading' },
    );
    try {
      return await start();
    } catch (error) {
      if (status === 'ready') throw error;
      return false;
    }
  });

  /** Never rejects; settles with whether this load's data is now shown. */
  const reload = useStableCallback(() => refresh().catch(() => false));

  /** For a change that the server has taken and that needs no reload. */
  const update = useCallback((change: (data: Data) => Data) => {
    changes.current.push(change);
    setLoaded((before) => (before.data === undefined ? before : { ...before, data: change(before.data) }));
  }, []);

  /** For data that the caller has loaded itself. It is dropped if another subject has come meanwhile. */
  const show = (data: Data) =>
    setLoaded((before) =>
      before.subject === subject ? { ...before, status: 'ready', data, message: undefined } : before,
    );

  // biome-ignore lint/correctness/useExhaustiveDependencies: `load` reads the subject
  useEffect(() => void reload(), [reload, subject]);
  useRetries({ answers, catchUp });

  return { status, data, message, answers, catchUp, reload, refresh, update, show };
}
