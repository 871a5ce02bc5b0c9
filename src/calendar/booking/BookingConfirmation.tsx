import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadUserDetails } from '@/services/account/api';
import { formatDate } from '@/services/dates/DateUtils';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import type { RouteParams } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { showToast } from '@/services/showToast';
import { Pictures, Theme } from '@/theme';
import {
  Button,
  CheckBox,
  FormFooter,
  FormPage,
  PaymentNotice,
  RemoteImage,
  Text,
  TextBolder,
} from '@/widgets';
import { dayOfSlot, scheduleDemo } from './api';
import type { SelectedSlot } from './slotFit';

type Props = { slot: SelectedSlot; demo: RouteParams['SlotSelectionScreen'] };

export function BookingConfirmation({ slot, demo }: Props) {
  const { coinsNeededToBookDemo, coinBalance } = demo.enquiryHeader;
  const price = coinsNeededToBookDemo ?? undefined;
  // The provider comes back here from buying coins.
  const { data: account } = useNews(useLoaded(loadUserDetails), 'account news');
  const balance = account?.coins ?? coinBalance ?? 0;

  return (
    <FormPage>
      <View style={styles.slot}>
        <TextBolder role="heading" variant="subtitle">
          Demo Slot Selected
        </TextBolder>
        <Text variant="lead">{formatDate(dayOfSlot(slot), 'dddd, DD MMM YYYY')}</Text>
        <Text variant="lead">{`${slot.startTime} - ${slot.endTime}`}</Text>
      </View>
      {price !== undefined && balance < price ? (
        <TooFewCoins price={price} />
      ) : (
        <Booking slot={slot} demo={demo} price={price} />
      )}
    </FormPage>
  );
}

function Booking({ slot, demo, price }: Props & { price: number | undefined }) {
  const close = useCloseScreen();
  const [isDiscussed, setDiscussed] = useState(false);
  const [error, setError] = useState('');

  const [confirm, isSaving] = useSubmitOnce(async () => {
    if (!isDiscussed) return setError('Please select "I have discussed.." checkbox');
    await scheduleDemo(demo, slot);
    const date = formatDate(dayOfSlot(slot), 'ddd, DD MMM YYYY');
    close();
    showToast(demo.isReschedule ? `Class rescheduled on ${date}` : `Class scheduled on ${date}`);
    demo.refreshEnquiry?.();
  }, useTellRefusalBy(setError));

  return (
    <>
      <CheckBox checked={isDiscussed} onPress={setDiscussed}>
        I have discussed this time with the Student.
      </CheckBox>
      <FormFooter>
        {error ? (
          <TextBolder role="alert" variant="body" tone="error">
            {error}
          </TextBolder>
        ) : null}
        <Button isSubmitting={isSaving} onPress={confirm}>
          Confirm Booking
        </Button>
        {price === undefined ? null : (
          <View style={styles.price}>
            <RemoteImage source={Pictures.coins_enq} resizeMode="contain" style={styles.coin} />
            <Text variant="note" tone="muted">{` ${price} Coins will be deducted.`}</Text>
          </View>
        )}
      </FormFooter>
    </>
  );
}

function TooFewCoins({ price }: { price: number }) {
  return (
    <View>
      <TextBolder role="alert" variant="body" tone="error">
        Insufficient Coins balance.
      </TextBolder>
      <Text role="alert" variant="body" tone="error">
        {`You require a minimum of ${price} coins before you can schedule this Demo. Buy coins below to continue.`}
      </Text>
      <FormFooter>
        <PaymentNotice />
        <Button onPress={() => navigate('BuyMoreCoinsPage', { isCoinsPage: true })}>Buy Coins</Button>
      </FormFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  slot: {
    gap: Theme.SPACE_SMALL,
    padding: Theme.SPACE_XLARGE,
    borderRadius: 10,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  price: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2 },
  coin: { width: 18, height: 18 },
});
