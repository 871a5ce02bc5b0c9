import { setStatusBarDark } from '@/platform/appChrome';
import { showAlert } from '@/platform/dialogs';
import { closePage, openPage } from '@/platform/outside/browser';
import { clearCookies } from '@/platform/storage/cookies';
import { AnalyticsLogger } from '../AnalyticsLogger';
import { inBackground } from '../log';
import { type RequestParams, withQuery } from '../network/query';
import { tellFailure } from '../network/RequestError';
import { serverAddress, validateUrl } from '../network/SafeLink';
import { tellAccountNews } from '../news';
import { sessionNumber } from '../session/sessionNumber';
import { showSnackBarMessage } from '../snackBar';
import { StoreActions, store } from '../store/store';
import { loadLoginToken } from './api';

// A second press while the token is on its way must not open the page twice.
const waitingForToken = new Set<string>();

/**
 * Opens a page of the marketplace as the signed-in provider, who may have been given a next step when
 * it closes. Put outside text into the path with `withQuery`. Never rejects: it settles once the page
 * has closed, or with false after telling the provider why it did not open.
 */
export async function openUrl(path: string): Promise<boolean> {
  const press = `${sessionNumber()} ${path}`;
  if (waitingForToken.has(press)) return false;
  waitingForToken.add(press);
  inBackground(clearCookies(), 'Clearing cookies');
  try {
    const token = await loadLoginToken().finally(() => waitingForToken.delete(press));
    return await openLink(path, token);
  } catch (error) {
    tellFailure(error);
    return false;
  }
}

/** Opens any http or https address, with no token. Never rejects. */
export async function openDirectLink(url: string | null | undefined): Promise<boolean> {
  const address = validateUrl(url);
  if (!address) {
    showSnackBarMessage('', 'This link cannot be opened.');
    return false;
  }
  return show(address.includes('pdfId') ? address : withMarkers(address, { fromMobileApp: true }));
}

export function getUrlWithAutoLogInToken(url: string, token: string): string {
  return new URL(withMarkers(url, { _lt: token, fromMobileApp: true })).href;
}

async function openLink(path: string, token: string) {
  const session = sessionNumber();
  const address = serverAddress(path);
  AnalyticsLogger.logEvent('MW_PAGE_VIEWS', { url: address });
  const wasShown = await show(getUrlWithAutoLogInToken(address, token));
  if (wasShown && session === sessionNumber()) store.dispatch(StoreActions.refreshAuthLoadingScreen());
  return wasShown;
}

async function show(address: string) {
  try {
    setStatusBarDark();
    await openPage(address);
    setStatusBarDark();
    tellAccountNews();
    return true;
  } catch (error) {
    inBackground(closePage(), 'Closing the browser');
    showAlert(error instanceof Error ? error.message : 'The page cannot be opened.');
    return false;
  }
}

/** Markers go before the fragment, which the server never sees. */
function withMarkers(address: string, markers: RequestParams) {
  const [page = '', fragment] = address.split('#');
  return withQuery(page, markers) + (fragment ? `#${fragment}` : '');
}
