import { StyleSheet } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';
import { ArticleLink, LinkText, NoticeStrip, Text } from '@/widgets';
import type { PastActivities } from './api';

export function StorageNotice({
  autoDeleteRegularRecordings,
  deleteRegularRecordingsDuration: months,
}: PastActivities) {
  if (!autoDeleteRegularRecordings || !months) return null;
  return (
    <NoticeStrip kind="hint" style={styles.notice}>
      {`Class Recordings are only available for the last ${months} months. If you require a recording beyond ${months} months, please change under `}
      <LinkText inline onPress={() => navigate('ManageStorage')}>
        Manage Storage
      </LinkText>
    </NoticeStrip>
  );
}

export function PolicyFooter() {
  return (
    <Text variant="caption" tone="muted" style={styles.footer}>
      All paid classes must be scheduled as per the{' '}
      <ArticleLink url={settings.PAID_CLASS_POLICY_ARTICLE}>Brivolo Policy for Paid Classes</ArticleLink>
      .The same policy is used when accounting for hours paid by the Student.
    </Text>
  );
}

const styles = StyleSheet.create({
  notice: { marginTop: Theme.SPACE_MEDIUM, marginHorizontal: Theme.SPACE_MEDIUM },
  footer: { padding: Theme.SPACE_XLARGE },
});
