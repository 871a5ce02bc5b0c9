import type { CSSProperties } from 'react';

/** Lays one of the browser's own controls over its parent, unseen but taking presses and keys. */
export const unseenCover: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  boxSizing: 'border-box',
  opacity: 0,
  fontSize: 16,
  cursor: 'pointer',
};
