import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { decideCall, PaymentScamNotice } from '@/messaging';
import { Icon, type IconName, Theme } from '@/theme';
import { Button, layout, PopupCard, Text, TextBolder, Touchable } from '@/widgets';
import type { EnquiryId } from '../api';
import { VIRTUAL_CALL } from '../header/headerRules';
import { useStudentContact } from '../header/useStudentContact';
import type { EnquiryHeaderReply } from '../records/EnquiryHeader';
import { ExotelCallDialog } from './ExotelCallDialog';

type Props = { enquiryId: EnquiryId; reply: EnquiryHeaderReply; onClose: () => void };

/** Greets the provider right after a response, with the quickest ways to follow it up. */
export function CallSeekerDialog({ enquiryId, reply, onClose }: Props) {
  const { phoneNumber, isCallsAllowed, name } = reply.data;
  const contact = useStudentContact(reply);
  const [showsMaskedNumber, setShowsMaskedNumber] = useState(false);
  const isVirtual = phoneNumber === VIRTUAL_CALL;
  const call = decideCall(phoneNumber) === 'maskedNumber' ? () => setShowsMaskedNumber(true) : contact.call;

  return (
    <PopupCard visible onClose={onClose} label="Message sent">
      {showsMaskedNumber ? (
        <ExotelCallDialog enquiryId={enquiryId} seekerName={name} />
      ) : (
        <View style={styles.column}>
          <Icon name="check-circle-filled" size={60} color={Theme.PRIMARY_COLOR} style={styles.tick} />
          <TextBolder role="heading" variant="subtitle" style={[layout.centred, styles.title]}>
            Your message has been sent, and enquiry has been moved to Contacted tab.
          </TextBolder>
          {isCallsAllowed ? (
            <>
              <TextBolder variant="body" style={layout.centred}>
                Call to discuss details
              </TextBolder>
              <FilledButton
                icon="phone-filled"
                fill={Theme.SECONDARY_COLOR}
                label={isVirtual || !phoneNumber ? ' Call     ' : phoneNumber}
                onPress={call}
              />
              {isVirtual ? null : <WhatsAppOffer onPress={contact.openWhatsApp} />}
              <PaymentScamNotice />
            </>
          ) : (
            <Button onPress={onClose}>Ok</Button>
          )}
        </View>
      )}
      {contact.popups}
    </PopupCard>
  );
}

function WhatsAppOffer({ onPress }: { onPress: () => void }) {
  return (
    <>
      <TextBolder variant="body" style={layout.centred}>
        or message on
      </TextBolder>
      <FilledButton icon="whatsapp" fill={Theme.WHATS_APP_COLOR} label="'WhatsApp'" onPress={onPress} />
      <View style={styles.tip}>
        <Icon name="bulb" size={20} color={Theme.MEDIUM_TXT_COLOR} />
        <Text variant="note" tone="muted" style={layout.fill}>
          In case the phone is not picked-up, we recommend sending a WhatsApp message.
        </Text>
      </View>
    </>
  );
}

type FilledButtonProps = { icon: IconName; fill: string; label: string; onPress: () => void };

function FilledButton({ icon, fill, label, onPress }: FilledButtonProps) {
  return (
    <Touchable onPress={onPress} style={[styles.button, { backgroundColor: fill }]}>
      <Icon name={icon} size={18} color={Theme.WHITE_COLOR} />
      <TextBolder variant="body" tone="white" style={layout.shrink}>
        {label}
      </TextBolder>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  column: { gap: 10 },
  tick: { alignSelf: 'center' },
  title: { marginBottom: Theme.SPACE_SMALL },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 5,
  },
  tip: { flexDirection: 'row', gap: 10, paddingHorizontal: Theme.SPACE_LARGE },
});
