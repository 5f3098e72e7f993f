/*
 * Paints what stands behind chat lines, themes, announcements and growth buttons, each kind at one
 * fixed size. A wrapper cuts an address down to its bare name, hands that name and the size to the
 * painter of its kind, and returns the picture under the full address. The name settles what
 * varies: its number or hash picks colours, hours and ornaments, while announcements look it up in
 * a table. No state is kept here between pictures, so a name leads to the same choices each time.
 */
import { hash } from '../define.ts';
import {
  apart,
  box,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  look,
  mix,
  type Pen,
  picture,
  qualityColour,
} from './canvas.ts';
import { crane, farPagoda, ledge, pine } from './foreground.ts';
import { icon, iconFor } from './icons.ts';
import type { Folder } from './index.ts';
import { DAWN, DUSK, type Hour, MORNING, NIGHT, paintPeaks } from './peaks.ts';
import { drawSister, drawWanderer } from './wanderer.ts';

// What players choose for themselves, and what the game announces to them.

const plainName = (address: string) => address.slice(address.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
/**
 * Digits at the end count as they stand, so "bubble_12" gives 12; a name without them falls back
 * to its hash.
 */
const numberOf = (name: string) => Number(/(\d+)$/.exec(name)?.[1] ?? hash(name));

const folder = (
  start: string,
  width: number,
  height: number,
  draw: (pen: Pen, name: string, width: number, height: number) => void,
): Folder => ({
  start,
  batch: (name) => name,
  draw: (_, address) => ({
    [address]: picture(width, height, (pen) => draw(pen, plainName(address), width, height)),
  }),
});

/**
 * The remainder by the length picks one, so 9 gives the lotus-flower. Adding or reordering entries
 * changes the ornament of existing numbers.
 */
const ORNAMENTS = [
  'cloud-ring',
  'lotus-flower',
  'feather',
  'dragon-head',
  'moon-orbit',
  'fireflake',
  'peach',
  'koi',
];

/**
 * The ground of a chat line. Its tail points to the speaker. It is stretched at half its height, so tail and ornament
 * keep clear of that.
 */
function bubble(pen: Pen, name: string, width: number, height: number): void {
  const number = numberOf(name);
  // Numbers 0 and 1 stay plain grey. From 2 on the quality runs from 1 to 7: 9 gives 1 + 2 = 3.
  const colour = number > 1 ? qualityColour(1 + (number % 7)) : '#6a7a88';
  const [left, top, right, bottom] = [16, 5, width - 5, height - 5];
  pen.beginPath();
  pen.roundRect(left, top, right - left, bottom - top, 16);
  pen.fillStyle = downwards(pen, top, bottom, mix('#22303c', colour, 0.26), mix('#161f28', colour, 0.1));
  pen.fill();
  pen.lineWidth = 2.5;
  pen.strokeStyle = downwards(pen, top, bottom, lighter(colour, 0.25), darker(colour, 0.15));
  pen.stroke();
  pen.beginPath();
  // The tail's path stays open towards the bubble: the fill closes it and covers most of the
  // border there, but the stroke draws no line across the joint. It ends at 38, just above the
  // half height of 40.
  pen.moveTo(left + 1, 22);
  pen.lineTo(3, 30);
  pen.lineTo(left + 1, 38);
  pen.fillStyle = mix('#1e2b36', colour, 0.2);
  pen.fill();
  pen.stroke();
  if (number < 2) return;
  // Inset by 5 with a radius of 11 instead of 16, so its corners run parallel to the border.
  box(pen, left + 5, top + 5, right - left - 10, bottom - top - 10, 11);
  pen.lineWidth = 1;
  pen.strokeStyle = clear(lighter(colour, 0.4), 0.35);
  pen.stroke();
  const ornament = ORNAMENTS[number % ORNAMENTS.length];
  apart(pen, () => {
    pen.globalAlpha = 0.5;
    icon(pen, iconFor(ornament), right - 25, bottom - 19, 29, lighter(colour, 0.3));
  });
}

const HOURS: readonly Hour[] = [DAWN, MORNING, DUSK, NIGHT];

/** A window into the world as a theme colours it, with its bar and buttons. */
function theme(pen: Pen, name: string, width: number, height: number): void {
  // One number steers everything by different remainders. With 5: quality 7, MORNING, the sun at
  // 0.7 of the width, and a crane because it is odd.
  const number = numberOf(name);
  const colour = qualityColour(2 + (number % 6));
  box(pen, 0, 0, width, height, 16);
  // The clip stays on for the rest of the picture, so landscape and bars all end at the rounded
  // corners.
  pen.clip();
  paintPeaks(pen, width, height, {
    hour: HOURS[number % HOURS.length],
    horizon: 0.5,
    sun: [0.3 + (number % 3) * 0.2, 0.34],
    size: 1.2,
    seed: `theme ${name}`,
  });
  if (number % 2) crane(pen, width * 0.3, height * 0.4, 40);
  else farPagoda(pen, width * 0.76, height * 0.6, 70, '#dfe9e2');
  const [from, to] = [mix('#22303c', colour, 0.4), mix('#161f28', colour, 0.2)];
  const bar = (x: number, y: number, w: number, h: number) => {
    box(pen, x, y, w, h, 12);
    pen.fillStyle = downwards(pen, y, y + h, clear(from, 0.94), clear(to, 0.94));
    pen.fill();
    pen.lineWidth = 2.5;
    pen.strokeStyle = colour;
    pen.stroke();
  };
  bar(12, 12, 150, 42);
  bar(12, height - 58, width - 24, 46);
  disc(pen, 34, 33, 14, lighter(colour, 0.2));
  for (let i = 0; i < 5; i++) {
    // Five buttons have four gaps between them: at a width of 408 they stand 78 apart, from 48 to
    // 360.
    const x = 48 + (i * (width - 96)) / 4;
    disc(pen, x, height - 35, 15, darker(colour, 0.45));
    icon(
      pen,
      iconFor(['person', 'anvil', 'fox-head', 'knapsack', 'pagoda'][i]),
      x,
      height - 35,
      19,
      '#fff4d6',
    );
  }
}

interface News {
  hour: Hour;
  draw(pen: Pen, width: number, height: number): void;
}

const lanterns: News['draw'] = (pen, width, height) => {
  for (let i = 0; i < 16; i++) {
    // Fixed steps wrapped by the remainder scatter the lanterns without chance. At a width of 840
    // the seventh step is 959, which wraps to 119 and lands at 127.
    const [x, y] = [((i * 137) % width) + 8, ((i * 71) % (height * 0.7)) + 12];
    const size = 18 + (i % 4) * 8;
    apart(pen, () => {
      pen.shadowColor = '#ffb04a';
      pen.shadowBlur = size;
      icon(pen, 'paper-lantern', x, y, size, '#ffcf7a');
    });
  }
};

/**
 * Keyed by the bare file name. Each scene is painted over the peaks of its hour and under the
 * darkening at the foot.
 */
const NEWS: Record<string, News> = {
  1: {
    hour: NIGHT,
    draw: lanterns,
  },
  2: {
    hour: DAWN,
    draw(pen, width, height) {
      farPagoda(pen, width * 0.78, height * 0.74, 150, '#35606b');
      crane(pen, width * 0.2, height * 0.24, 54);
    },
  },
  3: {
    hour: DUSK,
    draw(pen, width, height) {
      ledge(pen, width * 0.55, height * 0.78, width, height, 0.6);
      drawWanderer(pen, width * 0.74, height * 0.79, 118);
      drawSister(pen, width * 0.86, height * 0.79, 112);
    },
  },
  moon: {
    hour: NIGHT,
    draw: (pen, width, height) => farPagoda(pen, width * 0.36, height * 0.5, 60, '#dfe9e2'),
  },
  sea: {
    hour: DUSK,
    draw(pen, width, height) {
      for (const [x, y, size] of [
        [0.7, 0.42, 150],
        [0.3, 0.5, 90],
      ])
        icon(pen, 'galleon', width * x, height * y, size, '#4a3f6b');
    },
  },
  garden: {
    hour: MORNING,
    draw(pen, width, height) {
      ledge(pen, width * 0.6, height * 0.8, width, height, 0.6);
      pine(pen, width * 0.88, height * 0.8, 120);
    },
  },
};

/** Announcements stand one under the other: each brings its distance to the next. */
const NEWS_GAP = 20;

function news(pen: Pen, name: string, width: number, full: number): void {
  // The full height of 440 includes the gap, so the scene gets 420 and the lowest 20 rows stay
  // unpainted.
  const height = full - NEWS_GAP;
  // A name that the table lacks gets lanterns at dawn.
  const { hour, draw } = NEWS[name] ?? { hour: DAWN, draw: lanterns };
  box(pen, 0, 0, width, height, 16);
  pen.clip();
  paintPeaks(pen, width, height, { hour, horizon: 0.52, sun: [0.36, 0.34], size: 1.1, seed: `news ${name}` });
  draw(pen, width, height);
  pen.fillStyle = downwards(pen, height * 0.55, height, '#10202c00', '#10202cd8');
  pen.fillRect(0, height * 0.55, width, height * 0.45);
}

/** The ground of a preview. */
function newsFrame(pen: Pen, _name: string, width: number, height: number): void {
  // The name goes unused and the seed is fixed, so each address here gets the same night under an
  // even veil.
  box(pen, 0, 0, width, height, 16);
  pen.clip();
  paintPeaks(pen, width, height, { hour: NIGHT, horizon: 0.7, sun: [0.5, 0.3], seed: 'next' });
  pen.fillStyle = '#10182199';
  pen.fillRect(0, 0, width, height);
}

/** A way to grow stronger, as a round button with its sign. */
function wayToGrow(pen: Pen, name: string, width: number, height: number): void {
  // The hash of the whole name counts here, even if it ends in digits; the quality runs from 2 to
  // 7.
  const colour = qualityColour(2 + (hash(name) % 6));
  const middle = width / 2;
  disc(
    pen,
    middle,
    height / 2,
    middle - 3,
    downwards(pen, 0, height, mix('#2c3b48', colour, 0.4), '#141c24'),
  );
  pen.lineWidth = 4;
  // This outlines the path that the disc left behind. At 128 wide the radius is 61, and the line
  // of 4 reaches 63, just inside the edge.
  pen.strokeStyle = look.title;
  pen.stroke();
  icon(pen, iconFor(name), middle, height / 2, width * 0.56, '#fff0c4');
}

/**
 * The painters take their sizes from here, but some offsets in them are fixed numbers, such as the
 * bubble's tail, and don't follow a new size. The gap added for announcements is the one their
 * painter takes off again.
 */
export const personalPictures: readonly Folder[] = [
  folder('icons/bubble/', 360, 80, bubble),
  folder('icons/themeitem/', 408, 232, theme),
  folder('icons/announce/', 840, 420 + NEWS_GAP, news),
  folder('icons/announcepre/', 936, 1400, newsFrame),
  folder('icons/bosssupbtn/', 128, 128, wayToGrow),
];
