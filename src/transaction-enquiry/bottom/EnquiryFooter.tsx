import {
  ClosedEnquiryFooter,
  FooterFrame,
  IdVerificationNotice,
  PendingApprovalButton,
  ReviewWait,
} from '@/enquiry-detail';
import type { StepFacts } from '../next-step/nextSteps';
import type { TransactionEnquiryParams } from '../routes';
import { footerOf } from './bottomRules';

type Props = StepFacts & {
  params: TransactionEnquiryParams;
  onHourOver: () => unknown;
  onArchived: () => void;
};

export function EnquiryFooter({ params, onHourOver, onArchived, ...facts }: Props) {
  const { detail } = facts;
  return <FooterFrame detail={detail}>{drawFooter()}</FooterFrame>;

  function drawFooter() {
    const { enquiryId, isExpiryState, numberOfDayLeft, date } = params;
    switch (footerOf(facts)) {
      case 'reviewWait':
        return <ReviewWait detail={detail} onHourOver={onHourOver} />;
      case 'pendingApproval':
        return <PendingApprovalButton />;
      case 'closed':
        return <ClosedEnquiryFooter enquiryId={enquiryId} onArchived={onArchived} />;
      case 'idCheck':
        if (isExpiryState === null) return <IdVerificationNotice />;
        return (
          isExpiryState === false && <IdVerificationNotice numberOfDayLeft={numberOfDayLeft} date={date} />
        );
    }
  }
}
