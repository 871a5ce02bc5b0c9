import { Image, StyleSheet, View } from 'react-native';
import { MEMBERSHIP_TYPE } from '@/services/account/constants';
import { isEmpty } from '@/services/isEmpty';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Pictures, Theme } from '@/theme';
import { LinkText, NoticeStrip, PersonAvatar, TextBolder } from '@/widgets';
import { nextTierPlanType } from '../../shared/openPlans';
import { usageOf } from '../../storage/usage';
import {
  hasSubscription,
  isOfferedManager,
  type Partner,
  partnerTypeOf,
  streakFeeText,
  writtenDay,
} from './partnerRules';
import { CollapsibleRow, Line, PlanLink, Sentence } from './rowParts';

type Props = Pick<Partner, 'page'>;

export function CoinsRow({ page }: Props) {
  const { CoinsBalance = 0, coinsInfoMap, currentPackDetails } = page;
  const warns = coinsInfoMap?.showWarning && currentPackDetails?.isV2SubscriptionPlanTutor;
  const value = (isOpen: boolean) => (
    <Line>
      <Sentence>{CoinsBalance}</Sentence>
      {warns && !isOpen ? <Icon name="warning" size={16} color={Theme.ERROR_TEXT_COLOR} /> : null}
      {CoinsBalance > 0 ? (
        <LinkText onPress={() => navigate('BuyMoreCoinsPage', { isCoinsPage: true })}>
          Buy More Coins
        </LinkText>
      ) : null}
    </Line>
  );
  return (
    <CollapsibleRow label="Coins Balance" value={value}>
      {hasSubscription(page) ? (
        <Sentence>
          All coins expire when your Membership plan Expires on {writtenDay(page.MembershipEndOn)}.{' '}
          <PlanLink inline planType="EXTEND">
            Renew your plan
          </PlanLink>{' '}
          so that your coins don't expire.
        </Sentence>
      ) : (
        <>
          {warns ? <NoticeStrip kind="error">{coinsInfoMap.warningMessage}</NoticeStrip> : null}
          {partnerTypeOf(page) === MEMBERSHIP_TYPE.BASIC ? (
            <Sentence>
              <PlanLink inline planType="UPGRADE">
                Upgrade to Premium Membership
              </PlanLink>{' '}
              to get Brivolo Coins. You require Brivolo Coins to respond to Student enquiries.
            </Sentence>
          ) : null}
        </>
      )}
    </CollapsibleRow>
  );
}

export function StreakRow({ page, startsOpen }: Props & { startsOpen?: boolean }) {
  const feeText = streakFeeText(page);
  const value = (
    <Line>
      <Image source={Pictures.streak} style={styles.flame} />
      <Sentence>{page.streakDays ?? 0} days</Sentence>
    </Line>
  );
  return (
    <CollapsibleRow label="Premium Streak" value={value} startsOpen={startsOpen}>
      <TextBolder variant="note">Maintain your Premium streak — and when you hit:</TextBolder>
      {[1, 2].map((years) => (
        <View key={years}>
          <TextBolder variant="note">• {365 * years} days of consistent membership</TextBolder>
          <Sentence variant="note" style={styles.indented}>
            Get a net {years}% discount on Brivolo transaction fees.
          </Sentence>
        </View>
      ))}
      {feeText ? <TextBolder variant="note">{feeText}</TextBolder> : null}
    </CollapsibleRow>
  );
}

export function AdCreditsRow({ page }: Props) {
  const value = (
    <Line>
      <Sentence>{page.adCreditsBalance ?? 0}</Sentence>
      <LinkText onPress={() => openUrl('/provider/adFundsToAddBalance')}>Buy More Credits</LinkText>
    </Line>
  );
  return (
    <CollapsibleRow label="Ad Credits" value={value}>
      <Sentence>
        Ad Credits are used to Promote your Profile on Brivolo{' '}
        <LinkText inline onPress={() => openUrl('/course2/setUpSponsoredAd')}>
          Learn more
        </LinkText>
      </Sentence>
    </CollapsibleRow>
  );
}

export function ReferralRow({ page }: Props) {
  const refer = () => navigate('ReferStudentsandEarn');
  const value = (
    <Line>
      <Sentence>₹ {page.currentReferralBalance ?? 0}</Sentence>
      <LinkText onPress={refer}>Refer & Earn</LinkText>
    </Line>
  );
  return (
    <CollapsibleRow label="Referral Earnings" value={value}>
      <Sentence>
        You can easily create additional earnings for yourself by referring Students on Brivolo. Visit{' '}
        <LinkText inline onPress={refer}>
          Refer & Earn
        </LinkText>{' '}
        to learn various ways to refer.
      </Sentence>
    </CollapsibleRow>
  );
}

export function StorageRow({
  page: { totalStorageUsed = 0, totalStorageAvailable = 0, presentTier },
}: Props) {
  const { text, isOverLimit } = usageOf(totalStorageUsed, totalStorageAvailable);
  const value = (
    <TextBolder variant="body" tone={isOverLimit ? 'error' : undefined}>
      {text}
    </TextBolder>
  );
  return (
    <CollapsibleRow label="Storage" value={value}>
      <Sentence>Your Storage usage is the total size of Class Recordings.</Sentence>
      <LinkText onPress={() => navigate('ManageStorage')}>Manage Storage</LinkText>
      {presentTier === 'BUSINESS' ? null : (
        <PlanLink planType={nextTierPlanType(presentTier)}>
          Upgrade to a Higher Plan to get more Storage
        </PlanLink>
      )}
    </CollapsibleRow>
  );
}

export function ManagerRow(partner: Partner) {
  const { managerDetails: manager, presentTier } = partner.page;
  const isOffered = isOfferedManager(partner);
  if (!isOffered && isEmpty(manager)) return null;
  const upgrade = <PlanLink planType={nextTierPlanType(presentTier)}>Upgrade to Pro</PlanLink>;
  const offer = (isOpen: boolean) =>
    isOpen ? null : (
      <>
        <Sentence>You get a dedicated Account Manager with Pro membership plan.</Sentence>
        <Line>{upgrade}</Line>
      </>
    );
  const person = (
    <View style={styles.manager}>
      <PersonAvatar name={manager?.name} imageUrl={manager?.image} size={50} />
      <TextBolder variant="body">{manager?.name}</TextBolder>
    </View>
  );
  return (
    <CollapsibleRow label="Account Manager" value={isOffered ? offer : person}>
      <Sentence>
        Your Account Manager helps you convert more Students by making follow-up calls to Students who have
        taken a demo class.
      </Sentence>
      {isOffered ? upgrade : null}
    </CollapsibleRow>
  );
}

const styles = StyleSheet.create({
  flame: { width: 14, height: 14 },
  manager: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_MEDIUM,
    marginTop: Theme.SPACE_SMALL,
  },
  indented: { paddingLeft: 10 },
});
