import { StyleSheet, View } from 'react-native';
import { Fonts, Icon, Theme } from '@/theme';
import { LinkText, SafeHtml, Text, TextBolder } from '@/widgets';
import { bubbleStyles } from './bubbleStyles';
import { CallRecordingPlayer } from './CallRecordingPlayer';
import type { MessageProps } from './MessageHost';
import { detailsOf, withOnlyCallLinks } from './messageRules';

const UNANSWERED: unknown[] = ['DECLINED', 'AUTO_DECLINED', 'PENDING', 'REJECTED'];

const labelOf = ({ itemType }: MessageProps['item']) =>
  itemType === 'IN' ? 'Incoming Call' : 'Outgoing Call';

/** A call from app to app. */
export function InstantCallBody({ item, callViaMobData }: MessageProps) {
  const outcome = detailsOf(item.callDetails)?.callReceived;
  const isMissed = UNANSWERED.includes(outcome);
  if (!isMissed && outcome !== 'YES') return null;
  const isIncoming = item.itemType === 'IN';
  const missed = isIncoming ? `${item.name ?? ''} is trying to reach you,` : 'Your call was not answered,';
  return (
    <View style={bubbleStyles.row}>
      <Icon name="phone-filled" size={18} color={isMissed ? Theme.NEGETIVE_COLOR : Theme.MEDIUM_TXT_COLOR} />
      <View style={bubbleStyles.column}>
        <TextBolder style={bubbleStyles.text}>{isMissed ? missed : labelOf(item)}</TextBolder>
        {isMissed ? (
          <Text style={bubbleStyles.text}>
            {'Please '}
            <LinkText inline onPress={callViaMobData}>
              {isIncoming ? ' Call Back' : 'Try again'}
            </LinkText>
          </Text>
        ) : (
          <Text style={bubbleStyles.detail}>Call Connected</Text>
        )}
      </View>
    </View>
  );
}

/** A call through a masked number. */
export function PhoneCallBody({ item, showCallRecordings, doGetVirtualCall }: MessageProps) {
  if (item.dailStatus === 'ANSWERED') {
    return (
      <CallRecordingPlayer
        url={item.callRecordingUrl}
        label={labelOf(item)}
        duration={item.dialCallDuration}
        showCallRecordings={showCallRecordings}
      />
    );
  }
  return (
    <View style={bubbleStyles.row}>
      <Icon name="phone-filled" size={18} color={Theme.NEGETIVE_COLOR} />
      <SafeHtml
        html={withOnlyCallLinks(item.messageInfo)}
        onLinkPress={() => doGetVirtualCall?.(item.detectedNumber)}
        style={[bubbleStyles.text, styles.missed]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ missed: { fontFamily: Fonts.medium, lineHeight: 24 } });
