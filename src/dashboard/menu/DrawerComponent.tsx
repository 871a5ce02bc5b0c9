import { StyleSheet } from 'react-native';
import { appVersionName, isAndroid } from '@/platform/device';
import { loadUserDetails } from '@/services/account/api';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import { useCloseScreen, useOnFocus } from '@/services/navigation/screenHooks';
import { StoreActions, store } from '@/services/store/store';
import { Theme } from '@/theme';
import { FormPage, Text } from '@/widgets';
import { DashboardHeaderBar } from '@/widgets/header/DashboardHeaderBar';
import { FIRST_TAB } from '../home/homeTabs';
import { ProfileSummaryCard } from '../profile-card/ProfileSummaryCard';
import { loadPhoneNumber } from './api';
import { MenuEntry } from './MenuEntry';
import { type MenuFacts, MenuTree } from './MenuTree';
import { OfflineCriticalPopup, OfflinePopup } from './supportPopups';
import { useMenuTap } from './useMenuTap';

/** The account menu as a screen of its own. */
export function DrawerComponent() {
  return <AccountMenu onBack={useCloseScreen()} />;
}

/** The account menu as a tab of home. */
export function AccountTab() {
  return <AccountMenu onBack={() => navigate('Dashboard', { routeName: FIRST_TAB })} />;
}

function AccountMenu({ onBack }: { onBack: () => void }) {
  const account = useAccount();
  const customerCare = useLoaded(loadPhoneNumber);
  const userDetails = useLoaded(loadUserDetails.recent);
  const facts: MenuFacts = {
    ...account,
    isAndroid: isAndroid(),
    enableGoogleChat: userDetails.data?.enableGoogleChat === true,
    phoneNumber: customerCare.data?.customercarePhoneNumber ?? '',
  };
  const { tap, waitingTap, popup, closePopup } = useMenuTap(facts);

  useOnFocus(() => store.dispatch(StoreActions.refreshFreeTutorComponent(true)));

  return (
    <>
      <DashboardHeaderBar title="Account" onBack={account.user?.toShowNewDashboard2 ? onBack : undefined} />
      <FormPage edgeToEdge style={styles.page} contentContainerStyle={styles.list}>
        <ProfileSummaryCard />
        {MenuTree.getNavigationConstantsList(facts).map((item) => (
          <MenuEntry key={item.label} item={item} onTap={tap} waitingTap={waitingTap} />
        ))}
        <Text variant="caption" tone="faint" style={styles.version}>
          App Version {appVersionName().split('-prod')[0]}
        </Text>
      </FormPage>
      <OfflinePopup visible={popup === 'offline'} onClose={closePopup} />
      <OfflineCriticalPopup visible={popup === 'criticalIssue'} onClose={closePopup} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { borderTopWidth: 1, borderTopColor: Theme.HAIRLINE_COLOR, backgroundColor: Theme.WHITE_COLOR },
  list: { paddingBottom: 60 },
  version: {
    marginBottom: Theme.SPACE_SMALL,
    paddingTop: 20,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
    textAlign: 'center',
    lineHeight: 22,
  },
});
