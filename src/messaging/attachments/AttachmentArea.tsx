import { type ReactNode, useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { outOfReach } from '@/platform/accessibility/outOfReach';
import { layout } from '@/widgets';
import { AttachmentPreview } from './AttachmentPreview';
import { NotSentNotice } from './NotSentNotice';
import { PermissionPrompt } from './PermissionPrompt';
import { SendingDialog } from './SendingDialog';
import { SendingLine } from './SendingLine';
import type { Attachments } from './useAttachments';

/** All of a chat below its header. The preview covers it, and it keeps its place and its draft meanwhile. */
export function AttachmentArea({ attachments, children }: { attachments: Attachments; children: ReactNode }) {
  const { chosen, changeChosen, progress } = attachments;
  const isCovered = chosen.length > 0;
  useEffect(() => {
    if (isCovered) Keyboard.dismiss();
  }, [isCovered]);

  return (
    <View style={layout.fill}>
      <View aria-hidden={isCovered} style={[layout.fill, isCovered && outOfReach]}>
        {children}
        <NotSentNotice notSent={attachments.notSent} />
        {attachments.isOpening ? <SendingLine title="Opening the file..." /> : null}
        {attachments.isSending ? (
          <SendingDialog
            title={progress && `Sending Attachment ${progress.currentFileIndex} of ${progress.totalFiles}`}
            percent={progress?.percentCompleted}
          />
        ) : null}
      </View>
      {isCovered ? (
        <View style={StyleSheet.absoluteFill}>
          <AttachmentPreview
            contentObjectList={chosen}
            onRemoveAttachment={(index) => changeChosen(chosen.filter((_, place) => place !== index))}
            removeAllFiles={() => changeChosen([])}
            onSendClick={attachments.send}
          />
        </View>
      ) : null}
      <PermissionPrompt kind={attachments.missingPermission} onClose={attachments.closePrompt} />
    </View>
  );
}
