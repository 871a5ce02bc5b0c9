import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { type EnquiryRecords, StepText } from '@/enquiry-detail';
import { secondsUntil } from '@/services/dates/accountClock';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Pictures, Theme } from '@/theme';
import { Button, LinkText, layout, Text, TextBolder, Touchable } from '@/widgets';
import { CountdownTimer } from '@/widgets/countdown/CountdownTimer';
import { openVideo } from '@/widgets/video/openVideo';
import { reducedPriceOf } from '../details/priceRules';
import { awaitsAcceptance } from './nextSteps';
import type { StepProps } from './stepProps';

export function AcceptDemo(props: StepProps) {
  const deadline = props.detail.demoAcceptTimeLimit;
  return (
    <>
      <StepText>Time left to accept</StepText>
      <Countdown key={deadline} to={deadline} />
      <Button onPress={props.onAcceptDemo}>Accept this Demo</Button>
      <DemoLinks {...props} wayOut="Reject this Demo" />
      <DemoTips />
    </>
  );
}

export function AttendDemo(props: StepProps) {
  const { trialClass } = props.detail;
  const start = trialClass?.demoTime ?? props.header.demoTime;
  const [reachedStart, setReachedStart] = useState<typeof start>();
  const launch = () => navigate('ZoomClassLauncher', { liveClassId: trialClass?.liveClassId });
  return (
    <>
      {reachedStart === start || (secondsUntil(start) ?? 0) <= 0 ? (
        <Button onPress={launch}>Launch Class</Button>
      ) : (
        <>
          <StepText>Your Class starts in</StepText>
          <Countdown key={start} to={start} onFinish={() => setReachedStart(start)} />
          <DemoLinks {...props} wayOut="Cancel this Demo" />
        </>
      )}
      <DemoTips />
    </>
  );
}

function Countdown({ to, onFinish }: { to: string | number | undefined; onFinish?: () => void }) {
  return (
    <CountdownTimer
      until={secondsUntil(to)}
      size={20}
      digitBgColor={Theme.BLUE_BACKGROUND}
      digitTxtColor={Theme.DARK_TXT_COLOR}
      timeTxtColor={Theme.MEDIUM_TXT_COLOR}
      onFinish={onFinish}
      style={styles.countdown}
    />
  );
}

function DemoLinks({ header, detail, wayOut }: EnquiryRecords & { wayOut: string }) {
  function goToRejectDemoScreen() {
    navigate('RejectDemo', {
      enquiryItem: header,
      cannotRejectDemo: header.isDemoPaid,
      enquiryId: header.enqId,
      coinsDeducted: reducedPriceOf(detail) ?? detail.coinsCount,
      isUnderTrainingModeEnquiry: awaitsAcceptance(detail),
    });
  }
  return (
    <View style={styles.links}>
      <LinkText onPress={goToRejectDemoScreen}>{wayOut}</LinkText>
      <Touchable role="link" onPress={playDemoLesson} style={styles.lesson}>
        <Icon name="play-circle" size={20} color={Theme.SECONDARY_COLOR} />
        <TextBolder variant="body" tone="link" style={layout.shrink}>
          Learn how to manage demos
        </TextBolder>
      </Touchable>
    </View>
  );
}

const playDemoLesson = () => openVideo('howBrivoloWorks/Chapter_3_Lesson_1.mp4');

const DEMO_TIPS = [
  'It is important to not miss or cancel any Demo, as it impacts your ranking on Brivolo. We suggest that you call the Student once before the Demo, to coordinate on specific requirements.',
  'You can reschedule the Demo class, but only after talking to the Student.',
  'Never miss a Demo class, as it would eventually result in your account getting suspended.',
];

function DemoTips() {
  return (
    <View style={styles.tips}>
      <Image source={Pictures.tip_of_day} resizeMode="contain" style={styles.bulb} />
      <View style={styles.tipTexts}>
        {DEMO_TIPS.map((tip) => (
          <Text key={tip} variant="note" tone="muted">
            {tip}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  countdown: { alignSelf: 'center' },
  links: { alignItems: 'center', marginVertical: -Theme.SPACE_MEDIUM },
  lesson: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  tips: {
    flexDirection: 'row',
    gap: 10,
    padding: Theme.SPACE_LARGE,
    borderRadius: 12,
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
  bulb: { width: 28, height: 28 },
  tipTexts: { flex: 1, gap: Theme.SPACE_MEDIUM },
});
