import { useEffect } from 'react';
import { HelpdeskChat } from '@/platform/outside/helpdesk';
import { loadUserDetails } from '@/services/account/api';
import { openUrl } from '@/services/links/InAppBrowser';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { tellFailure } from '@/services/network/RequestError';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { SpinnerWithLabel } from '@/widgets';

/** Closes itself at once: the helpdesk opens over the screen below. */
export function ZendeskSupport({ params: { showChatWindow } }: ScreenProps<'ZendeskSupport'>) {
  const close = useCloseScreen();
  useEffect(() => {
    openSupport(showChatWindow).catch(tellFailure);
    close();
  }, [showChatWindow, close]);
  return <SpinnerWithLabel label="Loading Help Center, please wait..." />;
}

// The screen below is back before the reply, and a second press there must not open a second page.
let isAsking = false;

async function openSupport(showChatWindow: boolean | undefined) {
  if (isAsking) return;
  isAsking = true;
  const { activateChat } = await loadUserDetails().finally(() => {
    isAsking = false;
  });
  if (!activateChat) return openUrl('/general/helpCenter');

  const user = await StorageUtils.fetchUserDetail();
  const visitor = { name: user?.firstName, email: user?.email, phone: user?.mobileNumber };
  HelpdeskChat.setUserIdentity(visitor);
  HelpdeskChat.setVisitorInfo(visitor);
  return showChatWindow ? HelpdeskChat.startChat(visitor) : HelpdeskChat.showHelpCenter();
}
