import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { getOrdinalSuffix } from '@/services/textFormats';
import { Icon, Theme } from '@/theme';
import { AnchoredPopover, LinkText, Text, TextBolder, Touchable, ValueRow } from '@/widgets';
import { plainMoney, requestMoney, ungrouped } from '../../amounts';
import { AmountLine, PartLine } from '../../parts/AmountLine';
import type { FeeCalculation } from '../api';
import { type FeeForm, feeOf, isPartial, whole } from '../feeForm';

type Terms = { form: FeeForm; currency: string; isSuperTutor: boolean | undefined };
type Props = Terms & {
  /** Absent until the server has worked them out. */ calculation: FeeCalculation | undefined;
};

/** What the platform will charge, and on a press how that comes about. */
export function ChargesLine({ calculation, ...terms }: Props) {
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const isExplained = calculation?.totalFeeCollected !== undefined;
  const charges = calculation ? ungrouped(calculation.feeToCollected) : '–';
  return (
    <>
      <ValueRow label="Brivolo Charges">
        <Touchable
          ref={anchor}
          label={`Brivolo Charges: ${calculation ? `${terms.currency} ${charges}` : 'unknown'}`}
          aria-expanded={isOpen}
          onPress={() => setOpen(isExplained)}
          style={styles.figure}
        >
          <Text variant="body">
            <TextBolder variant="body">{terms.currency}</TextBolder> {charges}
          </Text>
          <Icon name="info" size={18} color={Theme.LIGHT_TXT_COLOR} />
        </Touchable>
      </ValueRow>
      <AnchoredPopover
        anchor={anchor}
        label="Calculation"
        dimmed
        visible={isOpen && isExplained}
        onClose={() => setOpen(false)}
        style={styles.popover}
      >
        {calculation ? <Calculation calculation={calculation} {...terms} /> : null}
      </AnchoredPopover>
    </>
  );
}

function Calculation({ calculation, form, currency, isSuperTutor }: Terms & { calculation: FeeCalculation }) {
  const {
    totalFeeCollected: paidBefore = 0,
    flatFeeAmount,
    feeCollectedAmount,
    processingPercentage = 0,
  } = calculation;
  const { isInternationalTutor } = useAccount();
  const money = requestMoney(currency);
  // The charges are asked for before the discount, so only this sum makes their bracket add up.
  const charged = feeOf(form) + paidBefore;
  const total = charged - whole(form.discount);
  const notes = [
    !isSuperTutor &&
      `Brivolo Charges a flat fee or 24% for all student payments. In case the first payment is less than ${currency} 6,000, a flat fee of ${currency} 1,200 is applied. For subsequent payments, no fee is charged until total lifetime payments cross ${currency} 6,000 for this student.`,
    'If you are a Super Tutor in a category, flat fee is not considered',
    '*Brivolo Charges are subject to change.',
  ];
  return (
    <View style={styles.calculation}>
      <ValueRow label={<TextBolder variant="subtitle">Calculation</TextBolder>}>
        <LinkText onPress={() => openDirectLink(settings.FEE_DEDUCTIONS_ARTICLE)}>Learn More</LinkText>
      </ValueRow>
      <AmountLine label="Total Fee from this Student">{money(total)}</AmountLine>
      {paidBefore ? <PartLine label="Previous Student Payment(s)">{money(paidBefore)}</PartLine> : null}
      {(isPartial(form) ? form.instalments : []).map(({ key, amount }, place) => (
        <PartLine key={key} label={`${getOrdinalSuffix(place + 1)} installment`}>
          {money(whole(amount))}
        </PartLine>
      ))}
      <AmountLine label="Brivolo Charges">{money(calculation.feeToCollected)}</AmountLine>
      {isInternationalTutor ? null : (
        <>
          {isSuperTutor ? null : (
            <PartLine label={`Flat Fee (for upto ${plainMoney(currency)(flatFeeAmount)})`}>
              {money(calculation.flatFee)}
            </PartLine>
          )}
          {feeCollectedAmount ? (
            <PartLine
              label={`${processingPercentage}% of ${money(feeCollectedAmount)}(${money(charged)} - ${money(flatFeeAmount)})`}
            >
              {money((feeCollectedAmount * processingPercentage) / 100)}
            </PartLine>
          ) : null}
          <Text variant="caption" tone="faint" style={styles.notes}>
            {notes.filter(Boolean).join('\n')}
          </Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  figure: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  popover: { width: '90%', maxWidth: '90%' },
  calculation: { paddingHorizontal: Theme.SPACE_XLARGE, paddingBottom: Theme.SPACE_LARGE },
  notes: { marginTop: Theme.SPACE_MEDIUM },
});
