import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Theme } from '@/theme';
import { BulletList, LinkText, PopupCard, TextBolder } from '@/widgets';
import { cancelAutoPay, type MembershipPage } from '../api';
import { isEndingSoon, isStarterWithdrawn, writtenDay } from './partnerRules';
import { CollapsibleRow, Line, PlanLink, Sentence } from './rowParts';

type Props = { page: MembershipPage; reload: () => Promise<unknown> };

export function SubscriptionRow({ page, reload }: Props) {
  const { presentTier, isAutoPayCancel, monthlyAutoPayAbTest, pricingPlanAmount } = page;
  const isMonthly = (isAutoPayCancel || monthlyAutoPayAbTest) && pricingPlanAmount !== undefined;
  const value = (
    <>
      <Sentence>{`${isMonthly ? `Monthly ₹${pricingPlanAmount}  ` : ''}${presentTier} Plan`}</Sentence>
      {monthlyAutoPayAbTest && !isAutoPayCancel ? (
        <AutoPayLine page={page} reload={reload} />
      ) : (
        <EndLine page={page} />
      )}
    </>
  );
  return (
    <CollapsibleRow label="Membership" value={value}>
      {adviceFor(page)}
    </CollapsibleRow>
  );
}

function EndLine({ page }: Pick<Props, 'page'>) {
  const renew = <PlanLink planType="EXTEND">Renew</PlanLink>;
  return page.isAutoPayCancel ? (
    <Line>
      <Sentence>Cancels on {writtenDay(page.autoPayCancelDate)}</Sentence>
      {renew}
    </Line>
  ) : (
    <Line>
      <Sentence tone={isEndingSoon(page) ? 'error' : undefined}>
        Expires {writtenDay(page.MembershipEndOn)}
      </Sentence>
      {isStarterWithdrawn(page) ? null : renew}
    </Line>
  );
}

function AutoPayLine({ page, reload }: Props) {
  const [isAsking, setAsking] = useState(false);
  const endDate = writtenDay(page.MembershipEndOn);
  const close = () => setAsking(false);

  const [cancelAutoPayApiCall, isCancelling] = useSubmitOnce(async () => {
    close();
    await cancelAutoPay();
    await reload();
  });

  return (
    <Line>
      <Sentence variant="caption">Auto-renews {endDate}</Sentence>
      <LinkText onPress={() => setAsking(true)} disabled={isCancelling}>
        Cancel
      </LinkText>
      <PopupCard
        visible={isAsking}
        title="Cancelling this Autopay will -"
        onClose={close}
        closeOnBackdrop={false}
        buttons={[
          { label: 'Yes, cancel', onPress: cancelAutoPayApiCall, outlined: true },
          { label: 'No, go back', onPress: close },
        ]}
      >
        <BulletList
          lines={[
            `Expire the Brivolo Coins on ${endDate}`,
            `You will not be able to respond to Enquiries after ${endDate}`,
          ]}
        />
        <TextBolder variant="body" style={styles.question}>
          Are you sure you want to cancel?
        </TextBolder>
      </PopupCard>
    </Line>
  );
}

const advice = (
  words: string,
  link: string,
  planType: 'RENEW' | 'UPGRADE_TO_HIGHER_PLAN' = 'UPGRADE_TO_HIGHER_PLAN',
) => (
  <Sentence>
    {words}{' '}
    <PlanLink inline planType={planType}>
      {link}
    </PlanLink>
  </Sentence>
);

function adviceFor(page: MembershipPage) {
  if (page.presentTier === 'PRO')
    return advice('Upgrade to Business Plan for additional benefits.', 'Learn More');
  if (page.presentTier === 'BUSINESS') {
    return advice(
      "Keep your Business plan active to make sure coins don't expire.",
      'Renew Your Plan',
      'RENEW',
    );
  }
  if (page.monthlyAutoPayAbTest !== false || page.isAutoPayCancel) return null;
  return (
    <>
      {isStarterWithdrawn(page)
        ? advice(
            'As you are now a Tutor Partner, Starter plan is no longer available. Please renew with Pro or Business plan.',
            'Renew',
          )
        : null}
      {advice('Upgrade to Pro Plan for additional benefits.', 'Learn More')}
    </>
  );
}

const styles = StyleSheet.create({
  question: { marginTop: Theme.SPACE_LARGE },
});
