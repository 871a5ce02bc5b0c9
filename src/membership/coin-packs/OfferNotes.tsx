import { View } from 'react-native';
import { isAndroid } from '@/platform/device';
import { useAccount } from '@/services/account/storedAccount';
import { layout, Text, TextBolder } from '@/widgets';
import { CheckoutNotes, IDENTITY_NOTE, PLAN_NOTES } from '../payment/checkoutNotes';
import type { Offer } from './offerRules';

export function OfferNotes({ offer }: { offer: Offer }) {
  const { isTransactionTutor } = useAccount();
  if (offer.view === 'coins') {
    return isAndroid() ? null : (
      <CheckoutNotes first={isTransactionTutor ? [] : [...PLAN_NOTES, IDENTITY_NOTE]} />
    );
  }
  const isMonthly = offer.view === 'partnership' && offer.isMonthly;
  return (
    <View style={layout.lines}>
      <TextBolder variant="note">Note:</TextBolder>
      {isMonthly ? (
        <CheckoutNotes
          first={[
            'ID document verification and uploading a profile picture are mandatory for responding to inquiries.',
          ]}
          last={[
            'On subscribing to the 1-month plan, you will receive 500 Brivolo Coins instantly. For the 12-month plan, 500 coins will be credited to your account each month.',
          ]}
        />
      ) : (
        <CheckoutNotes first={[...activationNotes(offer), IDENTITY_NOTE]} />
      )}
      {!isMonthly && offer.showConversionGuaranteeInfo ? (
        <Text variant="caption" tone="muted">
          {
            "*  If you don't find any paying Student in the first 3 months, please contact Customer Support to get the entire 800 Coins refunded as a one-time benefit."
          }
        </Text>
      ) : null}
    </View>
  );
}

function activationNotes({ monthlyAutoPayAbTest, subscriptionPlan, isMonthly }: Offer) {
  if (monthlyAutoPayAbTest) {
    return ['Once you make the payment we will activate the 1-month Starter Plan for you to get started.'];
  }
  if (subscriptionPlan) {
    return [
      `On payment of one time fee, we will activate a ${isMonthly ? 1 : 3}-months Starter Plan for you to get you started.`,
    ];
  }
  return [
    'Brivolo Coins will be credited as soon as payment is received.',
    'Number of coins required to respond to an enquiry are subject to change.',
  ];
}
