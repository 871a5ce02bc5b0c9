import { isPresent } from '@/services/isEmpty';
import { navigate } from '@/services/navigation/NavigationService';
import { Button, NoticeStrip, Text } from '@/widgets';
import type { EnquiryId } from '../api';
import { footerOf } from '../next-step/nextStep';
import type { EnquiryDetail } from '../records/EnquiryDetail';
import {
  ClosedEnquiryFooter,
  FooterFrame,
  type IdCheckWindow,
  IdVerificationNotice,
  PendingApprovalButton,
} from './footers';
import { ReviewWait } from './ReviewWait';

type Props = {
  enquiryId: EnquiryId;
  detail: EnquiryDetail;
  idCheck: IdCheckWindow;
  reloadDetail: () => unknown;
  onArchived: () => void;
};

/** What else stands between the provider and the student, under the enquiry. */
export function FooterCard({ enquiryId, detail, idCheck, reloadDetail, onArchived }: Props) {
  const isIdDue =
    idCheck.isExpiryState === false && isPresent(idCheck.numberOfDayLeft) && isPresent(idCheck.date);
  const kind = footerOf(detail);
  const footer =
    kind &&
    {
      reviewWait: <ReviewWait detail={detail} onHourOver={reloadDetail} />,
      migrate: <MigrationNotice />,
      idVerification: isIdDue ? <IdVerificationNotice {...idCheck} /> : null,
      pendingApproval: <PendingApprovalButton />,
      closed: <ClosedEnquiryFooter enquiryId={enquiryId} onArchived={onArchived} />,
      buttonMessage: detail.buttonMessage ? <Text variant="body">{detail.buttonMessage}</Text> : null,
    }[kind];

  return <FooterFrame detail={detail}>{footer}</FooterFrame>;
}

function MigrationNotice() {
  return (
    <>
      <NoticeStrip kind="error">
        You can not respond to any enquiries, as your account has not been migrated to Tutor Partner account.
      </NoticeStrip>
      <Button onPress={() => navigate('HowBrivoloPartnership', { fromDashboard: true })}>
        Migrate to Tutor Partnership
      </Button>
    </>
  );
}
