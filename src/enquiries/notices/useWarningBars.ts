import { useRef } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import { loadWarningBars } from '../api';

/** Like `useLoaded`, but unless `atOnce` nothing is asked for before the first `reload`. */
export function useNotice<Data>(load: () => Promise<Data>, atOnce: boolean | undefined) {
  const isWanted = useRef(atOnce);
  const { data, reload } = useLoaded(async () => (isWanted.current ? load() : undefined));
  return {
    data,
    reload() {
      isWanted.current = true;
      void reload();
    },
  };
}

export const useWarningBars = (atOnce: boolean | undefined) => useNotice(loadWarningBars, atOnce);
