import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { toPaise } from '@/services/money';
import { Theme } from '@/theme';
import { Divider, IconButton, Text, TextBolder, ValueRow } from '@/widgets';
import type { OrderSummary } from './api';
import { GstDetailsModal } from './GstDetailsModal';
import { OfferCountdown } from './OfferCountdown';
import { coinsLine, offerSecondsLeft, planTitle } from './orderRules';
import { type OrderPrice, urgencySavingOf } from './priceOrder';
import type { Order, OrderParams } from './useOrder';

type Lines = { summary: OrderSummary; order: Order };

export function PlanLines({ summary, order, params }: Lines & { params: OrderParams }) {
  const { isTransactionTutor } = useAccount();
  const { productAmount, productPlanValidity, availableBalance = 0 } = summary;
  const details = [
    !isTransactionTutor && productPlanValidity && `Valid till ${productPlanValidity}`,
    coinsLine(summary, params),
    availableBalance > 0 && `${availableBalance} account balance`,
  ].filter((line) => typeof line === 'string' && line !== '');
  return (
    <View>
      <ValueRow
        label={
          <TextBolder role="heading" variant="subtitle">
            {planTitle(summary, params, order.promotion)}
          </TextBolder>
        }
      >
        <TextBolder variant="subtitle">{`${order.currencySymbol} ${productAmount}`}</TextBolder>
      </ValueRow>
      {details.map((line) => (
        <Text key={String(line)} variant="note" tone="muted">
          {line}
        </Text>
      ))}
    </View>
  );
}

export function UrgencyOffer({ summary, currencySymbol }: { summary: OrderSummary; currencySymbol: string }) {
  const [secondsLeft] = useState(() => offerSecondsLeft(summary));
  return (
    <View style={styles.offer}>
      <ValueRow
        label={
          <TextBolder variant="body" style={styles.green}>
            Get additional 5% off
          </TextBolder>
        }
      >
        {`- ${currencySymbol} ${urgencySavingOf(summary)}`}
      </ValueRow>
      <Text variant="caption" tone="muted">
        Limited time pricing! Expires in <OfferCountdown until={secondsLeft} />
      </Text>
    </View>
  );
}

export function OrderTotals({
  summary,
  order,
  price,
  isUpgrade,
}: Lines & { price: OrderPrice; isUpgrade?: boolean }) {
  const [isGstOpen, setGstOpen] = useState(false);
  const { availableBalance = 0 } = summary;
  const { isIgst, tax1, tax2 } = price.taxes;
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
      {availableBalance > 0 || order.isHomeCurrency ? <Divider style={styles.divider} /> : null}
      {availableBalance > 0 ? (
        <ValueRow
          label={
            <Text variant="note" tone="muted">
              Special Discount ( Acoount Balance )
            </Text>
          }
        >{`- ₹${availableBalance}`}</ValueRow>
      ) : null}
      {order.isHomeCurrency ? (
        <>
          <ValueRow label={isUpgrade ? 'Total:' : 'Sub-Total'}>{`₹ ${price.subTotal}`}</ValueRow>
          <ValueRow label={gstLabel}>{`₹ ${price.gst}`}</ValueRow>
        </>
      ) : null}
      <View testID="order-total" aria-live="polite">
        <ValueRow label="Total:" isTotal>{`${order.currencySymbol} ${price.total}`}</ValueRow>
      </View>
      <GstDetailsModal
        visible={isGstOpen}
        isIgst={isIgst}
        igstValue={tax1}
        cgstValue={tax1}
        sgstValue={tax2}
        gstValue={toPaise(tax1 + tax2)}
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
