import { applyPalette, GIFEncoder, quantize } from 'gifenc';
import { Theme } from '../../src/theme/Theme';
import { writeArt } from './files';
import { render } from './render';

const FRAMES = 20;
const FRAME_MILLISECONDS = 50;
const BLUE = Theme.SECONDARY_COLOR;
const GREEN = Theme.PRIMARY_COLOR;

/** Each draws the frame at `time`, which runs from 0 to 1 and starts over. */
const animations = {
  vertical_loading_bar: (time: number) =>
    frame(
      300,
      200,
      [BLUE, '#008fe6', '#00a8cc', '#00bcb3', GREEN].map((colour, index) => {
        const height = 30 + 60 * wave(time - index / 8);
        return `<rect x="${87 + index * 28}" y="${100 - height / 2}" width="14" height="${height}" rx="7" fill="${colour}"/>`;
      }),
    ),
  tip_loading_block: (time: number) =>
    frame(
      640,
      160,
      [400, 640, 520].map((width, index) => {
        const opacity = 0.4 + 0.6 * wave(time - index / 8);
        return `<rect y="${22 + index * 46}" width="${width}" height="24" rx="12" fill="${Theme.HAIRLINE_COLOR}" opacity="${opacity}"/>`;
      }),
    ),
  aiResponseGenerating: (time: number) =>
    frame(240, 160, [
      sparkle(106, 88, 52, BLUE, time),
      sparkle(162, 42, 25, GREEN, time - 1 / 3),
      sparkle(166, 120, 18, '#ffc53d', time - 2 / 3),
    ]),
};

export function buildAnimations() {
  for (const [name, draw] of Object.entries(animations)) {
    const gif = GIFEncoder();
    for (let index = 0; index < FRAMES; index++) {
      const { rgba, width, height } = render(draw(index / FRAMES));
      const palette = quantize(rgba, 32);
      gif.writeFrame(applyPalette(rgba, palette), width, height, { palette, delay: FRAME_MILLISECONDS });
    }
    gif.finish();
    writeArt(`assets/images/gifs/${name}.gif`, gif.bytes());
  }
}

/** On white: a GIF has no soft edges against a transparent ground. */
function frame(width: number, height: number, shapes: string[]) {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <rect width="100%" height="100%" fill="#fff"/>${shapes.join('')}</svg>`;
}

function sparkle(x: number, y: number, radius: number, colour: string, time: number) {
  const scale = (radius / 6) * (0.65 + 0.35 * wave(time));
  return `<path d="M0-6Q1-1 6 0Q1 1 0 6Q-1 1-6 0Q-1-1 0-6z" fill="${colour}" transform="translate(${x} ${y}) scale(${scale})"/>`;
}

function wave(time: number) {
  return (1 + Math.cos(2 * Math.PI * time)) / 2;
}
