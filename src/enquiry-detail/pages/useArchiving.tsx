import { useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { tellRefusal } from '@/services/network/outcome';
import { unarchiveEnquiry } from '../api';
import { NotInterestedArchiveDialog } from '../dialogs/NotInterestedArchiveDialog';
import { announceArchived, leaveList, type Opener, refreshEnquiries } from '../handBack';

/** Into the archive and out of it. Either way the page is left. Draw `dialog` once. */
export function useArchiving(opener: Opener, beforeLeaving?: () => void) {
  const [isAsking, setAsking] = useState(false);
  const isInFront = useIsInFront();
  const close = useCloseScreen();

  function leave(tellList: (opener: Opener) => void) {
    beforeLeaving?.();
    close();
    tellList(opener);
  }
  const leaveArchived = () => leave(announceArchived);

  const [unarchive] = useSubmitOnce(async () => {
    const outcome = await unarchiveEnquiry(opener.enquiryId);
    if (!outcome.isDone) tellRefusal(outcome);
    else if (isInFront()) leave(leaveList);
    else refreshEnquiries();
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
