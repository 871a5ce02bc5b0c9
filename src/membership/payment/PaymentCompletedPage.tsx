import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { DateUtils } from '@/services/dates/DateUtils';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import { destinationOf } from '@/services/navigation/DESTINATION';
import { isEnrolling } from '@/services/navigation/forAuth';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { goToStep } from '@/services/navigation/steps';
import { download } from '@/services/network/transfers';
import type { PaymentSuccessReply } from '@/services/payment/api';
import { loadAndRecordPurchase, PAYMENT_RECEIVED } from '@/services/payment/purchase';
import { AppIcon, Theme } from '@/theme';
import { Button, LinkText, LoadFrame, layout, SectionCard, Text, TextBolder, ValueRow } from '@/widgets';
import { HOME_CURRENCY } from '../shared/packages';
import { IdentityDeadline, PremiumBenefits, WaysToRefer } from './completedBlocks';

export function PaymentCompletedPage({ params: { transactionId } }: ScreenProps<'PaymentCompletedPage'>) {
  // Storing the last step of sign-up ends the status, but not this page's part in sign-up.
  const [isSigningUp] = useState(isEnrolling);
  const { status, data: purchase, message, reload } = useLoaded(() => loadAndRecordPurchase(transactionId));
  const skipsPage = purchase !== undefined && leadsStraightOn(purchase);
  useHeader({ title: 'Payment Completed' });

  useEffect(() => {
    if (skipsPage) inBackground(goToStep(purchase.nextStep, { replace: true }), 'Going on with sign-up');
  }, [skipsPage, purchase]);

  const decideStepAnew = () => NavigationService.openAlone('AuthLoadingScreen');
  const [goToNextStep, isLeaving] = useSubmitOnce(async () =>
    purchase?.nextStep ? goToStep(purchase.nextStep, { replace: true }) : decideStepAnew(),
  );
  return (
    <LoadFrame
      status={skipsPage ? 'loading' : status}
      message={message && `${PAYMENT_RECEIVED} Only the receipt could not be loaded.`}
      onRetry={reload}
      wayOut={NavigationService.isHomeOpen() ? undefined : { label: 'CONTINUE', onPress: decideStepAnew }}
    >
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        {purchase ? <Receipt purchase={purchase} /> : null}
        {isSigningUp ? (
          <>
            <Text variant="body" tone="muted" style={layout.centred}>
              A complete profile is essential to get the best out of your Brivolo membership. Finish building
              your profile in a few steps.
            </Text>
            <IdentityDeadline />
            <Button isSubmitting={isLeaving} onPress={goToNextStep}>
              CONTINUE
            </Button>
          </>
        ) : (
          <>
            <WaysToRefer link={purchase?.tutorReferralLink ?? ''} />
            <PremiumBenefits />
          </>
        )}
      </ScrollView>
    </LoadFrame>
  );
}

const leadsStraightOn = ({ tutorType, nextStep }: PaymentSuccessReply) =>
  (tutorType === 'FREE_TUTOR' || tutorType === 'ASPIRING_TUTOR') &&
  nextStep !== 'DASHBOARD' &&
  destinationOf(nextStep) !== undefined;

function Receipt({ purchase }: { purchase: PaymentSuccessReply }) {
  const { paidAmount, membershipExpiryDate, newCoinsPurchased = ' ', invoiceLink } = purchase;
  const currencySymbol = useAccount().currencySymbol || HOME_CURRENCY;
  const [downloadInvoice, isDownloading] = useSubmitOnce(() => download(invoiceLink ?? ''));
  return (
    <View style={styles.receipt}>
      <View style={styles.headline}>
        <AppIcon name="verified" size={40} color={Theme.POSITIVE_COLOR} />
        <TextBolder role="heading" variant="title">
          Payment received
        </TextBolder>
        <Text variant="body" tone="muted" style={layout.centred}>
          {paidAmount && paidAmount !== '0'
            ? `Your payment of ${currencySymbol} ${paidAmount} has been received !`
            : PAYMENT_RECEIVED}
        </Text>
      </View>
      <SectionCard rounded style={styles.bought}>
        {membershipExpiryDate ? (
          <ValueRow label="Premium Membership Ends on">
            {DateUtils.getActualDate(membershipExpiryDate)}
          </ValueRow>
        ) : (
          <ValueRow label="New Coins purchased ">{newCoinsPurchased}</ValueRow>
        )}
      </SectionCard>
      <View style={styles.invoice}>
        <LinkText variant="subtitle" onPress={downloadInvoice} disabled={isDownloading || !invoiceLink}>
          Download Invoice
        </LinkText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Theme.PAGE_BACKGROUND },
  content: { gap: Theme.SPACE_LARGE, padding: Theme.SPACE_XLARGE },
  receipt: { paddingTop: Theme.SPACE_MEDIUM },
  headline: { alignItems: 'center', gap: Theme.SPACE_SMALL },
  bought: { marginTop: Theme.SPACE_XLARGE, paddingVertical: Theme.SPACE_MEDIUM },
  invoice: { alignSelf: 'flex-end' },
});
