import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTyping } from '@/platform/common/halfTyped';
import type { PickedFile } from '@/platform/files/pickers';
import { useSafePick } from '@/services/hooks/useSafePick';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { logFailure } from '@/services/log';
import { failedWith, Refusal } from '@/services/network/RequestError';
import { accepted } from '@/services/network/readReply';
import { tellAccountNews } from '@/services/news';
import { showSnackBarMessage } from '@/services/snackBar';
import { Icon, Theme } from '@/theme';
import { PopupCard, Text, Touchable } from '@/widgets';
import { pickOne } from '../onboarding/pickOne';
import { uploadPhoto } from './api';
import { photoFileName } from './photoRules';

type Controls = {
  /** The address of the picture chosen here, which the server has not got before `save`. */
  picked: string | undefined;
  choose: () => void;
  /** Back to what the server has. */
  unpick: () => void;
  save: () => void;
  isSubmitting: boolean;
};

type Props = {
  /** The save stays busy until this has settled. */
  onSaved: (nextStep: string | undefined) => unknown;
  children: (controls: Controls) => ReactNode;
};

const SOURCES = [
  { label: 'Take Photo', icon: 'camera', from: 'camera' },
  { label: 'Select from Library', icon: 'image', from: 'gallery' },
] as const;

const PORTRAIT = { kind: 'photo', cropSquare: true, longestSide: 640 } as const;

/** Chooses, crops and saves a provider's photo or logo. The host draws the page around it. */
export function PhotoUpload({ onSaved, children }: Props) {
  const [photo, setPhoto] = useState<PickedFile>();
  useTyping(photo?.uri);
  const [isChoosing, setChoosing] = useState(false);
  const close = () => setChoosing(false);

  const pickSafely = useSafePick('profile photo', { from: 'camera', ...PORTRAIT }, ([lost]) =>
    setPhoto(lost),
  );

  async function pick(from: 'camera' | 'gallery') {
    const picked = await pickOne({ from, ...PORTRAIT }, pickSafely);
    if (picked) setPhoto(picked);
  }

  const [save, isSubmitting] = useSubmitOnce(async () => {
    if (!photo) return showSnackBarMessage('negetive', 'Please select a photo first');
    const fileName = photoFileName(photo);
    const upload = (part: 'originalImage' | 'croppedImage') =>
      uploadPhoto(part, photo, fileName).catch((error) => {
        if (failedWith(error, 'sessionEnded')) throw error;
        logFailure(`Uploading the ${part} failed`, error);
      });
    const reply = await upload('originalImage');
    if (!reply || !accepted(reply)) throw new Refusal('Unable to set the Profile Photo');
    tellAccountNews();
    // Once the provider is told, they may leave the app, which ends an upload.
    await upload('croppedImage');
    showSnackBarMessage('positive', 'Your Profile Photo is set successfully');
    await onSaved(reply.nextStep);
  });

  // What is shown must stay what was sent.
  const choose = () => isSubmitting || setChoosing(true);
  const unpick = () => isSubmitting || setPhoto(undefined);

  return (
    <>
      {children({ picked: photo?.uri, choose, unpick, save, isSubmitting })}
      <PopupCard
        title="Select Picture"
        placement="bottom"
        visible={isChoosing}
        onClose={close}
        buttons={[{ label: 'Cancel', outlined: true, onPress: close }]}
      >
        {SOURCES.map(({ label, icon, from }) => (
          <Touchable
            key={from}
            feedback="highlight"
            style={styles.source}
            onPress={() => {
              close();
              void pick(from);
            }}
          >
            <Icon name={icon} size={22} color={Theme.SECONDARY_COLOR} />
            <Text variant="subtitle">{label}</Text>
          </Touchable>
        ))}
      </PopupCard>
    </>
  );
}

const styles = StyleSheet.create({
  source: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_LARGE },
});
