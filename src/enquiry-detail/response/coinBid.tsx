import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { InfoPopover, layout, NoticeModal, Slider, TextBolder } from '@/widgets';
import type { EnquiryResponse } from '../api';
import { NoticeText } from '../dialogs/notices';
import type { EnquiryDetail } from '../records/EnquiryDetail';

type CoinBid = ReturnType<typeof useCoinBid>;

export const BID_PLACED = 'We will notify you if your message is selected to be sent!';

/** The price that a provider offers for a later response. It starts at the highest. */
export function useCoinBid(detail: EnquiryDetail) {
  const [chosen, choose] = useState<number>();
  const { showContactLaterButton, minBidCoins, maxBidCoins, coinsCount } = detail;
  const highest = maxBidCoins ?? coinsCount ?? minBidCoins ?? 0;
  const lowest = Math.min(minBidCoins ?? highest, highest);
  const coins = Math.min(Math.max(chosen ?? highest, lowest), highest);
  const isOffered = Boolean(showContactLaterButton);
  /** What the bid adds to the response. */
  const fields: Partial<EnquiryResponse> = isOffered ? { isContactLater: true, bidCoins: String(coins) } : {};
  return { isOffered, lowest, highest, coins, choose, fields };
}

/** Nothing where the enquiry takes no bid. */
export function CoinBidSlider({ bid }: { bid: CoinBid }) {
  if (!bid.isOffered) return null;
  return (
    <View style={styles.bid}>
      <View style={styles.titleRow}>
        <TextBolder variant="subtitle" style={layout.shrink}>
          Set your Coins Price
        </TextBolder>
        <InfoPopover label="About your coins price" text={HOW_A_BID_WORKS} />
      </View>
      <Slider
        label="Set your Coins Price"
        showValue
        value={bid.coins}
        minimumValue={bid.lowest}
        maximumValue={bid.highest}
        onValueChange={bid.choose}
      />
    </View>
  );
}

const HOW_A_BID_WORKS = [
  'Your message will be sent upto 24hrs later if this enquiry is not yet closed and if your price is higher than other Tutors who have opted to send a delayed response to this enquiry.',
  'You will be notified if your message has been sent, so you can further discuss with this Student.',
].join('\n\n');

/** Shows while `coins`, the bid that the server has taken, is given. */
export function BidConfirmation({ coins, onClose }: { coins: number | undefined; onClose: () => void }) {
  return (
    <NoticeModal visible={coins !== undefined} onClose={onClose} title={BID_PLACED} buttonText="Ok,got it!">
      <NoticeText>
        If your price is higher than other Tutors and this enquiry is not yet closed, we will send your
        message. {coins} coins will be deducted only if the message is sent.
      </NoticeText>
      <NoticeText>You will be able to call, once your message is sent.</NoticeText>
    </NoticeModal>
  );
}

const styles = StyleSheet.create({
  bid: { marginBottom: Theme.SPACE_LARGE },
  titleRow: { flexDirection: 'row', alignItems: 'center' },
});
