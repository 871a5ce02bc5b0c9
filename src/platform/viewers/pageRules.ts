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

/** Android names no frame, whatever the library's type says. It asks about web addresses for the top one only. */
export function mayRequest({ url, isTopFrame }: { url: string; isTopFrame?: boolean }, props: WebPageProps) {
  return isTopFrame === false ? isWebAddress(url) || url.startsWith('about:') : mayLoad(url, props);
}

/** A web view reports an address in its normal form, which need not be the one that it was given. */
function pageOf(address: string) {
  try {
    return new URL(address).href.replace(/#.*/, '');
  } catch {
    return address;
  }
}
