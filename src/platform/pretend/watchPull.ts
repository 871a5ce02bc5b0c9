/** A shorter move is a shaky press. */
const SLACK = 10;

/** Reports how far a finger or the mouse pulls down on a list that stands at its top. */
export function watchPull(
  area: HTMLElement,
  onPull: (distance: number) => void,
  onRelease: (distance: number) => void,
) {
  let start: { x: number; y: number } | undefined;
  let distance = 0;

  function begin(event: MouseEvent | TouchEvent) {
    const isOtherButton = 'button' in event && event.button !== 0;
    start = !isOtherButton && mayPull(event.target, area) ? pointOf(event) : undefined;
    distance = 0;
  }

  function move(event: MouseEvent | TouchEvent) {
    if (!start) return;
    const { x, y } = pointOf(event);
    const down = y - start.y;
    if (distance === 0) {
      if (down < -SLACK || Math.abs(x - start.x) > Math.max(down, SLACK)) start = undefined;
      if (!start || down < SLACK) return;
    }
    if (event.cancelable) event.preventDefault();
    getSelection()?.removeAllRanges();
    distance = Math.max(down, 1);
    onPull(distance);
  }

  function end(event: Event) {
    if (start && distance > 0) onRelease(event.type === 'touchcancel' ? 0 : distance);
    start = undefined;
  }

  // Letting go of the mouse over the row that was pulled is no press on it.
  function swallowClick(event: MouseEvent) {
    if (distance > 0 && event.detail > 0) event.stopPropagation();
    distance = 0;
  }

  const watching = new AbortController();
  const options = { signal: watching.signal, capture: true };
  area.addEventListener('mousedown', begin, options);
  area.addEventListener('click', swallowClick, options);
  area.addEventListener('dragstart', (event) => event.preventDefault(), options);
  window.addEventListener('mousemove', move, options);
  window.addEventListener('mouseup', end, options);
  area.addEventListener('touchstart', begin, { ...options, passive: true });
  area.addEventListener('touchmove', move, { ...options, passive: false });
  area.addEventListener('touchend', end, options);
  area.addEventListener('touchcancel', end, options);
  return () => watching.abort();
}

function pointOf(event: MouseEvent | TouchEvent) {
  const point = 'touches' in event ? event.touches[0] : event;
  return { x: point?.clientX ?? 0, y: point?.clientY ?? 0 };
}

function mayPull(target: EventTarget | null, area: HTMLElement) {
  if (!(target instanceof Element) || target.closest('input, textarea')) return false;
  for (let box: Element | null = target; box && box !== area; box = box.parentElement) {
    if (box.scrollTop > 0) return false;
  }
  return true;
}
