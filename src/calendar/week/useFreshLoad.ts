import { startTransition, useEffect, useState } from 'react';
import { useLatest } from '@/services/hooks/useLatest';
import type { LoadStatus } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { logFailure } from '@/services/log';
import { failureText } from '@/services/network/RequestError';

type Loaded<Data> = { source?: unknown; status: LoadStatus; data?: Data; message?: string };

/**
 * Loads anew whenever `load` changes, so make it with `useCallback`; only the newest load counts. Unlike
 * with `useLoaded`, `data` belongs to the present day only while `status` is "ready".
 */
export function useFreshLoad<Data>(load: () => Promise<Data>) {
  const [loaded, setLoaded] = useState<Loaded<Data>>({ status: 'loading' });
  const begin = useLatest();

  const run = useStableCallback(async (source: typeof load) => {
    const isLatest = begin();
    try {
      const data = await source();
      // Drawn in slices, so that the next swipe need not wait for it.
      if (isLatest()) startTransition(() => setLoaded({ source, status: 'ready', data }));
    } catch (error) {
      logFailure('Loading the calendar failed', error);
      if (isLatest())
        setLoaded(({ data }) => ({ source, status: 'failed', data, message: failureText(error) }));
    }
  });
  useEffect(() => void run(load), [run, load]);

  const reload = useStableCallback(() => {
    // What is shown already stays until the answer is there.
    setLoaded((before) =>
      before.source === load && before.status === 'ready' ? before : { status: 'loading', data: before.data },
    );
    void run(load);
  });

  const { source, status, data, message } = loaded;
  return { status: source === load ? status : 'loading', data, message, reload } as const;
}
