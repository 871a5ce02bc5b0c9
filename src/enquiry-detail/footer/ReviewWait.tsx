import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock, useTimers } from '@/services/clock';
import { instantOf } from '@/services/dates/accountClock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { openUrl } from '@/services/links/InAppBrowser';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { Fonts, Icon, Theme } from '@/theme';
import { Button, Divider, TextBolder } from '@/widgets';
import { StepColumn, StepText } from '../next-step/stepParts';
import type { EnquiryDetail } from '../records/EnquiryDetail';

const WAIT_SECONDS = 3600;
const ASK_AGAIN_AFTER = 5000;

type Props = {
  detail: EnquiryDetail;
  /** Reloads the detail. Called from the hour's end on, until the server, whose clock may lag, ends the wait. */
  onHourOver: () => unknown;
};

/** A provider with too few reviews waits out an enquiry's first hour. */
export function ReviewWait({ detail, onHourOver }: Props) {
  const { reviewRequiredNumber: reviews, buttonUrl, seekerName = 'the student' } = detail;
  const seconds = useSecondsLeft(detail.enquiryCreated);
  useReloadAfterWait(seconds <= 0, onHourOver);

  return (
    <StepColumn>
      <StepText>
        Get <TextBolder>{`${reviews ?? ''} more review${reviews === 1 ? '' : 's'}`.trim()}</TextBolder> on
        your profile to respond to student enquiries instantly.
      </StepText>
      {buttonUrl ? <Button onPress={() => openUrl(buttonUrl)}>Get Student Reviews</Button> : null}
      <View style={styles.row}>
        <Divider style={styles.rule} />
        <StepText style={styles.or}>{' OR '}</StepText>
        <Divider style={styles.rule} />
      </View>
      <StepText style={styles.bold}>Wait upto 60 mins to contact student enquiries.</StepText>
      {seconds > 0 && seconds < WAIT_SECONDS ? (
        <View role="timer" style={styles.row}>
          <Icon name="timer" size={18} color={Theme.ORANGE_COLOR} />
          <StepText style={styles.time}>
            {` Contact ${seekerName} in ${twoDigits(seconds / 60)} min ${twoDigits(seconds % 60)} sec.`}
          </StepText>
        </View>
      ) : null}
    </StepColumn>
  );
}

function useSecondsLeft(created: EnquiryDetail['enquiryCreated']) {
  const [now, setNow] = useState(clock.now);
  const timers = useTimers();
  const createdAt = instantOf(created ?? '').getTime();
  // Rounded up: at 0 the hour must really be over.
  const seconds = Math.ceil((createdAt - now) / 1000 + WAIT_SECONDS);
  const isRunning = seconds > 0;
  useEffect(
    () => (isRunning ? timers.every(1000, () => setNow(clock.now())) : undefined),
    [timers, isRunning],
  );
  return seconds;
}

function useReloadAfterWait(isOver: boolean, reload: () => unknown) {
  const timers = useTimers();
  const isInFront = useIsInFront();
  const isAsking = useRef(false);
  const hasWaited = useRef(false);

  // One question at a time: a newer one would discard the answer of a slow server.
  const ask = useStableCallback(async () => {
    if (isAsking.current || !isInFront()) return;
    isAsking.current = true;
    await reload();
    isAsking.current = false;
  });

  useEffect(() => {
    if (isOver && hasWaited.current) void ask();
    hasWaited.current = !isOver;
    return isOver ? timers.every(ASK_AGAIN_AFTER, ask) : undefined;
  }, [timers, ask, isOver]);
}

const twoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0');

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Theme.SPACE_SMALL },
  rule: { width: 48, alignSelf: 'center' },
  or: { color: Theme.TEXT_LIGHT_COLOR },
  bold: { fontFamily: Fonts.medium },
  time: { flexShrink: 1, textAlign: 'left', fontVariant: ['tabular-nums'] },
});
