import { useState } from 'react';

/** State that begins anew with every other `source`, such as the parameters of a screen that is opened again. */
export function useStateFor<Value>(source: unknown, first: Value) {
  const [held, setHeld] = useState({ source, value: first });
  const current = held.source === source ? held : { source, value: first };
  if (current !== held) setHeld(current);
  return [current.value, (value: Value) => setHeld({ source, value })] as const;
}
