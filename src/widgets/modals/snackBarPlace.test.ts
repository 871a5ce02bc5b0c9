import { snackBarPlace } from './snackBarPlace';

const buttonsAt = (places: number[]) => places.map((from) => ({ from, to: from + 44 }));

test.each([
  ['at its usual place where that is free', [20, 300], 100],
  ['under a button that it would cover', [130], 62],
  ['over it where the room below is taken', [130, 40], 182],
  ['over it where it would leave the screen', [60], 112],
  ['at its usual place where nothing is free', [30, 110, 190, 270, 350], 100],
])('the bar stands %s', (_where, buttons, place) => {
  expect(snackBarPlace(buttonsAt(buttons), 60, 400)).toBe(place);
});
