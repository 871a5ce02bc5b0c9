import { flag, number, required, strictRecord, text, type ValueOf } from '../network/fields';

/** The reply of `GET_DASHBOARD_TAB_INFO`. */
export type EnquiryCounts = ValueOf<typeof readEnquiryCounts>;

export const readEnquiryCounts = strictRecord({
  data: required(
    strictRecord({
      /** Unread enquiries by tab; the `TOTAL…` fields count all. */
      ALL: number,
      NEW: number,
      CONTACTED: number,
      TOTALALL: number,
      TOTALNEW: number,
      TOTALCONTACTED: number,
      demoUnread: number,
      newEnquiryCount: number,
      inboundEnquiryCount: number,
      reducedCoinsEnqCount: number,
      freeenquiryCount: number,
      closedCount: number,
      archivedCount: number,
      assuredTopic: text,
      isAssuredTopicFullyMigrated: flag,
      enableDemoAvailable: flag,
      showReducedCoinsEnq: flag,
      completedPointsForTopTutor: number,
    }),
  ),
  unreadMessageCount: number,
  autoAppliedOn: flag,
  completedPointsForTutorPartner: number,
  closedCount: number,
});
