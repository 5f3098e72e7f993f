import { clear, disc, downwards, look, type Pen, text } from './canvas.ts';
import { icon } from './icons.ts';
import type { FrameDrawer, FrameSize } from './interfaceParts.ts';

/** What was won flies by on a band that fades at both ends, beside the longest name. */
function band(pen: Pen, { w, h }: FrameSize): void {
  const across = (colour: string, alpha: number) => {
    const gradient = pen.createLinearGradient(0, 0, w, 0);
    for (const [at, part] of [
      [0, 0],
      [0.1, 1],
      [0.9, 1],
      [1, 0],
    ])
      gradient.addColorStop(at, clear(colour, alpha * part));
    return gradient;
  };
  pen.fillStyle = across('#0f171e', 0.82);
  pen.fillRect(0, 0, w, h);
  pen.fillStyle = across(look.line, 0.9);
  pen.fillRect(0, 0, w, 1);
  pen.fillRect(0, h - 1, w, 1);
}

function padlock(pen: Pen, x: number, y: number, r: number): void {
  disc(pen, x, y, r, '#141c24');
  pen.lineWidth = 3;
  pen.strokeStyle = '#73818d';
  pen.stroke();
  icon(pen, 'padlock', x, y, r * 1.2, '#ebe6d5');
}

/** Lies over a head or frame that isn't owned. */
const veil: FrameDrawer = (pen, { w, h }) => disc(pen, w / 2, h / 2, w * 0.42, '#0a0f1478');

/** Over one that the player can't have yet. */
function locked(pen: Pen, size: FrameSize): void {
  const { w, h } = size;
  veil(pen, size);
  padlock(pen, w * 0.76, h * 0.76, w * 0.16);
}

const tag =
  (words: string, [top, bottom, line]: readonly [string, string, string]): FrameDrawer =>
  (pen, { w, h }) => {
    pen.beginPath();
    pen.roundRect(1, 1, w - 2, h - 2, h / 2);
    pen.fillStyle = downwards(pen, 0, h, top, bottom);
    pen.fill();
    pen.lineWidth = 2;
    pen.strokeStyle = line;
    pen.stroke();
    text(pen, words, w / 2, h / 2 + 1, h * 0.62, '#fffaf0');
  };

/** The mark of VIPs, as others see it beside the name. */
function emblem(pen: Pen, { w, h }: FrameSize): void {
  disc(pen, w / 2, h / 2, w / 2 - 2, downwards(pen, 0, h, '#5a3a86', '#2c1c4a'));
  pen.lineWidth = 3;
  pen.strokeStyle = look.title;
  pen.stroke();
  icon(pen, 'queen-crown', w / 2, h / 2, w * 0.62, '#ffe9a8');
}

/** Drawn at twice the size that they are shown at, but for the band. */
export const PERSONAL_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] =
  [
    [/^new_goods_bg$/, 360, 30, band],
    [/^unique_mask_img$/, 164, 164, locked],
    [/^unique_veil_img$/, 164, 164, veil],
    [/^unique_lock$/, 60, 60, (pen, { w }) => padlock(pen, w / 2, w / 2, w / 2 - 3)],
    [/^unique_max$/, 72, 32, tag('Max', look.gold)],
    [/^unique_emblem$/, 64, 64, emblem],
  ];
