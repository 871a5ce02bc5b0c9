import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Theme } from '@/theme';
import { LinkText, PopupCard, Text } from '@/widgets';
import { type BlockChange, changeBlock } from '../api';
import { contactSupport } from '../safety/BlockedAccountNotice';
import type { StudentChat } from './useStudentChat';

type BlockDialogProps = { chat: StudentChat; visible: boolean; onClose: () => void };

/** Blocks, unblocks or explains, as the conversation stands. */
export function BlockDialog({ chat, ...dialog }: BlockDialogProps) {
  const { name, blockState, threadId, seekerMemberId, conversation } = chat;
  const [chosen, setChosen] = useState<BlockChange>();
  const [submit, isSubmitting] = useSubmitOnce(async (change: BlockChange) => {
    setChosen(change);
    await changeBlock(change, threadId, seekerMemberId);
    dialog.onClose();
    void conversation.reload();
  });
  const button = (label: string, change: BlockChange) => ({
    label,
    onPress: () => submit(change),
    isSubmitting: isSubmitting && chosen === change,
  });

  switch (blockState) {
    case 'none':
      return (
        <PopupCard
          {...dialog}
          closeIcon
          title={`Do you want to block ${name}?`}
          buttons={[button('Block', 'BLOCK'), { ...button('Block and Report', 'REPORT'), outlined: true }]}
        >
          <Text variant="lead" style={styles.sentence}>
            Blocked user will no longer be able to call you or send you messages.
          </Text>
          <Text variant="lead" style={styles.sentence}>
            If you block and report this user, the last few messages will be forwarded to Brivolo for
            verification.
          </Text>
        </PopupCard>
      );
    case 'byMe':
      return (
        <PopupCard {...dialog} closeIcon label="Unblock" buttons={[button('Unblock', 'UNBLOCK')]}>
          <Text variant="lead" style={styles.sentence}>{`Unblock ${name} to send message or call.`}</Text>
        </PopupCard>
      );
    case 'byOther':
      return (
        <PopupCard
          {...dialog}
          closeIcon
          label="Blocked"
          buttons={[{ label: 'Okay', onPress: dialog.onClose }]}
        >
          <Text variant="lead" style={styles.sentence}>
            {`You have been blocked by ${name}. Please `}
            <LinkText inline onPress={contactSupport}>
              Contact Support
            </LinkText>
            {' if you need help with this.'}
          </Text>
        </PopupCard>
      );
    case 'unknown':
      return null;
  }
}

/** Stands under the conversation, where the input was. */
export function BlockNotice({
  chat: { name, blockState },
  onUnblock,
}: {
  chat: StudentChat;
  onUnblock: () => void;
}) {
  if (blockState === 'byOther')
    return <Text variant="body" style={styles.notice}>{`You have been blocked by ${name}`}</Text>;
  if (blockState !== 'byMe') return null;
  return (
    <Text variant="body" style={styles.notice}>
      {`You blocked ${name}. `}
      <LinkText inline onPress={onUnblock}>
        Click to Unblock
      </LinkText>
    </Text>
  );
}

const styles = StyleSheet.create({
  sentence: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
  notice: {
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
    color: Theme.GREY_TEXT,
    textAlign: 'center',
  },
});
