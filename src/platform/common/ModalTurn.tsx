import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { isIos } from '../device';

/** Without a transition, an iPhone's modal has come or gone with the next drawing. */
const DRAWING_MILLISECONDS = 50;
const PAGE_LEAVES_MILLISECONDS = 700;

/** The modal that this one is written in is its `parent`. */
type Turn = { parent: Turn | undefined; isOpen: boolean; open: () => void };

const Parent = createContext<Turn | undefined>(undefined);
const turns = new Set<Turn>();
/** While there are any, no further modal opens. */
let pauses = 0;

/**
 * Draws the `Modal` inside it when its turn has come. An iPhone shows no modal beside another, and none while one
 * comes or goes or under a web page: it drops the newcomer without a word. So a modal waits until those that came
 * before it are closed, unless it is written inside them.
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
      if (turn.isOpen) afterDrawing();
    };
  }, [parent]);

  return openTurn ? <Parent value={openTurn}>{children}</Parent> : null;
}

export const isModalOpen = () => [...turns].some(({ isOpen }) => isOpen);

/** Awaited by the phone's own sheets (browser, share, pickers, payment), which take no turn. */
export async function modalsAtRest() {
  if (!isIos()) return;
  // A modal that the same press has closed goes only with the next drawing.
  do await sleep(DRAWING_MILLISECONDS);
  while (pauses > 0);
}

/** An iPhone's web page answers when it only begins to leave. No modal opens until it is gone. */
export const untilPageIsGone = <Answer,>(page: Promise<Answer>) =>
  pauseFor(page.finally(() => sleep(PAGE_LEAVES_MILLISECONDS)));

function openNext() {
  if (pauses > 0) return;
  const all = [...turns];
  const front = all.filter(({ isOpen }) => isOpen).find((open) => !all.some(isOpenInside(open)));
  const next = all.find(({ isOpen, parent }) => !isOpen && parent === front);
  if (!next) return;
  next.isOpen = true;
  next.open();
  afterDrawing();
}

const isOpenInside = (outer: Turn) => (turn: Turn) => turn.isOpen && turn.parent === outer;

function afterDrawing() {
  if (isIos()) void pauseFor(sleep(DRAWING_MILLISECONDS));
  else openNext();
}

function pauseFor<Answer>(work: Promise<Answer>) {
  pauses += 1;
  return work.finally(() => {
    pauses -= 1;
    openNext();
  });
}

const sleep = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
