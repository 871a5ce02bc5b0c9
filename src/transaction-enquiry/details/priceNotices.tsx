import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { type EnquiryDetail, NoticeText } from '@/enquiry-detail';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { Pictures, Theme } from '@/theme';
import { ArticleLink, BulletList, LinkText, layout, PopupCard, Text, TextBolder } from '@/widgets';
import { type CoinNoticeKind, reducedPriceOf } from './priceRules';

type NoticeProps = { detail: EnquiryDetail; onClose: () => void };

export function CoinNotice({ kind, detail, onClose }: NoticeProps & { kind: CoinNoticeKind }) {
  const isOnline = kind === 'onlineEnquiry';
  const Explanation = EXPLANATIONS[kind];
  return (
    <PopupCard visible label="About the coins" onClose={onClose}>
      <View style={styles.notice}>
        <View style={styles.centred}>
          <CoinPrice
            detail={isOnline ? { coinsCount: detail.coinsCount } : detail}
            wording={detail.isDeducted && !isOnline ? 'coins deducted' : 'coins required'}
          />
        </View>
        {detail.deductionReason && !isOnline ? (
          <NoticeText>{detail.deductionReason}</NoticeText>
        ) : (
          <Explanation {...detail} />
        )}
      </View>
    </PopupCard>
  );
}

export function FeeNotice({ detail, onClose }: NoticeProps) {
  const { nextProcessingPercentage, flatFeeAmount, flatFee } = detail.popUpdata ?? {};
  return (
    <PopupCard visible title="Brivolo Charges" onClose={onClose}>
      <NoticeText>
        Brivolo charges a flat fee of {nextProcessingPercentage}% for all student payments.
        {flatFeeAmount && flatFee
          ? ` In case the first payment is less than ₹${flatFeeAmount}, a flat fee of ₹${flatFee} is applied. For subsequent payments, no fee is charged until total lifetime payments cross ₹${flatFeeAmount} for this student.`
          : null}
      </NoticeText>
      {detail.isUserPartOfRolloutTest === false ? (
        <NoticeText>
          You receive 1 Bonus Coin for every rupee charged by Brivolo. These coins don’t expire and can be
          used for future Demo Classes.
        </NoticeText>
      ) : null}
      <View style={styles.centred}>
        <LinkText onPress={() => openDirectLink(settings.FAQ_ASSURED_COINS)}>Learn more</LinkText>
      </View>
    </PopupCard>
  );
}

/** The number of coins; a reduced one stands before the regular one, which is struck through. */
export function CoinPrice({ detail, wording }: { detail: EnquiryDetail; wording?: string }) {
  const reduced = reducedPriceOf(detail);
  return (
    <View style={styles.price}>
      <Image source={Pictures.coins_enq} style={styles.coin} />
      <Text variant="body" tone="muted" style={layout.shrink}>
        <TextBolder variant="subtitle" style={styles.amount}>
          {reduced ?? detail.coinsCount}
        </TextBolder>{' '}
        {reduced === undefined ? null : (
          <>
            <Text style={styles.struck}>{detail.coinsCount}</Text>{' '}
          </>
        )}
        {wording}
      </Text>
    </View>
  );
}

const EXPLANATIONS: Record<CoinNoticeKind, (detail: EnquiryDetail) => ReactNode> = {
  standard: ({ v2NeedABTest }) => (
    <NoticeText>
      Coins will be deducted as soon as you Contact this enquiry.{' '}
      {v2NeedABTest ? 'Same number of coins will also be deducted when the Call gets connected. ' : null}
      Some coins may be refunded based on a Student's Interest Score measured within 30 days of their
      requirement. <LearnMore article="When Coins are deducted & Refunded for Tutor Partners?" />
    </NoticeText>
  ),
  monthlyPlans: () => (
    <>
      <Text>
        Coins will be deducted as soon as you contact this enquiry. The same number of coins may be refunded
        based on the student’s Interest Score, measured within 30 days of their requirement.
      </Text>
      <Text>Coin usage discounts are applied progressively:</Text>
      <BulletList
        lines={[
          '90% off on the first 100 responses',
          '60% off on the next 100 responses (from 101 to 200)',
          '30% off on the next 100 responses (from 201 to 300)',
          'After 300 responses, regular coin rates apply.',
        ]}
      />
      <Text>
        <LearnMore />
      </Text>
    </>
  ),
  onlineEnquiry: ({ coinsCount }) => (
    <>
      <NoticeText>You can respond to Online Enquiries at {coinsCount} Brivolo Coins.</NoticeText>
      <NoticeText>
        <LearnMore />
      </NoticeText>
    </>
  ),
};

function LearnMore({ article = 'When Coins are deducted for Tutor Partners?.' }: { article?: string }) {
  return (
    <>
      {'To learn more, please see '}
      <ArticleLink url={settings.COIN_POLICY_ARTICLE}>{article}</ArticleLink>
    </>
  );
}

const styles = StyleSheet.create({
  notice: { gap: Theme.SPACE_MEDIUM },
  centred: { alignItems: 'center' },
  price: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  coin: { width: 18, height: 18 },
  amount: { marginBottom: Theme.SPACE_SMALL },
  struck: { color: Theme.LIGHT_TXT_COLOR, textDecorationLine: 'line-through' },
});
