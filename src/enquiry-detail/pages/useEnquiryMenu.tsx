import { useState } from 'react';
import { ContactedMenuOptions } from '@/enquiries';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { tellRefusal, unarchiveEnquiry } from '../api';
import { NotInterestedArchiveDialog } from '../dialogs/NotInterestedArchiveDialog';
import { announceArchived, handBack, leaveList, type Opener, refreshEnquiries } from '../handBack';
import type { EnquiryHeaderReply } from '../records/EnquiryHeader';
import { useReportIssue } from '../report/useReportIssue';

/** The ways out of an enquiry: archive, unarchive, report, convert. Draw `dialogs` once. */
export function useEnquiryMenu(opener: Opener, reply: EnquiryHeaderReply | undefined) {
  const [isAskingToArchive, setAskingToArchive] = useState(false);
  const { reportIssue, reportNotice } = useReportIssue(reply, opener.updateStateOnBack);
  const close = useCloseScreen();
  const isInFront = useIsInFront();

  const askToArchive = () => setAskingToArchive(true);

  function leaveArchived() {
    close();
    announceArchived(opener);
  }

  const [unarchive] = useSubmitOnce(async () => {
    const outcome = await unarchiveEnquiry(opener.enquiryId);
    if (!outcome.isDone) return tellRefusal(outcome);
    if (!isInFront()) return refreshEnquiries();
    close();
    leaveList(opener);
  });

  const menu = reply && (
    <ContactedMenuOptions
      enquiryItem={{ ...reply.data, enqId: Number(opener.enquiryId) }}
      toggleNotInterested={askToArchive}
      unArchiveAction={unarchive}
      reportInaccurateAction={reportIssue}
      updateStateOnBack={() => handBack(opener, 'archive')}
    />
  );
  const dialogs = (
    <>
      <NotInterestedArchiveDialog
        visible={isAskingToArchive}
        enquiryId={opener.enquiryId}
        toggleNotInterested={() => setAskingToArchive(false)}
        goBackonNotInterested={leaveArchived}
      />
      {reportNotice}
    </>
  );
  return { menu, dialogs, askToArchive, reportIssue, leaveArchived };
}
