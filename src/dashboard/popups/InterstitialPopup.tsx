import { StyleSheet, View } from 'react-native';
import { openUrl } from '@/services/links/InAppBrowser';
import { inBackground } from '@/services/log';
import { withQuery } from '@/services/network/query';
import { Theme } from '@/theme';
import { LinkText, PopupCard, RemoteImage, SafeHtml, TextBolder } from '@/widgets';
import { type Interstitial, skipInterstitial } from './api';
import { popupStyles } from './popupStyles';

type Props = { data: Interstitial; hideInterstitial: () => void };

/** The day's promotion. The server hears of "Skip" and of the cross, but not of a tap beside the card. */
export function InterstitialPopup({ data, hideInterstitial }: Props) {
  const { heading } = data;
  const accept = () => {
    void openUrl(withQuery('/interstitial/click', { id: data.id, clickType: 'cta' }));
    hideInterstitial();
  };
  const skip = () => {
    inBackground(skipInterstitial(data.id), 'Skipping the promotion');
    hideInterstitial();
  };

  return (
    <PopupCard
      visible
      closeIcon
      label={heading || 'Promotion'}
      onClose={hideInterstitial}
      onCloseIcon={skip}
      buttons={[{ label: data.buttonText || 'OK', onPress: accept }]}
      footer={
        <LinkText onPress={skip} style={styles.skip}>
          Skip
        </LinkText>
      }
    >
      <View style={popupStyles.column}>
        <RemoteImage
          source={data.mobileImageLink}
          placeholder={null}
          resizeMode="contain"
          style={styles.picture}
        />
        {heading ? (
          <TextBolder role="heading" style={popupStyles.title}>
            {heading}
          </TextBolder>
        ) : null}
        <View style={styles.wide}>
          <SafeHtml showImages html={data.description} style={popupStyles.text} />
        </View>
      </View>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  picture: { width: 250, maxWidth: '100%', height: 200 },
  wide: { alignSelf: 'stretch' },
  skip: { color: Theme.MEDIUM_TXT_COLOR, textAlign: 'center' },
});
