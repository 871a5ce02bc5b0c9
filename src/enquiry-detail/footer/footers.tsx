import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { isEmpty } from '@/services/isEmpty';
import { tellRefusalAs } from '@/services/network/changes';
import { settings } from '@/services/settings';
import { showSnackBarMessage } from '@/services/snackBar';
import { Theme } from '@/theme';
import {
  ArticleLink,
  Button,
  LinkText,
  layout,
  PaymentNotice,
  SectionCard,
  Text,
  TextBolder,
} from '@/widgets';
import { archiveEnquiry, type EnquiryId } from '../api';
import { NeutralButtonCard } from '../dialogs/notices';
import { openCoinPacks, openIdVerification } from '../next-step/blocks';
import { EnquiryButton } from '../records/EnquiryButton';
import type { EnquiryDetail } from '../records/EnquiryDetail';

// What both generations of the page draw under the enquiry.

/** The time left to verify an identity document, as the lists hand it on. */
export type IdCheckWindow = {
  numberOfDayLeft?: number | string | null;
  date?: string | null;
  isExpiryState?: boolean | null;
};

/** Without the days or the date, only the link. */
export function IdVerificationNotice({ numberOfDayLeft, date }: IdCheckWindow) {
  return (
    <Text variant="body">
      {isEmpty(numberOfDayLeft) || isEmpty(date) ? null : (
        <>
          <TextBolder style={styles.urgent}>{`${numberOfDayLeft} days left to verify ID. `}</TextBolder>
          {`You won't be able to respond to enquiry without Id verification after ${date} `}
        </>
      )}
      <LinkText inline onPress={openIdVerification}>
        Verify ID Now
      </LinkText>
    </Text>
  );
}

export function PendingApprovalButton() {
  const [isTold, setTold] = useState(false);
  return (
    <>
      <Button onPress={() => setTold(true)}>{EnquiryButton.PENDING_APPROVAL.label}</Button>
      <NeutralButtonCard
        visible={isTold}
        title="It would take 48 hours to review and approve your account. Only once your profile is approved, you can contact students."
        actionOfNeutralButton={() => setTold(false)}
      />
    </>
  );
}

export function ClosedEnquiryFooter({
  enquiryId,
  onArchived,
}: {
  enquiryId: EnquiryId;
  onArchived: () => void;
}) {
  const [archive, isArchiving] = useSubmitOnce(async () => {
    await archiveEnquiry(enquiryId, 'NEED_CLOSED');
    showSnackBarMessage('positive', 'Enquiry is moved to archive list');
    onArchived();
  }, tellRefusalAs('Unable to move the enquiry to archive'));
  return (
    <Text variant="body">
      This Enquiry has been closed. You won't be able to contact the student. Archive this enquiry by clicking{' '}
      <LinkText inline disabled={isArchiving} onPress={archive} style={isArchiving && styles.waiting}>
        here.
      </LinkText>
    </Text>
  );
}

/** The card under the enquiry: a footer, if there is one, and the note on coin prices. */
export function FooterFrame({ detail, children }: { detail: EnquiryDetail; children: ReactNode }) {
  if (!children && !detail.showBottomText) return null;
  return (
    <SectionCard style={styles.card}>
      {children}
      {detail.showBottomText ? <CoinFootnote /> : null}
    </SectionCard>
  );
}

function CoinFootnote() {
  return (
    <Text variant="caption" tone="faint">
      *Coins per enquiry vary based on classes and location. Coin charges are based on market research and
      student behavior for different classes and cities.{' '}
      <ArticleLink url={settings.TUTORS_PER_ENQUIRY}>Learn more</ArticleLink>
    </Text>
  );
}

type BottomActionBarProps = {
  label: string;
  onPress: () => void;
  spendsCoins?: boolean;
  isSubmitting?: boolean;
  /** Above the button. */
  children?: ReactNode;
};

/** Keeps the next step at hand once it has scrolled out of sight. */
export function BottomActionBar({ label, children, ...button }: BottomActionBarProps) {
  return (
    <View role="toolbar" aria-label="Next step" style={layout.foot}>
      {children}
      <Button {...button}>{label}</Button>
    </View>
  );
}

export const BuyCoinsBar = () => (
  <BottomActionBar label="Buy Coins" onPress={openCoinPacks}>
    <PaymentNotice />
  </BottomActionBar>
);

const styles = StyleSheet.create({
  card: { gap: Theme.SPACE_LARGE },
  urgent: { color: Theme.ERROR_TEXT_COLOR },
  waiting: { color: Theme.LIGHT_TXT_COLOR },
});
