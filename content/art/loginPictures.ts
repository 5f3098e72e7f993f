/*
 * Paints the pictures that the log-in asks for by name. A folder's draw cuts the name down to its
 * last part, takes the first entry of SCENES whose words fit, and lets it paint on a canvas of its
 * sheet's size; names that fit no scene go to interfaceFrame. Scenes use two kinds of coordinates:
 * figures are placed in points of the design through inDesign, while shade and birds count in
 * pixels of the sheet. What is called later covers what came before, so the landscape comes first,
 * then the figures, then the shade.
 */
import { BEASTS } from './beasts.ts';
import { apart, clear, downwards, type Pen, picture, text } from './canvas.ts';
import { crane, gameName } from './foreground.ts';
import { icon } from './icons.ts';
import type { Folder } from './index.ts';
import { interfaceFrame } from './interface.ts';
import { HERO, HEROINE, stand } from './newcomers.ts';
import { ACTIONS } from './poses.ts';
import { shadow } from './space.ts';
import type { Land } from './themes.ts';
import { paintVista } from './vista.ts';

/** A picture with the design in its middle. `unit` pixels for each point. */
interface Sheet {
  width: number;
  height: number;
  unit: number;
}
/** Phones differ in height, so their pictures are higher than the design. */
const PHONE: Sheet = { width: 992, height: 2200, unit: 2 };
const WIDE: Sheet = { width: 1920, height: 1080, unit: 1 };
/** A figure alone, for windows whose landscape is another picture. */
const FIGURE: Sheet = { width: 1216, height: 1760, unit: 2 };
const DESIGN = { width: 496, height: 880 };
const HORIZON = 316;

interface Scene {
  /** What the file's name holds. */
  words: RegExp;
  sheet: Sheet;
  draw(pen: Pen, sheet: Sheet): void;
}

/** Draws with the places of the design. */
function inDesign(pen: Pen, { width, height, unit }: Sheet, draw: () => void): void {
  apart(pen, () => {
    pen.scale(unit, unit);
    // Puts the design in the middle, counted in points because the scale is already set. PHONE is
    // 496 by 1100 points, so the shift is 0 and 110; WIDE is 1920 by 1080, so it is 712 and 100.
    pen.translate((width / unit - DESIGN.width) / 2, (height / unit - DESIGN.height) / 2);
    draw();
  });
}

/** A road over a river, with a place for somebody in front of the bridge. */
function valley(pen: Pen, sheet: Sheet, land: Land): void {
  const [width, height] = [sheet.width / sheet.unit, sheet.height / sheet.unit];
  // The same shift as in inDesign, but added to each place: paintVista gets the size of the whole
  // sheet and paints from its corner, so the pen itself must not be moved.
  const [left, top] = [(width - DESIGN.width) / 2, (height - DESIGN.height) / 2];
  const places = (points: readonly (readonly [number, number])[]) =>
    points.map(([x, y]) => ({ x: x + left, y: y + top }));
  apart(pen, () => {
    pen.scale(sheet.unit, sheet.unit);
    paintVista(pen, width, height, {
      land,
      horizon: HORIZON + top,
      scale: 0.8,
      path: places([
        [350, 1100],
        [310, 850],
        [236, 660],
        [256, 530],
        [330, 440],
        [348, 380],
      ]),
      river: places([
        [-1100, 560],
        [-400, 500],
        [80, 480],
        [262, 508],
        [420, 492],
        [900, 520],
        [1600, 480],
      ]),
      house: { thing: 'pagoda', x: 356 + left, y: HORIZON + 72 + top, size: 1 },
      clearings: places([
        [108, 622],
        [60, 600],
        [376, 626],
        [420, 600],
      ]),
      seed: land,
    });
  });
}

function title(pen: Pen, sheet: Sheet): void {
  valley(pen, sheet, 'lotus');
  inDesign(pen, sheet, () => {
    stand(pen, 238, 606, 2.2, HERO);
    friend(pen, 'fox', 108, 622, 1.4, 30);
    friend(pen, 'rabbit', 376, 626, 1.25, -30);
    gameName(pen, DESIGN.width / 2, 160, 54);
  });
}

function friend(pen: Pen, beast: string, x: number, y: number, size: number, turn: number): void {
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(size, size);
    shadow(pen, 26);
    // The name has to be a key of BEASTS, since the entry is called without a check.
    BEASTS[beast](pen, turn, ACTIONS.stand.pose(0.4));
  });
}

/** A lower edge for the controls that will stand there, from a height of the design on. */
function shade(pen: Pen, { width, height, unit }: Sheet, from: number, colour: string): void {
  // Turns a height of the design into pixels, measured from the middle that design and sheet
  // share. On PHONE, 500 becomes 1100 + (500 - 440) * 2 = 1220. Inside inDesign the scale would
  // count twice.
  const top = height / 2 + (from - DESIGN.height / 2) * unit;
  pen.fillStyle = downwards(pen, top, height, clear(colour, 0), clear(colour, 0.8), clear(colour, 0.95));
  pen.fillRect(0, top, width, height - top);
}

/**
 * The hero is painted after the fox and covers it where they meet. In the woman's picture the
 * rabbit comes last and stands in front.
 */
const man = (pen: Pen): void => {
  friend(pen, 'fox', 84, 540, 1.7, 30);
  stand(pen, 248, 530, 4.5, HERO);
};
const woman = (pen: Pen): void => {
  stand(pen, 248, 530, 4.5, HEROINE);
  friend(pen, 'rabbit', 412, 540, 1.6, -30);
};

const role =
  (land: Land, who: (pen: Pen) => void, dusk: string) =>
  (pen: Pen, sheet: Sheet): void => {
    valley(pen, sheet, land);
    inDesign(pen, sheet, () => who(pen));
    // Comes after the figures, so that it also darkens their feet at 530 and 540.
    shade(pen, sheet, 500, dusk);
  };
const alone =
  (who: (pen: Pen) => void) =>
  (pen: Pen, sheet: Sheet): void =>
    inDesign(pen, sheet, () => who(pen));

/** They cross the river on both sides of the hero. */
function birds(pen: Pen, { width, height }: Sheet): void {
  crane(pen, width * 0.1, height * 0.5, 66);
  crane(pen, width * 0.92, height * 0.7, 50, 0.35);
}

function night(pen: Pen, sheet: Sheet): void {
  valley(pen, sheet, 'moon');
  shade(pen, sheet, 240, '#0a1420');
}

/** The notice on healthy play that one channel begins with, on white. */
function rest(pen: Pen, { width }: Sheet): void {
  // This sheet has one pixel for each point, so places of the design serve here without inDesign.
  icon(pen, 'meditation', width / 2, 330, 130, '#2f7f70');
  const lines = [
    'Rest your eyes now and then,',
    'keep your password to yourself,',
    'and leave time for the world outside.',
  ];
  for (const [i, line] of lines.entries()) text(pen, line, width / 2, 460 + i * 38, 24, '#2a3a44');
}

/**
 * These stand above SCENES because role receives them while that list is being built.
 */
const [MORNING, EVENING] = ['#10303a', '#3a2240'];
/**
 * The first match wins and the words may stand anywhere in a name, so the narrower ones come
 * first: 'cr_bigbg' also fits /bigbg/, and 'loading_charge_pc' also fits /loading_charge/.
 */
const SCENES: readonly Scene[] = [
  { words: /select_role_(wxgame)?1/, sheet: PHONE, draw: role('lotus', man, MORNING) },
  { words: /select_role_(wxgame)?2/, sheet: PHONE, draw: role('peach', woman, EVENING) },
  { words: /select_role_pc1/, sheet: FIGURE, draw: alone(man) },
  { words: /select_role_pc2/, sheet: FIGURE, draw: alone(woman) },
  { words: /cr_bigbg/, sheet: WIDE, draw: role('lotus', () => {}, MORNING) },
  { words: /bigbg/, sheet: WIDE, draw: (pen, sheet) => valley(pen, sheet, 'lotus') },
  { words: /loading_charge_pc/, sheet: WIDE, draw: title },
  { words: /loading_charge|loading_bg/, sheet: PHONE, draw: title },
  { words: /banner|adver/, sheet: { width: 420, height: 130, unit: 1 }, draw: birds },
  { words: /spirit_root/, sheet: PHONE, draw: night },
  { words: /indulge/, sheet: { ...DESIGN, unit: 1 }, draw: rest },
];

/** What the log-in fetches by address, before any list of resources is there. */
const folder = (start: string): Folder => ({
  start,
  batch: (name) => name,
  draw(name) {
    // 'eui_asset/a/loading_bg.jpg' becomes 'loading_bg'. Without a slash lastIndexOf gives -1, and
    // the slice from 0 keeps the whole name.
    const plain = name.slice(name.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
    const scene = SCENES.find(({ words }) => words.test(plain));
    if (!scene) return { [name]: interfaceFrame(plain) };
    const { sheet, draw } = scene;
    // The key is the full name with its folders and ending, not the plain one that chose the
    // scene.
    return { [name]: picture(sheet.width, sheet.height, (pen) => draw(pen, sheet)) };
  },
});

export const loginPictures: readonly Folder[] = [folder('eui_asset/'), folder('privacy/')];
