import { readFileSync } from 'node:fs';
import startSkia from 'canvaskit-wasm';
import { type Drawn, isInput, textOf } from './views';

const skia = await startSkia();
const fonts = skia.TypefaceFontProvider.Make();
const families: string[] = [];

export function addFont(family: string, file: string) {
  if (families.includes(family)) return;
  fonts.registerFont(new Uint8Array(readFileSync(file)), family);
  families.push(family);
}

const styleOf = ({ fontFamily = '', fontSize = 14, lineHeight, letterSpacing }: Drawn['props']) => ({
  fontFamilies: [fontFamily, ...families],
  fontSize,
  letterSpacing,
  ...(lineHeight && { heightMultiplier: lineHeight / fontSize }),
});

/** The size of a text or an input, set in the app's own fonts. */
export function measureText(view: Drawn, room: number) {
  const { multiline, numberOfLines, text, placeholder } = view.props;
  const maxLines = isInput(view) && !multiline ? 1 : numberOfLines;
  const builder = skia.ParagraphBuilder.MakeFromFontProvider(
    new skia.ParagraphStyle({ textStyle: styleOf(view.props), ...(maxLines && { maxLines }) }),
    fonts,
  );
  function add(part: Drawn, look: Drawn['props']) {
    for (const child of part.children) add(child, { ...look, ...part.props });
    if (part.name !== 'RCTRawText') return;
    builder.pushStyle(new skia.TextStyle(styleOf(look)));
    builder.addText(look.textTransform === 'uppercase' ? textOf(part).toUpperCase() : textOf(part));
    builder.pop();
  }
  if (isInput(view)) builder.addText(text || placeholder || ' ');
  else add(view, {});

  const paragraph = builder.build();
  paragraph.layout(room);
  const width = Math.ceil(Math.min(paragraph.getMaxIntrinsicWidth() + 0.5, room));
  const height = Math.ceil(paragraph.getHeight());
  paragraph.delete();
  builder.delete();
  return { width, height };
}
