import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { StoreActions, store } from '@/services/store/store';
import { Theme } from '@/theme';
import {
  ButtonFullWidth,
  CheckBox,
  InputWithErrorBlock,
  LinkText,
  SelectField,
  Text,
  TextBolder,
  useForm,
} from '@/widgets';
import { type EnquiryId, sendResponse } from '../api';
import { PageCard } from '../pages/pageFrame';
import type { EnquiryRecords } from '../records/useEnquiry';
import { BidConfirmation, CoinBidSlider, useCoinBid } from './coinBid';
import { InsertStudentName, RefusalText } from './messageParts';
import { type Quote, useQuote } from './useQuote';

/** A quote and then a message, or a message alone. */
export type ResponseKind = 'quote' | 'msg';

type Props = {
  enquiryId: EnquiryId;
  enquiry: EnquiryRecords;
  viewType: ResponseKind;
  /** The response is sent. Called also when the provider has left the page meanwhile. */
  goToContacted: () => void;
  /** The provider has closed the confirmation of a bid. */
  afterUserBidCoins: () => void;
};

export function QuoteAndMessageForm({
  enquiryId,
  enquiry,
  viewType,
  goToContacted,
  afterUserBidCoins,
}: Props) {
  // A reload of the page must not change a form that is half filled in.
  const [{ header, detail }] = useState(enquiry);
  const [page, setPage] = useState(viewType);
  const quote = useQuote(detail);
  const bid = useCoinBid(detail);
  const form = useForm({ message: { validation: 'notEmpty', value: detail.previousMessage?.trim() } });
  const [savePreviouseMessage, setSavesMessage] = useState(false);
  const [sharePhoneNumbers, setSharesNumber] = useState(true);
  const [refusal, setRefusal] = useState('');
  const [placedBid, setPlacedBid] = useState<number>();

  const [send, isSubmitting] = useSubmitOnce(async () => {
    if (!form.validateInput()) return;
    setRefusal('');
    const outcome = await sendResponse({
      enquiryId,
      ...(viewType === 'quote' && quote.fields),
      messageText: form.values.message,
      savePreviouseMessage,
      sharePhoneNumbers,
      ...bid.fields,
    });
    if (!outcome.isDone) return setRefusal(outcome.refusal);
    if (!bid.isOffered) return goToContacted();
    setPlacedBid(bid.coins);
    store.dispatch(StoreActions.refreshEnquiryDetails());
  });

  if (page === 'quote') return <QuotePage quote={quote} onNext={() => quote.validate() && setPage('msg')} />;

  const { name = 'the student', categoryName = 'this category' } = header;
  const ownNumber = detail.providerPhoneNumber ? ` (${detail.providerPhoneNumber})` : '';
  return (
    <PageCard>
      <CoinBidSlider bid={bid} />
      {viewType === 'quote' ? (
        <>
          <Title>Quote</Title>
          <View style={styles.summaryRow}>
            <View style={styles.summary}>
              <Text style={styles.choice}>{quote.summary}</Text>
              <LinkText disabled={isSubmitting} onPress={() => setPage('quote')}>
                Edit
              </LinkText>
            </View>
            <InsertStudentName
              onPress={() => form.setValue('message', `${form.values.message} ${header.name ?? ''}`)}
            />
          </View>
        </>
      ) : null}
      <InputWithErrorBlock
        placeholder="Message"
        multiline
        autoCapitalize="none"
        readOnly={isSubmitting}
        textInputStyle={styles.message}
        {...form.field('message')}
      />
      <CheckBox checked={savePreviouseMessage} onPress={setSavesMessage}>
        <Text style={styles.choice}>Save above message for future responses in {categoryName}</Text>
      </CheckBox>
      <CheckBox checked={sharePhoneNumbers} onPress={setSharesNumber}>
        <Text style={styles.choice}>
          Share my phone number{ownNumber} with {name}
        </Text>
      </CheckBox>
      <RefusalText refusal={refusal} />
      <ButtonFullWidth onPress={send} isSubmitting={isSubmitting} containerStyle={styles.send}>
        {bid.isOffered ? 'Send Message (If available later)' : 'Send Message'}
      </ButtonFullWidth>
      <BidConfirmation coins={placedBid} onClose={afterUserBidCoins} />
    </PageCard>
  );
}

function QuotePage({ quote, onNext }: { quote: Quote; onNext: () => void }) {
  const { form, shown } = quote;
  return (
    <PageCard style={styles.quotePage}>
      <Title>Please Submit a Quote</Title>
      <SelectField
        label="Charge type"
        showLabel={false}
        placeholder="Select a Charge type..."
        options={quote.options}
        value={quote.chargeType}
        onChange={quote.choose}
        isValid={!quote.lacksChargeType}
        errorMessage="Please enter valid charge Type"
      />
      {shown.quote ? (
        <InputWithErrorBlock
          placeholder="Please Enter the Quote"
          keyboardType="numeric"
          autoCapitalize="none"
          maxLength={8}
          {...form.field('quote')}
          onChangeText={(amount) => form.setValue('quote', amount.trim())}
        />
      ) : null}
      {shown.numberOfClasses ? (
        <InputWithErrorBlock
          placeholder="Number of classes per month"
          keyboardType="numeric"
          {...form.field('numberOfClasses')}
        />
      ) : null}
      {shown.disclaimer ? (
        <InputWithErrorBlock
          placeholder="Dislcaimer for Quote provided"
          multiline
          textInputStyle={styles.disclaimerInput}
          {...form.field('disclaimer')}
        />
      ) : (
        <Text style={styles.disclaimer}>
          {form.values.disclaimer}{' '}
          <LinkText inline onPress={quote.editDisclaimer}>
            Edit
          </LinkText>
        </Text>
      )}
      <ButtonFullWidth onPress={onNext}>Next</ButtonFullWidth>
    </PageCard>
  );
}

function Title({ children }: { children: string }) {
  return (
    <TextBolder role="heading" style={styles.title}>
      {children}
    </TextBolder>
  );
}

const styles = StyleSheet.create({
  quotePage: { gap: Theme.SPACE_LARGE },
  title: { marginBottom: 0, fontSize: Theme.FONT_SIZE_LARGE },
  disclaimer: { marginBottom: 0, color: Theme.MEDIUM_TXT_COLOR },
  disclaimerInput: { minHeight: 80, textAlignVertical: 'top' },
  summaryRow: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  summary: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: Theme.INPUT_PADDING },
  message: { minHeight: 140, textAlignVertical: 'top' },
  choice: { flexShrink: 1, marginBottom: 0 },
  send: { marginTop: Theme.SPACE_LARGE },
});
