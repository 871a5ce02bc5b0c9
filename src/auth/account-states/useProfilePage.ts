import { useState } from 'react';
import { loadUserDetails } from '@/services/account/api';
import { patchUser } from '@/services/account/storedAccount';
import type { UserDetailsReply } from '@/services/account/types';
import { useLatest } from '@/services/hooks/useLatest';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openUrl } from '@/services/links/InAppBrowser';
import { firstStepOf, goToStep, leadsIntoApp } from '@/services/navigation/steps';
import { accepted } from '@/services/network/readReply';
import { newsCount, useNews } from '@/services/news';
import { StorageUtils } from '@/services/storage/StorageUtils';

const BARRED = ['INCOMPLETE', 'INACTIVE', 'REJECTED', 'PROFILE_CLOSED'];

/** The button that opens the profile on the web site. When the page closes, the account is looked at anew. */
export function useProfilePage(shownStatus: 'INCOMPLETE' | 'INACTIVE') {
  const begin = useLatest();
  const [onPress, isSubmitting] = useSubmitOnce(async () =>
    openUrl((await StorageUtils.getCompleteProfileUrl()) ?? ''),
  );

  async function refreshUserData() {
    const isLatest = begin();
    const reply = await loadUserDetails();
    if (!accepted(reply)) return;
    await patchUser({ profileStatus: reply.user?.profileStatus });
    const step = stepAfterRefresh(reply);
    if (isLatest() && step && step !== shownStatus) await goToStep(step, { replace: true });
  }

  // What was known when the page opened led here.
  const [answers, setAnswers] = useState(newsCount);
  async function lookAgain() {
    const answers = newsCount();
    await refreshUserData();
    setAnswers(answers);
    return true;
  }
  useNews({ answers, catchUp: lookAgain });

  return { onPress, isSubmitting };
}

/** The server's next step, unless that would let in an account that the next start would stop. */
export function stepAfterRefresh(reply: UserDetailsReply) {
  const atNextStart = firstStepOf(reply);
  return leadsIntoApp(reply.nextStep) && BARRED.includes(atNextStart ?? '') ? atNextStart : reply.nextStep;
}
