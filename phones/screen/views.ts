/** What crosses between the app and native code, which no compiler checks on a phone either. */
// biome-ignore lint/suspicious/noExplicitAny: see above
export type Untyped = any;

export type Complain = (fault: unknown) => void;
type Frame = { x: number; y: number; width: number; height: number };

/** What a view keeps from one drawing to the next. */
export interface Family {
  tag: number;
  handle?: unknown;
  toldFrame?: string;
  scroll?: { x: number; y: number };
  page?: number;
  edits?: number;
}

/** A view as React hands it over. It never changes: React makes a copy. */
export interface Drawn {
  name: string;
  props: Record<string, Untyped>;
  children: Drawn[];
  family: Family;
}

/** A view with its place in the window, and in its parent (`frame`). */
export interface View extends Drawn, Frame {
  frame: Frame;
  parent?: View;
  placed: View[];
  isHidden: boolean;
}

export const WINDOW = { width: 390, height: 844 };
export const INSETS = { top: 47, bottom: 34, left: 0, right: 0 };

export const isText = ({ name }: Drawn) => name === 'RCTText';
export const isInput = ({ name }: Drawn) => name.includes('TextInput');
export const isModal = ({ name }: Drawn) => name.includes('ModalHostView');

export const textOf = (view: Drawn): string =>
  view.name === 'RCTRawText' ? String(view.props.text) : view.children.map(textOf).join('');

export const isWithin = (view: View | undefined, outer: View): boolean =>
  view !== undefined && (view.family === outer.family || isWithin(view.parent, outer));

/** The view that a finger at this point meets. */
export function viewAt(x: number, y: number, view: View): View | undefined {
  const { pointerEvents, overflow = 'visible' } = view.props;
  const isInside = x >= view.x && x <= view.x + view.width && y >= view.y && y <= view.y + view.height;
  if (pointerEvents === 'none' || (!isInside && overflow !== 'visible')) return undefined;
  const frontFirst = view.placed
    .filter((child) => pointerEvents !== 'box-only' && !child.isHidden && !isModal(child))
    .sort((first, second) => (first.props.zIndex ?? 0) - (second.props.zIndex ?? 0))
    .reverse();
  for (const child of frontFirst) {
    const met = viewAt(x, y, child);
    if (met) return met;
  }
  return isInside && pointerEvents !== 'box-none' && !view.name.includes('HeaderConfig') ? view : undefined;
}
