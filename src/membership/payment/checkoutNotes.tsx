import type { ReactNode } from 'react';
import { useAccount } from '@/services/account/storedAccount';
import { sendEmailViaEmailApp } from '@/services/contactApps';
import { openUrl } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { BulletList, LinkText } from '@/widgets';

export const PLAN_NOTES = [
  'Your Account will be upgraded as soon as the payment is received.',
  'Brivolo Coins are valid till expiry date of your Plan.',
];

const PARTNERSHIP_NOTES = [
  'Once you make the payment, your account will be credited with 1000 Brivolo Coins.',
  'Brivolo Coins are used for finding new Students.You will learn more about them in the training.',
];

export const IDENTITY_NOTE =
  'ID document verification and uploading Profile pic is mandatory for responding to Enquiries.';

const writeToBilling = () =>
  sendEmailViaEmailApp(settings.BILLING_EMAIL, 'Billing Query', 'Write Your Query Here');

type Props = {
  /** Before the notes on where to read and whom to ask. */
  first: ReactNode[];
  last?: ReactNode[];
};

export function CheckoutNotes({ first, last = [] }: Props) {
  const reading = (
    <>
      Read the{' '}
      <LinkText inline onPress={() => openUrl('/billing/billingFAQ')}>
        FAQ
      </LinkText>{' '}
      and{' '}
      <LinkText inline onPress={() => openUrl('/billing/refundPolicy')}>
        Refund Policy
      </LinkText>{' '}
      for any questions.
    </>
  );
  const asking = (
    <>
      For any billing or payment related question or concerns, send us an email at{' '}
      <LinkText inline onPress={writeToBilling}>
        {settings.BILLING_EMAIL}
      </LinkText>
    </>
  );
  return (
    <BulletList mark="number" variant="caption" tone="muted" lines={[...first, reading, asking, ...last]} />
  );
}

export function OrderNotes({ isPartnership }: { isPartnership: boolean }) {
  const { isTransactionTutor } = useAccount();
  const planNotes = isTransactionTutor ? [] : PLAN_NOTES;
  return <CheckoutNotes first={[...(isPartnership ? PARTNERSHIP_NOTES : planNotes), IDENTITY_NOTE]} />;
}
