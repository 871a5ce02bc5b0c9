import { useEffect, useState } from 'react';
import { AnalyticsLogger } from '@/services/AnalyticsLogger';
import { clock } from '@/services/clock';
import { inBackground } from '@/services/log';
import { settings } from '@/services/settings';
import { AppRaterCard } from './AppRaterCard';
import { remindMeLater } from './api';

const REMINDER_DELAY = 1000;

type Props = {
  /** False puts the card out of sight, with all that is written on it. */
  isInFront: boolean;
  hide: () => void;
};

export function AppRaterModal({ isInFront, hide }: Props) {
  const [wasSeen, setSeen] = useState(isInFront);
  if (isInFront && !wasSeen) setSeen(true);
  useEffect(() => {
    if (wasSeen) fireUpTheEvent('APP_RATER_SHOWN', 1);
  }, [wasSeen]);

  function close(later?: boolean, forOneDay?: boolean) {
    hide();
    // The server's `forOneDay` is the opposite of the card's.
    if (later) clock.session.after(REMINDER_DELAY, () => inBackground(remindMeLater(!forOneDay)));
  }

  return (
    <AppRaterCard
      isAside={!isInFront}
      onClose={() => close()}
      toggleShowAppRaterModal={close}
      fireUpTheEvent={fireUpTheEvent}
    />
  );
}

function fireUpTheEvent(name: string, count: number) {
  AnalyticsLogger.logEvent(name, { eventFor: settings.APP_TYPE, count });
}
