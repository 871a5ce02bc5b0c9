import { Image, StyleSheet, View } from 'react-native';
import { Icon, Pictures, Theme } from '@/theme';
import { Text } from '@/widgets';
import type { AssistantMessage } from './conversation';
import { SupportOptions } from './SupportOptions';
import { TypingDots } from './TypingDots';

type Props = { message: AssistantMessage; phoneNumber: string | undefined };

export function AssistantBubble({ message, phoneNumber }: Props) {
  if (message.type === 'question') {
    return (
      <View style={[styles.row, styles.own]}>
        <View style={[styles.bubble, styles.blue]}>
          <Text variant="lead" tone="white">
            {message.text}
          </Text>
        </View>
        <Icon name="check-circle-filled" size={14} color={Theme.SECONDARY_COLOR} />
      </View>
    );
  }
  return (
    <View style={[styles.row, styles.assistants]}>
      <View style={styles.avatar}>
        <Image source={Pictures.robot} style={styles.robot} />
      </View>
      <View style={styles.bubble}>
        {message.type === 'answer' ? <Text variant="lead">{message.text}</Text> : null}
        {message.type === 'typing' ? <TypingDots /> : null}
        {message.type === 'supportOptions' ? <SupportOptions phoneNumber={phoneNumber} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  own: { alignItems: 'flex-end', justifyContent: 'flex-end', paddingLeft: 40 },
  assistants: { alignItems: 'flex-start', paddingRight: 20 },
  bubble: {
    flexShrink: 1,
    paddingHorizontal: Theme.SPACE_LARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
    borderRadius: 16,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  blue: { backgroundColor: Theme.SECONDARY_COLOR },
  avatar: { padding: 4, borderRadius: 16, backgroundColor: Theme.OFF_WHITE_COLOR },
  robot: { width: 24, height: 24 },
});
