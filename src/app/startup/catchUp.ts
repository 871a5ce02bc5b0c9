import { onAppStateChange } from '@/platform/lifecycle';
import { clock } from '@/services/clock';
import { tellAccountNews } from '@/services/news';

const BREAK = 60_000;

/** Whoever comes back after a break finds everything as it is now, down to "17m ago". */
export function catchUpAfterBreaks() {
  let leftAt = Number.POSITIVE_INFINITY;
  return onAppStateChange((state) => {
    if (state === 'background') leftAt = clock.moment();
    if (state !== 'active') return;
    if (clock.moment() - leftAt > BREAK) tellAccountNews();
    leftAt = Number.POSITIVE_INFINITY;
  });
}
