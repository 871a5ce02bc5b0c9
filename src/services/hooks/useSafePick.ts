import { useEffect, useRef } from 'react';
import { filesOfLostPick, type PickedFile, type PickRequest } from '@/platform/files/pickers';
import { inBackground } from '../log';
import { showSnackBarMessage } from '../snackBar';
import { beginErrand, endErrand, recordOfErrand } from '../storage/errands';
import { useStableCallback } from './useStableCallback';

/**
 * Runs a picker from which the provider may come back to an app that the phone has closed. What they picked is then
 * taken as soon as the screen, known by `purpose`, is open again.
 */
export function useSafePick(purpose: string, request: PickRequest, take: (files: PickedFile[]) => void) {
  const takeLostFile = useStableCallback(async () => {
    const errand = await recordOfErrand('pick');
    if (errand?.subject !== purpose) return;
    const files = await filesOfLostPick(request, errand.since);
    if (files.length > 0) take(files);
    else showSnackBarMessage('negetive', 'Your phone closed the app. Please take or choose it again.');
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
