import { hasPage } from '../pretend/browserStorage';
import { record } from '../pretend/phoneState';

/** A page reaches only the cookies of its own host. */
export async function clearCookies(): Promise<void> {
  record('cleared cookies');
  if (!hasPage) return;
  for (const cookie of document.cookie.split('; ').filter(Boolean)) {
    // biome-ignore lint/suspicious/noDocumentCookie: not every browser has the cookie store yet
    document.cookie = `${cookie.split('=')[0]}=; max-age=0; path=/`;
  }
}
