export type Size = { width: number; height: number };
export type Box = Size & { x: number; y: number };
export type PopoverSide = 'auto' | 'above' | 'below';
export type PopoverAlign = 'start' | 'center' | 'end';

export const SCREEN_MARGIN = 12;
const ANCHOR_GAP = 4;

type Wish = { anchor: Box; card: Size; screen: Size; side: PopoverSide; align: PopoverAlign };

/** Where a card stands beside its anchor: on the wished side if it fits there, and always on the screen. */
export function popoverPlace({ anchor, card, screen, side, align }: Wish) {
  const above = anchor.y - ANCHOR_GAP - card.height;
  const below = anchor.y + anchor.height + ANCHOR_GAP;
  const spareAbove = above - SCREEN_MARGIN;
  const spareBelow = screen.height - SCREEN_MARGIN - below - card.height;
  const wishFits = (side === 'above' ? spareAbove : spareBelow) >= 0;
  const isAbove = wishFits ? side === 'above' : spareAbove > spareBelow;
  const share = { start: 0, center: 0.5, end: 1 }[align];
  return {
    left: keepInside(anchor.x + (anchor.width - card.width) * share, card.width, screen.width),
    top: keepInside(isAbove ? above : below, card.height, screen.height),
  };
}

function keepInside(start: number, length: number, room: number) {
  return Math.round(Math.max(SCREEN_MARGIN, Math.min(start, room - SCREEN_MARGIN - length)));
}
