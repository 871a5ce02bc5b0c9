import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { Theme } from '@/theme';
import { Divider, IconButton, Text, TextBolder, ValueRow } from '@/widgets';
import type { OrderSummary } from './api';
import { GstDetailsModal } from './GstDetailsModal';
import { OfferCountdown } from './OfferCountdown';
import { type OrderBill, offerSecondsLeft } from './orderRules';
import { OFFER_PERCENT } from './priceOrder';

type Lines = { summary: OrderSummary; bill: OrderBill; currencySymbol: string };

export function PlanLines({ summary: { productPlanValidity }, bill, currencySymbol }: Lines) {
  const { isTransactionTutor } = useAccount();
  const details = [
    !isTransactionTutor && productPlanValidity && `Valid till ${productPlanValidity}`,
    bill.contents,
    bill.balance > 0 && `${bill.balance} account balance`,
  ].filter((line) => typeof line === 'string' && line !== '');
  return (
    <View>
      <ValueRow
        label={
          <TextBolder role="heading" variant="subtitle">
            {bill.title}
          </TextBolder>
        }
      >
        <TextBolder variant="subtitle">{`${currencySymbol} ${bill.productAmount}`}</TextBolder>
      </ValueRow>
      {details.map((line) => (
        <Text key={String(line)} variant="note" tone="muted">
          {line}
        </Text>
      ))}
    </View>
  );
}

export function UrgencyOffer({ summary, bill, currencySymbol }: Lines) {
  const [secondsLeft] = useState(() => offerSecondsLeft(summary));
  return (
    <View style={styles.offer}>
      <ValueRow
        label={
          <TextBolder variant="body" style={styles.green}>
            Get additional {OFFER_PERCENT}% off
          </TextBolder>
        }
      >
        {`- ${currencySymbol} ${bill.saving}`}
      </ValueRow>
      <Text variant="caption" tone="muted">
        Limited time pricing! Expires in <OfferCountdown until={secondsLeft} />
      </Text>
    </View>
  );
}

export function OrderTotals({
  bill,
  currencySymbol,
  isUpgrade,
}: Omit<Lines, 'summary'> & { isUpgrade?: boolean }) {
  const [isGstOpen, setGstOpen] = useState(false);
  const { balance, isHomeCurrency, taxes } = bill;
  const gstLabel = (
    <View style={styles.explained}>
      <Text variant="body" tone="muted">
        GST @ 18%
      </Text>
      <IconButton icon="help" label="GST Details" size={18} onPress={() => setGstOpen(true)} />
    </View>
  );
  return (
    <View>
      {balance > 0 || isHomeCurrency ? <Divider style={styles.divider} /> : null}
      {balance > 0 ? (
        <ValueRow
          label={
            <Text variant="note" tone="muted">
              Special Discount ( Acoount Balance )
            </Text>
          }
        >{`- ₹${balance}`}</ValueRow>
      ) : null}
      {isHomeCurrency ? (
        <>
          <ValueRow label={isUpgrade ? 'Total:' : 'Sub-Total'}>{`₹ ${bill.subTotal}`}</ValueRow>
          <ValueRow label={gstLabel}>{`₹ ${bill.gst}`}</ValueRow>
        </>
      ) : null}
      <View testID="order-total" aria-live="polite">
        <ValueRow label="Total:" isTotal>{`${currencySymbol} ${bill.total}`}</ValueRow>
      </View>
      <GstDetailsModal
        visible={isGstOpen}
        isIgst={taxes.isIgst}
        igstValue={taxes.tax1}
        cgstValue={taxes.tax1}
        sgstValue={taxes.tax2}
        gstValue={bill.gst}
        toggleGstPopUp={() => setGstOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  offer: {
    paddingHorizontal: Theme.SPACE_LARGE,
    paddingTop: Theme.SPACE_SMALL,
    paddingBottom: Theme.SPACE_MEDIUM,
    borderRadius: 8,
    backgroundColor: Theme.GREEN_BACKGROUND,
  },
  green: { color: Theme.GREEN_TEXT },
  divider: { marginBottom: Theme.SPACE_MEDIUM },
  explained: { flexDirection: 'row', alignItems: 'center' },
});
