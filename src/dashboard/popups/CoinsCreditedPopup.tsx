import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { inBackground } from '@/services/log';
import { Pictures, Theme } from '@/theme';
import { CheckBoxWithLabel, layout, PopupCard, Text, TextBolder } from '@/widgets';
import { hideCoinsPopup } from './api';
import { popupStyles } from './popupStyles';

export function CoinsCreditedPopup({ hideFreeCoin }: { hideFreeCoin: () => void }) {
  const [dontShowPopup, setDontShowPopup] = useState(false);
  const acknowledge = () => {
    hideFreeCoin();
    if (dontShowPopup) inBackground(hideCoinsPopup(), 'Switching the coins card off');
  };

  return (
    <PopupCard
      visible
      closeIcon
      label="10 Coins Credited"
      onClose={hideFreeCoin}
      buttons={[{ label: 'Okay, got it!', onPress: acknowledge }]}
    >
      <View style={popupStyles.column}>
        <View style={layout.row}>
          <Image source={Pictures.coins_enq} resizeMode="contain" style={styles.coins} />
          <TextBolder role="heading" style={popupStyles.title}>
            10 Coins Credited
          </TextBolder>
        </View>
        <View>
          <TextBolder style={[popupStyles.text, styles.cheer]}>Hurray!</TextBolder>
          <Text style={popupStyles.text}>
            You have earned 10 coins for the day for logging into your Brivolo account. Come back daily and
            earn more of these.
          </Text>
        </View>
        <CheckBoxWithLabel
          label="Don't show this message again"
          isChecked={dontShowPopup}
          onCheckListener={() => setDontShowPopup(!dontShowPopup)}
        />
      </View>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  coins: { width: 25, height: 20 },
  cheer: { marginBottom: Theme.SPACE_SMALL, color: Theme.DARK_TXT_COLOR },
});
