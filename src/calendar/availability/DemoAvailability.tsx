import { APPLY_FOR_PARTNERSHIP } from '@/services/account/constants';
import { useAccount } from '@/services/account/storedAccount';
import { accountDate } from '@/services/dates/accountClock';
import { useLoaded } from '@/services/hooks/useLoaded';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { FormPage, LoadFrame, NoticeStrip, TopBar, WhiteButton } from '@/widgets';
import { AboutDemos } from './AboutDemos';
import { AvailabilityForm } from './AvailabilityForm';
import { loadPresentAvailability } from './api';

/** The tutor types that may offer no demos, and their way to a partnership. */
const WAYS_TO_PARTNERSHIP: Record<string, { label: string; onPress: () => void }> = {
  FREE_TUTOR: { label: APPLY_FOR_PARTNERSHIP, onPress: () => navigate('BuyMoreCoinsPage') },
  ASPIRING_TUTOR: {
    label: 'Check if you are eligible',
    onPress: () => void openUrl('/provider/eligibleForTutorPartner'),
  },
};

/** Whether and when students may book a demo. */
export function DemoAvailability() {
  const close = useCloseScreen();
  const way = WAYS_TO_PARTNERSHIP[useAccount().tutorType ?? ''];
  const { data: present, status, message, reload } = useLoaded(() => loadPresentAvailability(accountDate()));

  return (
    <>
      <TopBar title="Demo Availability" onClose={close} />
      <LoadFrame status={status} message={message} onRetry={reload}>
        <FormPage>
          <AboutDemos />
          {way ? (
            <>
              <NoticeStrip kind="info">
                You can setup Demo Availability only as a Tutor Partner or Top Tutor Partner.
              </NoticeStrip>
              <WhiteButton onPress={way.onPress}>{way.label}</WhiteButton>
            </>
          ) : (
            present && <AvailabilityForm present={present} />
          )}
        </FormPage>
      </LoadFrame>
    </>
  );
}
