import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { StyleSheet, View } from 'react-native';
import type { EnquiryCounts } from '@/services/account/enquiryCounts';
import { useAccount } from '@/services/account/storedAccount';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { LinkText, NoticeStrip } from '@/widgets';
import { EnquiryMenu } from './EnquiryMenu';
import { TabButtons } from './TabButtons';
import { unreadCountOf } from './tabSets';
import { useTabCounts } from './useTabCounts';

type Props = Pick<MaterialTopTabBarProps, 'state' | 'navigation'> & { showMenuOptionForNew: boolean };

export function EnquiryTabBar({ state, navigation, showMenuOptionForNew }: Props) {
  const counts = useTabCounts();
  const { isTransactionTutor } = useAccount();
  return (
    <View>
      <View style={styles.row}>
        <TabButtons
          state={state}
          navigation={navigation}
          unreadCountOf={(tab) => unreadCountOf(tab, counts.data)}
        />
        <EnquiryMenu counts={counts} offersClosed={!showMenuOptionForNew} />
      </View>
      {!isTransactionTutor && <PartnershipBanner {...counts.data} />}
    </View>
  );
}

/** For a provider whose subject is moving to the partnership programme. */
function PartnershipBanner({ assuredTopic, isAssuredTopicFullyMigrated }: EnquiryCounts['data']) {
  if (!assuredTopic) return null;
  return (
    <NoticeStrip kind="account" closable style={styles.notice}>
      {isAssuredTopicFullyMigrated
        ? `${assuredTopic} is now open for Tutor Partnership program. Be an early adopter.`
        : `To receive ${assuredTopic} enquiries for Online Classes, your account needs to be migrated to Brivolo Tutor Partnership.`}{' '}
      <LinkText inline onPress={() => navigate('HowBrivoloPartnership', { fromDashboard: true })}>
        Learn More.
      </LinkText>
    </NoticeStrip>
  );
}

const styles = StyleSheet.create({
  notice: { marginHorizontal: Theme.SPACE_MEDIUM, marginBottom: Theme.SPACE_MEDIUM },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: Theme.SPACE_MEDIUM },
});
