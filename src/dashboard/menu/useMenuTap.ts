import { useState } from 'react';
import { useAccount } from '@/services/account/storedAccount';
import { clock } from '@/services/clock';
import { callNumber } from '@/services/contactApps';
import { openDirectLink, openUrl } from '@/services/links/InAppBrowser';
import { inBackground } from '@/services/log';
import { NavigationService } from '@/services/navigation/NavigationService';
import { serverAddress } from '@/services/network/SafeLink';
import { signOut } from '@/services/session/signOut';
import { showToast } from '@/services/showToast';
import { MEMBERSHIP_WEB_PAGE } from '../profile-card/planLine';
import { useDelayedTap } from '../useDelayedTap';
import { INSIGHTS_PAGE, isActingAsAnotherMember, type MenuFacts, type MenuItem } from './MenuTree';
import { supportHours } from './supportHours';

const NAVIGATION_DELAY = 1000;

/** What a tap on an entry does, and the support pop-up that it may have opened. */
export function useMenuTap(facts: MenuFacts) {
  const { user } = useAccount();
  const [popup, setPopup] = useState<'offline' | 'criticalIssue'>();
  const { later, waitingTap } = useDelayedTap(NAVIGATION_DELAY);

  const tap = (item: MenuItem) => {
    if (waitingTap) return;
    if (isClosed(item)) return setPopup('offline');
    switch (item.type) {
      case 'publicProfile':
        return void openDirectLink(serverAddress(user?.publicUrl ?? ''));
      case 'phone':
        return callNumber(facts.phoneNumber);
      case 'popup':
        return setPopup('criticalIssue');
      case 'logout':
        return inBackground(signOut({ tellServer: true }), 'Logging out');
      case 'navigate':
        if (item.link === 'MyMembershipPage' && user?.isRetailPlan !== true)
          return void openUrl(MEMBERSHIP_WEB_PAGE);
        return later(item.label, () => NavigationService.navigateByName(item.link, item.navParams));
      case 'link':
        if (item.link === INSIGHTS_PAGE && isActingAsAnotherMember(facts)) {
          return showToast('You do not have access to Insights when logged in as admin');
        }
        return void openUrl(item.link);
    }
  };

  return { tap, waitingTap, popup, closePopup: () => setPopup(undefined) };
}

function isClosed(item: MenuItem) {
  // The assistant answers at any hour.
  if (item.type === 'navigate' && item.link === 'GoogleChatbotSupport') return false;
  return item.hours !== undefined && !supportHours[item.hours](clock.date());
}
