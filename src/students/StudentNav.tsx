import { StyleSheet, View } from 'react-native';
import { layout } from '@/classes';
import { useAccount } from '@/services/account/storedAccount';
import { NavigationService } from '@/services/navigation/NavigationService';
import { IconButton, IconTabBar, TextBolder } from '@/widgets';
import { DashboardHeaderActions } from '@/widgets/header/DashboardHeaderActions';
import { DashboardHeaderBar } from '@/widgets/header/DashboardHeaderBar';
import { GroupsTab } from './groups/GroupsTab';
import { StudentsTab } from './list/StudentsTab';
import { SwipedTabs } from './parts/SwipedTabs';

const TABS = [
  { name: 'Students', icon: 'user' },
  { name: 'Groups', icon: 'group' },
] as const;

const PAGES = { Students: <StudentsTab />, Groups: <GroupsTab /> };

/** A tab of the classic home, and a screen of its own beside the newer one. */
export function StudentNav() {
  const { user } = useAccount();
  return (
    <View style={layout.screen}>
      {user?.toShowNewDashboard2 ? <OwnHeader /> : <DashboardHeaderBar title="Students" />}
      <SwipedTabs
        pages={PAGES}
        tabBar={({ state, navigation }) => (
          <IconTabBar tabs={TABS} selected={state.routeNames[state.index]} onSelect={navigation.navigate} />
        )}
      />
    </View>
  );
}

/** Tighter than a `TopBar`, which has no room for the title beside the figures on a small phone. */
function OwnHeader() {
  return (
    <View style={styles.header}>
      <IconButton icon="arrow-left" label="Back" onPress={NavigationService.pop} />
      <TextBolder role="heading" numberOfLines={1} variant="subtitle" style={layout.fill}>
        Students
      </TextBolder>
      <DashboardHeaderActions />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 50, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
});
