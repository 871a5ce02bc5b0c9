import { useLoaded } from '@/services/hooks/useLoaded';
import { useNews } from '@/services/news';
import { loadWarningBars } from '../api';

/**
 * What the account's standing has to say over a list, once it is wanted. Coins and plans change it, and a
 * list's refresh asks for those too.
 */
export function useNotice<Data>(load: () => Promise<Data>, isWanted: boolean) {
  const loadWanted = async () => (isWanted ? load() : undefined);
  return useNews(useLoaded(loadWanted, String(isWanted)), 'account news').data;
}

export const useWarningBars = (isWanted: boolean) => useNotice(loadWarningBars, isWanted);
