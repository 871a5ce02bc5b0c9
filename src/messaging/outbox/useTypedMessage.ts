import { useState } from 'react';
import type { Outcome } from '@/services/network/outcome';
import { type Chat, Outbox } from './Outbox';
import { lookOfText } from './sending';

/** The text of an input without bubbles for what is unsent: it comes back there when it was not sent. */
export function useTypedMessage(
  chat: Chat,
  post: (message: string, signal: AbortSignal) => Promise<Outcome>,
) {
  const [message, setMessage] = useState('');
  const [outbox] = useState(() => new Outbox());

  async function sendMessage() {
    setMessage('');
    const outcome = await outbox.send(
      { look: lookOfText(message), post: (signal) => post(message, signal) },
      chat,
    );
    if (!outcome.isDone) setMessage((typed) => (typed ? `${message}\n${typed}` : message));
    return outcome;
  }

  return { message, setMessage, sendMessage };
}
