import { Resvg } from '@resvg/resvg-js';

const fontFiles = ['400Regular/Figtree_400Regular', '700Bold/Figtree_700Bold'].map((face) =>
  require.resolve(`@expo-google-fonts/figtree/${face}.ttf`),
);

/** The drawing as RGBA pixels, at the width and height that it names. */
export function render(svg: string) {
  const { pixels, width, height } = new Resvg(svg, { font: { fontFiles, loadSystemFonts: false } }).render();
  // The renderer multiplies each colour by its opacity; left so, soft edges would turn dark.
  const rgba = Uint8ClampedArray.from(pixels, (value, index) =>
    index % 4 === 3 ? value : (value * 255) / (pixels[index | 3] || 255),
  );
  return { rgba, width, height };
}
