import { useLayoutEffect, useRef } from 'react';
import { clock } from '@/services/clock';

/** More than any phone needs to draw the words, and less than anybody needs to see them and press a key. */
const MOMENT = 500;

/**
 * Words that are put back into a field stand there a moment later, and a key pressed meanwhile tells of a text without
 * them. Answers whether `typed` is such a text, where `before` stood until then: the words were not deleted. A key
 * that leaves nothing has deleted them.
 */
export function useFieldBehind(putBack: string) {
  const since = useRef(0);
  useLayoutEffect(() => {
    since.current = putBack ? clock.now() : 0;
  }, [putBack]);
  return (typed: string, before = '') =>
    typed !== '' && typed.length <= before.length + 1 && clock.now() - since.current < MOMENT;
}
