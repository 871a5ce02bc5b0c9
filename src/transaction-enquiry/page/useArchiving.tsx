import { useState } from 'react';
import {
  leaveList,
  NotInterestedArchiveDialog,
  refreshEnquiries,
  tellRefusal,
  unarchiveEnquiry,
} from '@/enquiry-detail';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import type { TransactionEnquiryParams } from '../routes';
import type { Leaving } from './useLeaving';

/** Into the archive and out of it. Either way the page is left. Draw `dialog` once. */
export function useArchiving(params: TransactionEnquiryParams, leaving: Leaving) {
  const [isAsking, setAsking] = useState(false);
  const isInFront = useIsInFront();
  const close = useCloseScreen();

  const [onUnarchive] = useSubmitOnce(async () => {
    const outcome = await unarchiveEnquiry(params.enquiryId);
    if (!outcome.isDone) return tellRefusal(outcome);
    if (!isInFront()) return refreshEnquiries();
    leaving.markListTold();
    close();
    leaveList(params);
  });

  const dialog = (
    <NotInterestedArchiveDialog
      visible={isAsking}
      enquiryId={params.enquiryId}
      toggleNotInterested={() => setAsking(false)}
      goBackonNotInterested={leaving.leaveArchived}
    />
  );
  return { onArchive: () => setAsking(true), onUnarchive, dialog };
}
