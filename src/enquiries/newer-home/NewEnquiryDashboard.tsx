import { type ComponentType, useState } from 'react';
import { useSelector } from 'react-redux';
import type { AppState } from '@/services/store/store';
import { onDemand } from '@/widgets/status/onDemand';
import type { EnquiryDashboardProps } from '../EnquiryDashboard';
import { DashboardFrame } from '../tabs/DashboardFrame';
import { ListTabs, type TabListProps } from '../tabs/ListTabs';
import { NewDashboardEnquiryList } from './NewDashboardEnquiryList';
import { NewEnquiryTabBar } from './NewEnquiryTabBar';
import { FREE, IGNORED, INBOUND, NEW } from './newerLists';

const TABS = ['New', 'Inbound', 'Reduced', 'Free', 'Ignored'] as const;

const LISTS: Record<(typeof TABS)[number], ComponentType<TabListProps>> = {
  New: () => <NewDashboardEnquiryList settings={NEW} />,
  Inbound: () => <NewDashboardEnquiryList settings={INBOUND} />,
  Reduced: onDemand<TabListProps>(() => import('./ReducedEnquiryList').then((m) => m.ReducedEnquiryList)),
  Free: () => <NewDashboardEnquiryList settings={FREE} />,
  Ignored: () => <NewDashboardEnquiryList settings={IGNORED} />,
};

/** The newer home's enquiries that await an answer. It does not wait for the counts, which may never come. */
export function NewEnquiryDashboard({ childNav, params }: EnquiryDashboardProps) {
  const hasFree = useSelector(
    ({ filter }: AppState) => (filter.enquiryCountsObject.data.freeenquiryCount ?? 0) > 0,
  );
  // A page must not be taken from under the pager: the Free tab goes once the bar has left it.
  const [isOnFree, setOnFree] = useState(false);
  const tabs = TABS.filter((tab) => tab !== 'Free' || hasFree || isOnFree);

  return (
    <DashboardFrame>
      <ListTabs
        tabs={tabs}
        lists={LISTS}
        firstTab={tabs.find((tab) => tab === childNav)}
        params={params}
        tabBar={({ state, navigation }) => (
          <NewEnquiryTabBar
            state={state}
            navigation={navigation}
            hasFree={hasFree}
            onFreeSelected={setOnFree}
          />
        )}
      />
    </DashboardFrame>
  );
}
