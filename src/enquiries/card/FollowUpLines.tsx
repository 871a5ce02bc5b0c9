import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useWatched } from '@/platform/common/signal';
import { accountZone } from '@/services/dates/accountClock';
import type { DateValue } from '@/services/dates/DateUtils';
import { AppIcon, Fonts, Icon, Palette, Pictures, Theme } from '@/theme';
import { layout, Text } from '@/widgets';
import type { EnquiryListItem } from '../api';
import { type CardVariant, type DemoLineMark, demoLineOf, demoTimeOf, isDemoTag } from './cardFacts';

type Props = { item: EnquiryListItem; variant: CardVariant; isInternationalTutor?: boolean };

/** The last lines of a card: where things stand with this student. */
export function FollowUpLines({ item, variant, isInternationalTutor }: Props) {
  useWatched(accountZone);
  const demo = demoLineOf(item, variant, isInternationalTutor);
  const status = variant.demoStatusLine && DEMO_STATUSES.get(item.demoStatus ?? '');
  return (
    <>
      {variant.budgetLine && item.enquiryStatus === 'BUDGET_EXCEEDED' && (
        <Text numberOfLines={1} variant="note" style={styles.budget}>
          {item.autoLimitExceeded}
        </Text>
      )}
      {demo && (
        <MarkedLine
          mark={demo.mark && DEMO_MARKS[demo.mark]}
          text={demo.text}
          isOneLine={!demo.isDated}
          isQuiet={!item.isUnread && (!demo.isDated || variant.demoLine === 'demoOnly')}
        />
      )}
      {status && <MarkedLine {...status} />}
      {variant.convertedLine && item.isStudentConvertedForNeed ? (
        <MarkedLine mark={CONVERTED_MARK} text="Student has started classes with another tutor" />
      ) : null}
    </>
  );
}

/** When a demo is or was, for an enquiry's own pages. A tag that is no state of a demo is left out. */
export function DemoTimeLine({ tag = '', demoTime }: { tag?: string; demoTime: DateValue }) {
  useWatched(accountZone);
  const { mark, text } = demoTimeOf(isDemoTag(tag) ? tag : '', demoTime);
  return <MarkedLine mark={mark && DEMO_MARKS[mark]} text={text} isLarge />;
}

type MarkedLineProps = {
  mark?: ReactElement;
  text: string;
  isOneLine?: boolean;
  isQuiet?: boolean;
  isLarge?: boolean;
};

function MarkedLine({ mark, text, isOneLine, isQuiet, isLarge }: MarkedLineProps) {
  return (
    <View style={styles.line}>
      {mark && <View style={styles.mark}>{mark}</View>}
      <Text
        numberOfLines={isOneLine ? 1 : undefined}
        variant={isLarge ? 'body' : 'caption'}
        style={[layout.fill, isQuiet ? styles.quiet : styles.loud]}
      >
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 4 },
  mark: { width: 15, height: 18, alignItems: 'center', justifyContent: 'center' },
  loud: { fontFamily: Fonts.medium },
  quiet: { color: Theme.MEDIUM_TXT_COLOR },
  budget: { marginTop: 4, lineHeight: 18, color: Theme.RED_TEXT },
  converted: { width: 15, height: 15 },
  dot: {
    position: 'absolute',
    top: -1,
    right: -2,
    width: 7,
    height: 7,
    borderRadius: 4,
    backgroundColor: Theme.ORANGE_COLOR,
  },
});

const DEMO_MARKS: Record<DemoLineMark, ReactElement> = {
  message: (
    <View role="img" aria-label="New message">
      <Icon name="comment" size={15} color={Theme.MEDIUM_TXT_COLOR} />
      <View style={styles.dot} />
    </View>
  ),
  clock: <AppIcon name="clock" size={14} color={Theme.MEDIUM_TXT_COLOR} />,
  tick: <Icon name="check-circle-filled" size={15} color={Palette.attended} />,
  cross: <Icon name="close-circle-filled" size={15} color={Palette.missed} />,
  rupee: <Icon name="rupee" size={14} color={Theme.MEDIUM_TXT_COLOR} />,
};

const DEMO_STATUSES = new Map([
  [
    'DEMO_YET_TO_BE_ACCEPTED',
    { mark: <Icon name="hourglass" size={15} color={Palette.waiting} />, text: 'Demo yet to be accepted' },
  ],
  [
    'DEMO_ACCEPTED',
    { mark: <Icon name="check" size={18} color={Theme.PRIMARY_COLOR} />, text: 'Demo Accepted' },
  ],
]);

const CONVERTED_MARK = (
  <Image source={Pictures.studentAlreadyStarted} resizeMode="contain" style={styles.converted} />
);
