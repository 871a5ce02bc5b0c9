import { Image, StyleSheet, View } from 'react-native';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { Fonts, Pictures, Theme } from '@/theme';
import { Button, PaymentNotice, Pill, TextBolder, WhiteButton } from '@/widgets';
import { contactPrice } from '../records/contactPrice';
import type { EnquiryDetail } from '../records/EnquiryDetail';
import type { EnquiryHeader } from '../records/EnquiryHeader';
import {
  ArchiveOrReportLine,
  NextStepFrame,
  StepAction,
  StepColumn,
  StepRow,
  StepText,
  type WaysOut,
} from './stepParts';

// The steps that both generations of the page draw alike. Each generation decides by a table of its own.

export const CONTACT_THIS_STUDENT = 'Contact this Student';

export const openCoinPacks = () => navigate('BuyMoreCoinsPage', { isCoinsPage: true });
export const openIdVerification = () => openUrl('/newProvider/addIdentityDocument');

type ContactProps = { onContact: () => void; isContacting?: boolean };

export function ContactBlock({
  detail,
  onContact,
  onContactLater,
  spendsCoins,
  isContacting,
  ...waysOut
}: { detail: EnquiryDetail; onContactLater: () => void; spendsCoins: boolean } & ContactProps & WaysOut) {
  const { isContactLaterEnquiry, showContactLaterButton, contactLaterBidCoins } = detail;
  const price = contactPrice(detail);
  const hasChoice = isContactLaterEnquiry || showContactLaterButton;
  const contactNow = (
    <>
      <Button spendsCoins={spendsCoins} onPress={onContact} isSubmitting={isContacting}>
        {hasChoice ? 'Contact Now!' : 'Contact'}
      </Button>
      {hasChoice && price !== undefined ? <CoinLine label={`${price} Coins`} /> : null}
    </>
  );

  if (isContactLaterEnquiry) {
    return (
      <>
        <StepText>You have opted to contact this Student Later!</StepText>
        {contactLaterBidCoins === undefined ? null : (
          <StepText>
            <TextBolder>Your Price:</TextBolder> {contactLaterBidCoins} Coins
          </StepText>
        )}
        {contactNow}
      </>
    );
  }
  return (
    <>
      <StepText>Send a Message with your Brivolo Profile.</StepText>
      <StepRow>
        {contactNow}
        {showContactLaterButton ? (
          <>
            <WhiteButton onPress={onContactLater}>Contact Later</WhiteButton>
            <CoinLine label="Set your Price" />
          </>
        ) : null}
      </StepRow>
      <ArchiveOrReportLine {...waysOut} />
    </>
  );
}

function CoinLine({ label }: { label: string }) {
  return (
    <View style={styles.coinLine}>
      <Image source={Pictures.coins_enq} style={styles.coin} />
      <StepText variant="caption" tone="faint">
        {label}
      </StepText>
    </View>
  );
}

export function VerifyEmailBlock() {
  return (
    <StepAction
      text="You need to verify your email address before you can contact this Student."
      button="Verify Email"
      onPress={() => openUrl('/newProvider/emailVerification')}
    />
  );
}

/** Why coins are needed, and the way to them. */
function CoinsAction({ text }: { text: string }) {
  return (
    <>
      <PaymentNotice />
      <StepAction text={text} button="Buy Coins" onPress={openCoinPacks} />
    </>
  );
}

export const BuyCoinsBlock = () => (
  <CoinsAction text="You need Brivolo Coins to message or call this Student. Hurry before the enquiry closes." />
);

export function VerifyIdBlock(waysOut: WaysOut) {
  return (
    <>
      <StepAction
        text="You need to upload your Identity Document before you can contact this Student."
        button="Verify ID"
        onPress={openIdVerification}
      />
      <ArchiveOrReportLine {...waysOut} />
    </>
  );
}

export function HiredBlock({ header: { name, categoryName, attendeeId } }: { header: EnquiryHeader }) {
  function manageClasses() {
    navigate('LiveStudentView', {
      headerTitle: [name, categoryName].filter(Boolean).join(' - '),
      enquiryItem: { name, category: categoryName, attendeeId },
    });
  }
  return (
    <>
      <StepAction
        text="Manage class schedule, share content and collect further payments from the student."
        button="Manage Classes"
        onPress={manageClasses}
      />
      <StepText variant="caption" tone="faint">
        This enquriy has been archieved.
      </StepText>
    </>
  );
}

// The blocks below stand alone, without the frame.

export function ClosedEnquiryBlock({ offersCoins }: { offersCoins: boolean }) {
  if (!offersCoins)
    return (
      <StepText variant="subtitle" style={styles.closed}>
        This enquiry has been closed.
      </StepText>
    );
  return (
    <NextStepFrame title={CONTACT_THIS_STUDENT}>
      <CoinsAction text="You need Brivolo Coins to message or call any Student enquiry. To not miss out on similar enquiries, Buy Coins now!" />
    </NextStepFrame>
  );
}

export function StartedClassesBlock() {
  return (
    <StepColumn>
      <Pill label="Started Classes" tone="green" style={styles.centred} />
      <StepText style={styles.bold}>
        You can stop following-up as the Student has decided to start classes with another Tutor.
      </StepText>
    </StepColumn>
  );
}

export function AutoAppliedBlock({
  onContact,
  isContacting,
  onArchive,
}: ContactProps & Pick<WaysOut, 'onArchive'>) {
  return (
    <StepRow>
      <Button spendsCoins onPress={onContact} isSubmitting={isContacting}>
        I Have Called
      </Button>
      <WhiteButton onPress={onArchive}>Not Interested</WhiteButton>
    </StepRow>
  );
}

const styles = StyleSheet.create({
  coinLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Theme.SPACE_SMALL },
  coin: { width: 14, height: 14 },
  closed: { fontFamily: Fonts.medium },
  bold: { fontFamily: Fonts.medium },
  centred: { alignSelf: 'center' },
});
