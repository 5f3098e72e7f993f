import { LINE_HEIGHT } from './fonts.ts';
import { widthOf } from './measureText.ts';
import { splitCharacters, splitWords } from './splitWords.ts';

/** How a run is drawn, with everything that it leaves out already filled in. */
export interface RunStyle {
  /** As canvases write it. */
  font: string;
  size: number;
  /** From the top of the line to the feet of the letters, in parts of the size. */
  baseline: number;
  color: number;
  underline: boolean;
  link: string | undefined;
}

export interface StyledText {
  text: string;
  style: RunStyle;
}

export interface Fragment extends StyledText {
  /** From the start of its line. */
  x: number;
  width: number;
}

export interface Line {
  fragments: Fragment[];
  y: number;
  width: number;
  height: number;
  /** From the top of the line. */
  baseline: number;
}

export interface TextLayout {
  lines: Line[];
  width: number;
  height: number;
  /** How far accents, tails and slanted letters may stand out of the lines. */
  overhang: number;
  /** Whether a word was longer than a line. */
  cutsWord: boolean;
}

export interface LayoutOptions {
  /** Lines wrap at this width; without it only where the text says so. */
  width?: number;
  lineSpacing: number;
  /** 0: as many as it takes. What is cut off shows as an ellipsis. */
  maxLines: number;
}

const OVERHANG = 0.2;
/** A field that is as wide as its text must not wrap it because of a rounding. */
const TOLERANCE = 0.5;

/** Breaks a text into lines and says where each piece stands. An empty text has one empty line. */
export function layoutText(runs: readonly StyledText[], options: LayoutOptions): TextLayout {
  const { width = Number.POSITIVE_INFINITY, maxLines } = options;
  let cutsWord = false;
  const cut = () => {
    cutsWord = true;
  };
  let lines = splitParagraphs(runs).flatMap((paragraph) =>
    widthOfAll(paragraph) <= width + TOLERANCE ? [paragraph] : wrap(paragraph, width + TOLERANCE, cut),
  );
  if (maxLines > 0 && lines.length > maxLines) {
    lines = lines.slice(0, maxLines);
    lines.push(shorten(lines.pop()!, width + TOLERANCE));
  }
  return { ...place(lines, options.lineSpacing), cutsWord };
}

function splitParagraphs(runs: readonly StyledText[]): StyledText[][] {
  const paragraphs: StyledText[][] = [[]];
  for (const { text, style } of runs) {
    const [first, ...others] = text.split('\n');
    paragraphs.at(-1)!.push({ text: first, style });
    for (const other of others) paragraphs.push([{ text: other, style }]);
  }
  return paragraphs;
}

/** Words may run over the border of two runs, so the paragraph is cut as one text. */
function wrap(paragraph: StyledText[], width: number, onCut: () => void): StyledText[][] {
  const lines: StyledText[][] = [[]];
  const rest = new Cutter(paragraph);
  let used = 0;

  function add(pieces: StyledText[], inkWidth: number) {
    if (used > 0 && used + inkWidth > width) {
      trimEnd(lines.at(-1)!);
      lines.push([]);
      used = 0;
    }
    for (const piece of pieces) append(lines.at(-1)!, piece);
    used += widthOfAll(pieces);
  }

  const words = splitWords(paragraph.map(({ text }) => text).join('')).map((text) => ({
    text,
    pieces: rest.take(text.length),
  }));
  for (const { text, pieces } of withGains(words, width)) {
    const inkWidth = inkWidthOf(text, pieces);
    if (inkWidth <= width) add(pieces, inkWidth);
    else {
      onCut();
      const letters = new Cutter(pieces);
      for (const letter of splitCharacters(text)) {
        const piece = letters.take(letter.length);
        add(piece, letter.trim() ? widthOfAll(piece) : 0);
      }
    }
  }
  return lines;
}

interface Word {
  text: string;
  pieces: StyledText[];
}

/** "Attack +12" stays together where a line has room for both. */
function withGains(words: readonly Word[], width: number): Word[] {
  const joined: Word[] = [];
  for (const word of words) {
    const last = joined.at(-1);
    const both = last &&
      /^\+\d/.test(word.text) && {
        text: last.text + word.text,
        pieces: [...last.pieces, ...word.pieces],
      };
    if (both && inkWidthOf(both.text, both.pieces) <= width) joined[joined.length - 1] = both;
    else joined.push(word);
  }
  return joined;
}

/** Spaces hang over the end of a line. */
function inkWidthOf(text: string, pieces: StyledText[]): number {
  const ink = text.trimEnd();
  return widthOfAll(ink === text ? pieces : new Cutter(pieces).take(ink.length));
}

/** Takes a text of several styles off from the front, piece by piece. */
class Cutter {
  private run = 0;
  private offset = 0;

  constructor(private readonly runs: StyledText[]) {}

  take(length: number): StyledText[] {
    const pieces: StyledText[] = [];
    while (length > 0 && this.run < this.runs.length) {
      const { text, style } = this.runs[this.run];
      const piece = text.slice(this.offset, this.offset + length);
      if (piece) pieces.push({ text: piece, style });
      length -= piece.length;
      this.offset += piece.length;
      if (this.offset >= text.length) {
        this.run++;
        this.offset = 0;
      }
    }
    return pieces;
  }
}

function append(line: StyledText[], { text, style }: StyledText): void {
  const last = line.at(-1);
  if (last?.style === style) last.text += text;
  else line.push({ text, style });
}

function trimEnd(line: StyledText[]): void {
  const last = line.at(-1);
  if (last) last.text = last.text.trimEnd();
}

/** Ends a line in an ellipsis that still fits. */
function shorten(line: StyledText[], width: number): StyledText[] {
  const pieces = line.map((piece) => ({ ...piece }));
  for (;;) {
    const last = pieces.at(-1)!;
    const letters = splitCharacters(last.text.trimEnd());
    last.text = `${letters.join('')}…`;
    if (widthOfAll(pieces) <= width || (pieces.length === 1 && !letters.length)) return pieces;
    if (letters.length) last.text = letters.slice(0, -1).join('');
    else pieces.pop();
  }
}

function widthOfAll(pieces: readonly StyledText[]): number {
  let width = 0;
  for (const { text, style } of pieces) width += widthOf(text, style.font);
  return width;
}

function place(lines: StyledText[][], lineSpacing: number): Omit<TextLayout, 'cutsWord'> {
  const layout: Omit<TextLayout, 'cutsWord'> = { lines: [], width: 0, height: 0, overhang: 0 };
  for (const pieces of lines) {
    const line: Line = { fragments: [], y: layout.height, width: 0, height: 0, baseline: 0 };
    for (const { text, style } of pieces) {
      const width = widthOf(text, style.font);
      line.fragments.push({ text, style, x: line.width, width });
      line.width += width;
      line.height = Math.max(line.height, style.size * LINE_HEIGHT);
      line.baseline = Math.max(line.baseline, style.size * style.baseline);
      layout.overhang = Math.max(layout.overhang, Math.ceil(style.size * OVERHANG));
    }
    layout.lines.push(line);
    layout.width = Math.max(layout.width, line.width);
    layout.height += line.height + lineSpacing;
  }
  layout.height -= lineSpacing;
  return layout;
}
