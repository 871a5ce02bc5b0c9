export type WebPageProps = {
  /** Anything but an http or https address shows nothing. */
  url: string;
  /** For screen readers. */
  title: string;
  /** For the marketplace's own pages. Never for a file that somebody sent. */
  runsScripts?: boolean;
  /** Asked before the page leaves for another address, by a link or a redirect. Without it, it stays. */
  mayOpen?: (url: string) => boolean;
  /** Each address that is shown, the first one too. It may hold a login token: never log it. */
  onNavigate?: (url: string) => void;
};

export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);

export function mayLoad(address: string, { url, mayOpen }: WebPageProps) {
  if (!isWebAddress(address)) return false;
  return pageOf(address) === pageOf(url) || (mayOpen?.(address) ?? false);
}

/**
 * A page around a file that somebody sent. The frame sends no form, which could look like the app's own, saves
 * nothing on the phone, and cannot take the page's place.
 */
export function sandboxOf(url: string) {
  const address = url.replace(/&/g, '&amp;').replace(/"/g, '&quot;');
  return `<!doctype html><meta name="viewport" content="width=device-width">
<iframe sandbox referrerpolicy="no-referrer" src="${address}" style="position:fixed;inset:0;width:100%;height:100%;border:0"></iframe>`;
}

/** Android names no frame, whatever the library's type says. It asks about web addresses for the top one only. */
export function mayRequest({ url, isTopFrame }: { url: string; isTopFrame?: boolean }, props: WebPageProps) {
  const isFramed = isTopFrame === false;
  if (!props.runsScripts) return isFramed ? mayLoad(url, props) : url === 'about:blank';
  return isFramed ? isWebAddress(url) || url.startsWith('about:') : mayLoad(url, props);
}

/** A web view reports an address in its normal form, which need not be the one that it was given. */
function pageOf(address: string) {
  try {
    return new URL(address).href.replace(/#.*/, '');
  } catch {
    return address;
  }
}
