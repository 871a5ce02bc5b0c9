import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';
import { useAccount } from '@/services/account/storedAccount';
import type { AppState } from '@/services/store/store';
import { onDemand } from '@/widgets/status/onDemand';
import { EnquiryList } from './list/EnquiryList';
import {
  AllEnquiryList,
  ContactedEnquiryList,
  NewEnquiryList,
  StarredEnquiryList,
} from './list/listSettings';
import { DashboardFrame } from './tabs/DashboardFrame';
import { EnquiryTabBar } from './tabs/EnquiryTabBar';
import { ListTabs, type TabListProps } from './tabs/ListTabs';
import { firstTabOf, type TabName, tabSetOf } from './tabs/tabSets';

export type EnquiryDashboardProps = Omit<TabListProps, 'onSettled'> & {
  /** The home tab that holds it. */
  mountedAs: 'Enquiries' | 'Follow-up';
  /** The name of the tab to open first. */
  childNav?: string;
};

const LISTS: Record<TabName, ComponentType<TabListProps>> = {
  All: (props) => <EnquiryList settings={AllEnquiryList} {...props} />,
  New: (props) => <EnquiryList settings={NewEnquiryList} {...props} />,
  Contacted: (props) => <EnquiryList settings={ContactedEnquiryList} {...props} />,
  Demos: onDemand(() => import('./demos/DemoEnquiryList').then((m) => m.DemoEnquiryList)),
  Payments: onDemand(() =>
    import('./demos/PaymentRequestedEnquiryList').then((m) => m.PaymentRequestedEnquiryList),
  ),
  Starred: (props) => <EnquiryList settings={StarredEnquiryList} {...props} />,
};

/** The provider's enquiry lists as top tabs. */
export function EnquiryDashboard({ mountedAs, childNav, params }: EnquiryDashboardProps) {
  const { isTransactionTutor } = useAccount();
  const isAutoAppliedOn = useSelector(
    ({ filter }: AppState) => filter.enquiryCountsObject.autoAppliedOn === true,
  );
  const isFollowUp = mountedAs === 'Follow-up';
  const tabs = tabSetOf({ isAutoAppliedOn, isTransactionTutor, isFollowUp });

  return (
    <DashboardFrame>
      <ListTabs
        loadsAhead
        tabs={tabs}
        lists={LISTS}
        firstTab={firstTabOf(tabs, isFollowUp, childNav)}
        params={params}
        tabBar={({ state, navigation }) => (
          <EnquiryTabBar state={state} navigation={navigation} showMenuOptionForNew={isFollowUp} />
        )}
      />
    </DashboardFrame>
  );
}
