import { StyleSheet, View } from 'react-native';
import { openCalendarTab } from '@/calendar';
import { secondsUntil } from '@/services/dates/accountClock';
import { Theme } from '@/theme';
import { Button, FormFooter, LinkText, layout, Text, TextBolder } from '@/widgets';
import { CountdownTimer } from '@/widgets/countdown/CountdownTimer';
import type { LiveClassDetails } from './api';

type Props = { code: string | undefined; details: LiveClassDetails; isJoining: boolean; onJoin: () => void };

/** What the provider came for stays in sight at the foot of the page, however many students there are. */
export function LaunchSection({ code = 'SHOW_TIMER', details, isJoining, onJoin }: Props) {
  const secondsLeft = secondsUntil(details.startTime) ?? 0;
  const countsDown = code === 'SHOW_TIMER_AND_JOIN_BUTTON' || (code === 'SHOW_TIMER' && secondsLeft > 0);
  return (
    <FormFooter>
      <View style={styles.section}>
        {countsDown ? <TextBolder variant="lead">Live Class will begin in</TextBolder> : null}
        {countsDown && secondsLeft > 0 ? (
          <CountdownTimer
            key={details.startTime}
            until={secondsLeft}
            size={20}
            digitBgColor={Theme.LIGHT_GREY_COLOR}
            digitTxtColor={Theme.DARK_TXT_COLOR}
            timeTxtColor={Theme.MEDIUM_TXT_COLOR}
          />
        ) : null}
        {code === 'SHOW_JOIN_BUTTON' ? (
          <TextBolder variant="lead">Class is scheduled to start now</TextBolder>
        ) : null}
        {code === 'SHOW_JOIN_BUTTON' || code === 'SHOW_TIMER_AND_JOIN_BUTTON' ? (
          <Button onPress={onJoin} isSubmitting={isJoining} containerStyle={styles.join}>
            Join Class
          </Button>
        ) : null}
        {code === 'SHOW_CLASS_ENDED' ? <Ended /> : null}
        <Footnote code={code} details={details} />
      </View>
    </FormFooter>
  );
}

function Ended() {
  return (
    <>
      <TextBolder variant="subtitle">This class has ended</TextBolder>
      <Text variant="body" tone="muted">
        Please schedule another class
      </Text>
      <LinkText onPress={openCalendarTab}>Schedule Class</LinkText>
    </>
  );
}

function Footnote({ code, details }: Pick<Props, 'code' | 'details'>) {
  if (!details.attendeeList?.length) {
    return <Note tone="error">This class can't be launched as there are no students registered</Note>;
  }
  if (code === 'SHOW_CLASS_ENDED') return null;
  if (code === 'CLASS_CANCELLED') return <TextBolder variant="subtitle">This class is cancelled.</TextBolder>;
  if (code === 'SHOW_TIMER')
    return <Note>You will be able to join the class when less than 5 minutes remain.</Note>;
  return (
    <>
      <Note>
        {details.isTrialClass
          ? 'This class will get auto-recorded to ensure quality and to prevent policy violation.'
          : 'This class will get auto-recorded to allow students to revise the concepts covered.'}
      </Note>
      <Text variant="caption" tone="faint" style={layout.centred}>
        {`Your class will automatically end at ${details.endTimeAfter20Min ?? ''}`}
      </Text>
    </>
  );
}

function Note({ tone = 'muted', children }: { tone?: 'muted' | 'error'; children: string }) {
  return (
    <Text variant="note" tone={tone} style={layout.centred}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  section: { alignItems: 'center', gap: Theme.SPACE_SMALL },
  join: { alignSelf: 'stretch', marginVertical: Theme.SPACE_SMALL },
});
