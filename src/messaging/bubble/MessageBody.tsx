import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { textOf } from '@/services/textFormats';
import { Icon, Theme } from '@/theme';
import { PopupCard, SafeHtml, Text, TextBolder, WhiteButton } from '@/widgets';
import { isWebAddress, plainText } from '@/widgets/html/readHtml';
import { bubbleStyles } from './bubbleStyles';
import { InstantCallBody, PhoneCallBody } from './CallBodies';
import { AttachmentBody, ClassRecordingBody } from './FileBodies';
import type { MessageProps } from './MessageHost';
import { isViolated, violationOf, withBareCallLinks } from './messageRules';

/** What stands inside a bubble or a call entry. A body that takes presses passes a long one on. */
export function MessageBody(props: MessageProps & { onLongPress: () => void }) {
  const { item, isBatch } = props;
  if (item.itemType === 'IN' && isViolated(item)) return <RemovedText text={violationOf(item).removed} />;
  const sender = isBatch ? (
    <TextBolder variant="subtitle" style={styles.sender}>
      {item.name}
    </TextBolder>
  ) : null;
  switch (item.type) {
    case 'MESSAGE':
    case 'ATTACHMENT':
      return (
        <>
          {sender}
          {item.type === 'MESSAGE' ? <TextBody {...props} /> : <AttachmentBody {...props} />}
        </>
      );
    case 'CLASS_RECORDING':
      return <ClassRecordingBody {...props} />;
    case 'INSTANT_CALL':
      return <InstantCallBody {...props} />;
    case 'PAYMENT_LINK':
      return <PaymentBody {...props} />;
    default:
      return <PhoneCallBody {...props} />;
  }
}

export function RemovedText({ text }: { text?: string }) {
  return (
    <View style={bubbleStyles.row}>
      <Icon name="trash" size={16} color={Theme.MEDIUM_TXT_COLOR} />
      <Text style={[bubbleStyles.text, styles.removed]}>{text}</Text>
    </View>
  );
}

function TextBody({ item, doGetVirtualCall, showVirtualCallConvertedPopup }: MessageProps) {
  function follow(target: string) {
    if (!target.includes('msgId')) return isWebAddress(target) ? void openDirectLink(target) : undefined;
    if (item.itemType === 'OUT') showVirtualCallConvertedPopup?.();
    else doGetVirtualCall?.(target);
  }
  // A text that is markup and nothing else would leave its bubble blank.
  if (plainText(item.messageInfo ?? '', { isTyped: true }) === '')
    return <Text style={bubbleStyles.text}>{item.messageInfo}</Text>;
  return (
    <SafeHtml
      isTyped
      html={withBareCallLinks(item.messageInfo)}
      onLinkPress={follow}
      style={bubbleStyles.text}
    />
  );
}

function PaymentBody({ item }: MessageProps) {
  const [isExplained, setExplained] = useState(false);
  const close = () => setExplained(false);
  return (
    <View>
      <Text style={bubbleStyles.text}>Requesting you to please pay the </Text>
      <Text style={[bubbleStyles.text, styles.right]}>following Fees</Text>
      <TextBolder variant="headline" style={[styles.amount, styles.right]}>
        {[item.currencyCode, textOf(item.amount)].filter(Boolean).join(' ')}
      </TextBolder>
      <WhiteButton containerStyle={styles.pay} onPress={() => setExplained(true)}>
        Pay Fees
      </WhiteButton>
      <PopupCard
        visible={isExplained}
        label="Pay Fees"
        onClose={close}
        buttons={[{ label: 'Ok, Got it!', onPress: close }]}
      >
        <Text variant="lead" style={styles.explanation}>
          The payment page can only be accessed by the Student.
        </Text>
      </PopupCard>
    </View>
  );
}

const styles = StyleSheet.create({
  sender: { marginBottom: 2 },
  removed: { fontSize: Theme.FONT_SIZE_MEDIUM, color: Theme.MEDIUM_TXT_COLOR },
  right: { textAlign: 'right' },
  amount: { marginBottom: Theme.SPACE_SMALL },
  pay: { marginVertical: 4 },
  explanation: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
});
