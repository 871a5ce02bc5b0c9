import { useState } from 'react';
import { navigate } from '@/services/navigation/NavigationService';
import type { UpdateStateOnBack } from '@/services/navigation/routes';
import { NeutralButtonCard } from '../dialogs/notices';
import type { EnquiryHeaderReply } from '../records/EnquiryHeader';

/** `reportIssue` opens the report page or, when it is too late, `reportNotice`, which the host draws. */
export function useReportIssue(reply: EnquiryHeaderReply | undefined, updateStateOnBack?: UpdateStateOnBack) {
  const [isTooLate, setTooLate] = useState(false);

  function reportIssue() {
    if (!reply?.data.showReportInaccurate) return setTooLate(true);
    navigate('ReportInaccuratePage', {
      enquiryId: reply.data.enqId,
      whatsAppLink: reply.whatsAppLink,
      headerTitle: 'Report Inaccurate',
      updateStateOnBack,
    });
  }

  const reportNotice = (
    <NeutralButtonCard
      visible={isTooLate}
      title="Sorry, you can report an enquiry as invalid only within 7 days from the time you first contact the Student."
      actionOfNeutralButton={() => setTooLate(false)}
    />
  );
  return { reportIssue, reportNotice };
}
