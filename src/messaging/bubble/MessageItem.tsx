import { memo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/platform/controls/press';
import { Theme } from '@/theme';
import { Text, TextBolder } from '@/widgets';
import { bubbleStyles } from './bubbleStyles';
import { HirePrompt } from './HirePrompt';
import { MessageBody, RemovedText } from './MessageBody';
import { MessageFooter } from './MessageFooter';
import type { MessageProps } from './MessageHost';
import { MessageMenu } from './MessageMenu';
import { lookOf } from './messageRules';

/** One entry of a conversation, with the actions that belong to a single message. */
export const MessageItem = memo(function MessageItem(props: MessageProps) {
  const { item } = props;
  const anchor = useRef<View>(null);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const look = lookOf(item);
  if (!look) return null;

  const isOwn = item.itemType === 'OUT';
  const side = isOwn ? styles.right : styles.left;
  const bubble = [bubbleStyles.bubble, isOwn ? bubbleStyles.outgoing : bubbleStyles.incoming];
  if (look === 'deleted') {
    return (
      <View testID="message" style={[styles.entry, side, styles.stub]}>
        <View style={bubble}>
          <RemovedText text={item.deletedMessageBody} />
        </View>
      </View>
    );
  }

  const openMenu = () => setMenuOpen(true);
  const isSystem = item.itemType === 'SYSTEM';
  return (
    <View testID="message" style={[styles.entry, !isSystem && side]}>
      <Pressable
        ref={anchor}
        // As one element it would hide its links and buttons from a screen reader.
        accessible={false}
        tabIndex={-1}
        onLongPress={openMenu}
        style={[styles.pressable, isSystem ? styles.notice : look === 'bubble' ? bubble : styles.callEntry]}
      >
        {look === 'notice' ? (
          <>
            <TextBolder style={bubbleStyles.text}>{item.messageInfo}</TextBolder>
            <Text style={[bubbleStyles.detail, styles.noticeDate]}>{item.created}</Text>
          </>
        ) : look === 'prompt' ? (
          <HirePrompt {...props} />
        ) : (
          <MessageBody {...props} onLongPress={openMenu} />
        )}
      </Pressable>
      {isSystem ? null : <MessageFooter {...props} />}
      {isMenuOpen ? <MessageMenu {...props} anchor={anchor} onClose={() => setMenuOpen(false)} /> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  entry: { paddingHorizontal: 12, paddingTop: 4, paddingBottom: 6, gap: 2 },
  left: { alignItems: 'flex-start', paddingRight: 52 },
  right: { alignItems: 'flex-end', paddingLeft: 52 },
  stub: { paddingBottom: 10 },
  pressable: { cursor: 'auto', outlineWidth: 0, outlineStyle: 'solid' },
  callEntry: { maxWidth: '100%', paddingVertical: 4 },
  notice: {
    marginHorizontal: 16,
    marginVertical: 4,
    padding: 14,
    borderRadius: 14,
    backgroundColor: Theme.OUTGOING_MESSAGE_COLOR,
  },
  noticeDate: { textAlign: 'right' },
});
