import { StyleSheet, View } from 'react-native';
import { callNumber, sendEmailViaEmailApp } from '@/services/contactApps';
import { navigate } from '@/services/navigation/NavigationService';
import { settings } from '@/services/settings';
import { Icon, TextVariants, Theme } from '@/theme';
import { InfoPopover, LinkText, layout, Text, TextBolder, Touchable, WhiteButton } from '@/widgets';
import { afterClosing, type VirtualCallPopupProps } from './callPopupProps';
import { callStyles } from './callStyles';

export const Or = () => <Text style={callStyles.greyLabel}>-Or-</Text>;

export const RecordingNote = () => (
  <Text style={callStyles.note}>Please note this call will be recorded.</Text>
);

export function DialLink({ number, pin }: { number: string; pin?: string }) {
  return (
    <Touchable
      role="link"
      style={[callStyles.action, layout.shrink]}
      // After a comma the phone waits for the call to connect, then sends the digits.
      onPress={() => callNumber(pin ? `${number},${pin}` : number)}
    >
      {/* It is large already, and every digit must stay in sight. */}
      <TextBolder maxFontSizeMultiplier={1.1} style={styles.number}>
        {number}
      </TextBolder>
    </Touchable>
  );
}

export function MobileDataCall(props: VirtualCallPopupProps) {
  // In a group's chat nobody is named whom such a call could reach.
  if (!props.showDataCall || !props.callMember) return null;
  return (
    <>
      <Or />
      <View style={styles.mobileData}>
        <Touchable
          role="link"
          style={[callStyles.action, layout.shrink]}
          onPress={afterClosing(props, () =>
            navigate('ConnectingCall', { ...props, callMember: props.callMember }),
          )}
        >
          <Icon name="phone-filled" size={16} color={Theme.SECONDARY_COLOR} />
          <TextBolder style={callStyles.link}>Call via Mobile Data</TextBolder>
        </Touchable>
        <InfoPopover
          label="About calls via mobile data"
          text={
            <>
              The call will be placed over mobile data. The user's phone will ring and if they pick-up, you
              will be placed in a zoom call over mobile data.
              {'\n\n'}This is an experimental feature. Please send any issues or feedback to{' '}
              <LinkText inline onPress={() => sendEmailViaEmailApp(settings.SUPPORT_EMAIL)}>
                {settings.SUPPORT_EMAIL}
              </LinkText>
              .
            </>
          }
        />
      </View>
    </>
  );
}

export function NextSteps({ isShort, ...props }: VirtualCallPopupProps & { isShort?: boolean }) {
  if (!props.showIHaveCalledOption) return null;
  const scheduleDemo = afterClosing(props, props.goToDemoSlotBookingScreen);
  const reportIssue = props.showReportInaccurateIfCondtionSatisfies;
  return (
    <View style={styles.nextSteps}>
      <Text style={callStyles.sentence}>
        {isShort ? 'Once you speak to the Student, you can' : 'Once you speak to the Student'}
      </Text>
      {isShort ? (
        <LinkText onPress={scheduleDemo}>Schedule a Demo Class</LinkText>
      ) : (
        <WhiteButton containerStyle={styles.demoButton} onPress={scheduleDemo}>
          Schedule a Demo Class
        </WhiteButton>
      )}
      {reportIssue ? (
        <Touchable role="link" style={callStyles.action} onPress={afterClosing(props, reportIssue)}>
          <Icon name="flag" size={16} color={Theme.SECONDARY_COLOR} />
          <TextBolder style={callStyles.link}>Report an issue</TextBolder>
        </Touchable>
      ) : null}
      {isShort ? null : (
        <Text style={callStyles.note}>
          If Student is willing to make a payment without a demo class, you can also{' '}
          <LinkText inline onPress={afterClosing(props, props.goToRequestPayment)}>
            Request a Payment
          </LinkText>
        </Text>
      )}
    </View>
  );
}

export function CallHint({ pin, virtualNumber, studentName, providerName }: VirtualCallPopupProps) {
  return (
    <View style={styles.hint}>
      <Icon name="bulb" size={20} color={Theme.SECONDARY_COLOR} />
      {pin && virtualNumber ? (
        <Text style={styles.hintText}>
          You can save {studentName || providerName || 'the Student'}'s unique phone number as
          <Text style={[TextVariants.note, callStyles.bold]}>{` ${virtualNumber},${pin}.`}</Text>
          {'\n'}Note that it is your Permanent Virtual Number followed by a comma and the Student's unique
          PIN.
        </Text>
      ) : (
        <Text style={styles.hintText}>
          Calling multiple times increases the chance that Student will pickup the call.{' '}
          <Text style={[TextVariants.note, callStyles.bold]}>
            No coins are deducted for multiple attempts.
          </Text>
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  number: { flexShrink: 1, marginBottom: 0, fontSize: 26, color: Theme.SECONDARY_COLOR, textAlign: 'center' },
  mobileData: { flexDirection: 'row', alignItems: 'center' },
  nextSteps: {
    alignSelf: 'stretch',
    alignItems: 'center',
    marginTop: 8,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
  },
  demoButton: { alignSelf: 'stretch', marginVertical: 6 },
  hint: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: 8,
    marginTop: 10,
    padding: 12,
    borderRadius: 10,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  hintText: { ...TextVariants.note, flex: 1 },
});
