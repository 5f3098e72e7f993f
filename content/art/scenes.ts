/*
 * Turns an address into a painted band, a dark blurred backdrop or a land with a road. The words
 * between hyphens choose the land, the things on it and the hour, and the whole text also seeds
 * the roll of a band. Painting goes from the sky to the front in a fixed order, and one roll runs
 * through all layers, so a call added to an early layer changes the later ones. What makes a land
 * special comes from a table of moods, whose hooks paint before and after the things. The stage
 * for other boxes uses the same painter under its own scale.
 */
import {
  apart,
  type Canvas,
  chance,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  mix,
  outwards,
  type Pen,
  picture,
  shape,
} from './canvas.ts';
import { mist } from './cloudSea.ts';
import { lotus, mountains } from './country.ts';
import { hourIn } from './hours.ts';
import type { Folder } from './index.ts';
import { roadScene } from './roads.ts';
import { HORIZON } from './route.ts';
import { put, THINGS } from './scenery.ts';
import { type Land, THEMES, type Theme } from './themes.ts';

// The painted bands on which screens open: a landscape, and on it the single things that the address names.

/** Screens show them at half their size, so that they are sharp on fine displays. */
const DENSITY = 2;
/**
 * All positions below are in this box of 472 × 260. Only the outermost scale knows the real
 * pixels, 944 × 520 for a band.
 */
const WIDTH = 472;
const HEIGHT = 260;
/** Where the ground begins. */
const LINE = 146;

type Roll = () => number;
type Named = readonly [thing: string, colour: string];

/** What makes a landscape unlike all others. */
interface Mood {
  /** The light around the subject, at the right. */
  glow: string;
  /** What the air does to all colours. */
  air?: readonly [colour: string, strength: number];
  /**
   * The colour for things listed in HOUSES, whether or not the theme has one for them.
   */
  houses: string;
  /** What hangs in the sky, behind the hills. */
  above?(pen: Pen, width: number, line: number, roll: Roll): void;
  /**
   * Painted over the grass but under the things, so trees and houses stand in front of water or
   * fire.
   */
  before?(pen: Pen, theme: Theme, roll: Roll): void;
  /**
   * Painted over the tint of the air, so its colours stay pure.
   */
  after?(pen: Pen, theme: Theme, roll: Roll): void;
}

/** What the wind carries. */
const drifting =
  (colours: readonly string[], count: number, size: number) =>
  (pen: Pen, _: Theme, roll: Roll): void => {
    for (let i = 0; i < count; i++) {
      apart(pen, () => {
        pen.translate(roll() * WIDTH, 20 + roll() * (HEIGHT - 40));
        pen.rotate(roll() * Math.PI);
        pen.scale(1, 0.5 + roll() * 0.3);
        const r = size * (0.7 + roll() * 0.6);
        shape(pen, [-r * 1.5, 0, 0, -r, r * 1.5, 0, 0, r], true);
        pen.fillStyle = clear(colours[i % colours.length], 0.9);
        pen.fill();
      });
    }
  };

/**
 * They keep to the right 70 percent of the picture. Each has a halo four times as wide as its
 * core, which must come first.
 */
const sparks = (pen: Pen, _: Theme, roll: Roll): void => {
  for (let i = 0; i < 46; i++) {
    const [x, y, r] = [WIDTH * (0.3 + roll() * 0.7), roll() * HEIGHT * 0.9, 0.8 + roll() * 1.7];
    disc(pen, x, y, r * 4, outwards(pen, x, y, r * 4, '#ffb04a66', '#ff8a2c00'));
    disc(pen, x, y, r, '#ffe3a0');
  }
};

/** Water from edge to edge in the middle distance. */
function pond(pen: Pen, theme: Theme, roll: Roll): void {
  const [top, low] = [LINE + 22, LINE + 59];
  // The outline runs from -40 to 520, past both edges, so the stroke along the bank shows no line
  // at the sides.
  shape(
    pen,
    [
      -40,
      top + 18,
      90,
      top,
      250,
      top + 6,
      400,
      top - 2,
      520,
      top + 14,
      520,
      low,
      330,
      low + 8,
      200,
      low - 6,
      80,
      low + 4,
      -40,
      low - 8,
    ],
    true,
  );
  pen.fillStyle = downwards(pen, top, low, lighter(theme.water, 0.5), theme.water, darker(theme.water, 0.12));
  pen.fill();
  pen.strokeStyle = clear(lighter(theme.ground, 0.55), 0.9);
  pen.lineWidth = 2.5;
  pen.stroke();
  pen.lineCap = 'round';
  pen.lineWidth = 1;
  for (let i = 0; i < 44; i++) {
    // With the water between 168 and 205, ripples fall between 180 and 199, off the banks.
    const [x, y, length] = [roll() * WIDTH, top + 12 + roll() * (low - top - 18), 5 + roll() * 14];
    pen.beginPath();
    pen.moveTo(x - length, y);
    pen.lineTo(x + length, y);
    pen.strokeStyle = clear('#ffffff', 0.15 + roll() * 0.3);
    pen.stroke();
  }
  for (let i = 0; i < 22; i++) {
    const [x, y] = [roll() * WIDTH, top + 14 + roll() * (low - top - 20)];
    apart(pen, () => {
      pen.translate(x, y);
      pen.scale(0.8, 0.75);
      lotus(pen, 0, 0, roll() < 0.5);
    });
  }
}

/** A crack in the ground with fire in it. */
function lava(pen: Pen, theme: Theme, roll: Roll): void {
  const line: [number, number][] = [];
  // Begins and ends outside the picture so that no end of the crack is seen. Heights stay between
  // 163 and 190.
  for (let x = -20; x <= WIDTH + 20; x += 34) line.push([x, LINE + 26 + Math.sin(x / 60) * 9 + roll() * 9]);
  pen.lineJoin = 'round';
  // The same line is stroked from wide to narrow: a faint glow, a dark rim, then ever brighter
  // fire. In another order the wide strokes would bury the narrow ones.
  for (const [width, colour] of [
    [44, clear(theme.water, 0.16)],
    [30, clear(theme.water, 0.25)],
    [17, '#4a1a18'],
    [12, '#d8481a'],
    [8, theme.water],
    [3.5, '#ffd566'],
  ] as const) {
    pen.beginPath();
    // On an empty path the first lineTo acts as a moveTo, so the line needs no start of its own.
    for (const [x, y] of line) pen.lineTo(x, y);
    pen.strokeStyle = colour;
    pen.lineWidth = width;
    pen.stroke();
  }
}

/** Islands that hang in the sky, and a sea of clouds around the meadow. */
function skyIslands(pen: Pen, theme: Theme, roll: Roll): void {
  for (const [x, y, size] of [
    [236, 92, 1],
    [128, 66, 0.62],
    [330, 58, 0.5],
  ]) {
    apart(pen, () => {
      pen.translate(x, y);
      pen.scale(size, size);
      shape(pen, [-44, 0, -30, 16, -18, 20, -8, 40, 4, 26, 16, 30, 30, 12, 44, 0]);
      pen.fillStyle = downwards(pen, 0, 40, lighter(theme.cliff, 0.25), mix(theme.cliff, theme.sky[0], 0.5));
      pen.fill();
      pen.beginPath();
      pen.ellipse(0, 0, 46, 7, 0, 0, Math.PI * 2);
      pen.fillStyle = mix(theme.ground, '#ffffff', 0.25);
      pen.fill();
      // This runs inside the scale of the island, so both factors count: on the island of 0.62 a
      // pine is drawn at about 0.26. Only the island of size 1 carries the pavilion.
      put(
        pen,
        THINGS[size === 1 ? 'pavilion' : 'pine'],
        -4,
        2,
        size === 1 ? theme.roof : '#7cc0a4',
        roll,
        0.42,
      );
    });
  }
  // These clouds lie across the line where the sky meets the meadow and hide it.
  for (let i = 0; i < 7; i++) mist(pen, roll() * WIDTH, LINE - 4 + roll() * 14, 190, roll);
}

/**
 * Lands that are not listed here get CALM, which has no tint and no hooks.
 */
const MOODS: Partial<Record<Land, Mood>> = {
  ember: { glow: '#ffb45c', air: ['#e8742c', 0.2], houses: '#a0422f', before: lava, after: sparks },
  lotus: { glow: '#fff3c4', houses: '#356f84', before: pond },
  moon: { glow: '#a9c6ff', air: ['#20357a', 0.14], houses: '#46548f' },
  canyon: { glow: '#ffe2a8', houses: '#a0472f' },
  heaven: { glow: '#fff2b8', houses: '#d9a441', before: skyIslands },
  maple: {
    glow: '#ffe0a0',
    air: ['#f0a050', 0.1],
    houses: '#9a3a30',
    after: drifting(['#f0803a', '#e0533a', '#f6b44c'], 16, 2.6),
  },
  peach: {
    glow: '#ffe6ee',
    houses: '#b5483a',
    after: drifting(['#ffc4d6', '#ffe0ea', '#f79ab8'], 26, 3),
  },
};
const CALM: Mood = { glow: '#fff6d0', houses: '#46707c' };

function stars(pen: Pen, roll: Roll): void {
  // The power draws the stars towards the top: a roll of 0.5 lands at 59 instead of 73.
  for (let i = 0; i < 90; i++)
    disc(pen, roll() * WIDTH, roll() ** 1.3 * LINE, 0.4 + roll() * 0.8, clear('#ffffff', 0.3 + roll() * 0.7));
  const [x, y] = [226, 46];
  disc(pen, x, y, 70, outwards(pen, x, y, 70, '#dfe8ff99', '#a9c6ff33', '#a9c6ff00'));
  // The gradient is centred up and to the left of the disc, which makes it look round.
  disc(pen, x, y, 22, outwards(pen, x - 6, y - 7, 34, '#ffffff', '#f2f3ff', '#c4cdec'));
}

function sky(pen: Pen, theme: Theme, { glow, above }: Mood, roll: Roll): void {
  pen.fillStyle = downwards(pen, 0, LINE, theme.sky[0], mix(theme.sky[0], theme.sky[1], 0.75), theme.sky[1]);
  // Reaches 10 below the line, because the edge of the meadow waves by up to 5.6 and would leave
  // bare gaps in its hollows.
  pen.fillRect(0, 0, WIDTH, LINE + 10);
  if (theme.night) stars(pen, roll);
  above?.(pen, WIDTH, LINE, roll);
  for (let i = 0; i < 5; i++)
    mist(pen, roll() * WIDTH, 16 + roll() * 50, 110 + roll() * 120, roll, lighter(theme.sky[1], 0.5));
  const scale = 0.52;
  apart(pen, () => {
    // Mountains are painted in the measures of the large landscapes. The shift puts their HORIZON
    // at 150, just behind the edge of the meadow: 430 * 0.52 - 73.6. The roll chooses which
    // stretch of the range is seen.
    pen.translate(-40 - roll() * 300, LINE - HORIZON * scale + 4);
    pen.scale(scale, scale);
    for (const [range, colour] of theme.hills.entries()) mountains(pen, colour, theme.sky[1], range, roll);
  });
  // The subject will stand before this light.
  const [x, y] = [WIDTH * 0.76, 92];
  // Comes last in the sky, so it brightens the hills as well.
  disc(pen, x, y, 170, outwards(pen, x, y, 170, clear(glow, 0.85), clear(glow, 0.4), clear(glow, 0)));
}

function meadow(pen: Pen, theme: Theme, roll: Roll): void {
  pen.beginPath();
  pen.moveTo(0, HEIGHT);
  for (let x = 0; x < WIDTH + 12; x += 12)
    pen.lineTo(x, LINE + Math.sin(x / 74) * 4 + Math.sin(x / 29) * 1.6);
  pen.lineTo(WIDTH + 12, HEIGHT);
  pen.closePath();
  pen.fillStyle = downwards(
    pen,
    LINE,
    HEIGHT,
    mix(theme.ground, theme.sky[1], 0.35),
    theme.ground,
    darker(theme.ground, 0.22),
  );
  pen.fill();
  for (let i = 0; i < 34; i++) {
    const [x, y, size] = [roll() * WIDTH, LINE + 12 + roll() * (HEIGHT - LINE), 24 + roll() * 50];
    const tone = roll() < 0.55 ? lighter(theme.ground, 0.35) : darker(theme.ground, 0.25);
    // Round spots are squeezed to 0.28 of their height so that they seem to lie flat on the
    // ground.
    apart(pen, () => {
      pen.translate(x, y);
      pen.scale(1, 0.28);
      disc(pen, 0, 0, size, outwards(pen, 0, 0, size, clear(tone, 0.4), clear(tone, 0)));
    });
  }
}

function grass(pen: Pen, theme: Theme, roll: Roll): void {
  // All blades of one tone share a single path and one stroke, so where they cross, the half clear
  // colour doesn't add up.
  for (const tone of [darker(theme.ground, 0.25), lighter(theme.ground, 0.35)]) {
    pen.beginPath();
    for (let i = 0; i < 150; i++) {
      const [x, y] = [roll() * WIDTH, LINE + 8 + roll() * (HEIGHT - LINE)];
      // Blades grow towards the viewer, from about 0.46 at the far edge to 1.28 at the lower edge.
      const size = 0.4 + (y - LINE) / 130;
      for (const lean of [-2, 0, 2]) {
        pen.moveTo(x + lean * 0.6 * size, y);
        pen.lineTo(x + lean * 1.5 * size, y - (3 + roll() * 3) * size);
      }
    }
    pen.strokeStyle = clear(tone, 0.65);
    pen.lineWidth = 0.9;
    pen.stroke();
  }
  for (let i = 0; i < 70; i++) {
    const [x, y] = [roll() * WIDTH, LINE + 24 + roll() * (HEIGHT - LINE - 24)];
    disc(pen, x, y, 0.8 + (y - LINE) / 110, theme.flowers[i % theme.flowers.length]);
  }
}

/**
 * A name in neither this list nor the next counts as a tree, so a new building or small thing in
 * THINGS must be added here to get a fitting place.
 */
const HOUSES = ['pagoda', 'pavilion', 'gate'];
const SMALL = ['rock', 'bush', 'crystal', 'lantern', 'stupa'];
type Place = readonly [x: number, y: number, scale: number];
/** Where they stand, in the order in which the address names them; the right third is the subject's. */
const PLACES: Readonly<Record<'house' | 'tree' | 'small', readonly Place[]>> = {
  house: [
    [168, 166, 0.74],
    [262, 160, 0.52],
    [80, 158, 0.46],
  ],
  tree: [
    [26, 214, 1.4],
    [266, 174, 0.66],
    [462, 206, 1.2],
    [112, 168, 0.56],
  ],
  small: [
    [222, 226, 0.9],
    [446, 240, 1],
    [318, 214, 0.7],
    [118, 244, 0.9],
    [384, 234, 0.7],
  ],
};

const kindOf = (thing: string) =>
  HOUSES.includes(thing) ? 'house' : SMALL.includes(thing) ? 'small' : 'tree';

/** The named things first, then what grows there by itself. */
function furnish(pen: Pen, theme: Theme, mood: Mood, named: readonly string[], roll: Roll): void {
  // Order decides who gets a place, so named things lead and the plants of the theme take what is
  // left. A named thing that is no house takes the colour the theme gives it, or else that of the
  // first tree; for this the theme needs at least one tree.
  const all: Named[] = [
    ...named.map(
      (name): Named => [
        name,
        HOUSES.includes(name)
          ? mood.houses
          : ([...theme.trees, ...theme.small].find(([thing]) => thing === name)?.[1] ?? theme.trees[0][1]),
      ],
    ),
    ...theme.trees,
    ...theme.small,
  ];
  const taken = { house: 0, tree: 0, small: 0 };
  const standing: { y: number; draw: () => void }[] = [];
  for (const [name, colour] of all) {
    const kind = kindOf(name);
    // Each kind counts its own places. When they run out the thing is dropped: a fourth house
    // finds nothing and is left out.
    const place = PLACES[kind][taken[kind]++];
    if (!place) continue;
    const [x, y, scale] = place;
    // What is far away is veiled.
    const tone = y < 180 ? mix(colour, theme.sky[1], 0.16) : colour;
    // Drawing waits until all are placed. The roll is used only then, so its values go out in the
    // order of drawing, not of naming.
    standing.push({ y, draw: () => put(pen, THINGS[name], x, y, tone, roll, scale) });
  }
  // Things lower in the picture are nearer and must cover those behind them.
  for (const { draw } of standing.sort((a, b) => a.y - b.y)) draw();
}

/** Paints into a box of 472 × 260. */
function paintScene(pen: Pen, land: Land, things: readonly string[], seed: string): void {
  // The hour isn't passed in but read from the words of the seed, so the seed does more than feed
  // the roll.
  const hour = hourIn(seed.split('-'));
  const theme = hour?.of(THEMES[land]) ?? THEMES[land];
  const usual = MOODS[land] ?? CALM;
  // An hour replaces the glow, the air and what hangs in the sky, even where it leaves one
  // undefined. The colour of houses and the hooks before and after stay with the land.
  const mood: Mood = hour ? { ...usual, glow: hour.glow, air: hour.air, above: hour.sky } : usual;
  const roll = chance(`scene ${seed}`);
  sky(pen, theme, mood, roll);
  meadow(pen, theme, roll);
  grass(pen, theme, roll);
  mood.before?.(pen, theme, roll);
  furnish(pen, theme, mood, things, roll);
  // The tint lies over everything painted so far, houses included, and ties their colours
  // together.
  if (mood.air) {
    pen.fillStyle = clear(...mood.air);
    pen.fillRect(0, 0, WIDTH, HEIGHT);
  }
  mood.after?.(pen, theme, roll);
  hour?.over?.(pen, WIDTH, HEIGHT, roll);
}

/** The middle of a scene fills a box of another shape; somebody will stand there. */
export function paintStage(
  pen: Pen,
  width: number,
  height: number,
  land: Land,
  things: readonly string[],
): void {
  // The larger ratio fills the box without bare edges, and what is too much is cut: half on each
  // side, or at the top, as the ground stays at the lower edge. A box of 472 × 520 gives scale 2
  // and a shift of -236 to the side. The paint goes past the box unless the canvas or a clip ends
  // there.
  const scale = Math.max(width / WIDTH, height / HEIGHT);
  apart(pen, () => {
    pen.translate((width - WIDTH * scale) / 2, height - HEIGHT * scale);
    pen.scale(scale, scale);
    paintScene(pen, land, things, `stage ${land}`);
  });
}

const isLand = (word: string): word is Land => word in THEMES;
/**
 * The first word that names a land wins; without one it is the lotus land.
 */
const landIn = (words: readonly string[]): Land => words.find(isLand) ?? 'lotus';

function scene(plain: string): Canvas {
  const words = plain.split('-');
  // Going through the table drops unknown words and repeated ones, but loses the order of the
  // address. The sort below restores it, since that order gives out the places:
  // "lotus-pavilion-willow" is found as willow, pavilion and sorted back.
  const things = Object.keys(THINGS).filter((thing) => words.includes(thing));
  return picture(WIDTH * DENSITY, HEIGHT * DENSITY, (pen) => {
    pen.scale(DENSITY, DENSITY);
    paintScene(
      pen,
      landIn(words),
      things.sort((a, b) => words.indexOf(a) - words.indexOf(b)),
      plain,
    );
    // Must follow the scene to darken it, and still uses the measures of 472 × 260.
    nameShadow(pen);
  });
}

/** The name and number of the subject are written there, in bright colours. */
function nameShadow(pen: Pen): void {
  const [x, y, radius] = [60, 148, 118];
  apart(pen, () => {
    pen.translate(x, y);
    // Makes a wide ellipse that fades out about 248 to each side of x 60.
    pen.scale(2.1, 1);
    disc(pen, 0, 0, radius, outwards(pen, 0, 0, radius, '#141a24a6', '#141a2470', '#141a2400'));
  });
}

/** The same land as a blur behind the whole frame, dark enough for it to stand out. */
function backdrop(plain: string): Canvas {
  // Only the land counts here; other words of the address change nothing.
  const land = landIn(plain.split('-'));
  const [width, height] = [496, 880];
  // A picture of 118 × 65 is enough, as enlarging it already softens it before the blur.
  const small = picture(WIDTH / 4, HEIGHT / 4, (pen) => {
    pen.scale(0.25, 0.25);
    paintScene(pen, land, [], land);
  });
  return picture(width, height, (pen) => {
    pen.imageSmoothingQuality = 'high';
    pen.filter = 'blur(9px)';
    // Takes 60 percent of the width, from x 10 on, and stretches it over a tall frame. The 20 on
    // every side push the edges, which the blur makes see-through, out of the picture.
    pen.drawImage(small, 10, 0, small.width * 0.6, small.height, -20, -20, width + 40, height + 40);
    // Without this the dark layer would be blurred too and grow thin at the edges.
    pen.filter = 'none';
    pen.fillStyle = clear('#0d141b', 0.5);
    pen.fillRect(0, 0, width, height);
  });
}

/** "moon-pagoda-110.590-230.520": a land with the stops of its road. */
function withRoad(plain: string): Canvas {
  const words = plain.split('-');
  const stops = words.flatMap((word) => {
    // Only words of two whole numbers with a dot between them are stops, kept in the order of the
    // address. "110.590" becomes x 110, y 590.
    const [, x, y] = /^(\d+)\.(\d+)$/.exec(word) ?? [];
    return x ? [{ x: Number(x), y: Number(y) }] : [];
  });
  return roadScene(
    landIn(words),
    stops,
    words.find((word) => HOUSES.includes(word)) ?? '',
    plain,
    hourIn(words),
  );
}

/** "scene/lotus-willow-pavilion.jpg", "scene/backdrop_lotus.jpg", "scene/road_moon-pagoda-110.590-230.520.jpg". */
export const scenes: Folder = {
  start: 'scene/',
  batch: (name) => name,
  draw(_, address) {
    // Takes off only the last dot and what follows. The address needs its ending: without ".jpg" a
    // road would lose the ".520" of its last stop.
    const plain = address.slice('scene/'.length).replace(/\.\w+$/, '');
    // Without a match the kind is undefined and the rest is the whole text, which makes it a plain
    // scene.
    const [, kind, rest = plain] = /^(backdrop|road)_(.+)$/.exec(plain) ?? [];
    const paint = kind === 'road' ? withRoad : kind === 'backdrop' ? backdrop : scene;
    return { [address]: paint(rest) };
  },
};
