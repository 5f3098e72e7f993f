import { createContext } from './canvas.ts';
import { fonts } from './fonts.ts';

export interface TextStyle {
  fontFamily?: string;
  size: number;
  bold?: boolean;
  italic?: boolean;
}

/** Counters and names never end: a font's table starts afresh when it holds this many texts. */
const CACHE_SIZE = 4000;

const context = createContext();
const widths = new Map<string, Map<string, number>>();
let contextFont = '';

fonts.onChange(() => widths.clear());

/** The width in pixels of one line of text, drawn at exactly this size. */
export function measureText(text: string, style: TextStyle): number {
  return widthOf(text, fonts.css(style.fontFamily ?? fonts.body, style.size, style.bold, style.italic));
}

/** The same for a font that is already written as CSS. */
export function widthOf(text: string, font: string): number {
  let known = widths.get(font);
  if (!known) {
    known = new Map();
    widths.set(font, known);
  }
  let width = known.get(text);
  if (width === undefined) {
    if (font !== contextFont) {
      context.font = font;
      contextFont = font;
    }
    width = context.measureText(text).width;
    if (known.size >= CACHE_SIZE) known.clear();
    known.set(text, width);
  }
  return width;
}
