import { openDirectLink } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { EmptyState, LinkText } from '@/widgets';
import { CARD_VARIANTS } from '../card/cardFacts';
import { EnquiryRows } from '../list/EnquiryRows';
import { useEnquiryList } from '../list/useEnquiryList';
import { demoListOf } from './demoLists';

const SETTINGS = demoListOf('PAYMENT_REQUESTED', CARD_VARIANTS.payments);

/** The enquiries that have been asked for a fee. */
export function PaymentRequestedEnquiryList() {
  const empty = (
    <EmptyState
      title="No Pending Payment Requests, yet!"
      text="As you request payment from an Enquiry, the Enquiry would move to this section."
    >
      <LinkText onPress={() => void openDirectLink(settings.REQUEST_FEE_CLASS)}>
        Learn how to request a Payment.
      </LinkText>
    </EmptyState>
  );
  return <EnquiryRows enquiries={useEnquiryList(SETTINGS)} empty={empty} />;
}
