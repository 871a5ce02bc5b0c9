import { useState } from 'react';
import { unarchiveEnquiry } from '@/enquiries';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { NotInterestedArchiveDialog } from '../dialogs/NotInterestedArchiveDialog';
import { handBack, type Opener } from '../handBack';

/** Into the archive and out of it. Either way the page is left. Draw `dialog` once. */
export function useArchiving(opener: Opener, beforeLeaving?: () => void) {
  const [isAsking, setAsking] = useState(false);
  const isInFront = useIsInFront();
  const close = useCloseScreen();

  function leave() {
    beforeLeaving?.();
    close();
  }

  function leaveArchived() {
    leave();
    handBack(opener, 'archive');
  }

  const [unarchive] = useSubmitOnce(async () => {
    await unarchiveEnquiry(opener.enquiryId);
    const movesOn = isInFront();
    const isListTold = handBack(opener, 'archive');
    if (!movesOn) return;
    // Where no list waits, home takes its place.
    if (!isListTold) navigate('DashboardNavigationDrawer');
    leave();
  });

  const dialog = (
    <NotInterestedArchiveDialog
      visible={isAsking}
      enquiryId={opener.enquiryId}
      toggleNotInterested={() => setAsking(false)}
      goBackonNotInterested={leaveArchived}
    />
  );
  return { askToArchive: () => setAsking(true), unarchive, leaveArchived, dialog };
}
