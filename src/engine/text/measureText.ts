import { createContext, inBrowser } from './canvas.ts';
import { fonts, titleDigits } from './fonts.ts';

export interface TextStyle {
  fontFamily?: string;
  size: number;
  bold?: boolean;
  italic?: boolean;
}

/** Names never end: a font's table starts afresh when it holds this many texts. */
const CACHE_SIZE = 4000;

/** How fonts of titles begin their families. */
const TITLE = `"${titleDigits.family}", "${fonts.title}", `;

const context = createContext();
const widths = new Map<string, Map<string, number>>();
let contextFont = '';

fonts.onChange(() => widths.clear());

/** The width in pixels of one line of text, drawn at exactly this size. */
export function measureText(text: string, style: TextStyle): number {
  return widthOf(text, fonts.css(style.fontFamily ?? fonts.body, style.size, style.bold, style.italic));
}

/** The same for a font that is already written as CSS. */
export function widthOf(words: string, font: string): number {
  // All digits are as wide as each other, so a counter is measured once.
  const text = words.replace(/\d/g, '0');
  let known = widths.get(font);
  if (!known) {
    known = new Map();
    widths.set(font, known);
  }
  let width = known.get(text);
  if (width === undefined) {
    width = inBrowser ? measure(text, font) : measureApart(text, font);
    if (known.size >= CACHE_SIZE) known.clear();
    known.set(text, width);
  }
  return width;
}

function measure(text: string, font: string): number {
  if (font !== contextFont) {
    context.font = font;
    contextFont = font;
  }
  return context.measureText(text).width;
}

/** On Node: the digits of titles by themselves. */
function measureApart(text: string, font: string): number {
  const ofDigits = font.replace(TITLE, `"${fonts.body}", `);
  if (ofDigits === font) return measure(text, font);
  return text
    .split(/(\d+)/)
    .reduce(
      (sum, piece, i) => sum + (i % 2 ? measure(piece, ofDigits) * titleDigits.scale : measure(piece, font)),
      0,
    );
}
