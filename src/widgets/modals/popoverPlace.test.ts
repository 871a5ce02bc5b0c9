import { popoverPlace } from './popoverPlace';

const screen = { width: 320, height: 600 };
const card = { width: 200, height: 100 };

test.each([
  ['below by itself', { x: 140, y: 200 }, 'auto', { left: 60, top: 244 }],
  ['above where there is no room below', { x: 140, y: 500 }, 'auto', { left: 60, top: 396 }],
  ['above on request', { x: 140, y: 200 }, 'above', { left: 60, top: 96 }],
  ['below where there is no room above', { x: 140, y: 50 }, 'above', { left: 60, top: 94 }],
  ['inside the left edge', { x: 0, y: 200 }, 'auto', { left: 12, top: 244 }],
  ['inside the screen when its anchor is not', { x: 300, y: 900 }, 'auto', { left: 108, top: 488 }],
] as const)('a popover stands %s', (_case, corner, side, place) => {
  const anchor = { ...corner, width: 40, height: 40 };
  expect(popoverPlace({ anchor, card, screen, side, align: 'center' })).toEqual(place);
});
