import { useRef, useState } from 'react';
import { Keyboard, type View } from 'react-native';
import { requestFilesPermission } from '@/platform/permissions';
import { showSnackBarMessage } from '@/services/snackBar';
import { Theme } from '@/theme';
import { AnchoredPopover, IconButton } from '@/widgets';
import { AttachmentMenu } from './AttachmentMenu';
import { type Attachments, CAMERA } from './useAttachments';

type AttachControlsProps = { attachments: Attachments; showsCamera: boolean; asksPermission: boolean };

/** The paper clip with its menu, and the camera, inside the input's box. */
export function AttachControls({ attachments, showsCamera, asksPermission }: AttachControlsProps) {
  const { chatKey, pick, showPreview } = attachments;
  const clip = useRef<View>(null);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const hideMenu = () => setMenuOpen(false);

  async function openMenu() {
    Keyboard.dismiss();
    if (!asksPermission || (await requestFilesPermission())) setMenuOpen(true);
    else showSnackBarMessage('negetive', 'Please allow access to your storage to attach files.');
  }

  const look = { size: 22, color: Theme.MEDIUM_TXT_COLOR };
  return (
    <>
      <IconButton
        {...look}
        ref={clip}
        icon="attachment"
        label="Attach"
        aria-expanded={isMenuOpen}
        onPress={() => void openMenu()}
      />
      {showsCamera ? (
        <IconButton {...look} icon="camera" label="Take a photo" onPress={() => void pick(CAMERA)} />
      ) : null}
      <AnchoredPopover anchor={clip} label="Attach" visible={isMenuOpen} onClose={hideMenu}>
        <AttachmentMenu {...{ chatKey, pick, showPreview, hideMenu }} />
      </AnchoredPopover>
    </>
  );
}
