import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { copyToClipboard } from '@/platform/outside/otherApps';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Icon, type IconName, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { PopupCard } from '../modals/PopupCard';
import { Spinner } from '../status/Spinner';
import { Text, TextBolder } from '../text/Text';

type InvitationPendingModalProps = {
  isVisible: boolean;
  toggleVisibilty: () => void;
  /** Return the request's promise: further presses wait for it. */
  resendInvite: () => unknown;
  /** "SENT" once the server has accepted the invitation. */
  invitationStatus?: string;
  inviteLink?: string;
  isLinkComing?: boolean;
  isfromRequestPaymentPopup?: boolean;
  isfromScheduleClassPopup?: boolean;
};

const MESSAGES = {
  payment:
    'The student has not yet accepted the invitation. Please ask the student to accept the invitation before requesting the payment.',
  scheduling:
    'The student has not yet accepted the invitation. Please ask the student to accept the invitation before scheduling the class.',
  general:
    'By joining your course, the student will be able to attend live classes and access course content shared by you.',
};

/** Says that a student has not joined yet, and offers the invitation again. */
export function InvitationPendingModal({
  isVisible,
  toggleVisibilty,
  resendInvite,
  invitationStatus,
  inviteLink = '',
  isLinkComing,
  isfromRequestPaymentPopup,
  isfromScheduleClassPopup,
}: InvitationPendingModalProps) {
  // By link, so that a new one does not count as copied.
  const [copiedLink, setCopiedLink] = useState<string>();
  const [resend, isResending] = useSubmitOnce(async () => resendInvite());
  const [copy] = useSubmitOnce(async () => {
    await copyToClipboard(inviteLink);
    setCopiedLink(inviteLink);
  });

  const origin = isfromRequestPaymentPopup ? 'payment' : isfromScheduleClassPopup ? 'scheduling' : 'general';
  return (
    <PopupCard visible={isVisible} onClose={toggleVisibilty} title="Invitation Pending">
      <Text>{MESSAGES[origin]}</Text>
      <View style={styles.row}>
        {invitationStatus === 'SENT' ? (
          <Action text="Invitation Sent" icon="checkbox-checked-filled" isDone onPress={resend} />
        ) : (
          <Action text="Resend Invitation" onPress={resend} />
        )}
        {isResending ? <Spinner size={16} style={styles.spinner} /> : null}
      </View>
      <View style={styles.share}>
        <TextBolder>Share the Invite Link</TextBolder>
        <Text style={styles.grey}>
          You can also copy the invite link below to share it with the student directly.
        </Text>
        <View style={[styles.row, styles.linkLine]}>
          {isLinkComing && !inviteLink ? (
            <Spinner size={16} style={styles.comingLink} />
          ) : (
            <Text selectable variant="body" style={styles.link}>
              {inviteLink}
            </Text>
          )}
          {!inviteLink.trim() ? null : copiedLink === inviteLink ? (
            <Action text="Copied" icon="check" isDone onPress={copy} />
          ) : (
            <Action text="Copy" icon="copy" onPress={copy} />
          )}
        </View>
      </View>
    </PopupCard>
  );
}

type ActionProps = { text: string; icon?: IconName; isDone?: boolean; onPress: () => void };

function Action({ text, icon, isDone, onPress }: ActionProps) {
  return (
    <Touchable onPress={onPress} style={styles.action}>
      {icon ? (
        <Icon name={icon} size={18} color={isDone ? Theme.POSITIVE_COLOR : Theme.SECONDARY_COLOR} />
      ) : null}
      <TextBolder
        aria-live="polite"
        variant="body"
        tone="link"
        style={[styles.actionText, isDone && styles.grey]}
      >
        {text}
      </TextBolder>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.INPUT_PADDING },
  spinner: { flexGrow: 0 },
  share: {
    marginTop: Theme.INPUT_PADDING,
    padding: Theme.SPACE_LARGE,
    borderRadius: 10,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  grey: { color: Theme.MEDIUM_TXT_COLOR },
  linkLine: {
    minHeight: 44,
    flexWrap: 'wrap',
    rowGap: 0,
    marginTop: Theme.INPUT_PADDING,
    paddingHorizontal: Theme.SPACE_LARGE,
    borderRadius: 8,
    backgroundColor: Theme.WHITE_COLOR,
  },
  comingLink: { minHeight: 44 },
  link: { flexGrow: 1, flexBasis: 110, minWidth: 0 },
  action: { minHeight: 44, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  actionText: { flexShrink: 1 },
});
