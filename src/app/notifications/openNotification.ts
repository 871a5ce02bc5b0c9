import type { PushData } from '@/platform/messages/push';
import { clock } from '@/services/clock';
import { openDirectLink, openUrl } from '@/services/links/InAppBrowser';
import { inBackground, logFailure } from '@/services/log';
import { demoToShow } from '@/services/navigation/demoToShow';
import { NavigationService } from '@/services/navigation/NavigationService';
import { webPagePaths } from '@/services/network/endpointPaths';
import { withQuery } from '@/services/network/query';
import { sessionNumber } from '@/services/session/sessionNumber';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { StoreActions, store } from '@/services/store/store';
import { loadBranchTopicId } from './api';
import { type Target, targetOfNotification } from './notificationRules';

const CHATS: string[] = ['NewMessageScreen', 'NewBatchMessageScreen'];

/** `session` is the number of the one in which the notification was pressed. */
export async function openNotification(data: PushData, session: number) {
  // Asked after every wait: the provider may have been signed out or turned away meanwhile.
  const mayOpen = () => session === sessionNumber() && NavigationService.isHomeOpen();

  async function open(target: Target | undefined): Promise<unknown> {
    if (!target || !mayOpen()) return;
    switch (target.kind) {
      case 'screen':
        if (CHATS.includes(target.route)) store.dispatch(StoreActions.refreshChatScreen());
        return NavigationService.openOver(target.route, target.params);
      case 'page':
        return openUrl(target.path);
      case 'link':
        return openDirectLink(target.url);
      case 'viaHome': {
        NavigationService.openOver('Dashboard');
        const stillOpen = NavigationService.openScreens().length;
        return clock.session.after(target.delay, () => {
          // By then the provider may have pressed something else, which the next step could close.
          const isUntouched = NavigationService.openScreens().length <= stillOpen;
          if (isUntouched) inBackground(open(target.next), 'Opening a notification');
        });
      }
      case 'liveClassBar':
        return NavigationService.showLiveClassPopup(data, true);
      case 'calendar':
        return openCalendar(target.demoOf);
      case 'scorePage':
        return open(await scorePage());
      case 'coinPacks':
        return open(await coinPacks());
    }
  }

  await open(targetOfNotification(data));
}

function openCalendar(demoOf?: string | number) {
  if (demoOf) demoToShow.send({ enquiryId: demoOf });
  NavigationService.openOver('Dashboard', { routeName: 'CALENDAR' });
  // Home is still covered by what is half typed.
  if (NavigationService.openScreens().length > 1) NavigationService.openOver('CalendarPage', { demoOf });
}

async function scorePage(): Promise<Target> {
  await fetchRankingDetails().catch((error) => logFailure('Loading the ranking failed', error));
  const id = (await StorageUtils.getBranchTopicId()) ?? undefined;
  return { kind: 'page', path: withQuery('/register/velScoreLog', { id }) };
}

async function fetchRankingDetails() {
  const branchTopicId = await loadBranchTopicId();
  if (branchTopicId !== undefined) await StorageUtils.setBranchTopicId(branchTopicId);
}

async function coinPacks(): Promise<Target> {
  return (await StorageUtils.fetchUserDetail())?.isRetailPlan === true
    ? { kind: 'screen', route: 'BuyMoreCoinsPage', params: { isCoinsPage: true } }
    : { kind: 'page', path: webPagePaths.SUBSCRIPTION };
}
