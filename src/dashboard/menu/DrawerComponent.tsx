import { ScrollView, StyleSheet, View } from 'react-native';
import { appVersionName, isAndroid } from '@/platform/device';
import { loadUserDetails } from '@/services/account/api';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import { useCloseScreen, useOnFocus } from '@/services/navigation/screenHooks';
import { StoreActions, store } from '@/services/store/store';
import { textOf } from '@/services/textFormats';
import { Shadows, Theme } from '@/theme';
import { BackButton, Text, TextBolder } from '@/widgets';
import { DashboardHeaderActions } from '@/widgets/header/DashboardHeaderActions';
import { DashboardHeaderBar } from '@/widgets/header/DashboardHeaderBar';
import { LARGEST_FONT_SCALE } from '@/widgets/header/HeaderChip';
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
    phoneNumber: textOf(customerCare.data?.customercarePhoneNumber),
  };
  const { tap, waitingTap, popup, closePopup } = useMenuTap(facts);

  useOnFocus(() => {
    store.dispatch(StoreActions.refreshFreeTutorComponent(true));
    // As a tab this opens only once, so a request that failed gets another chance at each visit.
    for (const { status, reload } of [customerCare, userDetails]) if (status === 'failed') void reload();
  });

  return (
    <>
      {account.user?.toShowNewDashboard2 === true ? (
        <AccountHeader onBack={onBack} />
      ) : (
        <DashboardHeaderBar title="Account" />
      )}
      <ScrollView style={styles.page} contentContainerStyle={styles.list}>
        <ProfileSummaryCard />
        {MenuTree.getNavigationConstantsList(facts).map((item) => (
          <MenuEntry key={item.label} item={item} onTap={tap} waitingTap={waitingTap} />
        ))}
        <Text variant="caption" tone="faint" style={styles.version}>
          App Version {appVersionName().split('-prod')[0]}
        </Text>
      </ScrollView>
      <OfflinePopup visible={popup === 'offline'} onClose={closePopup} />
      <OfflineCriticalPopup visible={popup === 'criticalIssue'} onClose={closePopup} />
    </>
  );
}

function AccountHeader({ onBack }: { onBack: () => void }) {
  return (
    <View style={styles.header}>
      <BackButton onPress={onBack} />
      <TextBolder
        role="heading"
        numberOfLines={1}
        maxFontSizeMultiplier={LARGEST_FONT_SCALE}
        variant="title"
        style={styles.title}
      >
        Account
      </TextBolder>
      <DashboardHeaderActions />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    zIndex: 1,
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: Theme.SPACE_MEDIUM,
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.card,
  },
  title: { flex: 1 },
  page: { borderTopWidth: 1, borderTopColor: Theme.HAIRLINE_COLOR },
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
