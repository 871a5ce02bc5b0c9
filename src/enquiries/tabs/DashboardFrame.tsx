import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { NavigationService } from '@/services/navigation/NavigationService';
import { useOnFocus } from '@/services/navigation/screenHooks';
import { StoreActions, store } from '@/services/store/store';
import { layout, SpinnerWithLabel } from '@/widgets';
import { DashboardHeaderBar } from '@/widgets/header/DashboardHeaderBar';
import { useRestoredFilter } from '../filter/appliedFilter';

/** What both dashboards do around their tabs. These wait for the filter of the last launch. */
export function DashboardFrame({ children }: { children: ReactNode }) {
  const isFilterRestored = useRestoredFilter();
  useEffect(() => NavigationService.showLiveClassPopup(), []);
  useOnFocus(() => store.dispatch(StoreActions.refreshFreeTutorComponent(false)));

  return (
    <View style={layout.fill}>
      <DashboardHeaderBar />
      {isFilterRestored ? children : <SpinnerWithLabel label="Please wait... Loading Your Dashboard" />}
    </View>
  );
}
