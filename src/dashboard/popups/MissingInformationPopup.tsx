import { StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { openUrl } from '@/services/links/InAppBrowser';
import { withQuery } from '@/services/network/query';
import { Palette, Theme } from '@/theme';
import { PopupCard, TextBolder } from '@/widgets';
import type { MissingInformationReply } from './api';
import { popupStyles } from './popupStyles';

/** An iPhone opens no browser while a modal is still going. */
const CLOSING_TIME = 1000;

type Props = { data: MissingInformationReply; hideMissingAttributePopup: () => void };

export function MissingInformationPopup({ data, hideMissingAttributePopup }: Props) {
  const complete = () => {
    hideMissingAttributePopup();
    clock.session.after(CLOSING_TIME, () => void openUrl(withQuery('/branch/editCategory', { id: data.id })));
  };

  return (
    <PopupCard
      visible
      closeIcon
      label="Missing information"
      onClose={hideMissingAttributePopup}
      buttons={[{ label: 'Complete Missing Information', onPress: complete }]}
    >
      <View style={popupStyles.column}>
        <View aria-hidden style={styles.ring}>
          <View style={styles.disc}>
            <TextBolder allowFontScaling={false} variant="subtitle" tone="white">
              !
            </TextBolder>
          </View>
        </View>
        <TextBolder variant="subtitle" style={styles.text}>
          You have not yet filled out all the required information for{' '}
          {data.topicName || 'one of your categories'}.
        </TextBolder>
      </View>
    </PopupCard>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  ring: { ...centred, width: 30, height: 30, borderRadius: 15, borderWidth: 1, borderColor: Palette.warning },
  disc: { ...centred, width: 24, height: 24, borderRadius: 12, backgroundColor: Palette.warning },
  text: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
});
