import { colorRole } from '#engine/display/palettes';

/** How a family of screens looks. Its landscapes and signs are drawn by these names. */
export interface Family {
  accent: number;
  /** The ground of its frames, from top to bottom. */
  lacquer: readonly [number, number];
  land: string;
  sign: string;
  /** The form of its title plate and its tabs. */
  plate: {
    shape?: 'box' | 'cut' | 'slant' | 'banner';
    radius: number;
    round?: 'all' | 'bottom' | 'leaf';
    /** Gold at both ends. */
    ends?: true;
  };
  /** The line between scene and content, 472 wide, as an SVG path from left to right; its ends lie at 0. */
  edge: string;
  /** The highest point of the edge over its ends. */
  rise: number;
}

const repeat = (times: number, piece: string) => Array.from({ length: times }, () => piece).join(' ');

export const families = {
  forge: {
    accent: 0xf9a35e,
    lacquer: [0x38282a, 0x1d1719],
    land: 'ember',
    sign: 'anvil',
    plate: { shape: 'cut', radius: 12 },
    edge: 'M0 0 H145 L157 -10 H315 L327 0 H472',
    rise: 10,
  },
  companions: {
    accent: 0xa9d46f,
    lacquer: [0x22342f, 0x15211f],
    land: 'lotus',
    sign: 'three-leaves',
    plate: { round: 'leaf', radius: 22 },
    edge: `M0 0 ${repeat(4, 'c20 -8 39 -8 59 0 c20 8 39 8 59 0')}`,
    rise: 6,
  },
  realm: {
    accent: 0xa3c6ff,
    lacquer: [0x212f49, 0x141c2e],
    land: 'moon',
    sign: 'moon',
    plate: { radius: 22 },
    edge: `M0 0 ${repeat(8, 'c2 -8 12 -11 20 -5 c7 -9 21 -8 27 0 c6 -1 11 0 12 5')}`,
    rise: 12,
  },
  battle: {
    accent: 0xff8078,
    lacquer: [0x372a30, 0x1d171c],
    land: 'canyon',
    sign: 'crossed-swords',
    plate: { shape: 'slant', radius: 13 },
    edge: 'M0 0 H210 L236 16 L262 0 H472',
    rise: 0,
  },
  clan: {
    accent: 0xc9b2f5,
    lacquer: [0x302b45, 0x1a1827],
    land: 'heaven',
    sign: 'house',
    plate: { shape: 'banner', radius: 9 },
    edge: 'M0 -14 C30 -1 70 0 110 0 H362 C402 0 442 -1 472 -14',
    rise: 14,
  },
  shop: {
    accent: 0xf7d673,
    lacquer: [0x33302c, 0x1c1a19],
    land: 'maple',
    sign: 'price-tag',
    plate: { round: 'bottom', radius: 20 },
    edge: 'M0 0 H472',
    rise: 0,
  },
  festival: {
    accent: 0xf8a5cc,
    lacquer: [0x372b3a, 0x1e1822],
    land: 'peach',
    sign: 'lotus',
    plate: { radius: 22, ends: true },
    edge: 'M0 -5 Q118 9 236 0 Q354 9 472 -5',
    rise: 5,
  },
} as const satisfies Record<string, Family>;

export type FamilyName = keyof typeof families;

/** Colours that follow the family of the frame around them; realm's where there is none. */
export const familyColor = {
  accent: colorRole(0),
  /** The accent as the ground of something chosen, from above to below. */
  accentFrom: colorRole(1),
  accentTo: colorRole(2),
  /** Texts on that ground. */
  accentInk: colorRole(3),
  /** A dark shade of the accent, for grounds that text lies on. */
  accentShade: colorRole(4),
  lacquerFrom: colorRole(5),
  lacquerTo: colorRole(6),
} as const;
