import { settled } from '@test/fakeServer';
import { clock } from '../clock';
import { NavigationService } from './NavigationService';
import { openFromOutside, openWaitingTarget } from './openFromOutside';

test.each([
  [9, 1],
  [11, 0],
])(
  'what was shared while signed out, and a sign-in after %i minutes: opened %i times',
  async (minutes, times) => {
    const now = clock.moment();
    const isHomeOpen = jest.spyOn(NavigationService, 'isHomeOpen').mockReturnValue(false);
    const screens = jest.spyOn(NavigationService, 'openScreens').mockReturnValue([{ name: 'HomeScreen' }]);
    const open = jest.spyOn(NavigationService, 'openOver').mockReset();
    openFromOutside('ShareContentScreen', { files: [{ text: 'Revise chapter 4' }] });

    jest.spyOn(clock, 'moment').mockReturnValue(now + minutes * 60_000);
    isHomeOpen.mockReturnValue(true);
    screens.mockReturnValue([{ name: 'DashboardNavigationDrawer' }]);
    openWaitingTarget();
    await settled();
    expect(open).toHaveBeenCalledTimes(times);
    jest.restoreAllMocks();
  },
);
