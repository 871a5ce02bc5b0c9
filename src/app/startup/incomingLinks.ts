import { isIos } from '@/platform/device';
import { launchLink, onLink } from '@/platform/outside/links';
import { openLink } from '@/platform/outside/otherApps';
import { onItemsShared, takeSharedItems } from '@/platform/outside/sharedItems';
import { inBackground } from '@/services/log';
import { openFromOutside } from '@/services/navigation/openFromOutside';
import { serverPathOf } from '@/services/network/SafeLink';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '@/services/snackBar';

type LinkTarget = { kind: 'sharedItems' } | { kind: 'reducedCoins' } | { kind: 'liveClass'; id: string };

/** For the life of the process: a link can open the first screen of an app that a push has woken. */
export function listenForLinks() {
  onLink(handleOpenURL);
  onItemsShared(checkForFileIntent);
}

/** The link or the shared items that started the app are told only on request. */
export function followLaunchLink() {
  inBackground(launchLink().then(handleOpenURL), 'Reading the launch link');
  checkForFileIntent();
}

export function targetOfLink(url: string): LinkTarget | undefined {
  // Phones hand a scheme over in lower case.
  if (/BrivoloShare:\/\//i.test(url)) return { kind: 'sharedItems' };
  if (url.includes('showReducedCoins')) return { kind: 'reducedCoins' };
  if (!url.includes('/course2/liveClass')) return undefined;
  const id = /^[^?]*\?(?:[^?#]*&)?id=([\w-]+)(?:[&#?]|$)/.exec(url)?.[1];
  return id ? { kind: 'liveClass', id } : undefined;
}

function handleOpenURL(url: string | null) {
  const target = url ? targetOfLink(url) : undefined;
  if (target?.kind === 'sharedItems') checkForFileIntent();
  if (target?.kind === 'reducedCoins') openFromOutside('ReducedEnquiryList', { enqCount: 0 });
  if (target?.kind === 'liveClass') openFromOutside('ZoomClassLauncher', { liveClassId: target.id });
  if (url && !target && isIos()) passOn(url);
}

/**
 * An iPhone brings every link that the server's list names, and opens in the browser what the app hands back.
 * Android brings only what the manifest claims, and would bring it again.
 */
function passOn(url: string) {
  if (serverPathOf(url) === undefined) return;
  // Not logged: the failure names the address, which may hold a key.
  openLink(url).catch(() => showSnackBarMessage('', SOMETHING_WENT_WRONG));
}

function checkForFileIntent() {
  const opened = takeSharedItems().then((files) => {
    if (files.length > 0) openFromOutside('ShareContentScreen', { files });
  });
  inBackground(opened, 'Receiving shared items');
}
