import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRealPhoto, PhotoUpload, photoNote } from '@/auth';
import { isIos } from '@/platform/device';
import { useAccount } from '@/services/account/storedAccount';
import { clock } from '@/services/clock';
import { useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { withQuery } from '@/services/network/query';
import { tellAccountNews } from '@/services/news';
import { Icon, type IconName, Theme } from '@/theme';
import {
  Button,
  confirm,
  FormFooter,
  FormPage,
  LinkText,
  layout,
  RemoteImage,
  Text,
  TextBolder,
  Touchable,
  WhiteButton,
} from '@/widgets';
import { loadFigures } from '@/widgets/header/headerFigures';
import { deletePhoto } from './api';

const PHOTO_TEXTS = {
  title: 'Profile Photo',
  subTitle:
    'Having a profile picture, increases your chances of getting hired by 10 times. Upload a good picture now.',
  buttonTxt: 'Photo',
};
const LOGO_TEXTS = {
  title: 'Institute Logo',
  subTitle: 'Having a logo increases your chances of getting hired 10 times. Upload a high-quality logo now.',
  buttonTxt: 'Logo',
};

export function UploadPhotoPage() {
  const { user, isCompany } = useAccount();
  const { title, subTitle, buttonTxt } = isCompany ? LOGO_TEXTS : PHOTO_TEXTS;
  useHeader({ title });
  const closeScreen = useCloseScreen();
  const [openedAt] = useState(() => clock.now());
  const stored = largePhotoOf(user?.memberPhotoURL, openedAt);

  function leaveChanged() {
    tellAccountNews();
    // The photo's address comes with them.
    loadFigures();
    closeScreen();
  }

  async function deleteStored() {
    await deletePhoto();
    leaveChanged();
  }

  const askToDelete = () =>
    confirm({
      title: 'Are you sure you want to delete this photo?',
      answers: [{ label: 'Yes', onPress: deleteStored }, { label: 'Cancel' }],
    });

  return (
    <PhotoUpload onSaved={leaveChanged}>
      {({ picked, choose, unpick, save, isSubmitting }) => (
        <FormPage>
          <TextBolder variant="body">{subTitle}</TextBolder>
          {(picked ?? stored) ? (
            <View>
              <RemoteImage
                source={picked ?? stored}
                label={title}
                resizeMode="contain"
                style={styles.picture}
              />
              <View style={styles.links}>
                <LinkText onPress={choose}>{`Change ${buttonTxt}`}</LinkText>
                <LinkText onPress={picked ? unpick : askToDelete}>Delete</LinkText>
              </View>
              <Text variant="caption" tone="muted" style={layout.centred}>
                {photoNote(isCompany)}
              </Text>
              <FormFooter>
                <View style={layout.buttons}>
                  <Button isSubmitting={isSubmitting} onPress={save} containerStyle={layout.button}>
                    Save
                  </Button>
                  <WhiteButton onPress={closeScreen} containerStyle={layout.button}>
                    Cancel
                  </WhiteButton>
                </View>
              </FormFooter>
            </View>
          ) : (
            <NoPicture icon={isCompany ? 'domain' : 'user'} buttonTxt={buttonTxt} onChoose={choose} />
          )}
        </FormPage>
      )}
    </PhotoUpload>
  );
}

type NoPictureProps = { icon: IconName; buttonTxt: string; onChoose: () => void };

function NoPicture({ icon, buttonTxt, onChoose }: NoPictureProps) {
  return (
    <>
      <Touchable onPress={onChoose} style={styles.frame}>
        <View style={styles.placeholder}>
          <Icon name={icon} size={96} color={Theme.BORDER_COLOR} />
        </View>
        <TextBolder variant="body" tone="muted" style={styles.frameLabel}>
          Upload Photo
        </TextBolder>
      </Touchable>
      <Text variant="caption" tone="muted" style={layout.centred}>
        {'Photo format supported.jpeg.png.gif.bmp\n & Maximum size 10MB'}
      </Text>
      <FormFooter>
        <Button onPress={onChoose}>{`Upload New ${buttonTxt}`}</Button>
      </FormFooter>
    </>
  );
}

/** Android would show a cached picture under an address that it has seen. */
function largePhotoOf(address: string | undefined, stamp: number) {
  if (!isRealPhoto(address)) return undefined;
  const large = address.replace('medium130', 'medium190');
  return isIos() ? large : withQuery(large, { r: stamp });
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 300 },
  links: { flexDirection: 'row', justifyContent: 'center', gap: 2 * Theme.SPACE_XXLARGE },
  frame: {
    width: 220,
    alignSelf: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Theme.DISABLE,
    borderRadius: 10,
  },
  placeholder: {
    height: 176,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
  frameLabel: { padding: Theme.SPACE_LARGE, textAlign: 'center', backgroundColor: Theme.OFF_WHITE_COLOR },
});
