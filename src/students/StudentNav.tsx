import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { IconTabBar, layout } from '@/widgets';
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
  return <StudentPages header={<DashboardHeaderBar title="Students" onBack={useCloseScreen()} />} />;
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
