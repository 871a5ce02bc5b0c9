import { launchLink, onLink } from '@/platform/links';
import { onItemsShared, takeSharedItems } from '@/platform/sharedItems';
import { inBackground } from '@/services/log';
import { openFromOutside } from '@/services/navigation/openFromOutside';

type LinkTarget = { kind: 'sharedItems' } | { kind: 'reducedCoins' } | { kind: 'liveClass'; id: string };

/** The one listener for links and shared items, those that started the app included. */
export function listenForLinks() {
  inBackground(launchLink().then(handleLaunchLink), 'Reading the launch link');
  checkForFileIntent();
  const stopLinks = onLink(handleOpenURL);
  const stopShares = onItemsShared(checkForFileIntent);
  return () => {
    stopLinks();
    stopShares();
  };
}

export function targetOfLink(url: string): LinkTarget | undefined {
  // Phones hand a scheme over in lower case.
  if (/BrivoloShare:\/\//i.test(url)) return { kind: 'sharedItems' };
  if (url.includes('showReducedCoins')) return { kind: 'reducedCoins' };
  const id = /^[^?]*\?(?:[^?#]*&)?id=([\w-]+)(?:[&#?]|$)/.exec(url)?.[1];
  return id ? { kind: 'liveClass', id } : undefined;
}

/** Of the links that start the app, only these two kinds lead anywhere. */
function handleLaunchLink(url: string | null) {
  if (url?.includes('showReducedCoins')) openReducedEnquiries();
  else if (url?.includes('/course2/liveClass')) handleOpenURL(url);
}

function handleOpenURL(url: string) {
  const target = targetOfLink(url);
  if (target?.kind === 'sharedItems') checkForFileIntent();
  if (target?.kind === 'reducedCoins') openReducedEnquiries();
  if (target?.kind === 'liveClass') openFromOutside('ZoomClassLauncher', { liveClassId: target.id });
}

function openReducedEnquiries() {
  openFromOutside('ReducedEnquiryList', { enqCount: 0 });
}

function checkForFileIntent() {
  const opened = takeSharedItems().then((files) => {
    if (files.length > 0) openFromOutside('ShareContentScreen', { files });
  });
  inBackground(opened, 'Receiving shared items');
}
