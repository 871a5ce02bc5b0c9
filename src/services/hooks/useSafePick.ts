import { useEffect, useRef } from 'react';
import { filesOfLostPick, type PickedFile, type PickRequest } from '@/platform/files/pickers';
import { inBackground } from '../log';
import { beginErrand, endErrand, errandUnderWay } from '../storage/errands';
import { useStableCallback } from './useStableCallback';

/**
 * Runs a picker from which the provider may come back to an app that the phone has closed. What they picked is then
 * taken as soon as the screen, known by `purpose`, is open again.
 */
export function useSafePick(purpose: string, request: PickRequest, take: (files: PickedFile[]) => void) {
  const takeLostFile = useStableCallback(async () => {
    if ((await errandUnderWay('pick')) !== purpose) return;
    const files = await filesOfLostPick(request);
    if (files.length > 0) take(files);
    await endErrand('pick');
  });
  useEffect(() => inBackground(takeLostFile(), 'Taking up a lost file'), [takeLostFile]);

  const underWay = useRef(0);
  return async <Result>(pick: () => Promise<Result>) => {
    underWay.current++;
    await beginErrand('pick', purpose);
    return pick().finally(() => {
      underWay.current--;
      // A second press, before a slow camera shows, is cancelled at once. The first one's photo is still to come.
      if (underWay.current === 0) return endErrand('pick');
    });
  };
}
