// What the two generations of the enquiry page share. Screens are opened by route name.
export {
  type EnquiryId,
  type EnquiryResponse,
  loadEnquiryDetail,
  loadEnquiryHeader,
  moveToContacted,
  sendResponse,
} from './api';
export { HigherPriceHint } from './details/HigherPriceHint';
export { IntentBlock } from './details/IntentBlock';
export { StudentMap } from './details/StudentMap';
export {
  BestTimeToCall,
  BudgetExceededNotice,
  BudgetItem,
  ClassLocationItem,
  ClassTimes,
  OnlineTeachingNote,
  StudentAnswers,
} from './details/sections';
export { NoticeText } from './dialogs/notices';
export {
  BottomActionBar,
  BuyCoinsBar,
  ClosedEnquiryFooter,
  FooterFrame,
  type IdCheckWindow,
  IdVerificationNotice,
  PendingApprovalButton,
} from './footer/footers';
export { ReviewWait } from './footer/ReviewWait';
export { handBack } from './handBack';
export { chatParamsOf } from './header/chatParams';
export { EnquiryStar } from './header/EnquiryStar';
export {
  ActivityBubble,
  ExplainedMark,
  LastMessageBubble,
  PhoneLine,
  PrimeRow,
  ResponseCountLink,
} from './header/headerParts';
export { phoneValidator, pillOf } from './header/headerRules';
export {
  AutoAppliedBlock,
  BuyCoinsBlock,
  ClosedEnquiryBlock,
  CONTACT_THIS_STUDENT,
  ContactBlock,
  HiredBlock,
  StartedClassesBlock,
  VerifyEmailBlock,
  VerifyIdBlock,
} from './next-step/blocks';
export {
  ArchiveOrReportLine,
  NextStepFrame,
  StepAction,
  StepRow,
  StepText,
} from './next-step/stepParts';
export { useEnquiryHeaderBar } from './pages/pageFrame';
export { useArchiving } from './pages/useArchiving';
export { usePaymentLink } from './proposal/usePaymentLink';
export { COIN_PURCHASE_PAGE, contactPrice } from './records/contactPrice';
export type { EnquiryDetail } from './records/EnquiryDetail';
export type { EnquiryHeader, EnquiryHeaderReply } from './records/EnquiryHeader';
export { type EnquiryRecords, useEnquiry } from './records/useEnquiry';
export { useReportIssue } from './report/useReportIssue';
export { BID_PLACED, BidConfirmation, CoinBidSlider, useCoinBid } from './response/coinBid';
export { InsertStudentName, RefusalText } from './response/messageParts';
