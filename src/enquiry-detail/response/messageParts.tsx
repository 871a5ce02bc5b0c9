import { StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/dialogs';
import { Theme } from '@/theme';
import { IconButton, LinkText, PaymentNotice, TextBolder, WhiteButton } from '@/widgets';
import { openCoinPacks } from '../next-step/blocks';
import type { EnquiryDetail } from '../records/EnquiryDetail';

export function FormTitle({ children }: { children: string }) {
  return (
    <TextBolder role="heading" variant="subtitle">
      {children}
    </TextBolder>
  );
}

/** The link that adds the student's name to a message, and its explanation. */
export function InsertStudentName({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles.insertName}>
      <LinkText onPress={onPress}>{'Insert student name '}</LinkText>
      <IconButton
        icon="info"
        label="About inserting the student's name"
        size={18}
        color={Theme.LIGHT_TXT_COLOR}
        onPress={explainInsertedName}
      />
    </View>
  );
}

function explainInsertedName() {
  showAlert(
    'Insert student name',
    'By inserting student name, we will be replacing the student name for each enquiry you respond to.\n\nFor example, a saved message that greets "Hi Priya" will greet "Hi Rahul" when you respond to Rahul.',
  );
}

type RefusalProps = { refusal: string | undefined; detail: EnquiryDetail; onBuyCoins: () => void };

/** The server's words when it has not taken a response, and the way to coins if they have run out meanwhile. */
export function RefusalText({ refusal = '', detail, onBuyCoins }: RefusalProps) {
  function buyCoins() {
    // It would still stand there after the purchase.
    onBuyCoins();
    openCoinPacks();
  }
  if (!refusal) return null;
  return (
    <>
      <TextBolder role="alert" style={styles.refusal}>
        {refusal}
      </TextBolder>
      {detail.buttonType === 'BUYMORECOINS' ? (
        <>
          <PaymentNotice />
          <WhiteButton onPress={buyCoins}>Buy Coins</WhiteButton>
        </>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  insertName: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginRight: -12 },
  refusal: { marginVertical: Theme.SPACE_MEDIUM, color: Theme.ERROR_TEXT_COLOR, textAlign: 'center' },
});
