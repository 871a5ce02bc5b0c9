import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { tellFailure } from '@/services/network/RequestError';
import { Theme } from '@/theme';
import {
  Button,
  DetailItem,
  FormFooter,
  Input,
  LinkText,
  Switch,
  Text,
  TextBolder,
  useScrollIntoView,
} from '@/widgets';
import { type BoostDetails, disableBoost, saveBoost } from '../api';
import { BoostSavedPopup } from './BoostSavedPopup';
import { buyCoins } from './boostGates';
import { areCoinsValid, coinsIn, isLastDayValid, storedDateText } from './boostRules';
import { EndDateField } from './EndDateField';
import { SpendingAdvice } from './SpendingAdvice';

const SWITCH_LABEL = 'Activate Paid Vel Score boost';

/** A reload of `details` brings the new balance, and leaves what was typed. */
export function BoostForm({ details }: { details: BoostDetails }) {
  const { providerInstance, coinToScore, userCoinBalance = Infinity } = details;
  const [isOn, setOn] = useState(details.boostEnable === true);
  const [typedCoins, setTypedCoins] = useState<string>();
  const [dateText, setDateText] = useState(storedDateText(details.boostExpiryDate));
  const [verdict, setVerdict] = useState<'invalid' | 'saved'>();
  const [isAdviceOpen, setAdviceOpen] = useState(false);
  const coinPart = useRef<View>(null);
  const dayPart = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  const coinText = typedCoins ?? String(details.boostCoins ?? 0);

  const [switchOff, isSwitchingOff] = useSubmitOnce(
    async () => {
      setOn(false);
      await disableBoost(providerInstance);
    },
    (error) => {
      setOn(true);
      tellFailure(error);
    },
  );

  const [save, isSaving] = useSubmitOnce(async () => {
    const failing = areCoinsValid(coinText) ? !isLastDayValid(dateText) && dayPart : coinPart;
    setVerdict(failing ? 'invalid' : undefined);
    if (failing) return scrollIntoView(failing.current);
    await saveBoost(providerInstance, coinText, dateText);
    setVerdict('saved');
  });

  return (
    <View style={styles.form}>
      <View style={styles.switchLine}>
        <TextBolder variant="lead" style={styles.switchLabel}>
          {SWITCH_LABEL}
        </TextBolder>
        <Switch
          controlled
          label={SWITCH_LABEL}
          value={isOn}
          disabled={isSwitchingOff || isSaving}
          onValueChange={(turnsOn) => (turnsOn ? setOn(true) : switchOff())}
        />
      </View>
      {isOn && (
        <>
          <View ref={coinPart}>
            <Input
              label="Coins you wish to spend per day"
              keyboardType="number-pad"
              value={coinText}
              onChangeText={setTypedCoins}
            />
            {coinsIn(typedCoins ?? '') > userCoinBalance ? (
              <Text role="alert" variant="body" tone="error" style={styles.warning}>
                Not enough coin balance to activate Vel Score Boost
                <LinkText inline onPress={buyCoins}>
                  {' Buy Coins Now!'}
                </LinkText>
              </Text>
            ) : (
              <LinkText onPress={() => setAdviceOpen(true)}>How much should I spend?</LinkText>
            )}
          </View>
          <DetailItem label="Vel Score Boost">
            {coinToScore ? `${coinToScore * coinsIn(coinText)} each day` : null}
          </DetailItem>
          <View ref={dayPart}>
            <EndDateField value={dateText} onChange={setDateText} />
          </View>
          <Text variant="caption" tone="muted">
            Note: You could lose ranking if another Tutor gets higher Vel Score.
          </Text>
          <FormFooter>
            {verdict === 'invalid' && (
              <Text role="alert" variant="note" tone="error">
                Please enter valid date and coins
              </Text>
            )}
            <Button isSubmitting={isSaving} onPress={save}>
              Save
            </Button>
          </FormFooter>
        </>
      )}
      <SpendingAdvice details={details} visible={isAdviceOpen} onClose={() => setAdviceOpen(false)} />
      <BoostSavedPopup visible={verdict === 'saved'} onClose={() => setVerdict(undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: Theme.SPACE_LARGE, padding: Theme.SPACE_XLARGE },
  switchLine: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_LARGE },
  switchLabel: { flex: 1 },
  warning: { marginTop: Theme.SPACE_MEDIUM },
});
