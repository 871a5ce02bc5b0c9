import { useEffect, useRef } from 'react';
import { isIos } from '@/platform/device';
import { filesOfLostPick, type PickedFile, type PickRequest, pickFiles } from '@/platform/files/pickers';
import type { PickResult } from '@/platform/files/pickTypes';
import { inBackground } from '../log';
import { onSessionChange } from '../session/sessionNumber';
import { showSnackBarMessage } from '../snackBar';
import { beginErrand, endErrand, recordOfErrand } from '../storage/errands';
import { useStableCallback } from './useStableCallback';

/** By purpose. An iPhone may convert a video for a minute: if its screen is left meanwhile, the video waits here. */
const picks = new Map<string, Promise<PickResult>>();
// The next member's page may have the same purpose.
onSessionChange(() => picks.clear());

/**
 * Runs a picker from which the provider may come back to an app that the phone has closed. What they picked is then
 * taken as soon as the screen, known by `purpose`, is open again.
 */
export function useSafePick(purpose: string, request: PickRequest, take: (files: PickedFile[]) => void) {
  const isOpen = useRef(false);
  const takeLostFile = useStableCallback(async () => {
    const late = picks.get(purpose);
    if (late) {
      const result = await late;
      if (isOpen.current && picks.delete(purpose) && result.outcome === 'picked') take(result.files);
      return;
    }
    const errand = await recordOfErrand('pick');
    if (errand?.subject !== purpose) return;
    const files = await filesOfLostPick(request, errand.since);
    if (files.length > 0) take(files);
    else showSnackBarMessage('negetive', 'Your phone closed the app. Please take or choose it again.');
    await endErrand('pick');
  });
  useEffect(() => {
    isOpen.current = true;
    inBackground(takeLostFile(), 'Taking up a lost file');
    return () => {
      isOpen.current = false;
    };
  }, [takeLostFile]);

  const underWay = useRef(0);
  return async (wanted: PickRequest) => {
    underWay.current++;
    await beginErrand('pick', purpose);
    const pick = pickFiles(wanted);
    // Where Android closes the screen behind its camera, this one never ends.
    if (isIos()) picks.set(purpose, pick);
    return pick.finally(() => {
      underWay.current--;
      if (isOpen.current) picks.delete(purpose);
      // A second press, before a slow camera shows, is cancelled at once. The first one's photo is still to come.
      if (underWay.current === 0) return endErrand('pick');
    });
  };
}
