import { useRef, useState } from 'react';
import type { Outcome } from '@/services/network/outcome';
import { Deliveries } from './Deliveries';

/** The text of an input without an outbox: it stays there until the server has it, and arrives once. */
export function useTypedMessage(deliver: (deliveries: Deliveries, message: string) => Promise<Outcome>) {
  const [message, setMessage] = useState('');
  const deliveries = useRef(new Deliveries());

  async function sendMessage() {
    const outcome = await deliver(deliveries.current, message);
    if (outcome.isDone) {
      // From here on, the same words are a new message.
      deliveries.current = new Deliveries();
      setMessage((typed) => (typed === message ? '' : typed));
    }
    return outcome;
  }

  return { message, setMessage, sendMessage };
}
