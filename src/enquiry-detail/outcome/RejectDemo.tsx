import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { DemoMoved } from '@/calendar';
import { DemoTimeLine } from '@/enquiries';
import { useForgetTyping } from '@/platform/common/halfTyped';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import type { RouteParams, ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { Button, FormFooter, LinkText, Text, TextBolder } from '@/widgets';
import { ClassLocationLine } from '@/widgets/enquiry/ClassLocationLine';
import { loadEnquiryHeader, rejectDemo } from '../api';
import { QuestionPage } from '../pages/QuestionPage';
import { DemoRejected, RejectionForm, SentRejection } from './rejectionParts';

/** Turns down a demo that a student has booked, with a word to the student. */
export function RejectDemo({ params }: ScreenProps<'RejectDemo'>) {
  const { enquiryId, isUnderTrainingModeEnquiry: awaitsAcceptance } = params;
  const [moved, setMoved] = useState<RouteParams['RejectDemo']['enquiryItem']>();
  const enquiryItem = moved ?? params.enquiryItem ?? {};
  const close = useCloseScreen();
  const [sentMessage, setSentMessage] = useState<string>();
  const forgetTyping = useForgetTyping();

  const [rejectDemoAction, isSending] = useSubmitOnce(async (message: string) => {
    Keyboard.dismiss();
    // The student may have moved the demo since the page was opened, perhaps to a time that suits.
    const { data: latest } = await loadEnquiryHeader(enquiryId);
    const { demoTime } = enquiryItem;
    if (demoTime && latest.demoTime && latest.demoTime !== demoTime) return setMoved(latest);
    await rejectDemo(enquiryId, message);
    forgetTyping();
    setSentMessage(message);
  });

  function reschedule() {
    const { sessionId, attendeeId } = enquiryItem;
    navigate('SlotSelectionScreen', {
      enquiryId,
      enquiryHeader: enquiryItem,
      isReschedule: true,
      sessionId,
      attendeeId,
      refreshEnquiry: close,
    });
  }

  if (params.cannotRejectDemo) {
    return (
      <QuestionPage title={`${awaitsAcceptance ? 'Reject' : 'Cancel'} Demo Booking`}>
        <Text variant="lead">This demo can't be rejected. Please contact student to Reschedule the Demo</Text>
        <FormFooter>
          <Button onPress={close}>Okay</Button>
        </FormFooter>
      </QuestionPage>
    );
  }
  if (sentMessage !== undefined && awaitsAcceptance) return <DemoRejected />;

  return (
    <QuestionPage title="Reject Demo Booking" onClose={NavigationService.popToTop}>
      {awaitsAcceptance ? (
        <Text variant="body">
          {`Please note that ${params.coinsDeducted ?? 0} Brivolo Coins have been deducted for this Demo Class.These coins are not refunded if you reject this booking.`}
        </Text>
      ) : sentMessage === undefined ? (
        <Text variant="body" tone="error">
          Cancelling a demo reduces your Demo conversion rate, which impacts your ranking. Instead of
          cancelling, consider
          <LinkText inline onPress={reschedule}>
            {' rescheduling this class '}
          </LinkText>
          to a different time.
        </Text>
      ) : null}
      <Student {...enquiryItem} />
      {sentMessage === undefined ? (
        <>
          {moved ? <DemoMoved /> : null}
          <RejectionForm isSending={isSending} onReject={rejectDemoAction} />
        </>
      ) : (
        <SentRejection message={sentMessage} />
      )}
    </QuestionPage>
  );
}

function Student({
  name,
  categoryName,
  classLocPref,
  location,
  tag,
  demoTime,
}: RouteParams['RejectDemo']['enquiryItem']) {
  return (
    <View style={styles.student}>
      <TextBolder variant="subtitle">{name}</TextBolder>
      <Text variant="body">{categoryName}</Text>
      <ClassLocationLine code={classLocPref} />
      {location ? (
        <Text variant="body" tone="muted">
          {location}
        </Text>
      ) : null}
      {demoTime ? <DemoTimeLine tag={tag} demoTime={demoTime} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  student: { padding: Theme.SPACE_LARGE, borderRadius: 10, backgroundColor: Theme.LIST_BACKGROUND_COLOR },
});
