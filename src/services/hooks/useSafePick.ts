import { useEffect } from 'react';
import { filesOfLostPick, type PickedFile, type PickRequest } from '@/platform/files/pickers';
import { inBackground } from '../log';
import { beginErrand, endErrand, errandUnderWay } from '../storage/errands';
import { useStableCallback } from './useStableCallback';

/**
 * Runs a picker from which the provider may come back to an app that the phone has closed. What they picked is then
 * taken as soon as the screen, known by `purpose`, is open again.
 */
export function useSafePick(purpose: string, request: PickRequest, take: (file: PickedFile) => void) {
  const takeLostFile = useStableCallback(async () => {
    if ((await errandUnderWay('pick')) !== purpose) return;
    const [file] = await filesOfLostPick(request);
    if (file) take(file);
    await endErrand('pick');
  });
  useEffect(() => inBackground(takeLostFile(), 'Taking up a lost file'), [takeLostFile]);

  return async <Result>(pick: () => Promise<Result>) => {
    await beginErrand('pick', purpose);
    return pick().finally(() => endErrand('pick'));
  };
}
