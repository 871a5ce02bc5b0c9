import { Image, StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { sendWhatsAppMessage } from '@/services/contactApps';
import { Icon, Pictures, Theme } from '@/theme';
import { InfoPopover, LinkText, PopupCard, Text, TextBolder, Touchable } from '@/widgets';
import { BlockedAccountNotice } from '../safety/BlockedAccountNotice';
import { SafetyCard } from '../safety/SafetyCard';
import { CallHint, DialLink, MobileDataCall, NextSteps, Or, RecordingNote } from './CallBlocks';
import { afterClosing, type VirtualCallPopupProps } from './callPopupProps';
import { callStyles } from './callStyles';
import { VirtualNumberView } from './VirtualNumberView';

export type { VirtualCallPopupProps };

/** Tells how to phone a student whose own number is kept hidden. Mount it once the reply has arrived. */
export function VirtualCallPopup(props: VirtualCallPopupProps) {
  const { isTransactionTutor } = useAccount();
  if (props.newEquiryPage) return <InlineCard {...props} />;
  return (
    <PopupCard visible label="Call the student" onClose={() => props.togglePopup?.(false)}>
      {isTransactionTutor && !props.isAccountTemporarilyBlocked ? (
        <SafetyCard variant="call" style={styles.safety} />
      ) : null}
      <ModalView {...props} />
    </PopupCard>
  );
}

function ModalView(props: VirtualCallPopupProps) {
  if (props.isInternationalContactNumber) return <InternationalNotice {...props} />;
  if (!props.showActualNumber && props.isAccountTemporarilyBlocked) {
    return <BlockedAccountNotice blocked="calls" />;
  }
  return (
    <>
      {props.virtualPopFirstTime && !props.showActualNumber ? (
        <SentLine text="Your message has been sent and enquiry has been moved to Contacted tab." />
      ) : null}
      <TextBolder role="heading" style={callStyles.title}>
        Call the following number
      </TextBolder>
      {props.showActualNumber ? <ActualNumberView {...props} /> : <VirtualNumberView {...props} />}
    </>
  );
}

function InlineCard(props: VirtualCallPopupProps) {
  return (
    <View style={styles.card}>
      {props.isInternationalContactNumber ? (
        <InternationalNotice {...props} />
      ) : (
        <>
          <SentLine text="Your Message has been sent!" />
          <View style={callStyles.row}>
            <Image source={Pictures.next_step} style={styles.nextStep} resizeMode="contain" />
            <TextBolder role="heading" style={[callStyles.label, callStyles.title]}>
              Call this Enquiry
            </TextBolder>
          </View>
          {props.showActualNumber ? <ActualNumberView {...props} /> : <VirtualNumberView {...props} />}
        </>
      )}
    </View>
  );
}

function SentLine({ text }: { text: string }) {
  return (
    <View style={[callStyles.row, styles.sent]}>
      <Icon name="check-circle-filled" size={22} color={Theme.POSITIVE_COLOR} />
      <Text style={callStyles.label}>{text}</Text>
    </View>
  );
}

function InternationalNotice(props: VirtualCallPopupProps) {
  const ending = props.isStudent ? '.' : ' and setup a demo class.';
  return (
    <View style={callStyles.column}>
      <Text style={callStyles.sentence}>
        {`We are sorry. As the Student's number is an international number, we can't connect your call. Please send a message${ending}`}
      </Text>
      <LinkText onPress={afterClosing(props, props.openMessageScreen)}>Message</LinkText>
      <MobileDataCall {...props} />
      {props.showDataCall || props.newEquiryPage ? (
        <>
          <RecordingNote />
          <CallHint {...props} />
        </>
      ) : null}
    </View>
  );
}

function ActualNumberView(props: VirtualCallPopupProps) {
  const { actualNumber, whatsappUrl } = props;
  return (
    <View style={callStyles.column}>
      {actualNumber ? <DialLink number={actualNumber} /> : null}
      <InfoPopover
        label="actual number"
        icon="help"
        text="Since this is a nearby enquiry, we have shared the actual number for easy co-ordination. You can send Whatsapp or SMS to this number."
      >
        <Text style={callStyles.greyLabel}>actual number</Text>
      </InfoPopover>
      <Or />
      <Touchable role="link" style={callStyles.action} onPress={() => sendWhatsAppMessage(whatsappUrl)}>
        <Icon name="whatsapp" size={22} color={Theme.WHATS_APP_COLOR} />
        <TextBolder style={callStyles.link}>WhatsApp</TextBolder>
      </Touchable>
      <Text style={callStyles.note}>
        All Payments must be taken via Brivolo. Any direct payment leads to a lower ranking and visibility for
        you.
      </Text>
      <Text style={callStyles.note}>
        Any report from the Student of a direct payment will immediately lead to permanent deactivation of
        your account.
      </Text>
      <NextSteps {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  safety: { marginBottom: 16 },
  card: { padding: 16, borderRadius: 12, backgroundColor: Theme.LIGHT_GREY_COLOR },
  sent: { marginBottom: 12 },
  nextStep: { width: 28, height: 28 },
});
