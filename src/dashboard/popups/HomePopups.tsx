import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { inBackground } from '@/services/log';
import { onOpenFromOutside } from '@/services/navigation/openFromOutside';
import { useOnFocus } from '@/services/navigation/screenHooks';
import { AppRaterModal } from '../rating/AppRaterModal';
import { CoinsCreditedPopup } from './CoinsCreditedPopup';
import { checkForNotificationSetting, onFocusFunction, type Popup } from './duePopups';
import { InterstitialPopup } from './InterstitialPopup';
import { MissingInformationPopup } from './MissingInformationPopup';
import { NotificationReminder } from './NotificationReminder';

/** The pop-ups that home raises by itself: one at a time, in the order in which they became due. */
export function HomePopups() {
  const [waiting, setWaiting] = useState<Popup[]>([]);

  const show = useCallback((popup: Popup) => {
    setWaiting((before) => (before.some(({ kind }) => kind === popup.kind) ? before : [...before, popup]));
  }, []);
  // A notification may lead to another tab of home, which a card must not cover. It waits for the next visit.
  const [isAside, setAside] = useState(false);
  useEffect(() => onOpenFromOutside(() => setAside(true)), []);
  useOnFocus(() => {
    setAside(false);
    onFocusFunction(show);
  });
  useEffect(() => inBackground(checkForNotificationSetting(show), 'The notification check'), [show]);

  // A late reply must not throw its card over a call or a chat that has opened meanwhile.
  const isInFront = useIsFocused() && !isAside;
  const current = waiting[0];
  const hide = () => setWaiting((before) => before.filter((popup) => popup !== current));

  // Drawn behind another screen too, or what is typed on it would be lost.
  if (current?.kind === 'appRating') return <AppRaterModal isInFront={isInFront} hide={hide} />;
  if (!isInFront) return null;
  switch (current?.kind) {
    case 'interstitial':
      return <InterstitialPopup data={current.data} hideInterstitial={hide} />;
    case 'coins':
      return <CoinsCreditedPopup hideFreeCoin={hide} />;
    case 'missingInformation':
      return <MissingInformationPopup data={current.data} hideMissingAttributePopup={hide} />;
    case 'notifications':
      return <NotificationReminder hideReminder={hide} />;
  }
}
