import { ScrollView, StyleSheet, View } from 'react-native';
import { type ConductedClassDetails, loadHeldClass } from '@/classes';
import { accountDate } from '@/services/dates/accountClock';
import { formatDate } from '@/services/dates/DateUtils';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Theme } from '@/theme';
import {
  Button,
  DoneMark,
  LinkText,
  LoadFrame,
  PersonAvatar,
  SectionCard,
  Text,
  TextBolder,
  TopBar,
} from '@/widgets';

type Attendee = NonNullable<ConductedClassDetails['attendeeData']>[number];

const MINUTE = 60_000;
const AVATAR_COLORS = 9;

/** After a trial class: each student who joined can be asked to pay. */
export function SendPaymentRequestScreen({
  params: { sessionId = '' },
}: ScreenProps<'SendPaymentRequestScreen'>) {
  const { status, data: details, message, reload } = useNews(useLoaded(() => loadHeldClass(sessionId)));
  const close = useCloseScreen();
  useOnReturn(reload);
  return (
    <>
      <TopBar onClose={close} />
      <LoadFrame status={status} message={message} onRetry={reload}>
        <ScrollView contentContainerStyle={styles.page}>
          <TextBolder role="heading" variant="figure">
            Let's send the Payment Request
          </TextBolder>
          <Text variant="body" tone="muted">
            We will send a payment link via Email, SMS and WhatsApp. Please follow-up if there are any delays
            in receiving the payments.
          </Text>
          {details ? <ClassBlock details={details} /> : null}
          {details?.attendeeData?.map((attendee) => (
            <PaymentRequestStudentRow key={attendee.attendeeId} item={attendee} />
          ))}
          <View style={styles.done}>
            <LinkText onPress={close}>I am Done</LinkText>
          </View>
        </ScrollView>
      </LoadFrame>
    </>
  );
}

function ClassBlock({ details: { topicName, startTime, duration = 0 } }: { details: ConductedClassDetails }) {
  if (startTime === undefined) return null;
  const start = accountDate(startTime);
  return (
    <SectionCard rounded title={topicName}>
      <Text variant="body" tone="muted">
        {formatDate(start, 'ddd, D MMM YY')}
      </Text>
      <Text variant="body" tone="muted">
        {`${formatDate(start, 'hh:mma')} - ${formatDate(start.getTime() + duration * MINUTE, 'hh:mma')}  IST`}
      </Text>
    </SectionCard>
  );
}

function PaymentRequestStudentRow({ item }: { item: Attendee }) {
  const { attendeeId, enquiryId, name } = item;
  const request = () => navigate('SendRequestPaymentPage', { studentName: name, attendeeId, enquiryId });
  return (
    <View style={styles.row}>
      <PersonAvatar name={name?.toUpperCase()} colorId={Number(attendeeId) % AVATAR_COLORS} size={36} />
      <TextBolder variant="body" numberOfLines={1} style={styles.name}>
        {name}
      </TextBolder>
      <View style={styles.state}>
        {!item.studentJoined ? (
          <DoneMark failed>Not joined</DoneMark>
        ) : item.isPayRequested ? (
          <DoneMark>Payment Request Sent</DoneMark>
        ) : (
          <Button
            aria-label={`Send Payment Request to ${name ?? 'the student'}`}
            onPress={request}
            containerStyle={styles.button}
            textStyleProp={styles.buttonText}
          >
            Send Payment Request
          </Button>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: Theme.SPACE_LARGE, padding: Theme.SPACE_XLARGE },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  name: { flex: 1 },
  state: { maxWidth: '50%' },
  button: { paddingHorizontal: Theme.SPACE_MEDIUM },
  buttonText: { fontSize: Theme.FONT_SIZE_SMALL, lineHeight: 16 },
  done: { alignItems: 'center' },
});
