import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { BackButton, IconTabBar, layout, TextBolder } from '@/widgets';
import { DashboardHeaderActions } from '@/widgets/header/DashboardHeaderActions';
import { DashboardHeaderBar } from '@/widgets/header/DashboardHeaderBar';
import { GroupsTab } from './groups/GroupsTab';
import { StudentsTab } from './list/StudentsTab';
import { SwipedTabs } from './parts/SwipedTabs';

const TABS = [
  { name: 'Students', icon: 'user' },
  { name: 'Groups', icon: 'group' },
] as const;

/** In the order of their tabs. "Students" is the page of home that they can stand in, and names may not nest. */
const PAGES = { StudentList: <StudentsTab />, GroupList: <GroupsTab /> };

/** A screen of its own: the newer home has no such tab. */
export function StudentNavScreen() {
  const { user } = useAccount();
  const close = useCloseScreen();
  return (
    <StudentPages
      header={
        user?.toShowNewDashboard2 ? (
          <OwnHeader onBack={close} />
        ) : (
          <DashboardHeaderBar title="Students" onBack={close} />
        )
      }
    />
  );
}

/** The "Students" tab of the classic home. */
export const StudentNav = () => <StudentPages header={<DashboardHeaderBar title="Students" />} />;

function StudentPages({ header }: { header: ReactNode }) {
  return (
    <View style={layout.screen}>
      {header}
      <SwipedTabs
        pages={PAGES}
        tabBar={({ state, navigation }) => (
          <IconTabBar
            tabs={TABS}
            selected={TABS[state.index]?.name}
            onSelect={(name) => {
              const page = state.routeNames[TABS.findIndex((tab) => tab.name === name)];
              if (page) navigation.navigate(page);
            }}
          />
        )}
      />
    </View>
  );
}

/** Tighter than a `TopBar`, which has no room for the title beside the figures on a small phone. */
function OwnHeader({ onBack }: { onBack: () => void }) {
  return (
    <View style={styles.header}>
      <BackButton onPress={onBack} />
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
