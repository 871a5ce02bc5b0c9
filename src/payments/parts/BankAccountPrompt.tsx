import { StyleSheet, View } from 'react-native';
import { openClassForm } from '@/classes';
import { openUrl } from '@/services/links/InAppBrowser';
import { Theme } from '@/theme';
import { BulletList, Button, EmptyState, LinkText, TextBolder } from '@/widgets';

export const openBankAccountPage = () => openUrl('/paymentCollection/bankAccountDetails');

const bold = (words: string) => <TextBolder variant="body">{words}</TextBolder>;

/** Stands in the place of the transfers while the provider has no bank account on file. */
export function BankAccountPrompt() {
  return (
    <View style={styles.prompt}>
      <EmptyState
        icon="wallet"
        text="We need your Bank details to transfer student fees to your bank account"
        style={styles.request}
      >
        <Button onPress={openBankAccountPage}>Add Bank Account</Button>
      </EmptyState>
      <TextBolder role="heading" variant="subtitle">
        How Student Fees is transferred into your Bank Account?
      </TextBolder>
      <BulletList
        mark="number"
        lines={[
          <>
            {bold('Schedule')} classes with the student.{' '}
            <LinkText inline onPress={() => openClassForm()}>
              Schedule a class.
            </LinkText>
          </>,
          <>Conduct classes & {bold('Mark Attendance ')}for each class.</>,
          <>{bold('Complete ')}the number of classes promised.</>,
          <>{bold('Student Fees ')}is transferred to your bank account.</>,
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: { gap: Theme.SPACE_MEDIUM, padding: Theme.SPACE_XLARGE, backgroundColor: Theme.WHITE_COLOR },
  request: {
    flexGrow: 0,
    flexBasis: 'auto',
    paddingTop: Theme.SPACE_MEDIUM,
    paddingBottom: Theme.SPACE_XLARGE,
  },
});
