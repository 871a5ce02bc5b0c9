import { Image, StyleSheet, View } from 'react-native';
import { formatDate, parseDate } from '@/services/dates/DateUtils';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { tellFailedChange } from '@/services/network/changes';
import { Icon, Palette, Pictures, Theme } from '@/theme';
import { InfoPopover, SafeHtml, Spinner, Text, TextBolder, Touchable } from '@/widgets';
import { relayToWhatsApp } from '../api';
import { CREATED_PATTERN } from '../chatMessage';
import { bubbleStyles } from './bubbleStyles';
import type { MessageProps } from './MessageHost';
import { isUndelivered, relayStateOf, violationOf } from './messageRules';
import { Ticks } from './Ticks';

/** The lines under a bubble: when it was written and what became of it. */
export function MessageFooter(props: MessageProps) {
  const { item } = props;
  if (item.isMessageFailed) return item.isSending ? <Sending /> : <FailedLine {...props} />;

  const isOwn = item.itemType === 'OUT';
  const isRejected = isOwn && item.status === 'REJECTED';
  const relay = relayStateOf(props);
  const time = formatDate(parseDate(item.createdDateForApp, CREATED_PATTERN), 'hh:mm A');
  // The side on which a bubble stands tells a screen reader nothing.
  const author = isOwn ? 'You' : item.name || props.seekerName || 'Student';
  return (
    <>
      <View style={[bubbleStyles.line, styles.wraps]}>
        {isRejected ? (
          <TextBolder style={[bubbleStyles.small, styles.notSent]}>Message not Sent</TextBolder>
        ) : null}
        <TextBolder aria-label={`${author}, ${time}`} style={bubbleStyles.small}>
          {time}
        </TextBolder>
        {isOwn ? <DeliveryMark {...props} /> : null}
      </View>
      {isRejected ? <RejectionReason {...violationOf(item)} /> : null}
      {relay === 'offered' ? (
        <RelayOffer {...props} />
      ) : relay ? (
        <View style={bubbleStyles.line}>
          <Text style={bubbleStyles.small}>Sent on Whatsapp</Text>
          <Ticks delivery={relay} />
        </View>
      ) : null}
    </>
  );
}

const Sending = () => <Spinner size={14} style={styles.spinner} />;

function DeliveryMark({ item }: MessageProps) {
  if (isUndelivered(item.status)) return <Ticks delivery="sent" />;
  if (item.isSending) return <Sending />;
  return <Ticks delivery={item.isRead ? 'read' : 'delivered'} color={Theme.MEDIUM_TXT_COLOR} />;
}

function FailedLine({ item, onRetryMessage }: MessageProps) {
  return (
    <>
      <View style={[bubbleStyles.row, styles.wraps, styles.failure]}>
        <Text role="alert" style={[bubbleStyles.detail, styles.failed]}>
          Failed to send.
        </Text>
        <Touchable style={bubbleStyles.action} onPress={() => onRetryMessage?.(item)}>
          <Icon name="refresh" size={15} color={Theme.SECONDARY_COLOR} />
          <TextBolder style={bubbleStyles.link}>Retry</TextBolder>
        </Touchable>
      </View>
      {item.refusal ? <SafeHtml html={item.refusal} style={[bubbleStyles.detail, styles.refusal]} /> : null}
    </>
  );
}

function RejectionReason({ title, explanation }: { title: string; explanation: string }) {
  return (
    <InfoPopover label={title} icon="help" size={15} text={explanation} style={styles.explained}>
      <Text style={[bubbleStyles.detail, styles.reason]}>{title}</Text>
    </InfoPopover>
  );
}

function RelayOffer({ item, whatsAppOptdIn, seekerMemberId, enquiryId, ...host }: MessageProps) {
  const [relay, isRelaying] = useSubmitOnce(async () => {
    if (!whatsAppOptdIn) return host.togglewhatAppModal?.();
    const message = { messageThreadId: item.msgThrdId, messageId: item.msgId };
    await relayToWhatsApp({ ...message, toMemberId: seekerMemberId, enquiryId }).catch(tellFailedChange);
    // Also where only the reply was lost. Awaited: until the list says that the message is sent, a second
    // press would cost coins again.
    await host.refreshList?.();
  });
  return (
    <>
      <View style={styles.offer}>
        <Touchable
          spendsCoins={whatsAppOptdIn}
          style={[bubbleStyles.action, bubbleStyles.column]}
          aria-busy={isRelaying}
          onPress={relay}
        >
          {isRelaying ? <Sending /> : <Icon name="whatsapp" size={16} color={Theme.WHATS_APP_COLOR} />}
          <TextBolder style={bubbleStyles.link}>Send on Whatsapp</TextBolder>
        </Touchable>
        <InfoPopover
          label="About the cost"
          icon="help"
          size={15}
          style={[styles.explained, styles.costIcon]}
          text={
            '2 coins will be deducted as soon as you click on "Send on Whatsapp" and the student will receive the same message on Whatsapp.'
          }
        />
      </View>
      <View style={[bubbleStyles.line, styles.cost]}>
        <Image source={Pictures.coins_icon_full} style={styles.coin} resizeMode="contain" />
        <Text style={bubbleStyles.small}>2 coins required</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  spinner: { flexGrow: 0, minHeight: 18, minWidth: 16 },
  notSent: { color: Palette.notSent },
  /** The refusal lies over the foot of "Retry". */
  failure: { zIndex: 1 },
  failed: { color: Theme.ERROR_TEXT_COLOR },
  refusal: { color: Theme.ERROR_TEXT_COLOR, textAlign: 'right' },
  reason: { color: Theme.MESSAGE_VIOLATION_TITLE },
  explained: { marginVertical: -12 },
  wraps: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  offer: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  costIcon: { marginRight: -12 },
  cost: { pointerEvents: 'none' },
  coin: { width: 14, height: 14 },
});
