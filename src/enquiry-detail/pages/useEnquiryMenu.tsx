import { ContactedMenuOptions } from '@/enquiries';
import { handBack, type Opener } from '../handBack';
import type { EnquiryHeaderReply } from '../records/EnquiryHeader';
import { useReportIssue } from '../report/useReportIssue';
import { useArchiving } from './useArchiving';

/** The ways out of an enquiry: archive, unarchive, report, convert. Draw `dialogs` once. */
export function useEnquiryMenu(opener: Opener, reply: EnquiryHeaderReply | undefined) {
  const { askToArchive, unarchive, leaveArchived, dialog } = useArchiving(opener);
  const { reportIssue, reportNotice } = useReportIssue(reply, opener.updateStateOnBack);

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
      {dialog}
      {reportNotice}
    </>
  );
  return { menu, dialogs, askToArchive, reportIssue, leaveArchived };
}
