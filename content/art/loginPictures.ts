import { apart, clear, disc, downwards, outwards, type Pen, picture, text } from './canvas.ts';
import { crane, farPagoda, gameName, ledge, pine } from './foreground.ts';
import { icon } from './icons.ts';
import type { Folder } from './index.ts';
import { interfaceFrame } from './interface.ts';
import { DAWN, DUSK, MORNING, NIGHT, paintPeaks } from './peaks.ts';
import { drawSister, drawWanderer } from './wanderer.ts';

/** Phones differ in height: the design lies in the middle of a higher picture. One and a half pixels for each of it. */
const PHONE = { width: 744, height: 1650, unit: 1.5 };
const DESIGN_TOP = 110;
/** A place of the design in a phone's picture. */
const at = (y: number) => (y + DESIGN_TOP) * PHONE.unit;
const WIDE = { width: 1920, height: 1080 };
/** A figure alone, for windows whose landscape is another picture. */
const FIGURE = { width: 760, height: 880 };

interface Scene {
  /** What the file's name holds. */
  words: RegExp;
  width: number;
  height: number;
  draw(pen: Pen, width: number, height: number): void;
}

function title(pen: Pen, width: number, height: number): void {
  paintPeaks(pen, width, height, { hour: DAWN, horizon: 0.5, sun: [0.3, 0.365], seed: 's11' });
  ledge(pen, width * 0.46, at(596), width, height, PHONE.unit);
  pine(pen, width * 0.87, at(596), 330);
  drawWanderer(pen, width * 0.57, at(596), 236);
  gameName(pen, width / 2, at(160), 78);
}

function wideTitle(pen: Pen, width: number, height: number): void {
  wide(pen, width, height);
  ledge(pen, width * 0.69, 700, width, height, 1.4);
  pine(pen, width * 0.9, 690, 400);
  drawWanderer(pen, width * 0.74, 700, 280);
  // A narrow window shows no more than a quarter of the width.
  gameName(pen, width / 2, 290, 52);
}

function wide(pen: Pen, width: number, height: number): void {
  paintPeaks(pen, width, height, { hour: DAWN, horizon: 0.5, sun: [0.435, 0.37], size: 1.5, seed: 's10' });
}

/** A lower edge for the controls that will stand there. */
function shade(pen: Pen, width: number, height: number, from: number, colour: string): void {
  pen.fillStyle = downwards(pen, from, height, clear(colour, 0), clear(colour, 0.75), clear(colour, 0.95));
  pen.fillRect(0, from, width, height - from);
}

function man(pen: Pen, width: number, height: number): void {
  paintPeaks(pen, width, height, { hour: MORNING, horizon: 0.52, sun: [0.24, 0.3], seed: 's5' });
  farPagoda(pen, width * 0.86, at(338), 90, '#a5c9c6');
  ledge(pen, width * 0.24, at(640), width, height, PHONE.unit);
  drawWanderer(pen, width * 0.42, at(642), 850);
  shade(pen, width, height, at(520), '#10303a');
}

function woman(pen: Pen, width: number, height: number): void {
  paintPeaks(pen, width, height, { hour: DUSK, horizon: 0.52, sun: [0.24, 0.3], seed: 's3' });
  ledge(pen, width * 0.24, at(640), width, height, PHONE.unit);
  drawSister(pen, width * 0.46, at(642), 830);
  shade(pen, width, height, at(520), '#272447');
}

/** Whoever has no ground under the feet stands on a cloud. */
function onCloud(pen: Pen, draw: () => void): void {
  draw();
  for (const [x, y, radius] of [
    [330, 652, 150],
    [450, 660, 170],
    [250, 664, 120],
    [540, 652, 110],
  ])
    apart(pen, () => {
      pen.translate(x, y);
      pen.scale(1, 0.2);
      disc(
        pen,
        0,
        0,
        radius,
        outwards(pen, 0, 0, radius, '#fbfaf0ee', '#f2f5ec99', '#f2f5ec22', '#f2f5ec00'),
      );
    });
}

/** They cross the valley beside the wanderer. */
function birds(pen: Pen, width: number, height: number): void {
  crane(pen, width * 0.2, height * 0.66, 74);
  crane(pen, width * 0.39, height * 0.4, 52, 0.7);
  crane(pen, width * 0.08, height * 0.28, 40, 0.35);
}

function night(pen: Pen, width: number, height: number): void {
  paintPeaks(pen, width, height, { hour: NIGHT, horizon: 0.62, sun: [0.5, 0.42], seed: 's9' });
  shade(pen, width, height, height * 0.62, '#0a1420');
}

/** The notice on healthy play that one channel begins with, on white. */
function rest(pen: Pen, width: number): void {
  icon(pen, 'meditation', width / 2, 330, 130, '#2f7f70');
  const lines = [
    'Rest your eyes now and then,',
    'keep your password to yourself,',
    'and leave time for the world outside.',
  ];
  for (const [i, line] of lines.entries()) text(pen, line, width / 2, 460 + i * 38, 24, '#2a3a44');
}

const SCENES: readonly Scene[] = [
  { words: /select_role_(wxgame)?1/, ...PHONE, draw: man },
  { words: /select_role_(wxgame)?2/, ...PHONE, draw: woman },
  {
    words: /select_role_pc1/,
    ...FIGURE,
    draw: (pen) => onCloud(pen, () => drawWanderer(pen, 345, 640, 540)),
  },
  { words: /select_role_pc2/, ...FIGURE, draw: (pen) => onCloud(pen, () => drawSister(pen, 350, 640, 530)) },
  {
    words: /cr_bigbg/,
    ...WIDE,
    draw: (pen, width, height) => {
      paintPeaks(pen, width, height, {
        hour: MORNING,
        horizon: 0.5,
        sun: [0.3, 0.34],
        size: 1.5,
        seed: 's10',
      });
      shade(pen, width, height, height * 0.6, '#10303a');
    },
  },
  { words: /bigbg/, ...WIDE, draw: wide },
  { words: /loading_charge_pc/, ...WIDE, draw: wideTitle },
  { words: /loading_charge|loading_bg/, ...PHONE, draw: title },
  { words: /banner|adver/, width: 420, height: 130, draw: birds },
  { words: /spirit_root/, ...PHONE, draw: night },
  { words: /indulge/, width: 496, height: 880, draw: rest },
];

/** What the log-in fetches by address, before any list of resources is there. */
const folder = (start: string): Folder => ({
  start,
  batch: (name) => name,
  draw(name) {
    const plain = name.slice(name.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
    const scene = SCENES.find(({ words }) => words.test(plain));
    if (!scene) return { [name]: interfaceFrame(plain) };
    const { width, height, draw } = scene;
    return { [name]: picture(width, height, (pen) => draw(pen, width, height)) };
  },
});

export const loginPictures: readonly Folder[] = [folder('eui_asset/'), folder('privacy/')];
