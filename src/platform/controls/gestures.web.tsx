import { type CSSProperties, type PointerEvent, type ReactNode, useRef } from 'react';
import { SETTLING_MILLISECONDS, SWIPE_DISTANCE, SWIPE_FOLLOWING } from '../common/gestureMeasures';
import type { SwipeAreaProps, VerticalDragProps } from './gestures';

// Pointer events serve mouse and finger alike, and the phones' gesture libraries stay out of the download.

type DivPointer = PointerEvent<HTMLDivElement>;

export function SwipeArea({ onSwipe, children }: SwipeAreaProps): ReactNode {
  const touch = useRef<{ x: number; y: number; isSwipe: boolean }>(undefined);

  function follow({ currentTarget: area, clientX, clientY, pointerId, buttons }: DivPointer) {
    const from = touch.current;
    if (!from || buttons === 0) return;
    if (!from.isSwipe && Math.max(Math.abs(clientX - from.x), Math.abs(clientY - from.y)) > SWIPE_DISTANCE) {
      from.isSwipe = true;
      // The click that follows then goes to the area, and not to the button under the pointer.
      area.setPointerCapture(pointerId);
      area.style.transition = 'none';
    }
    if (from.isSwipe) area.style.transform = `translateX(${(clientX - from.x) * SWIPE_FOLLOWING}px)`;
  }

  function settle({ currentTarget: area }: DivPointer) {
    touch.current = undefined;
    area.style.transition = `transform ${SETTLING_MILLISECONDS}ms ease-out`;
    area.style.transform = '';
  }

  function release(event: DivPointer) {
    const from = touch.current;
    settle(event);
    if (!from?.isSwipe) return;
    const across = event.clientX - from.x;
    if (Math.abs(across) > Math.abs(event.clientY - from.y)) onSwipe(across < 0 ? 1 : -1);
  }

  return (
    <div
      style={SWIPED}
      onPointerDown={({ clientX, clientY }) => {
        touch.current = { x: clientX, y: clientY, isSwipe: false };
      }}
      onPointerMove={follow}
      onPointerUp={release}
      onPointerCancel={settle}
    >
      {children}
    </div>
  );
}

export function VerticalDrag({ top, lowest, onMove, children }: VerticalDragProps): ReactNode {
  const grabbed = useRef<{ top: number; y: number }>(undefined);

  function grab({ currentTarget, pointerId, clientY }: DivPointer) {
    grabbed.current = { top, y: clientY };
    currentTarget.setPointerCapture(pointerId);
  }

  function follow({ clientY }: DivPointer) {
    const from = grabbed.current;
    if (from) onMove(Math.min(Math.max(Math.round(from.top + clientY - from.y), 0), lowest));
  }

  function release() {
    grabbed.current = undefined;
  }

  return (
    <div
      style={{ ...DRAGGED, transform: `translateY(${top}px)` }}
      onPointerDown={grab}
      onPointerMove={follow}
      onLostPointerCapture={release}
    >
      {children}
    </div>
  );
}

const HELD: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  touchAction: 'none',
  userSelect: 'none',
  willChange: 'transform',
};
const SWIPED: CSSProperties = { ...HELD, position: 'relative' };
const DRAGGED: CSSProperties = {
  ...HELD,
  position: 'absolute',
  top: 0,
  left: 0,
  right: 0,
  cursor: 'grab',
  pointerEvents: 'auto',
};
