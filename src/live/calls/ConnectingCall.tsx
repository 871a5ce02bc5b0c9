import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWatched } from '@/platform/common/signal';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackStep, useCloseScreen, useOnLeave } from '@/services/navigation/screenHooks';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { useChanged } from '@/services/store/hooks';
import { Icon, Theme } from '@/theme';
import { AppModal, ConfirmationCard, layout, PersonAvatar, Text, TextBolder, Touchable } from '@/widgets';
import { SdkErrorView } from '../meeting/SdkErrorView';
import { type CallPhase, InstantCall } from './InstantCall';

const CANCEL_QUESTION = 'Are you sure you want to cancel this call?';

const STATUS_TEXTS: Record<CallPhase, string> = {
  ringing: 'Connecting your call',
  connecting: 'Connecting your call',
  rejected: 'Your call was rejected',
  unanswered: 'Your call was not answered',
  nobodyToCall: SOMETHING_WENT_WRONG,
};

export function ConnectingCall({ params }: ScreenProps<'ConnectingCall'>) {
  const incoming = params.data;
  const outgoing = incoming ? undefined : params;
  const close = useCloseScreen();
  const [call] = useState(() => new InstantCall(close));
  const { phase, secondsLeft } = useWatched(call);
  const [asksToCancel, setAsksToCancel] = useState(false);

  // Once: a call that starts the app is reported twice, and the second report only renews the parameters.
  const start = useStableCallback(() =>
    incoming ? call.take(incoming) : outgoing && call.callOut(outgoing),
  );
  useEffect(() => void start(), [start]);
  useChanged('refreshCallStatus', call.hear);
  useOnLeave(call.leave);
  useBackStep(() => setAsksToCancel(true));

  const name = incoming?.notificationTitle ?? outgoing?.providerName;
  const hasEnded = phase !== 'ringing' && phase !== 'connecting';
  return (
    <View style={layout.fill}>
      <View style={styles.middle}>
        <View style={styles.halo}>
          <PersonAvatar
            name={name}
            imageUrl={incoming?.memberPhotoURL ?? outgoing?.toMemberPhotoURL}
            size={60}
          />
        </View>
        <TextBolder role="heading" variant="headline" style={layout.centred}>
          {name}
        </TextBolder>
        <Text role="status" variant="subtitle" tone="muted" style={layout.centred}>
          {incoming ? 'Please wait while we are connecting your call' : STATUS_TEXTS[phase]}
        </Text>
        <View style={styles.wait}>
          {outgoing && !hasEnded && secondsLeft > 1 ? (
            <>
              <Text variant="body" tone="muted">
                Please wait for
              </Text>
              <TextBolder role="timer" variant="title">{`${secondsLeft} secs`}</TextBolder>
            </>
          ) : null}
        </View>
      </View>
      {outgoing ? (
        <Touchable onPress={call.end} style={styles.bar}>
          {hasEnded ? null : <Icon name="phone-off" size={22} color={Theme.WHITE_COLOR} />}
          <TextBolder variant="subtitle" tone="white">
            {hasEnded ? 'Okay' : 'End Call'}
          </TextBolder>
        </Touchable>
      ) : null}
      <SdkErrorView onRetry={call.connect} />
      {/* Not `confirm`: the question must go with the screen when the call connects under it. */}
      <AppModal visible={asksToCancel} label={CANCEL_QUESTION} onClose={() => setAsksToCancel(false)}>
        <ConfirmationCard
          title={CANCEL_QUESTION}
          positiveButtonText="Yes"
          negetiveButtonText="Cancel"
          actionOfPositiveButton={call.end}
          actionOfNegetiveButton={() => setAsksToCancel(false)}
        />
      </AppModal>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_XXLARGE,
  },
  halo: {
    padding: 18,
    marginBottom: Theme.SPACE_MEDIUM,
    borderRadius: 48,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  wait: { minHeight: 72, alignItems: 'center', justifyContent: 'flex-end' },
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.SPACE_MEDIUM,
    backgroundColor: Theme.NEGETIVE_COLOR,
  },
});
