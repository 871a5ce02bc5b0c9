/** How far the lower and the upper edge of something stand above the screen's bottom edge. */
type Band = { from: number; to: number };

export const USUAL_PLACE = 100;
const GAP = 8;

/** How high the bar stands: at its usual place, or else at the nearest one that covers no button. */
export function snackBarPlace(buttons: Band[], barHeight: number, screenHeight: number) {
  const isFree = (place: number) =>
    place >= GAP &&
    place + barHeight <= screenHeight &&
    buttons.every(({ from, to }) => to <= place || from >= place + barHeight);
  const byDistance = (one: number, other: number) =>
    Math.abs(one - USUAL_PLACE) - Math.abs(other - USUAL_PLACE);
  // Below comes first: above a button stand the fields that the bar may be about.
  const below = buttons.map(({ from }) => from - GAP - barHeight).filter((place) => place < USUAL_PLACE);
  const above = buttons.map(({ to }) => to + GAP);
  return [USUAL_PLACE, ...below.sort(byDistance), ...above.sort(byDistance)].find(isFree) ?? USUAL_PLACE;
}
