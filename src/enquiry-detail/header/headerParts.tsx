import { type ReactNode, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { Fonts, Icon, Pictures, Theme } from '@/theme';
import { IconButton, LinkText, layout, PopupCard, Text, TextBolder, Touchable, touchLine } from '@/widgets';
import { InfoModal, NoticeText } from '../dialogs/notices';
import type { EnquiryHeader } from '../records/EnquiryHeader';
import { lastMessageOf, responseCountText } from './headerRules';

// The lines that the header cards of both generations draw alike.

const GOT_IT = 'OK, Got it';

export function PrimeRow({ title }: { title?: string }) {
  return (
    <ExplainedMark
      picture={Pictures.primeIcon}
      label="Prime"
      title={title}
      text="This Student has taken a Paid Membership on Brivolo to find a Tutor. This generally indicates high intent."
    />
  );
}

type ExplainedMarkProps = { picture: ImageSourcePropType; label: string; title?: string; text: string };

/** A picture and a word, which a press explains. */
export function ExplainedMark({ picture, label, title, text }: ExplainedMarkProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Touchable onPress={() => setOpen(true)} style={styles.pressable}>
        <Image source={picture} resizeMode="contain" style={styles.mark} />
        <TextBolder variant="body" style={layout.shrink}>
          {label}
        </TextBolder>
        <Icon name="info" size={14} color={Theme.LIGHT_TXT_COLOR} />
      </Touchable>
      <PopupCard visible={isOpen} onClose={() => setOpen(false)} label={label}>
        {title ? <Image source={picture} resizeMode="contain" style={styles.largeMark} /> : null}
        <TextBolder variant="lead" style={styles.explanation}>
          {title ?? text}
        </TextBolder>
        {title ? <NoticeText>{text}</NoticeText> : null}
      </PopupCard>
    </>
  );
}

/** The header's `tag`, such as "3 Responded", which a press explains. */
export function ResponseCountLink({ header }: { header: EnquiryHeader }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <HeaderLink label={header.tag} onPress={() => setOpen(true)} />
      <InfoModal
        modalVisible={isOpen}
        toggleItemLockedVisible={() => setOpen(false)}
        modalData={{ modalContent: responseCountText(header), modalButtonTxt: GOT_IT }}
      />
    </>
  );
}

export function HeaderLink({ label, onPress }: { label?: string; onPress: () => void }) {
  return (
    <Touchable role="link" onPress={onPress} style={styles.pressable}>
      <TextBolder variant="body" style={[layout.shrink, styles.link]}>
        {label}
      </TextBolder>
    </Touchable>
  );
}

type PhoneLineProps = { header: EnquiryHeader /** Makes the number a link. */; onCall?: () => void };

/** "Calls not allowed", or the number and whether it was verified. The card decides when it shows. */
export function PhoneLine({
  header: { phoneNumber, isCallsAllowed, isNeedphoneVerified },
  onCall,
}: PhoneLineProps) {
  const [isOpen, setOpen] = useState(false);
  const takesNoCalls = isCallsAllowed === false;
  if (!takesNoCalls && !phoneNumber) return null;
  const isVerified = isNeedphoneVerified && phoneNumber !== 'Phone Number Hidden';

  return (
    <View style={styles.line}>
      {takesNoCalls ? (
        <Text variant="body" style={[layout.shrink, styles.noCalls]}>
          Calls not allowed
        </Text>
      ) : (
        <>
          <Icon name="phone" size={16} color={Theme.MEDIUM_TXT_COLOR} />
          {onCall ? (
            <HeaderLink label={phoneNumber} onPress={onCall} />
          ) : (
            <Text variant="body" style={layout.shrink}>
              {phoneNumber}
            </Text>
          )}
        </>
      )}
      {takesNoCalls || isVerified ? (
        <IconButton
          icon={takesNoCalls ? 'info' : 'check-circle-filled'}
          label={takesNoCalls ? 'About calls to this student' : 'Verified phone number'}
          size={16}
          color={takesNoCalls ? Theme.LIGHT_TXT_COLOR : Theme.PRIMARY_COLOR}
          onPress={() => setOpen(true)}
          style={styles.smallIcon}
        />
      ) : null}
      <InfoModal
        modalVisible={isOpen}
        toggleItemLockedVisible={() => setOpen(false)}
        customModalContent
        modalData={{ modalContent: <Verification takesNoCalls={takesNoCalls} />, modalButtonTxt: GOT_IT }}
      />
    </View>
  );
}

function Verification({ takesNoCalls }: { takesNoCalls: boolean }) {
  return (
    <View style={styles.centred}>
      {takesNoCalls ? (
        <NoticeText>
          While We have verified this Phone number via an automated process, the User does not want to receive
          phone calls. You can contact this enquiry only via a message.
        </NoticeText>
      ) : (
        <>
          <NoticeText>We have verified this Phone number via an automated process.</NoticeText>
          <NoticeText>For more information, please see:</NoticeText>
        </>
      )}
      <LinkText onPress={() => openDirectLink(settings.SUPPORT_PAGE_VERIFY_ENQUIRY)}>
        How does Brivolo verify enquiries?
      </LinkText>
    </View>
  );
}

type LastMessageProps = {
  header: EnquiryHeader;
  /** Without any message, the bubble says so. */
  isInContact: boolean;
  onReadMore?: () => void;
  onReply?: () => void;
};

export function LastMessageBubble({ header, isInContact, onReadMore, onReply }: LastMessageProps) {
  const message = lastMessageOf(header, isInContact);
  if (!message) return null;
  return (
    <ActivityBubble onReply={onReply}>
      <Text variant="body" style={layout.shrink}>
        {message.text}
        {message.isCut && onReadMore ? (
          <LinkText inline onPress={onReadMore}>
            {' read more'}
          </LinkText>
        ) : null}
      </Text>
    </ActivityBubble>
  );
}

/** The grey bubble around the last message or call, with "Reply" where that is possible. */
export function ActivityBubble({ onReply, children }: { onReply?: () => void; children: ReactNode }) {
  return (
    <View style={styles.bubble}>
      <View style={styles.pointer} />
      {children}
      {onReply ? (
        <Touchable role="link" onPress={onReply} style={[styles.line, styles.reply]}>
          <Icon name="reply" size={16} color={Theme.SECONDARY_COLOR} />
          <TextBolder variant="body" style={[layout.shrink, styles.link]}>
            Reply
          </TextBolder>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 28 },
  pressable: { ...touchLine, alignSelf: 'flex-start' },
  smallIcon: { minHeight: touchLine.minHeight, alignItems: 'flex-start' },
  link: { color: Theme.SECONDARY_COLOR },
  noCalls: { fontFamily: Fonts.medium, color: Theme.NO_CALLS_COLOR },
  mark: { width: 18, height: 18 },
  largeMark: { width: 48, height: 48, marginBottom: Theme.SPACE_MEDIUM, alignSelf: 'center' },
  explanation: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
  centred: { alignItems: 'center' },
  bubble: {
    marginTop: Theme.SPACE_XLARGE,
    padding: Theme.SPACE_LARGE,
    borderRadius: 10,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  pointer: {
    position: 'absolute',
    top: -5,
    left: 18,
    width: 12,
    height: 12,
    transform: [{ rotate: '45deg' }],
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  reply: { alignSelf: 'flex-end', minHeight: 44, marginTop: -6, marginBottom: -10 },
});
