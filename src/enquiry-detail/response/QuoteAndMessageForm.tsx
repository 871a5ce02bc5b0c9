import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { showSnackBarMessage } from '@/services/snackBar';
import { Theme } from '@/theme';
import {
  ButtonFullWidth,
  CheckBox,
  FormFooter,
  InputWithErrorBlock,
  LinkText,
  SectionCard,
  Text,
  useForm,
} from '@/widgets';
import { type EnquiryId, sendResponse } from '../api';
import type { EnquiryRecords } from '../records/useEnquiry';
import { BID_PLACED, BidConfirmation, CoinBidSlider, useCoinBid } from './coinBid';
import { FormTitle, InsertStudentName, RefusalText } from './messageParts';
import { QuotePage, quoteSummary } from './QuotePage';
import { useAnswer } from './useAnswer';

/** A quote and then a message, or a message alone. */
export type ResponseKind = 'quote' | 'msg';

type Props = {
  enquiryId: EnquiryId;
  enquiry: EnquiryRecords;
  viewType: ResponseKind;
  /** See `sendResponse`. */
  isOvertaken: boolean;
  /** The response is sent. Called also when the provider has left the page meanwhile. */
  goToContacted: () => void;
  /** The provider has closed the confirmation of a bid, or was no longer there to see it. */
  afterUserBidCoins: () => void;
};

export function QuoteAndMessageForm({ enquiryId, enquiry, viewType, isOvertaken, ...host }: Props) {
  // A reload of the page must not change a form that is half filled in.
  const [{ header, detail }] = useState(enquiry);
  const [page, setPage] = useState(viewType);
  const { answer, change } = useAnswer(detail);
  const bid = useCoinBid(detail);
  const form = useForm({ message: { validation: 'notEmpty', value: answer.message } });
  const [refusal, setRefusal] = useState('');
  const [placedBid, setPlacedBid] = useState<number>();
  const isInFront = useIsInFront();

  const [send, isSubmitting] = useSubmitOnce(async () => {
    if (!form.validateInput()) return;
    setRefusal('');
    // The number of classes is asked for, but not sent.
    const { chargeType, quote: rate, disclaimer, savePreviouseMessage, sharePhoneNumbers } = answer;
    const response = {
      enquiryId,
      ...(viewType === 'quote' && { chargeType, rate, disclaimer }),
      messageText: answer.message,
      savePreviouseMessage,
      sharePhoneNumbers,
      ...bid.fields,
    };
    await sendResponse(response, isOvertaken);
    if (!bid.isOffered) return host.goToContacted();
    if (isInFront()) return setPlacedBid(bid.coins);
    showSnackBarMessage('positive', BID_PLACED);
    host.afterUserBidCoins();
  }, useTellRefusalBy(setRefusal));

  if (page === 'quote') {
    return (
      <QuotePage
        askedChargeType={detail.chargeType}
        answer={answer}
        change={change}
        onNext={() => setPage('msg')}
      />
    );
  }

  const ownNumber = detail.providerPhoneNumber ? ` (${detail.providerPhoneNumber})` : '';
  return (
    <SectionCard>
      <CoinBidSlider bid={bid} />
      {viewType === 'quote' ? (
        <>
          <FormTitle>Quote</FormTitle>
          <View style={styles.summaryRow}>
            <View style={styles.summary}>
              <Text variant="body" style={styles.choice}>
                {quoteSummary(answer)}
              </Text>
              <LinkText disabled={isSubmitting} onPress={() => setPage('quote')}>
                Edit
              </LinkText>
            </View>
            <InsertStudentName
              onPress={() => header.name && change({ message: `${answer.message} ${header.name}` })}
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
        onChangeText={(message) => change({ message })}
      />
      <CheckBox
        checked={answer.savePreviouseMessage}
        containerStyle={styles.firstChoice}
        onPress={(savePreviouseMessage) => change({ savePreviouseMessage })}
      >
        Save above message for future responses in {header.categoryName || 'this category'}
      </CheckBox>
      <CheckBox
        checked={answer.sharePhoneNumbers}
        onPress={(sharePhoneNumbers) => change({ sharePhoneNumbers })}
      >
        Share my phone number{ownNumber} with {header.name || 'the student'}
      </CheckBox>
      <FormFooter>
        <RefusalText refusal={refusal} detail={enquiry.detail} onBuyCoins={() => setRefusal('')} />
        <ButtonFullWidth spendsCoins onPress={send} isSubmitting={isSubmitting}>
          {bid.isOffered ? 'Send Message (If available later)' : 'Send Message'}
        </ButtonFullWidth>
      </FormFooter>
      <BidConfirmation coins={placedBid} onClose={host.afterUserBidCoins} />
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  summaryRow: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  summary: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  message: { minHeight: 140, textAlignVertical: 'top' },
  firstChoice: { marginTop: Theme.SPACE_MEDIUM },
  choice: { flexShrink: 1 },
});
