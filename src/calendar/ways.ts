import { navigate } from '@/services/navigation/NavigationService';

export const openCalendarTab = () => navigate('Dashboard', { routeName: 'CALENDAR' });

/** From a screen that shows no availability itself. */
export const openDemoAvailability = () =>
  navigate('DemoAvailability', { availableTime: {}, refreshAvailability: () => undefined });
