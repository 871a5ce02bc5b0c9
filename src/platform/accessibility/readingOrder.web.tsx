import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import type { CellProps } from './readingOrder';

const indexes = new WeakMap<Element, number>();
const unsorted = new Set<Element>();

/** A screen reader follows the order in the page, and a recycled row keeps its old place there. */
export function CellInReadingOrder({
  index,
  ref,
  onLayout,
  ...props
}: CellProps & { ref?: Ref<View | null> }) {
  const cell = useRef<View>(null);
  useImperativeHandle(ref, () => cell.current as View, []);
  useLayoutEffect(() => {
    const element: unknown = cell.current;
    if (!(element instanceof Element) || !element.parentElement) return;
    const list = element.parentElement;
    indexes.set(element, index);
    if (!unsorted.has(list)) queueMicrotask(() => sortCells(list));
    unsorted.add(list);
  }, [index]);

  function tellSize(event: LayoutChangeEvent) {
    try {
      onLayout?.(event);
    } catch (error) {
      // A browser tells a size a moment late, when the list may have become too short for this row.
      if (!String(error).includes('index out of bounds')) throw error;
    }
  }
  return <View ref={cell} onLayout={tellSize} {...props} />;
}

/** Outwards from one cell that stays where it is: a cell that is moved loses the focus. */
function sortCells(list: Element) {
  unsorted.delete(list);
  const cells = [...list.children].sort((one, other) => (indexes.get(one) ?? 0) - (indexes.get(other) ?? 0));
  if (cells.length === 0) return;
  const focused = cells.findIndex((cell) => cell.contains(document.activeElement));
  const fixed = focused < 0 ? Math.floor(cells.length / 2) : focused;
  cells.slice(0, fixed + 1).reduceRight((next, cell) => {
    if (cell.nextElementSibling !== next) next.before(cell);
    return cell;
  });
  cells.slice(fixed).reduce((previous, cell) => {
    if (cell.previousElementSibling !== previous) previous.after(cell);
    return cell;
  });
}
