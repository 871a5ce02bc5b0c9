import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type EnquiryDetail, HigherPriceHint } from '@/enquiry-detail';
import { Icon, Theme } from '@/theme';
import { Pill, Text, Touchable, touchLine } from '@/widgets';
import { CoinNotice, CoinPrice, FeeNotice } from './priceNotices';
import { priceTagOf } from './priceRules';

/** What answering costs, in coins and in fees. Each line explains itself when it is pressed. */
export function PriceLabel({ detail }: { detail: EnquiryDetail }) {
  const [open, setOpen] = useState<'coins' | 'fee'>();
  const close = () => setOpen(undefined);
  const { isFree, wording, notice, hasQuestionMark, hasFee, isHigherPrice } = priceTagOf(detail);
  const feePercentage = detail.popUpdata?.nextProcessingPercentage;

  return (
    <View style={styles.label}>
      {isFree ? <Pill label="Free" tone="green" /> : null}
      {notice && detail.coinsCount !== undefined ? (
        <Line onPress={() => setOpen('coins')} hasQuestionMark={hasQuestionMark}>
          <CoinPrice detail={detail} wording={wording} />
        </Line>
      ) : null}
      {hasFee && feePercentage ? (
        <Line onPress={() => setOpen('fee')} hasQuestionMark>
          <Text variant="note" tone="muted" style={styles.small}>
            {feePercentage}% Transaction Fee
          </Text>
        </Line>
      ) : null}
      {isHigherPrice ? <HigherPriceHint actualCoins={detail.actualCoins} style={touchLine} /> : null}
      {open === 'coins' && notice ? <CoinNotice kind={notice} detail={detail} onClose={close} /> : null}
      {open === 'fee' ? <FeeNotice detail={detail} onClose={close} /> : null}
    </View>
  );
}

type LineProps = { onPress: () => void; hasQuestionMark?: boolean; children: ReactNode };

function Line({ onPress, hasQuestionMark, children }: LineProps) {
  return (
    <Touchable onPress={onPress} style={touchLine}>
      {children}
      {hasQuestionMark ? <Icon name="help" size={16} color={Theme.LIGHT_TXT_COLOR} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Theme.SPACE_XLARGE },
  small: { flexShrink: 1, lineHeight: 22 },
});
