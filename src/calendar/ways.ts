import { NavigationService, navigate } from '@/services/navigation/NavigationService';

/** The calendar's own page opens where home stays covered by what was interrupted. */
export function openCalendarTab() {
  navigate('Dashboard', { routeName: 'CALENDAR' });
  if (NavigationService.openScreens().length > 1) NavigationService.openOver('CalendarPage');
}

export const openDemoAvailability = () => navigate('DemoAvailability');
