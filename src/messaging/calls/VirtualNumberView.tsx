import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { Icon, Pictures, Theme } from '@/theme';
import { IconButton, InfoPopover, PopupCard, Spinner, Text, TextBolder, Touchable } from '@/widgets';
import { loadVirtualNumber } from './api';
import { CallHint, DialLink, MobileDataCall, NextSteps, RecordingNote } from './CallBlocks';
import type { VirtualCallPopupProps } from './callPopupProps';
import { callStyles } from './callStyles';

/** The masked number and all that stands under it, in the modal and in the inline card. */
export function VirtualNumberView(props: VirtualCallPopupProps) {
  const { pin, newEquiryPage, coinsForCallConnect = 0 } = props;
  return (
    <View style={callStyles.column}>
      <NumberToDial {...props} />
      <NumberLabel pin={pin} plainLabel={newEquiryPage ? 'Virtual number' : 'virtual number'} />
      {coinsForCallConnect > 0 ? <CoinCost coins={coinsForCallConnect} /> : null}
      <RegisteredNumber number={props.callByNumber} />
      <MobileDataCall {...props} />
      <RecordingNote />
      <NextSteps {...props} isShort={newEquiryPage} />
      {pin || !newEquiryPage ? <CallHint {...props} /> : null}
    </View>
  );
}

function NumberToDial({ virtualNumber, pin, ...ids }: VirtualCallPopupProps) {
  const [number, setNumber] = useState(virtualNumber);
  const [refresh, isRefreshing] = useSubmitOnce(async () => {
    const { callMember, enquiryId, messageId, index } = ids;
    // In a group's chat only the link that was pressed tells the student.
    const student = callMember ? { callMember, enquiryId } : { enquiryId, messageId, index };
    setNumber((await loadVirtualNumber({ ...student, refresh: true })).virtualNumber);
  });

  return (
    <View style={[callStyles.action, styles.wraps]}>
      {isRefreshing ? (
        <Spinner size={24} />
      ) : number ? (
        <>
          <DialLink number={number} pin={pin} />
          {pin ? null : <IconButton icon="refresh" label="Get another number" size={20} onPress={refresh} />}
        </>
      ) : (
        <Text role="alert" variant="body" style={styles.error}>
          Error displaying number.
        </Text>
      )}
    </View>
  );
}

function NumberLabel({ pin, plainLabel }: { pin?: string; plainLabel: string }) {
  const label = pin ? `Student PIN: ${pin}` : plainLabel;
  const explanation = pin
    ? {
        text: 'After you dial the phone number, enter this unique Student PIN. Student will see your Permanent Virtual Number as the caller ID, and they can save the same on their phone.',
      }
    : {
        text: "Call is connected through an intermediate Brivolo number. You can't send Whatsapp or SMS to this number.",
        link: { label: 'Learn More', onPress: () => void openDirectLink(settings.VIRTUAL_CALL_ARTICLE) },
      };
  return (
    <InfoPopover label={label} icon="help" {...explanation}>
      <Text style={callStyles.greyLabel}>{label}</Text>
    </InfoPopover>
  );
}

function CoinCost({ coins }: { coins: number }) {
  const [isExplained, setExplained] = useState(false);
  const cost = (
    <>
      <Image source={Pictures.coins_icon_full} style={styles.coin} resizeMode="contain" />
      <TextBolder style={callStyles.label}>{`${coins} coins required`}</TextBolder>
    </>
  );
  return (
    <>
      <Touchable style={callStyles.action} onPress={() => setExplained(true)}>
        {cost}
        <Icon name="info" size={18} color={Theme.LIGHT_TXT_COLOR} />
      </Touchable>
      <PopupCard
        visible={isExplained}
        label="Coins for this call"
        closeOnBackdrop={false}
        onClose={() => setExplained(false)}
      >
        <View style={callStyles.action}>{cost}</View>
        <Text style={callStyles.sentence}>Coins will be deducted as soon as the Call gets connected.</Text>
      </PopupCard>
    </>
  );
}

function RegisteredNumber({ number }: { number?: string }) {
  const [isRevealed, setRevealed] = useState(false);
  return (
    <>
      <Text style={[callStyles.note, styles.aboveReveal]}>
        Your Call will only connect when you call from your registered number
      </Text>
      {number ? (
        <Touchable
          label={isRevealed ? undefined : 'View your registered number'}
          style={styles.reveal}
          onPress={() => setRevealed(true)}
        >
          {isRevealed ? (
            <TextBolder style={callStyles.label}>{`(${number})`}</TextBolder>
          ) : (
            <>
              <TextBolder style={callStyles.label}>(</TextBolder>
              <Icon name="eye" size={16} color={Theme.DARK_TXT_COLOR} />
              <TextBolder style={callStyles.label}> view)</TextBolder>
            </>
          )}
        </Touchable>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  wraps: { maxWidth: '100%', flexWrap: 'wrap' },
  error: { color: Theme.RED_TEXT },
  coin: { width: 20, height: 20 },
  aboveReveal: { marginBottom: 0 },
  reveal: { minHeight: 44, marginTop: -8, flexDirection: 'row', alignItems: 'center' },
});
