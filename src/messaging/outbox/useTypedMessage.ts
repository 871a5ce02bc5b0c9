import { useState } from 'react';
import type { Outcome } from '@/services/network/outcome';
import { type Chat, Outbox } from './Outbox';
import { lookOfText } from './sending';

/** The text of an input without bubbles for what is unsent: it stays there until the server has it. */
export function useTypedMessage(
  chat: Chat,
  post: (message: string, signal: AbortSignal) => Promise<Outcome>,
) {
  const [message, setMessage] = useState('');
  const [outbox] = useState(() => new Outbox());

  async function sendMessage() {
    const outcome = await outbox.send(
      { look: lookOfText(message), post: (signal) => post(message, signal) },
      chat,
    );
    // What was typed behind it meanwhile is the next message.
    if (outcome.isDone)
      setMessage((typed) => (typed.startsWith(message) ? typed.slice(message.length) : typed));
    return outcome;
  }

  return { message, setMessage, sendMessage };
}
