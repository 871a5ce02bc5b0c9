import { View } from 'react-native';
import { sendWhatsAppMessage } from '@/services/contactApps';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Button, FormFooter, LinkText, Text } from '@/widgets';
import { Note, QuestionPage } from '../pages/QuestionPage';

/** A wrong number is not reported: the provider gets advice instead. */
export function ReportInvalidStudentPhoneNotFoundPage({
  params,
}: ScreenProps<'ReportInvalidStudentPhoneNotFoundPage'>) {
  const close = useCloseScreen();
  return (
    <QuestionPage title="Try the following method to reach out to the student">
      <View>
        <Text>
          {'a) Contact student on '}
          {params.whatsAppLink ? (
            <LinkText inline onPress={() => sendWhatsAppMessage(params.whatsAppLink)}>
              WhatsApp
            </LinkText>
          ) : (
            'WhatsApp'
          )}
        </Text>
        <Text>b) Call the student after sometime</Text>
      </View>
      <Note>
        Since the student has answered relevant questions and also verified the phone number, we cannot refund
        coins.
      </Note>
      <FormFooter>
        <Button onPress={close}>OK</Button>
      </FormFooter>
    </QuestionPage>
  );
}
