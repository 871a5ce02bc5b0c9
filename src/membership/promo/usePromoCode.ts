import { useState } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import { failureText } from '@/services/network/RequestError';
import { type Answer, loadPromotion, type PricedPlan } from './api';

export type PromoCode = ReturnType<typeof usePromoCode>;

/**
 * A promo code and the server's word on it. Only the answer for the latest code and the present plan
 * counts: another plan takes the promotion away at once, and asks again.
 */
export function usePromoCode(plan: PricedPlan | undefined, firstCode?: string) {
  const [text, setText] = useState(firstCode ?? '');
  const [isOpen, setOpen] = useState(false);
  const [asked, setAsked] = useState({ code: firstCode || undefined, attempt: 0 });
  const { code } = asked;

  const isAsking = Boolean(code && plan);
  const load = async () => (code && plan ? loadPromotion(code, plan) : undefined);
  // A failure is an answer too: tried again by itself, the code would change the bill unasked.
  const answer = useLoaded<Answer | undefined>(
    () => load().catch((error) => ({ failure: failureText(error) })),
    JSON.stringify([asked, plan]),
  );
  const {
    promotion,
    refusal = code === '' ? 'Please enter a promo code first!' : undefined,
    failure,
  } = answer.data ?? {};

  const ask = (wanted: string | undefined) =>
    setAsked(({ attempt }) => ({ code: wanted, attempt: attempt + 1 }));

  return {
    text,
    /** Takes back what was asked of the code before: on a phone the field keeps the focus under "APPLY". */
    type(typed: string) {
      setText(typed);
      if (code !== undefined) ask(undefined);
    },
    /** Whether the field shows. It never closes again. */
    isOpen,
    open: () => setOpen(true),
    isChecking: isAsking && answer.status === 'loading',
    promotion,
    appliedCode: promotion && code,
    refusal,
    failure,
    apply(wanted = text) {
      setText(wanted);
      ask(wanted);
    },
    remove() {
      setText('');
      ask(undefined);
    },
    /** Asks again, and shows what the server says now. A code that takes nothing off stops no order by its failure. */
    async loadAgain() {
      const latest = await load().catch((error) => {
        if (promotion) throw error;
      });
      if (latest) answer.show(latest);
      return latest?.promotion;
    },
    clearRefusal: () => refusal !== undefined && ask(undefined),
  };
}
