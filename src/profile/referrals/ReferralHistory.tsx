import { FlatList, StyleSheet, View } from 'react-native';
import { DateUtils } from '@/services/dates/DateUtils';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { LoadFrame, Text, TextBolder } from '@/widgets';
import { loadReferralHistory, type ReferralHistoryItem } from './api';
import { referralStyles } from './referralParts';
import { historyDetails, signedRupees } from './referralTexts';

export function ReferralHistory() {
  useHeader({ title: 'Referral History' });
  const { data: referrals, status, message, reload } = useLoaded(loadReferralHistory);
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <FlatList data={referrals} renderItem={({ item }) => <HistoryRow entry={item} />} />
    </LoadFrame>
  );
}

function HistoryRow({ entry }: { entry: ReferralHistoryItem }) {
  const details = historyDetails(entry).join('\n');
  return (
    <View style={referralStyles.listRow}>
      <CalendarLeaf date={DateUtils.getDatefromString(entry.created)} />
      <View style={referralStyles.sides}>
        <View style={referralStyles.texts}>
          {entry.message ? <TextBolder variant="body">{entry.message}</TextBolder> : null}
          {details ? (
            <Text variant="note" tone="muted">
              {details}
            </Text>
          ) : null}
        </View>
        <TextBolder variant="lead" style={referralStyles.amount}>
          {signedRupees(entry.amount)}
        </TextBolder>
      </View>
    </View>
  );
}

function CalendarLeaf({ date }: { date: Date }) {
  if (Number.isNaN(date.getTime())) return <View style={styles.leaf} />;
  return (
    <View style={styles.leaf}>
      <View style={styles.rings} />
      <View style={styles.day}>
        <TextBolder variant="subtitle">{date.getDate()}</TextBolder>
      </View>
      <Text variant="tag" tone="muted">
        {`${date.toLocaleDateString(undefined, { month: 'short' })} ${date.getFullYear()}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  leaf: { minWidth: 48, alignItems: 'center' },
  rings: { width: 18, height: 5, borderLeftWidth: 2, borderRightWidth: 2, borderColor: Theme.BORDER_COLOR },
  day: {
    minWidth: 34,
    alignItems: 'center',
    marginBottom: 2,
    paddingVertical: 3,
    borderWidth: 1.5,
    borderRadius: Theme.BORDER_RADIUS,
    borderColor: Theme.BORDER_COLOR,
  },
});
