import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPresent } from '@/services/isEmpty';
import { Fonts, Theme } from '@/theme';
import { Badge, layout, PersonAvatar, Text, Touchable } from '@/widgets';
import { plainText } from '@/widgets/html/readHtml';
import type { MessageThread } from '../api';
import { isUndelivered } from '../bubble/messageRules';
import { Ticks } from '../bubble/Ticks';
import { subjectOf } from '../chat/chatRules';
import { FoundName } from './FoundName';
import { threadDate } from './threadDate';

type ThreadRowProps = {
  thread: MessageThread;
  query: string;
  pictureStamp: number;
  /** From `useToday`, by the account's clock: on the next day a row is drawn again, though nothing else has changed. */
  today: number;
  onOpen: (thread: MessageThread) => void;
};

export const ThreadRow = memo(function ThreadRow(props: ThreadRowProps) {
  const { thread, query, pictureStamp, today, onOpen } = props;
  const isBatch = isPresent(thread.batchId);
  const name = thread.name || thread.batchName || '';
  const date = threadDate(thread.date, new Date(today));
  const unread = thread.unreadMessageCount ?? 0;
  const isOwn = thread.type === 'OUT';
  const body = plainText(thread.messageBody ?? '', { isTyped: true });
  const latest = `${isOwn ? 'You: ' : ''}${body.replace(/\s+/g, ' ')}`;
  const delivery = isUndelivered(thread.messageStatus) ? 'sent' : thread.messageRead ? 'read' : 'delivered';

  return (
    <Touchable feedback="highlight" testID="thread" style={styles.row} onPress={() => onOpen(thread)}>
      <PersonAvatar
        name={thread.name}
        imageUrl={isBatch ? thread.batchColour : thread.imageUrl}
        isBatch={isBatch}
        stamp={pictureStamp}
        style={styles.avatar}
      />
      <View style={styles.texts}>
        <View style={styles.line}>
          <FoundName name={name} query={query} style={layout.fill} />
          {date ? (
            <Text maxFontSizeMultiplier={1.3} variant="tag" tone="muted" style={styles.date}>
              {date}
            </Text>
          ) : null}
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} variant="caption" tone="faint" style={layout.fill}>
            {isBatch ? thread.topicName : subjectOf(thread)}
          </Text>
          <Badge count={unread} label={`${unread} unread`} color={Theme.ORANGE_COLOR} />
        </View>
        {latest ? (
          <View style={[styles.line, styles.latestLine]}>
            {isOwn ? <Ticks delivery={delivery} /> : null}
            <Text
              numberOfLines={1}
              variant="body"
              tone="muted"
              style={[layout.fill, unread > 0 && styles.unread]}
            >
              {latest}
            </Text>
          </View>
        ) : null}
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingLeft: 16 },
  avatar: { marginTop: 14 },
  texts: {
    flex: 1,
    paddingVertical: 11,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderBottomColor: Theme.HAIRLINE_COLOR,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  date: {
    paddingHorizontal: 6,
    overflow: 'hidden',
    borderRadius: 6,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  latestLine: { gap: 4 },
  unread: { fontFamily: Fonts.medium, color: Theme.DARK_TXT_COLOR },
});
