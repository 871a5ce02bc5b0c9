import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { type PictureName, Pictures, Theme } from '@/theme';
import { PopupCard, Text, TextBolder } from '@/widgets';

export type PicturedBenefit = { label: string; title?: string; picture: PictureName; text: string };

/** `popup` goes into the page, and `explain` opens it. */
export function useBenefitPopup() {
  // The benefit stays while the card fades.
  const [{ benefit, visible }, setShown] = useState<{ benefit?: PicturedBenefit; visible: boolean }>({
    visible: false,
  });
  const title = benefit?.title ?? benefit?.label;
  const popup = (
    <PopupCard visible={visible} label={title} onClose={() => setShown({ benefit, visible: false })}>
      {benefit ? (
        <Image source={Pictures[benefit.picture]} resizeMode="contain" style={styles.picture} />
      ) : null}
      <TextBolder role="heading" variant="subtitle" style={styles.words}>
        {title}
      </TextBolder>
      <Text variant="body" tone="muted" style={styles.words}>
        {benefit?.text}
      </Text>
    </PopupCard>
  );
  return { popup, explain: (chosen: PicturedBenefit) => setShown({ benefit: chosen, visible: true }) };
}

const styles = StyleSheet.create({
  picture: { width: 130, height: 135, alignSelf: 'center' },
  words: { marginTop: Theme.SPACE_MEDIUM, textAlign: 'center' },
});
