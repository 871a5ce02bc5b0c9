import { useCallback, useEffect, useRef } from 'react';

/**
 * For requests of which only the newest counts. Call the result as a request starts; it hands back a
 * test that holds until the next one starts or the component goes.
 *
 *     const isLatest = begin();
 *     const reply = await search(text);
 *     if (isLatest()) setRows(reply);
 */
export function useLatest() {
  const newest = useRef(0);
  useEffect(() => () => void newest.current++, []);
  return useCallback(() => {
    const mine = ++newest.current;
    return () => mine === newest.current;
  }, []);
}
