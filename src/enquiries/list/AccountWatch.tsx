import { useEffect, useState } from 'react';
import { takeSharedItems } from '@/platform/outside/sharedItems';
import { loadUserDetails } from '@/services/account/api';
import { openUrl } from '@/services/links/InAppBrowser';
import { inBackground } from '@/services/log';
import { goToStep } from '@/services/navigation/steps';
import { accepted } from '@/services/network/readReply';
import { StoreActions, store } from '@/services/store/store';
import { BottomPopup } from '@/widgets';
import type { AccountFlags } from '../api';

/** Acts on what a list learns about the account, and draws the reminder of the identity check. */
export function AccountWatch({
  flags,
  checksUser,
}: {
  flags: AccountFlags | undefined;
  checksUser?: boolean;
}) {
  // Closed for one reply only: the next that still reports the check brings it back.
  const [closedFor, setClosedFor] = useState<AccountFlags>();

  useEffect(() => {
    if (checksUser) inBackground(doRefreshUserData(), 'Loading the user details');
    return () => inBackground(takeSharedItems(), 'Forgetting the shared items');
  }, [checksUser]);

  useEffect(() => {
    if (flags) passOn(flags);
  }, [flags]);

  if (flags?.idCheckFlag === undefined || flags.idCheckFlag || flags === closedFor) return null;
  return (
    <BottomPopup
      numberOfDayLeft={flags.numberOfDaysLeftForIdCheck}
      date={flags.idCheckEndDate}
      onClosePressed={() => setClosedFor(flags)}
      onVerifyIdPress={() => void openUrl('/newProvider/addIdentityDocument')}
    />
  );
}

async function doRefreshUserData() {
  const reply = await loadUserDetails.recent();
  if (accepted(reply) && reply.nextStep === 'CREATE_CONTACT') await goToStep(reply.nextStep);
}

function passOn({ idCheckFlag, numberOfDaysLeftForIdCheck, idCheckEndDate }: AccountFlags) {
  if (idCheckFlag === undefined) return;
  store.dispatch(StoreActions.updateTrialExpiry(idCheckFlag));
  store.dispatch(StoreActions.updateTrialDatesExpiry(numberOfDaysLeftForIdCheck, idCheckEndDate));
}
