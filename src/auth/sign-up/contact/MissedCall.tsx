import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OTP_TIMER } from '@/services/account/constants';
import { callNumber } from '@/services/contactApps';
import { inBackground } from '@/services/log';
import { Icon, Theme } from '@/theme';
import { LinkText, layout, Text, TextBolder, Touchable } from '@/widgets';
import { checkMissedCall } from './api';
import type { ContactCheck } from './useContactCheck';
import { VerifyCountdown } from './VerifyCountdown';

const POLL_INTERVAL = 3000;

/** The other way to prove a number: the server is asked again and again whether it has rung. */
export function MissedCall({ check: { user, isOver, goToEnrollPage } }: { check: ContactCheck }) {
  const [hasRunOut, setRunOut] = useState(false);

  async function verifyPhoneVerified() {
    const reply = await checkMissedCall(user);
    if (reply.result === 'yes') await goToEnrollPage(reply);
  }

  return (
    <View style={styles.block}>
      <Text variant="body" tone="muted">
        Or
      </Text>
      <Text variant="body">Give a Missed call to verify your phone</Text>
      <Touchable
        label={`Call ${user?.missedCallNo ?? ''}`}
        onPress={() => callNumber(user?.missedCallNo)}
        style={styles.number}
      >
        <Icon name="phone-filled" size={22} color={Theme.SECONDARY_COLOR} />
        <TextBolder variant="figure" tone="link" maxFontSizeMultiplier={1.4}>
          {user?.missedCallNo}
        </TextBolder>
      </Touchable>
      {hasRunOut ? (
        <>
          <Text role="alert" variant="note" style={layout.centred}>
            <TextBolder variant="note" tone="error">
              Sorry!
            </TextBolder>{' '}
            We could not verify your Phone Number.
          </Text>
          <LinkText onPress={() => setRunOut(false)}>Please Try again »</LinkText>
        </>
      ) : null}
      {hasRunOut || isOver ? null : (
        <Text variant="note" tone="muted" style={layout.centred}>
          Please verify your number within{' '}
          <VerifyCountdown
            until={OTP_TIMER.timerDuration}
            onFinish={() => setRunOut(true)}
            customAction={() => inBackground(verifyPhoneVerified(), 'Asking about the missed call')}
            customDuration={POLL_INTERVAL}
          />{' '}
          seconds
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  number: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XXLARGE,
    borderRadius: 8,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
});
