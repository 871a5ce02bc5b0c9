import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import {
  ButtonFullWidth,
  CheckBox,
  ErrorLine,
  FormFooter,
  FormPage,
  figureField,
  Labelled,
  LinkText,
  PriceInput,
  SectionCard,
  Text,
} from '@/widgets';
import { requestMoney } from '../../amounts';
import { AmountLine } from '../../parts/AmountLine';
import { type Confirmation, loadCharges, type Payer } from '../api';
import type { FeeProposal } from '../FeeProposal';
import { DISCOUNT_TOO_HIGH, type Fault, firstFault } from '../feeChecks';
import { type FeeForm, feeOf, firstForm, netFeeOf, offersInstalments, PRICE_LABELS } from '../feeForm';
import { ChargesLine } from './ChargesLine';
import { ClassFields, HoursField } from './ClassFields';
import { PaymentOptions } from './PaymentOptions';
import { useSendRequest } from './useSendRequest';

type Props = {
  payer: Payer;
  proposal: FeeProposal;
  onSaved: (confirmation: Confirmation) => void;
};

// Still true when they have come meanwhile.
const CHARGES_UNKNOWN = 'The Brivolo Charges had not loaded yet. Check them, then press again to send.';

const CONFIRMATIONS = [
  ['hasDiscussedFee', 'I have discussed the Class Fee with the student.'],
  [
    'acceptsTerms',
    'I understand that all future payments for this Student must be taken via Brivolo. Any direct payments will result in immediate closure of my Brivolo account.',
  ],
] as const;

/** A new fee request, or the pending one to be changed. */
export function RequestForm({ payer, proposal, onSaved }: Props) {
  const { tutorCurrencyCode: currency = 'INR' } = proposal;
  const [form, setForm] = useState(() => firstForm(proposal));
  const [showsMore, setShowsMore] = useState(proposal.proposalData !== undefined);
  const [fault, setFault] = useState<Fault>();
  const fee = feeOf(form);
  const netFee = netFeeOf(form);
  const charges = useLoaded(async () => (fee > 0 ? loadCharges(payer, fee) : {}), fee);
  const close = useCloseScreen();
  const sendRequest = useSendRequest(payer, proposal);

  function change(fields: Partial<FeeForm>) {
    setForm((now) => ({ ...now, ...fields }));
    setFault(undefined);
  }

  const [save, isSaving] = useSubmitOnce(
    async () => {
      const found = firstFault(form, currency);
      if (found) return setFault(found);
      // What the platform keeps of the fee is told before the student is asked for it, but never waited for.
      if (charges.status !== 'ready' && fault?.text !== CHARGES_UNKNOWN) {
        setFault({ text: CHARGES_UNKNOWN });
        if (charges.status === 'failed') void charges.reload();
        return;
      }
      setFault(undefined);
      const confirmation = await sendRequest(form);
      if (confirmation) onSaved(confirmation);
      else close();
    },
    useTellRefusalBy((text) => setFault({ text })),
  );

  const amountField = (label: string, field: 'price' | 'discount') => (
    <Labelled label={label}>
      <PriceInput
        label={label}
        tutorCurrencyCode={currency}
        {...figureField(form[field], (typed) => change({ [field]: typed }))}
      />
    </Labelled>
  );
  const faultUnder = (field: Fault['under']) => (fault?.under === field ? fault?.text : undefined);

  return (
    <FormPage>
      <ClassFields proposal={proposal} form={form} change={change} />
      <HoursField form={form} change={change} fault={faultUnder('hours')} />
      {amountField(PRICE_LABELS[form.chargeType ?? 'Course'], 'price')}
      {showsMore ? (
        <View>
          {amountField('Discount', 'discount')}
          {netFee < 0 ? <ErrorLine message={DISCOUNT_TOO_HIGH} /> : null}
        </View>
      ) : (
        <LinkText onPress={() => setShowsMore(true)}>+ More Options</LinkText>
      )}
      {showsMore && offersInstalments(form) ? (
        <PaymentOptions form={form} change={change} currency={currency} fault={faultUnder('instalments')} />
      ) : null}
      <SectionCard rounded style={styles.sums}>
        <AmountLine label="Net Fee">{netFee < 0 ? '–' : requestMoney(currency)(netFee)}</AmountLine>
        <ChargesLine
          calculation={charges.data}
          form={form}
          currency={currency}
          isSuperTutor={proposal.isSuperTutor}
        />
      </SectionCard>
      <View>
        {CONFIRMATIONS.map(([field, words]) => (
          <CheckBox key={field} checked={form[field]} onPress={(isTicked) => change({ [field]: isTicked })}>
            <Text variant="note" style={styles.confirmation}>
              {words}
            </Text>
          </CheckBox>
        ))}
      </View>
      <FormFooter>
        {/* Every fault is said here, since its field may be scrolled out of sight. */}
        {fault ? <ErrorLine message={fault.text} /> : null}
        <ButtonFullWidth onPress={save} isSubmitting={isSaving}>
          Send Payment Request
        </ButtonFullWidth>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  sums: { paddingTop: Theme.SPACE_MEDIUM, paddingBottom: 0, backgroundColor: Theme.LIST_BACKGROUND_COLOR },
  confirmation: { flex: 1 },
});
