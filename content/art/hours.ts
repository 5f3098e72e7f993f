/*
 * Recolours a land's theme for a time of day or a kind of weather, and draws what belongs to it.
 * Each hour holds a function that makes a new theme out of a given one, its light and air, and in
 * some cases a drawer for the sky or for the whole picture. An hour is found by a word from an
 * address. The drawers take their random numbers from the caller, so adding, removing or
 * reordering a roll changes the rest of the picture.
 */
import { apart, clear, darker, disc, downwards, lighter, mix, type Pen } from './canvas.ts';
import { mist } from './cloudSea.ts';
import type { Theme } from './themes.ts';

// One land at other times: screens of a family share its land, and yet no two of them look the same.

type Roll = () => number;

export interface Hour {
  /** The colours of the land then. */
  of(theme: Theme): Theme;
  /** The light around the subject. */
  glow: string;
  /**
   * The strengths are faint, from 0.03 to 0.08.
   */
  air: readonly [colour: string, strength: number];
  /** Drawn into the sky, above the hills' line. */
  sky?(pen: Pen, width: number, line: number, roll: Roll): void;
  /** Drawn over everything. */
  over?(pen: Pen, width: number, height: number, roll: Roll): void;
}

/** Curtains of light that hang from above. */
const curtains =
  (colours: readonly string[]) =>
  (pen: Pen, width: number, line: number, roll: Roll): void => {
    for (const [index, colour] of colours.entries()) {
      // Each further curtain hangs lower, at 0.44, 0.58 and 0.72 of the line for three colours.
      // `lean` shifts its waves, so that the curtains do not sway alike.
      const [base, lean] = [line * (0.44 + index * 0.14), roll() * 6];
      for (let x = -10; x < width + 10; x += 3) {
        const low = base + Math.sin(x / 58 + lean) * 17 + Math.sin(x / 23 + lean * 2) * 6;
        // The height itself varies between 0.24 and 0.56 of the line.
        const high = low - line * (0.4 + 0.16 * Math.sin(x / 31 + lean));
        // Both ends move with x, so each strip needs a gradient of its own.
        pen.fillStyle = downwards(pen, high, low, clear(colour, 0), clear(colour, 0.5), clear(colour, 0.06));
        // Slightly wider than the step of 3, so that no gaps show between the strips.
        pen.fillRect(x, high, 3.2, low - high);
      }
    }
  };

const flakes = (pen: Pen, width: number, height: number, roll: Roll): void => {
  for (let i = 0; i < 110; i++)
    disc(pen, roll() * width, roll() * height, 0.7 + roll() * 1.7, clear('#ffffff', 0.45 + roll() * 0.5));
};

const rain = (pen: Pen, width: number, height: number, roll: Roll): void => {
  pen.lineWidth = 0.9;
  for (let i = 0; i < 120; i++) {
    // Drops slant to the left, so some start up to 40 beyond the right edge to fill that side too.
    const [x, y, length] = [roll() * (width + 40), roll() * height, 9 + roll() * 13];
    pen.beginPath();
    pen.moveTo(x, y);
    pen.lineTo(x - length * 0.28, y + length);
    pen.strokeStyle = clear('#dcecff', 0.2 + roll() * 0.3);
    pen.stroke();
  }
};

const fireflies = (pen: Pen, width: number, height: number, roll: Roll): void => {
  for (let i = 0; i < 34; i++) {
    // Keeps them between 0.35 and 0.95 of the height, out of the upper sky.
    const [x, y, size] = [roll() * width, height * (0.35 + roll() * 0.6), 1 + roll() * 1.2];
    // From the wide, faint glow to the small, full core, which has to be drawn last.
    for (const [reach, strength] of [
      [4.5, 0.16],
      [2.4, 0.35],
      [1, 1],
    ])
      disc(pen, x, y, size * reach, clear('#ffe98a', strength));
  }
};

const banks = (pen: Pen, width: number, height: number, roll: Roll): void => {
  // Four banks, one below the other, at 0.56 to 0.8 of the height.
  for (let i = 0; i < 4; i++)
    apart(pen, () => mist(pen, roll() * width, height * (0.56 + i * 0.08), width * 0.42, roll, '#e9f0ff'));
};

/**
 * Returns a new theme and leaves the given one as it was. Hills and ground take the full strength,
 * trees 0.7 of it and small things 0.4: at 0.42 these get about 0.29 and 0.17. Sky, night and
 * flowers pass through unless the hour replaces them.
 */
const tinted = (theme: Theme, colour: string, strength: number): Theme => ({
  ...theme,
  hills: theme.hills.map((hill) => mix(hill, colour, strength)) as unknown as Theme['hills'],
  trees: theme.trees.map(([thing, tone]) => [thing, mix(tone, colour, strength * 0.7)] as const),
  small: theme.small.map(([thing, tone]) => [thing, mix(tone, colour, strength * 0.4)] as const),
  ground: mix(theme.ground, colour, strength),
});

/**
 * `satisfies` checks each row as an Hour and yet keeps the exact keys, to which isHour narrows a
 * word.
 */
const HOURS = {
  dawn: {
    // What follows the spread wins over it. The ground is mixed from the theme's own colour, not
    // from the tinted one, so the tint does not count twice.
    of: (theme) => ({
      ...tinted(theme, '#e79aa6', 0.34),
      sky: ['#6f7fc4', '#ffc9a8'],
      ground: mix(theme.ground, '#d8bf8e', 0.45),
      night: false,
      flowers: ['#fff1d8', '#ffc4cf', '#ffe08a'],
    }),
    glow: '#ffe2a6',
    air: ['#ffb089', 0.06],
  },
  dusk: {
    of: (theme) => ({ ...tinted(theme, '#a2447c', 0.42), sky: ['#35205e', '#ee7f70'] }),
    glow: '#ffb389',
    air: ['#6a2266', 0.08],
    over: fireflies,
  },
  aurora: {
    of: (theme) => ({ ...tinted(theme, '#1f8f86', 0.4), sky: ['#0d2448', '#2c7d8c'] }),
    glow: '#9ff3d0',
    air: ['#0d5a58', 0.06],
    sky: curtains(['#5ef0b4', '#63d3f2', '#b58cf5']),
  },
  frost: {
    // The ground is a fixed colour here, so every land has the same snow whatever its own ground
    // was.
    of: (theme) => ({
      ...tinted(theme, '#dfeaff', 0.5),
      sky: ['#3d5791', '#b9cdea'],
      ground: '#dbe7f7',
      flowers: ['#ffffff', '#c9e6ff', '#ffffff'],
    }),
    glow: '#f2f8ff',
    air: ['#5478c4', 0.03],
    over: flakes,
  },
  rain: {
    // Starts from the theme's own ground again, half mixed with green and then darkened a little.
    of: (theme) => ({
      ...tinted(theme, '#3f5560', 0.46),
      sky: ['#2b3b4a', '#8b9fa9'],
      ground: darker(mix(theme.ground, '#5f8a6a', 0.5), 0.06),
      night: false,
    }),
    glow: '#dfe9ea',
    air: ['#33505e', 0.06],
    over: rain,
  },
  mist: {
    of: (theme) => ({ ...tinted(theme, '#b9c6ea', 0.4), sky: ['#5a6fae', lighter('#c3cfee', 0.2)] }),
    glow: '#ffffff',
    air: ['#8fa4dc', 0.04],
    over: banks,
  },
} satisfies Record<string, Hour>;

const isHour = (word: string): word is keyof typeof HOURS => word in HOURS;

/** The hour that an address names, if it names one. */
export const hourIn = (words: readonly string[]): Hour | undefined => {
  // The first word that names an hour wins, and later ones are ignored. Without one the result is
  // undefined.
  const word = words.find(isHour);
  return word && HOURS[word];
};
