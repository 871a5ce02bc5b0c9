import type { CanvasKit, Path } from 'canvaskit-wasm';

type Point = [x: number, y: number];
/** From its first point to its last; the points between pull the curve. */
type Segment = Point[];
type Contour = Segment[];

/**
 * Path data as a font needs it: holes run against the shape around them.
 * Skia's `makeAsWinding` should do that, but fills the holes of some round shapes.
 */
export function toFontPath(skia: CanvasKit, path: Path) {
  const contours = contoursOf(skia, path);
  const shapes = contours.map((contour) => skia.Path.MakeFromSVGString(toText(contour)));
  return contours
    .map((contour, index) => {
      const [x, y] = contour[0]?.[0] ?? [0, 0];
      const around = shapes.filter((shape, other) => other !== index && shape?.contains(x, y));
      const isHole = around.length % 2 === 1;
      return toText(isClockwise(contour) === isHole ? reversed(contour) : contour);
    })
    .join('');
}

function contoursOf(skia: CanvasKit, path: Path) {
  const pointCounts = new Map([
    [skia.MOVE_VERB, 1],
    [skia.LINE_VERB, 1],
    [skia.QUAD_VERB, 2],
    [skia.CONIC_VERB, 2],
    [skia.CUBIC_VERB, 3],
  ]);
  const commands = [...path.toCmds()];
  const next = () => commands.shift() ?? 0;
  const contours: Contour[] = [];
  let from: Point = [0, 0];
  while (commands.length > 0) {
    const verb = next();
    const points = Array.from({ length: pointCounts.get(verb) ?? 0 }, (): Point => [next(), next()]);
    const [control = from, to = from] = points;
    if (verb === skia.MOVE_VERB) contours.push([]);
    else if (verb === skia.CONIC_VERB) contours.at(-1)?.push(conicAsCubic(from, control, to, next()));
    else if (points.length > 0) contours.at(-1)?.push([from, ...points]);
    from = points.at(-1) ?? from;
  }
  return contours;
}

function conicAsCubic(from: Point, control: Point, to: Point, weight: number): Segment {
  const pull = (4 * weight) / (3 * (1 + weight));
  const pulled = ([x, y]: Point): Point => [x + (control[0] - x) * pull, y + (control[1] - y) * pull];
  return [from, pulled(from), pulled(to), to];
}

function isClockwise(contour: Contour) {
  const points = contour.flat();
  const area = points.reduce((sum, [x, y], index) => {
    const [previousX, previousY] = points.at(index - 1) ?? [x, y];
    return sum + previousX * y - x * previousY;
  }, 0);
  return area < 0;
}

function reversed(contour: Contour): Contour {
  return contour.map((segment) => segment.toReversed()).reverse();
}

function toText(contour: Contour) {
  const moves = contour.map(([, ...points]) => `${'LQC'[points.length - 1]}${points.join(' ')}`);
  return `M${contour[0]?.[0]}${moves.join('')}Z`;
}
