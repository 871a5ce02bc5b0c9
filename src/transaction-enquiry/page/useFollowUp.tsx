import { chatParamsOf, type EnquiryDetail, type EnquiryHeaderReply, useReportIssue } from '@/enquiry-detail';
import { type ChatOpenParams, useStudentCall } from '@/messaging';
import { navigate } from '@/services/navigation/NavigationService';

/** Calls, and the screens that take an enquiry further. `reopenEnquiry` closes all those of a booked demo. */
export function useFollowUp(reply: EnquiryHeaderReply, detail: EnquiryDetail, reopenEnquiry: () => void) {
  const header = reply.data;
  const enquiryId = header.enqId;
  const { attendeeId } = detail;
  const { reportIssue, reportNotice } = useReportIssue(reply);

  const masterClassTitle = header.enquiryType === 'MASTER_CLASS' ? detail.masterClassTitle : undefined;
  const chat = chatParamsOf(header);
  const chatParams: ChatOpenParams = { ...chat, enquiryItem: { ...chat.enquiryItem, masterClassTitle } };

  /** One that is booked is moved, wherever the provider comes from: a second would be refused, or paid for. */
  const bookDemo = () =>
    navigate('SlotSelectionScreen', {
      enquiryId,
      enquiryHeader: header,
      refreshEnquiry: reopenEnquiry,
      isReschedule: header.demoButton === 'Reschedule',
      sessionId: header.sessionId,
      attendeeId: header.attendeeId,
    });

  const callHost = {
    callMember: header.seekerMemberId,
    enquiryId,
    providerName: header.name,
    showIHaveCalledOption: true,
    showReportInaccurateIfCondtionSatisfies: reportIssue,
    openMessageScreen: () => navigate('NewMessageScreen', chatParams),
    goToDemoSlotBookingScreen: bookDemo,
    goToRequestPayment() {
      navigate('SendRequestPaymentPage', {
        studentName: header.name,
        enquiryId,
        attendeeId,
      });
    },
  };
  const { callMasked, isCalling, popups } = useStudentCall(callHost);

  return {
    chatParams,
    callHost,
    bookDemo,
    showFirstCall: () => callMasked({ virtualPopFirstTime: true }),
    actions: {
      onCall: () => callMasked(),
      isCalling,
      onMessage: callHost.openMessageScreen,
      onRequestPayment: callHost.goToRequestPayment,
      onAcceptDemo: () => navigate('AcceptDemoClass', { attendeeId, enquiryId }),
      onReport: reportIssue,
    },
    popups: (
      <>
        {popups}
        {reportNotice}
      </>
    ),
  };
}
