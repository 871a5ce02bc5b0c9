import { useEffect } from 'react';
import { openUrl } from '@/services/links/InAppBrowser';
import { useCloseScreen } from '@/services/navigation/screenHooks';

/** In place of a page that sells, on an iPhone: opens the web site's, and closes its own screen. */
export function OnTheWeb({ path }: { path: string }) {
  const close = useCloseScreen();
  useEffect(() => {
    void openUrl(path);
    close();
  }, [path, close]);
  return null;
}
