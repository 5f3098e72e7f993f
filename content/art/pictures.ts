import { hash } from '../define.ts';
import {
  apart,
  type Canvas,
  clear,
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
import { drawWings } from './gear.ts';
import { headFrames, heads } from './heads.ts';
import { drawPerson, type Person } from './human.ts';
import { icon, iconFor } from './icons.ts';
import type { Folder } from './index.ts';
import { interfaceFrame } from './interface.ts';
import { paintLandscape } from './landscape.ts';
import { loginPictures } from './loginPictures.ts';
import { personalPictures } from './personalPictures.ts';
import { ACTIONS } from './poses.ts';
import { put, THINGS } from './scenery.ts';

const plainName = (name: string) => name.slice(name.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
const single = (
  start: string,
  draw: (plain: string, address: string) => ReturnType<typeof picture>,
): Folder => ({
  start,
  batch: (name) => name,
  draw: (_, name) => ({ [name]: draw(plainName(name), name) }),
});

const ICON = 76;
/** A sign is filled in its own units. */
const SIGN = 512;

/**
 * An icon for a goods cell: light metal with a hint of its own colour; for the bars it is of gold. Numbers at the end of
 * a name choose among the pictures that fit, so neighbours differ.
 */
export const icons = single('icons/', (plain, address) => {
  const folder = address.split('/').at(-2) ?? '';
  const sign = iconFor(/[a-z]{3}/i.test(plain) ? plain : `${folder}_${plain}`);
  const tint = qualityColour(2 + (hash(plain) % 6));
  const metal =
    folder === 'toptools' ? ['#fff0c4', '#d9a441'] : ['#fffdf4', '#f4efe2', mix(tint, '#f4efe2', 0.35)];
  return picture(ICON, ICON, (pen) => {
    if (/skill|imm/.test(folder)) skillPlate(pen, tint);
    const size = ICON * (/skill|imm/.test(folder) ? 0.66 : 0.8);
    icon(pen, sign, ICON / 2 + 1, ICON / 2 + 2.5, size, '#0a0f14b0');
    icon(pen, sign, ICON / 2, ICON / 2, size, downwards(pen, 0, SIGN, ...metal));
  });
});

function skillPlate(pen: Pen, colour: string): void {
  disc(
    pen,
    ICON / 2,
    ICON / 2,
    ICON / 2 - 2,
    outwards(pen, ICON / 2, ICON * 0.36, ICON * 0.56, darker(colour, 0.25), '#141c26'),
  );
  pen.strokeStyle = lighter(colour, 0.2);
  pen.lineWidth = 2.5;
  pen.stroke();
}

/** "build/pagoda_2.png"; other names get one of the things that stand in landscapes. */
export const buildings = single('build/', (plain) => {
  const names = Object.keys(THINGS);
  const name =
    names.find((thing) => plain.toLowerCase().includes(thing.toLowerCase())) ??
    names[hash(plain) % names.length];
  return picture(240, 230, (pen) => put(pen, THINGS[name], 120, 222, '#5f9a7c', () => 0.6));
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

/** Somebody in full dress, `size` times as large as on a map, with the feet on the point. */
function hero(pen: Pen, who: Person, x: number, y: number, size: number, turn = 20): void {
  const pose = ACTIONS.stand.pose(0.2);
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(size, size);
    drawWings(pen, turn, pose, { colour: who.trim, shape: 0, rank: 6 });
    drawPerson(pen, turn, pose, who);
  });
}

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

const emoticons = single('emoticon/', (plain) => {
  const number = Number(/(\d+)\D*$/.exec(plain)?.[1] ?? 0);
  const tone = ['#ffd24a', '#ffb04a', '#ff9a8a', '#8fd8f4', '#a8e07a'][Math.floor(number / 6) % 5];
  return picture(48, 48, (pen) => {
    disc(pen, 24, 24, 22, outwards(pen, 18, 14, 36, lighter(tone, 0.6), tone));
    pen.strokeStyle = darker(tone, 0.4);
    pen.lineWidth = 1.5;
    pen.stroke();
    face(pen, number);
  });
});

/** Eyes and a mouth from a few forms each, so that dozens of faces differ. */
function face(pen: Pen, number: number): void {
  const [eyes, mouth] = [number % 5, Math.floor(number / 2) % 5];
  pen.strokeStyle = '#4a2a14';
  pen.fillStyle = '#4a2a14';
  pen.lineWidth = 2.4;
  pen.lineCap = 'round';
  for (const x of [16, 32]) {
    pen.beginPath();
    if (eyes === 0) pen.arc(x, 19, 2.8, 0, Math.PI * 2);
    if (eyes === 1) pen.arc(x, 21, 4, Math.PI, Math.PI * 2);
    if (eyes === 2) pen.arc(x, 17, 4, 0.2, Math.PI - 0.2);
    if (eyes === 3) pen.rect(x - 4, 18, 8, 2);
    if (eyes === 4) pen.ellipse(x, 19, 3, 5, 0, 0, Math.PI * 2);
    if (eyes === 0 || eyes === 4) pen.fill();
    else pen.stroke();
  }
  pen.beginPath();
  if (mouth === 0) pen.arc(24, 27, 8, 0.2, Math.PI - 0.2);
  if (mouth === 1) pen.ellipse(24, 33, 4, 5, 0, 0, Math.PI * 2);
  if (mouth === 2) pen.arc(24, 38, 7, Math.PI + 0.4, -0.4);
  if (mouth === 3) pen.arc(24, 28, 8, 0, Math.PI);
  if (mouth === 4) pen.rect(18, 32, 12, 1);
  if (mouth === 3 || mouth === 1) pen.fill();
  else pen.stroke();
  if (number % 7 === 3) disc(pen, 37, 28, 3.4, clear('#4ca6ff', 0.9));
  if (number % 7 === 5) for (const x of [10, 38]) disc(pen, x, 27, 3.6, clear('#ff5a5a', 0.5));
}

/** Clouds and mist that drift over a map. */
const mapEffects = single('mapeffect/', (plain) =>
  picture(420, 190, (pen) => {
    const seed = hash(plain) % 7;
    for (let i = 0; i < 12; i++) {
      const [x, y, radius] = [60 + i * 27, 100 + Math.sin(i * 1.7 + seed) * 24, 44 + Math.sin(i + seed) * 16];
      disc(pen, x, y, radius, outwards(pen, x, y, radius, '#ffffff88', '#ffffff00'));
    }
  }),
);

/** Lines of speed that run out at both ends. */
function speedLines(pen: Pen, w: number, h: number, colour: string): void {
  for (let i = 0; i < 46; i++) {
    const [y, length] = [((i * 53) % h) + 2, w * (0.2 + ((i * 97) % 60) / 100)];
    const x = (i * 131) % w;
    const line = pen.createLinearGradient(x - length / 2, 0, x + length / 2, 0);
    for (const [at, alpha] of [
      [0, 0],
      [0.5, i % 3 ? 0.5 : 0.95],
      [1, 0],
    ])
      line.addColorStop(at, clear(i % 3 ? colour : '#ffffff', alpha));
    pen.fillStyle = line;
    pen.fillRect(x - length / 2, y, length, 1 + (i % 3));
  }
}

/** The caster's face on a slanted band. */
function bust(who: Person): Canvas {
  return picture(660, 232, (pen) => {
    apart(pen, () => {
      shape(pen, [0, 226, 96, 18, 660, 4, 614, 208]);
      pen.clip();
      pen.fillStyle = downwards(pen, 4, 226, darker(who.trim, 0.35), darker(who.trim, 0.7), '#0c141a');
      pen.fillRect(0, 0, 660, 232);
      speedLines(pen, 660, 232, lighter(who.trim, 0.5));
      hero(pen, who, 405, 596, 8.4, 35);
    });
    pen.lineWidth = 4;
    pen.strokeStyle = '#e8c27a';
    for (const line of [
      [96, 18, 660, 4],
      [0, 226, 614, 208],
    ]) {
      pen.beginPath();
      pen.moveTo(line[0], line[1]);
      pen.lineTo(line[2], line[3]);
      pen.stroke();
    }
  });
}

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
  bust1: () => bust(HERO.man),
  bust2: () => bust(HERO.woman),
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

export const pictures: readonly Folder[] = [
  heads,
  headFrames,
  ...personalPictures,
  scenes('icons/worldmap/'),
  icons,
  buildings,
  ...loginPictures,
  written('skillname/', 34),
  written('mapname/', 40),
  emoticons,
  mapEffects,
  skillPictures,
  scenes('fairycam/'),
  scenes('ffmountain/'),
  keyed,
];
