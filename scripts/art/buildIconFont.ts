import { readFileSync } from 'node:fs';
import loadCanvasKit, { type CanvasKit, type Path } from 'canvaskit-wasm';
import svg2ttf from 'svg2ttf';
import { glyphCodes, ICON_FONT_FAMILY } from '../../src/theme/glyphCodes';
import { inProject, writeArt } from './files';
import { toFontPath } from './fontPath';

const UNITS_PER_EM = 1000;
const ASCENT = 850;
const GRID = 24;
const LINE_WIDTH = 1.8;
const SCALE = UNITS_PER_EM / GRID;
const NARROW_GLYPHS: Record<string, number> = { location: 754, user_rank: 936 };

/** Turns the line drawings in assets/source/glyphs into the icon font. */
export async function buildIconFont() {
  const skia = await loadCanvasKit();
  const glyphs = Object.entries(glyphCodes).map(([name, code]) => {
    const width = NARROW_GLYPHS[name] ?? UNITS_PER_EM;
    const outline = toFontPath(skia, outlineOf(skia, name, width));
    return `<glyph glyph-name="${name}" unicode="&#${code};" horiz-adv-x="${width}" d="${outline}"/>`;
  });
  const font = `<svg xmlns="http://www.w3.org/2000/svg"><font id="${ICON_FONT_FAMILY}" horiz-adv-x="${UNITS_PER_EM}">
    <font-face font-family="${ICON_FONT_FAMILY}" units-per-em="${UNITS_PER_EM}" ascent="${ASCENT}" descent="${ASCENT - UNITS_PER_EM}"/>
    ${glyphs.join('')}</font></svg>`;
  // A fixed time stamp: the same drawings give the same file.
  writeArt(`assets/fonts/${ICON_FONT_FAMILY}.ttf`, svg2ttf(font, { ts: 0 }).buffer);
}

/** A font knows only filled shapes, so each line becomes its outline, and all are merged into one. */
function outlineOf(skia: CanvasKit, name: string, width: number): Path {
  const made = <T>(result: T | null) => {
    if (!result) throw new Error(`Cannot outline the glyph "${name}"`);
    return result;
  };
  const svg = readFileSync(inProject(`assets/source/glyphs/${name}.svg`), 'utf8');
  const gridToFont = [SCALE, 0, (width - UNITS_PER_EM) / 2, 0, -SCALE, ASCENT, 0, 0, 1];
  const pen = { width: LINE_WIDTH * SCALE, cap: skia.StrokeCap.Round, join: skia.StrokeJoin.Round };

  const shapes = [...svg.matchAll(/<path d="([^"]+)"([^>]*)>/g)].map(([, data = '', attributes = '']) => {
    const path = new skia.PathBuilder(made(skia.Path.MakeFromSVGString(data))).transform(gridToFont).detach();
    return attributes.includes('stroke="none"') ? path : made(path.makeStroked(pen));
  });
  return shapes.reduce(
    (all, shape) => made(skia.Path.MakeFromOp(all, shape, skia.PathOp.Union)),
    new skia.Path(),
  );
}
