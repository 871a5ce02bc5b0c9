import { navigate } from '@/services/navigation/NavigationService';

export const openCalendarTab = () => navigate('Dashboard', { routeName: 'CALENDAR' });

export const openDemoAvailability = () => navigate('DemoAvailability');
