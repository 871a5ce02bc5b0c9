import { hasPage } from '../pretend/browserStorage';
import { record } from '../pretend/phoneState';

const LINES_KEPT = 5;

// Made at once: a screen reader misses the first words of a region that appears together with them.
const region = hasPage ? createRegion() : undefined;

export function announce(text: string) {
  record('announced', text);
  if (!region) return;
  // A line of its own, so that the same words are said a second time.
  region.append(Object.assign(document.createElement('p'), { textContent: text }));
  if (region.childElementCount > LINES_KEPT) region.firstElementChild?.remove();
}

function createRegion() {
  const holder = document.createElement('div');
  holder.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  const lines = document.createElement('div');
  lines.setAttribute('aria-live', 'polite');
  // Closed, so that a walk that looks for a text finds only the one that is seen.
  holder.attachShadow({ mode: 'closed' }).append(lines);
  document.body.append(holder);
  return lines;
}
