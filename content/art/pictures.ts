import { hash } from '../define.ts';
import {
  apart,
  type Canvas,
  chance,
  darker,
  disc,
  downwards,
  lighter,
  mix,
  outwards,
  type Pen,
  picture,
  qualityColour,
  shape,
  text,
} from './canvas.ts';
import { cloud, mist } from './cloudSea.ts';
import { cutIn, speedLines } from './cutIn.ts';
import { followPictures } from './followPictures.ts';
import { childHeads, headFrames, heads } from './heads.ts';
import type { Person } from './human.ts';
import { icon, iconFor } from './icons.ts';
import type { Folder } from './index.ts';
import { interfaceFrame } from './interface.ts';
import { paintLandscape } from './landscape.ts';
import { loginPictures } from './loginPictures.ts';
import { personalPictures } from './personalPictures.ts';
import { RELICS, relic } from './relics.ts';
import { put, THINGS } from './scenery.ts';
import { titles } from './titles.ts';

const plainName = (name: string) => name.slice(name.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
const single = (
  start: string,
  draw: (plain: string, address: string) => ReturnType<typeof picture>,
): Folder => ({
  start,
  batch: (name) => name,
  draw: (_, name) => ({ [name]: draw(plainName(name), name) }),
});

/** Screens show icons at half their size or less. */
const ICON = 152;
/** A sign is filled in its own units. */
const SIGN = 512;

/**
 * Goods are painted in the colours of what they are made of. Icons of the folders below are signs: of light metal with a
 * hint of a colour of their own, and of gold for the bars. Numbers at the end of a name choose among the pictures that
 * fit, so neighbours differ.
 */
export const icons = single('icons/', (plain, address) => {
  const folder = address.split('/').slice(1, -1).join('/');
  if (!folder && plain in RELICS) return relic(plain, ICON);
  const sign = iconFor(/[a-z]{3}/i.test(plain) ? plain : `${folder || 'icons'}_${plain}`);
  if (!folder) return relic(sign, ICON);
  const tint = qualityColour(2 + (hash(plain) % 6));
  const metal =
    folder === 'toptools' ? ['#fff0c4', '#d9a441'] : ['#fffdf4', '#f4efe2', mix(tint, '#f4efe2', 0.35)];
  return picture(ICON, ICON, (pen) => {
    if (/skill|imm/.test(folder)) skillPlate(pen, tint);
    const size = ICON * (/skill|imm/.test(folder) ? 0.66 : 0.8);
    icon(pen, sign, ICON / 2 + 2, ICON / 2 + 5, size, '#0a0f14b0');
    icon(pen, sign, ICON / 2, ICON / 2, size, downwards(pen, 0, SIGN, ...metal));
  });
});

function skillPlate(pen: Pen, colour: string): void {
  disc(
    pen,
    ICON / 2,
    ICON / 2,
    ICON / 2 - 4,
    outwards(pen, ICON / 2, ICON * 0.36, ICON * 0.56, darker(colour, 0.25), '#141c26'),
  );
  pen.strokeStyle = lighter(colour, 0.2);
  pen.lineWidth = 5;
  pen.stroke();
}

/** "build/pagoda_2.png", or "build/pagoda_sky_2.png" on a cloud; other names get one of the things in landscapes. */
export const buildings = single('build/', (plain) => {
  const names = Object.keys(THINGS);
  const name =
    names.find((thing) => plain.toLowerCase().includes(thing.toLowerCase())) ??
    names[hash(plain) % names.length];
  return picture(240, 230, (pen) => {
    if (!plain.includes('sky')) {
      put(pen, THINGS[name], 120, 222, '#5f9a7c', () => 0.6);
      return;
    }
    put(pen, THINGS[name], 120, 178, '#5f9a7c', () => 0.6, 0.78);
    // Flat enough to stand on, and wide enough for the shadow.
    pen.translate(124, 188);
    pen.scale(1, 0.62);
    cloud(pen, 0, 0, 84, chance(plain));
  });
});

const HERO: Record<string, Person> = {
  man: {
    woman: false,
    rank: 6,
    robe: '#eef4f8',
    trim: '#2f9a82',
    inner: '#ffffff',
    hair: '#1d202b',
    skin: '#f6dcc2',
  },
  woman: {
    woman: true,
    rank: 6,
    robe: '#e88aa4',
    trim: '#f0c86a',
    inner: '#fff7ee',
    hair: '#241c28',
    skin: '#fde6d4',
  },
};

/** Several pictures in a row look into the same landscape. */
let lastLand: { name: string; canvas: Canvas } | undefined;

function landscape(name: string): Canvas {
  if (lastLand?.name !== name) lastLand = { name, canvas: paintLandscape(name) };
  return lastLand.canvas;
}

/** A window into a landscape that fills the picture. */
function scene(pen: Pen, width: number, height: number, land: string): void {
  const scale = Math.max(width / 1300, height / 1100);
  pen.drawImage(landscape(land), 300, 0, width / scale, height / scale, 0, 0, width, height);
  pen.fillStyle = downwards(pen, 0, height, '#10202c00', '#10202c00', '#10202ccc');
  pen.fillRect(0, 0, width, height);
}

/** Names of skills and maps as calligraphy: the words of the file's name. */
const written = (start: string, size: number): Folder =>
  single(start, (plain) => {
    const words = plain.replace(/_/g, ' ').trim();
    const width = Math.max(120, words.length * size * 0.62 + 40);
    return picture(width, size * 1.6, (pen) => {
      text(
        pen,
        words,
        width / 2,
        size * 0.8,
        size,
        downwards(pen, size * 0.3, size * 1.3, '#fffbe8', '#f0c86a'),
        '#4a2410',
      );
    });
  });

/** Clouds and mist that drift over a map. */
const mapEffects = single('mapeffect/', (plain) =>
  picture(420, 190, (pen) => {
    const roll = chance(plain);
    mist(pen, 210, 100, 292, roll);
    // The wind has petals with it.
    for (let i = 0; i < 14; i++) {
      apart(pen, () => {
        pen.translate(20 + roll() * 380, 16 + roll() * 158);
        pen.rotate(roll() * Math.PI);
        pen.scale(1, 0.45 + roll() * 0.4);
        const size = 3 + roll() * 2.6;
        shape(pen, [-size * 1.5, 0, 0, -size, size * 1.5, 0, 0, size], true);
        pen.fillStyle = ['#ffd3de', '#fff0f4', '#ffb8cb'][i % 3];
        pen.fill();
      });
    }
  }),
);

/** Light that flashes in an eye, or on a blade. */
const gleam = () =>
  picture(190, 190, (pen) => {
    pen.translate(95, 95);
    disc(pen, 0, 0, 60, outwards(pen, 0, 0, 60, '#ffffffd0', '#9fe9ff60', '#9fe9ff00'));
    for (const [turn, length, width] of [
      [0, 94, 7],
      [90, 60, 6],
      [45, 30, 4],
      [135, 30, 4],
    ]) {
      apart(pen, () => {
        pen.rotate((turn * Math.PI) / 180);
        shape(pen, [-length, 0, 0, -width, length, 0, 0, width]);
        pen.fillStyle = '#ffffff';
        pen.fill();
      });
    }
  });

/** A skill's great moment: who casts it, and the band on which its name slides in. */
const SKILL_PICTURES: Record<string, () => Canvas> = {
  bust1: () => cutIn(HERO.man),
  bust2: () => cutIn(HERO.woman),
  busteffect: gleam,
  bg: () =>
    picture(330, 150, (pen) => {
      const ground = pen.createLinearGradient(0, 0, 330, 0);
      ground.addColorStop(0, '#0c141a00');
      ground.addColorStop(0.35, '#0c141ad8');
      ground.addColorStop(1, '#3a0d08f0');
      pen.fillStyle = ground;
      shape(pen, [40, 34, 330, 22, 330, 128, 0, 116]);
      pen.fill();
    }),
  bgeffect: () => picture(360, 76, (pen) => speedLines(pen, 360, 76, '#ffd24a')),
};
const skillPictures = single('skill/', (plain) => (SKILL_PICTURES[plain] ?? SKILL_PICTURES.bgeffect)());

const scenes = (start: string): Folder =>
  single(start, (plain) =>
    picture(496, 620, (pen) =>
      scene(pen, 496, 620, String(9 + (Number(/\d+/.exec(plain)?.[0] ?? hash(plain)) % 9))),
    ),
  );

/** Single pictures that a screen names by key: wide ones are landscapes, the rest is drawn like sheet frames. */
const keyed = single('pictures/', (plain, address) =>
  address.endsWith('.jpg')
    ? picture(496, 880, (pen) => scene(pen, 496, 880, String(9 + (hash(plain) % 9))))
    : interfaceFrame(plain),
);

/** How much a pack saves: its number says in how many tenths the price is left. */
const savings = single('icons/workfunnyrate/', (plain) =>
  picture(104, 104, (pen) => {
    const points = Array.from({ length: 32 }, (_, index) => {
      const [turn, reach] = [(index * Math.PI) / 16, index % 2 ? 44 : 50];
      return [52 + reach * Math.cos(turn), 52 + reach * Math.sin(turn)];
    });
    shape(pen, points.flat());
    pen.fillStyle = downwards(pen, 2, 102, '#c8352b', '#84171a');
    pen.fill();
    pen.lineWidth = 4;
    pen.strokeStyle = '#ffe3a3';
    pen.stroke();
    text(pen, `−${100 - 10 * (Number(plain) || 5)}%`, 52, 54, 31, '#ffffff');
  }),
);

export const pictures: readonly Folder[] = [
  savings,
  heads,
  childHeads,
  headFrames,
  ...personalPictures,
  scenes('icons/worldmap/'),
  titles,
  followPictures,
  icons,
  buildings,
  ...loginPictures,
  written('skillname/', 34),
  written('mapname/', 40),
  mapEffects,
  skillPictures,
  scenes('fairycam/'),
  scenes('ffmountain/'),
  keyed,
];
