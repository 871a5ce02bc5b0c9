import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { isIos } from '../device';

/** An iPhone's fade, with some to spare. Nothing tells when that of an unmounted modal is over. */
const FADE_MILLISECONDS = 450;
const NEXT_DRAWING_MILLISECONDS = 50;

/** The modal that this one is written in is its `parent`. */
type Turn = { parent: Turn | undefined; isOpen: boolean; open: () => void };

const Parent = createContext<Turn | undefined>(undefined);
const turns = new Set<Turn>();
let fade: ReturnType<typeof setTimeout> | undefined;

/**
 * Draws the `Modal` inside it when its turn has come. An iPhone shows no modal beside another, and none
 * while one fades in or out: it drops the newcomer without a word. So a modal waits until those that
 * came before it are closed, unless it is written inside them.
 */
export function ModalTurn({ children }: { children: ReactNode }) {
  const parent = useContext(Parent);
  const [openTurn, setOpenTurn] = useState<Turn>();

  useLayoutEffect(() => {
    const turn: Turn = { parent, isOpen: false, open: () => setOpenTurn(turn) };
    turns.add(turn);
    openNext();
    return () => {
      turns.delete(turn);
      if (turn.isOpen) afterFade();
    };
  }, [parent]);

  return openTurn ? <Parent value={openTurn}>{children}</Parent> : null;
}

/** Awaited by the phone's own sheets (browser, share, pickers, payment), which take no turn. */
export async function modalsAtRest() {
  // A modal that the same press has closed starts to fade only with the next drawing.
  let mayFade = isIos() && (turns.size > 0 || fade !== undefined);
  while (mayFade) {
    await new Promise((resolve) => setTimeout(resolve, NEXT_DRAWING_MILLISECONDS));
    mayFade = fade !== undefined;
  }
}

function openNext() {
  if (fade !== undefined) return;
  const all = [...turns];
  const front = all.filter(({ isOpen }) => isOpen).find((open) => !all.some(isOpenInside(open)));
  const next = all.find(({ isOpen, parent }) => !isOpen && parent === front);
  if (!next) return;
  next.isOpen = true;
  next.open();
  afterFade();
}

const isOpenInside = (outer: Turn) => (turn: Turn) => turn.isOpen && turn.parent === outer;

function afterFade() {
  clearTimeout(fade);
  fade = isIos() ? setTimeout(endFade, FADE_MILLISECONDS) : undefined;
  openNext();
}

function endFade() {
  fade = undefined;
  openNext();
}
