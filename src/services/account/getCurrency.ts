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
 * The status of a page that draws prices: not "ready" before the currency is known, since in sign-up no home has asked
 * for it yet. If only its answer is missing, the page soon opens all the same, in rupees until it comes.
 */
export function useStatusWithCurrency(status: LoadStatus): LoadStatus {
  const isAnswered = useLoaded(getCurrency).status === 'ready';
  const isKnown = Boolean(useAccount().currencySymbol) && !isEnrolling();
  const [isLate, setLate] = useState(false);
  const timers = useTimers();
  const isReady = status === 'ready';
  useEffect(() => (isReady ? timers.after(WAITS_FOR, () => setLate(true)) : undefined), [isReady, timers]);
  return isReady && !isAnswered && !isKnown && !isLate ? 'loading' : status;
}
