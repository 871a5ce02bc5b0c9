import { onAppStateChange } from '@/platform/lifecycle';
import { clock } from '@/services/clock';
import { NavigationService } from '@/services/navigation/NavigationService';
import { StoreActions, store } from '@/services/store/store';
import { MINUTES_OF_A_BREAK } from './SessionCounterUtil';

/** Whoever comes back after a break finds home as it is now, down to "17m ago". */
export function catchUpAfterBreaks() {
  let leftAt = Number.POSITIVE_INFINITY;
  return onAppStateChange((state) => {
    if (state === 'background') leftAt = clock.now();
    if (state !== 'active') return;
    const isAfterBreak = clock.now() - leftAt > MINUTES_OF_A_BREAK * 60_000;
    leftAt = Number.POSITIVE_INFINITY;
    if (!isAfterBreak || !NavigationService.isHomeOpen()) return;
    store.dispatch(StoreActions.refreshInboxAndStudents());
    store.dispatch(StoreActions.refreshMessageList());
    store.dispatch(StoreActions.refreshCalendarEvents());
    store.dispatch(StoreActions.refreshCoins());
  });
}
