import type { ComponentType } from 'react';
import type { Animated } from 'react-native';
import { loadEnquiryDashboard } from '@/enquiries';
import type { CodeLoader } from '@/services/codeOnDemand';
import { navigate } from '@/services/navigation/NavigationService';
import { Button, NotBuiltYet } from '@/widgets';
import type { HomeParams } from '../routes';
import type { HomeTab } from './homeTabs';

export type TabProps = {
  /** The shell's parameters as they stood when it opened; `toShowNewDashboard2` names the set in use. */
  params: HomeParams;
  /** One for all tabs: the enquiry lists report their scroll position to it. */
  scrollY: Animated.Value;
  /** The tab under which the enquiry dashboard stands in this set. */
  mountedAs: 'Enquiries' | 'Follow-up';
};

export const tabScreens: Record<HomeTab['screen'], CodeLoader<ComponentType<TabProps>>> = {
  NewEnquiryDashboard: async () => NewEnquiriesStub,
  EnquiryDashboard: loadEnquiryDashboard,
  NewMessageList: stub('NewMessageList'),
  CalendarPage: stub('CalendarPage'),
  StudentNav: stub('StudentNav'),
  DrawerComponent: stub('DrawerComponent'),
};

function stub(name: string) {
  return async () => () => <NotBuiltYet name={name} />;
}

function NewEnquiriesStub() {
  return (
    <NotBuiltYet name="NewEnquiryDashboard">
      <Button onPress={() => navigate('Dashboard', { routeName: 'FOLLOWUP' })}>
        See your enquiries in Follow-up
      </Button>
    </NotBuiltYet>
  );
}
