import { StyleSheet, View } from 'react-native';
import {
  type EnquiryHeader,
  type EnquiryRecords,
  LastMessageBubble,
  PhoneLine,
  ResponseCountLink,
} from '@/enquiry-detail';
import { formatDate } from '@/services/dates/DateUtils';
import { Theme } from '@/theme';
import { TextBolder } from '@/widgets';
import { isInContact, MISSED_TAGS } from '../next-step/nextSteps';

type Props = EnquiryRecords & { isChatShown: boolean; onReadMore: () => void; onReply: () => void };

/** Where the enquiry stands, and the last word of its conversation. */
export function StatusLines({ header, detail, isChatShown, onReadMore, onReply }: Props) {
  const isContacted = header.enquiryStatus === 'CONTACTED';
  const isInFollowUp = isInContact(header) || header.isTrialClass;
  const mayWrite = isInFollowUp || header.allowSeekerContact || detail.buttonType === 'SCHEDULE_DEMO';
  const status = statusOf(header);
  return (
    <View style={styles.lines}>
      {status?.includes('Responded') ? (
        <ResponseCountLink header={header} />
      ) : status ? (
        <TextBolder style={styles.status}>{status}</TextBolder>
      ) : null}
      {header.isCallsAllowed === false || !isInFollowUp ? <PhoneLine header={header} /> : null}
      {mayWrite && !isChatShown ? (
        <LastMessageBubble
          header={header}
          isInContact={isContacted}
          onReadMore={onReadMore}
          onReply={onReply}
        />
      ) : null}
    </View>
  );
}

const DAY = 'ddd, DD MMM YYYY';
const DEMO_TAGS = ['Scheduled', 'Attended', 'Absent', ...MISSED_TAGS];

function statusOf({ tag = '', demoTime, proposalSentDate, payDoneDate }: EnquiryHeader) {
  const dated = (label: string, date = '') => (date ? `${label} on ${date}` : label);
  if (tag === 'Payment') return dated('Payment requested', formatDate(proposalSentDate, DAY));
  if (tag === 'Payment Done') return dated('Payment done', payDoneDate);
  return DEMO_TAGS.includes(tag) ? dated(tag, formatDate(demoTime, `${DAY} [at] hh:mma`)) : tag;
}

const styles = StyleSheet.create({
  lines: { marginTop: Theme.SPACE_SMALL },
  status: { marginVertical: 3 },
});
