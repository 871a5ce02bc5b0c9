import { hasPage } from '../pretend/browserStorage';
import { changePhone, phoneState, record } from '../pretend/phoneState';

export async function openPage(url: string): Promise<void> {
  phoneState().closePage?.();
  const page = hasPage ? window.open(url, '_blank', 'popup,width=420,height=800') : undefined;
  if (page === null) throw new Error('The browser blocked the page');
  // Not "noopener", which hands back no window to watch.
  if (page) page.opener = null;
  // The query may hold a login token.
  record('opened page', url.replace(/[?#].*/, ''));

  return new Promise((resolve) => {
    // A window of another origin sends no event when it closes.
    const watch = page && setInterval(() => page.closed && close(), 200);
    const close = () => {
      clearInterval(watch);
      if (page) closeOwn(page);
      changePhone({ closePage: undefined });
      resolve();
    };
    changePhone({ closePage: close });
  });
}

function closeOwn(page: Window) {
  try {
    if (page.location.href) page.close();
  } catch {
    // Without its opener, a page of another origin cannot be closed from here. As on Android, only the wait ends.
  }
}

export async function closePage(): Promise<void> {
  phoneState().closePage?.();
}
