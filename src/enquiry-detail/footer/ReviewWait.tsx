import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock, useTimers } from '@/services/clock';
import { DateUtils } from '@/services/dates/DateUtils';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { openUrl } from '@/services/links/InAppBrowser';
import { Fonts, Icon, Theme } from '@/theme';
import { Button, Divider, TextBolder } from '@/widgets';
import { StepColumn, StepText } from '../next-step/stepParts';
import type { EnquiryDetail } from '../records/EnquiryDetail';

const WAIT_SECONDS = 3600;
const ASK_AGAIN_AFTER = 5000;

type Props = {
  detail: EnquiryDetail;
  /** Reloads the detail. Called when the countdown reaches its end. */
  onHourOver: () => unknown;
  /** Goes on calling it for as long as the server, whose clock may lag, still says "REVIEW". */
  keepsAsking?: boolean;
};

/** A provider with too few reviews waits out an enquiry's first hour. */
export function ReviewWait({ detail, onHourOver, keepsAsking }: Props) {
  const { reviewRequiredNumber: reviews, buttonUrl, seekerName = 'the student' } = detail;
  const seconds = useSecondsLeft(detail.enquiryCreated);
  useReloadAfterWait(seconds <= 0, onHourOver, keepsAsking);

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
  const createdAt = typeof created === 'number' ? created : DateUtils.getDatefromString(created).getTime();
  const seconds = Math.trunc((createdAt - now) / 1000 + WAIT_SECONDS) || 0;
  const isRunning = seconds > 0;
  useEffect(
    () => (isRunning ? timers.every(1000, () => setNow(clock.now())) : undefined),
    [timers, isRunning],
  );
  return seconds;
}

function useReloadAfterWait(isOver: boolean, reload: () => unknown, keepsAsking = false) {
  const timers = useTimers();
  const ask = useStableCallback(reload);
  const hasWaited = useRef(false);
  useEffect(() => {
    if (isOver && hasWaited.current) ask();
    hasWaited.current = !isOver;
    if (!isOver || !keepsAsking) return;

    // One question at a time: a newer one would discard the answer of a slow server.
    let isAsking = false;
    return timers.every(ASK_AGAIN_AFTER, async () => {
      if (isAsking) return;
      isAsking = true;
      await ask();
      isAsking = false;
    });
  }, [timers, ask, isOver, keepsAsking]);
}

const twoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0');

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Theme.SPACE_SMALL },
  rule: { width: 48, alignSelf: 'center' },
  or: { color: Theme.TEXT_LIGHT_COLOR },
  bold: { fontFamily: Fonts.medium },
  time: { flexShrink: 1, textAlign: 'left', fontVariant: ['tabular-nums'] },
});
