import type { RefObject } from 'react';
import type { View } from 'react-native';
import { copyToClipboard } from '@/platform/outside/otherApps';
import { clock } from '@/services/clock';
import { inBackground } from '@/services/log';
import { tellFailedChange } from '@/services/network/changes';
import { showToast } from '@/services/showToast';
import { type MenuOption, PopoverMenu } from '@/widgets';
import { deleteMessage } from '../api';
import type { MessageProps } from './MessageHost';

type MessageMenuProps = MessageProps & { anchor: RefObject<View | null>; onClose: () => void };

/** An iPhone's toast is an alert, which cannot open while the menu is closing. */
const TOAST_DELAY = 1000;

export function MessageMenu({ item, anchor, onClose, deletePendingMessage, refreshList }: MessageMenuProps) {
  const { id, msgId, isMessageFailed, isSending } = item;
  const isOwn = item.itemType === 'OUT';

  const deletion = (label: string, kind: 'DELETE_FOR_EVERYONE' | null): MenuOption => ({
    label,
    icon: 'trash',
    disabled: isSending || (!isMessageFailed && msgId === undefined),
    onPress() {
      if (isMessageFailed && id !== undefined) deletePendingMessage?.(id);
      else if (msgId !== undefined) void remove(msgId, kind);
    },
  });

  async function remove(...given: Parameters<typeof deleteMessage>) {
    await deleteMessage(...given).catch(tellFailedChange);
    // Also when only the answer was lost: the message is gone all the same.
    refreshList?.();
  }

  async function copy() {
    await copyToClipboard(item.messageInfo ?? '');
    clock.session.after(TOAST_DELAY, () => showToast('Copied to Clipboard'));
  }

  const options = [deletion(isMessageFailed ? 'Delete' : 'Delete for Me', null)];
  if (isOwn && !isMessageFailed && !isSending)
    options.push(deletion('Delete for Everyone', 'DELETE_FOR_EVERYONE'));
  if (item.type === 'MESSAGE')
    options.push({ label: ' Copy', icon: 'copy', onPress: () => inBackground(copy(), 'Copying') });
  options.push({ label: 'Cancel', icon: 'close', onPress: onClose });

  return (
    <PopoverMenu
      visible
      label="Message options"
      anchor={anchor}
      align={isOwn ? 'end' : 'start'}
      options={options}
      onClose={onClose}
    />
  );
}
