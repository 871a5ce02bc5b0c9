import { useRef } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useChanged } from '@/services/store/hooks';
import { loadWarningBars } from '../api';

/**
 * What the account's standing has to say over a list. Coins and plans change it, and a list's refresh asks for
 * those too. Unless `atOnce`, nothing is asked for before the first `want`.
 */
export function useNotice<Data>(load: () => Promise<Data>, atOnce: boolean | undefined) {
  const isWanted = useRef(atOnce);
  const { data, reload } = useLoaded(async () => (isWanted.current ? load() : undefined));
  useChanged('planUpdateCount', () => isWanted.current && reload());
  return {
    data,
    want() {
      if (isWanted.current) return;
      isWanted.current = true;
      void reload();
    },
  };
}

export const useWarningBars = (atOnce: boolean | undefined) => useNotice(loadWarningBars, atOnce);
