import { launchLink, onLink } from '@/platform/outside/links';
import { onItemsShared, takeSharedItems } from '@/platform/outside/sharedItems';
import { inBackground } from '@/services/log';
import { openFromOutside } from '@/services/navigation/openFromOutside';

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
}

function checkForFileIntent() {
  const opened = takeSharedItems().then((files) => {
    if (files.length > 0) openFromOutside('ShareContentScreen', { files });
  });
  inBackground(opened, 'Receiving shared items');
}
