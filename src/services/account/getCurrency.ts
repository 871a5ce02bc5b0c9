import { useEffect, useState } from 'react';
import { useTimers } from '../clock';
import { type LoadStatus, useLoaded } from '../hooks/useLoaded';
import { isEnrolling } from '../navigation/forAuth';
import { StorageUtils } from '../storage/StorageUtils';
import { loadInternationalTutor } from './api';
import { useAccount } from './storedAccount';

/** Keeps the provider's country and currency current for every screen that shows a price. */
export async function getCurrency() {
  const reply = await loadInternationalTutor();
  await Promise.all([
    StorageUtils.setInternationalTutor(reply.isInternationalTutor),
    StorageUtils.setCurrencySymbolForTutor(reply.currencySymbol),
  ]);
  return reply;
}

const WAITS_FOR = 5000;

/**
 * The status of a page that draws prices: not "ready" before the currency was asked for, since in sign-up no home has
 * done so yet. If it cannot be had, or not soon, the page opens all the same, in rupees until it comes.
 */
export function useStatusWithCurrency(status: LoadStatus): LoadStatus {
  const hasAsked = useLoaded(getCurrency).status !== 'loading';
  const isKnown = Boolean(useAccount().currencySymbol) && !isEnrolling();
  const [isLate, setLate] = useState(false);
  const timers = useTimers();
  useEffect(() => timers.after(WAITS_FOR, () => setLate(true)), [timers]);
  return status === 'ready' && !hasAsked && !isKnown && !isLate ? 'loading' : status;
}
