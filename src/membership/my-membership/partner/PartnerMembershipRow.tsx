import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { MEMBERSHIP_TYPE, TUTOR_TYPE } from '@/services/account/constants';
import { Theme } from '@/theme';
import { LinkText, PopupCard, TextBolder } from '@/widgets';
import { gotoUpgradePage } from '../../shared/openPlans';
import type { PlanType } from '../../shared/packages';
import { type Partner, partnerTypeOf, writtenDay } from './partnerRules';
import { CollapsibleRow, Explained, Line, PlanLink, Sentence, UpgradeButton } from './rowParts';

const BASIC_TOP_UP = 300;
const PREMIUM_TOP_UP = 1000;

/** The membership of a partner without a subscription plan. */
export function PartnerMembershipRow(partner: Partner) {
  const type = partnerTypeOf(partner.page);
  const isBasic = type === MEMBERSHIP_TYPE.BASIC;
  const value = (isOpen: boolean) => (
    <Line>
      <Sentence>{type}</Sentence>
      {isBasic && !isOpen ? <UpgradeButton>Upgrade</UpgradeButton> : null}
    </Line>
  );
  return (
    <CollapsibleRow label="Membership" value={value}>
      {isBasic ? (
        <PlanLink planType="UPGRADE">Upgrade to Premium Membership</PlanLink>
      ) : (
        <CoinTerms {...partner} />
      )}
    </CollapsibleRow>
  );
}

function CoinTerms({ page, tutorType }: Partner) {
  const [explained, setExplained] = useState<string>();
  const isPremium = partnerTypeOf(page) === MEMBERSHIP_TYPE.PREMIUM;
  const topUp = page.currentPackDetails?.topUpCoins;
  const getsTopUp = topUp !== undefined && (isPremium || tutorType !== TUTOR_TYPE.NEW_TUTOR);
  const close = () => setExplained(undefined);

  function link(label: string, planType: PlanType) {
    const follow = () => {
      close();
      gotoUpgradePage(planType);
    };
    return (
      <LinkText inline onPress={follow}>
        {label}
      </LinkText>
    );
  }
  const upgrade = link('Upgrade to Premium Membership', 'UPGRADE_TO_HIGHER_PLAN');
  const popup = (title: string) => ({
    title,
    visible: explained === title,
    onClose: close,
    closeOnBackdrop: false,
  });

  return (
    <>
      {getsTopUp ? (
        <Explained isPoint about="Top up Coins" onPress={() => setExplained('Top up Coins')}>
          Upto {topUp} Monthly Top-up Coins
        </Explained>
      ) : null}
      <Explained isPoint about="Coins Expiry" onPress={() => setExplained('Coins Expiry')}>
        {topUp === BASIC_TOP_UP
          ? 'Unused coins expire in 90 days'
          : `Unused coins expire on ${writtenDay(page.MembershipEndOn)}`}
      </Explained>
      {topUp === BASIC_TOP_UP ? <UpgradeButton>Upgrade to Premium</UpgradeButton> : null}
      {isPremium ? <PlanLink planType="UPGRADE">Extend Premium Membership</PlanLink> : null}

      <PopupCard {...popup('Top up Coins')}>
        <Paragraph>
          {isPremium ? 'Since you are a Premium Member, if' : 'If'} your Brivolo Coins balance drops below{' '}
          {topUp}, we will make it {topUp} again on 15th of every month.
        </Paragraph>
        {topUp === PREMIUM_TOP_UP ? null : (
          <Paragraph>{upgrade} to increase Top up Coins from 300 to 1000.</Paragraph>
        )}
      </PopupCard>
      <PopupCard {...popup('Coins Expiry')}>
        {isPremium ? (
          <Paragraph>
            Any unused Brivolo Coins expire when Premium Membership ends.{' '}
            {link('Extend Premium Membership', 'UPGRADE')} to increase validity of coins.
          </Paragraph>
        ) : (
          <Paragraph>
            Any unused Brivolo Coins expire in 90 days. {upgrade} to ensure your Coins don't expire
          </Paragraph>
        )}
      </PopupCard>
    </>
  );
}

const Paragraph = ({ children }: { children: ReactNode }) => (
  <TextBolder variant="body" style={styles.paragraph}>
    {children}
  </TextBolder>
);

const styles = StyleSheet.create({
  paragraph: { marginTop: Theme.SPACE_MEDIUM, textAlign: 'center' },
});
