import { useState } from 'react';
import { AnalyticsLogger } from '@/services/AnalyticsLogger';
import { clock } from '@/services/clock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { inBackground } from '@/services/log';
import { settings } from '@/services/settings';
import { useChanged } from '@/services/store/hooks';
import { AppRaterCard } from './AppRaterCard';
import { remindMeLater } from './api';

const REMINDER_DELAY = 1000;

/** The host's side of the rating card: call `show()`, and draw `<AppRaterModal {...rater} />`. */
export function useAppRater() {
  const [isVisible, setVisible] = useState(false);

  const show = useStableCallback(() => {
    if (!isVisible) fireUpTheEvent('APP_RATER_SHOWN', 1);
    setVisible(true);
  });
  const hide = useStableCallback((later?: boolean, forOneDay?: boolean) => {
    setVisible(false);
    // The server's `forOneDay` is the opposite of the card's.
    if (later) clock.session.after(REMINDER_DELAY, () => inBackground(remindMeLater(!forOneDay)));
  });
  useChanged('appRaterCount', show);

  return { isVisible, show, hide };
}

type AppRaterModalProps = Omit<ReturnType<typeof useAppRater>, 'show'> & {
  /** Out of sight for a while, with all that is written on the card. */
  isAside?: boolean;
};

export function AppRaterModal({ isVisible, hide, isAside }: AppRaterModalProps) {
  if (!isVisible) return null;
  return (
    <AppRaterCard
      isAside={isAside}
      onClose={() => hide()}
      toggleShowAppRaterModal={hide}
      fireUpTheEvent={fireUpTheEvent}
    />
  );
}

function fireUpTheEvent(name: string, count: number) {
  AnalyticsLogger.logEvent(name, { eventFor: settings.APP_TYPE, count });
}
