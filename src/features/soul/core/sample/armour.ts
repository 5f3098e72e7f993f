import { cast, picturesOf, REACH } from '#content/cast';
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const { SOUL_ARMOUR_ADVANCE, SOUL_ARMOUR_EVOLUTION, SOUL_ARMOUR_SUIT, SOUL_RING, FEATURE_BATTLE_SKILL } =
  MasterType;

/** What the parts are raised with: the first four and the others, and all of them when they evolve. */
export const ARMOUR_GOODS = { silk: 341_103_000, scale: 341_104_000, star: 341_105_000 } as const;
/** A recipe that takes apart, and where the furnace lists it. */
const [RESOLVE, GOODS_TAB] = [2, 2];
const ringToken = (ring: number) => 388_300_000 + ring;

/** With their pictures, which grow richer as a part evolves. */
const PARTS = [
  ['Spirit Helm', 'Geisterhelm', 'visored-helm crested-helmet samurai-helmet'],
  ['Spirit Mail', 'Geisterpanzer', 'lamellar chest-armor breastplate'],
  ['Spirit Pauldrons', 'Geisterschultern', 'pauldrons spiked-shoulder-armor'],
  ['Spirit Bracers', 'Geisterschienen', 'bracer bracers gauntlet'],
  ['Spirit Belt', 'Geistergürtel', 'belt belt-buckles belt-armor'],
  ['Spirit Greaves', 'Geisterbeinzeug', 'leg-armor greaves'],
  ['Spirit Boots', 'Geisterstiefel', 'leather-boot tabi-boot boots'],
  ['Spirit Cape', 'Geisterumhang', 'cape cloak'],
] as const;
/** So many evolutions lead from a picture to the next one. */
const FASHION = 3;

const RINGS = [
  ['Ring of Tides', 'Gezeitenring', 'power-ring', 4],
  ['Ring of Ashes', 'Aschenring', 'fire-ring', 5],
  ['Ring of Horizons', 'Horizontring', 'ring', 6],
  ['Ring of Nobody', 'Ring von Niemand', 'diamond-ring', 7],
] as const;

const attributes = reserveIds('attrtemp', 'soul armour');
const [ADVANCE, EVOLUTION, SUIT, RING] = [0, 20, 40, 60].map((first) => attributes + first);
const TOP = 40;
/** Grades to which all parts have advanced before one of them evolves. */
const EVOLUTIONS = [2, 5, 9, 13, 17, 21, 25, 29, 34, 40];
const RING_TOP = 20;

/** Whoever wears the armour, at each grade of the suit. */
const FIGURES = [0, ...EVOLUTIONS].map((_, grade) => `soularmour_${grade}`);
/** The skill that the suit strikes with at grade 0; each grade has the next one. */
const FIRST_STRIKE = 821;
const strikes = FIGURES.map((_, grade) => FIRST_STRIKE + grade);
const STRIKE = 'Seven Souls, One Blow';

export const armourTemplates: Row[] = [
  ...PARTS.flatMap(([name], index) => {
    const common = { name, qua: 4 + Math.floor(index / 3), sort: index + 1 };
    return [
      {
        tid: upgradeId(SOUL_ARMOUR_ADVANCE, index + 1, 1),
        ...common,
        maxgrade: TOP,
        attrid: ADVANCE + index,
        cost: `${index < 4 ? ARMOUR_GOODS.silk : ARMOUR_GOODS.scale},1`,
      },
      {
        tid: upgradeId(SOUL_ARMOUR_EVOLUTION, index + 1, 1),
        ...common,
        maxgrade: EVOLUTIONS.length,
        attrid: EVOLUTION + index,
        cost: String(ARMOUR_GOODS.star),
        p5: FIGURES.join('|'),
        p6: EVOLUTIONS.join(','),
      },
    ];
  }),
  // The grades above follow from the first one.
  ...grades([SOUL_ARMOUR_SUIT, 1], 0, 0, () => ({
    name: 'Armour of Seven Souls',
    qua: 6,
    maxgrade: FIGURES.length,
    attrid: SUIT,
    p1: FIRST_STRIKE,
    p5: FIGURES.join(','),
  })),
  ...RINGS.map(([name, , , qua], index) => ({
    tid: upgradeId(SOUL_RING, index + 1, 1),
    name,
    qua,
    maxgrade: RING_TOP,
    attrid: RING + index,
    cost: String(ringToken(index + 1)),
  })),
  // What the suit's own words promise
  ...strikes.map((strike, grade) => ({
    tid: upgradeId(FEATURE_BATTLE_SKILL, strike, 1),
    name: STRIKE,
    qua: 6,
    p1: 100 + 50 * grade,
    p2: 2000 + 250 * grade,
    p4: 40,
    p5: REACH,
  })),
];

const blow = cast({ attack: 'circle_violet_5', bruise: 'hit_violet_3', count: 7 });
export const armourLooks = Object.fromEntries(strikes.map((strike) => [strike, blow]));

export const armourAttributes: Row[] = [
  ...PARTS.flatMap((_, index) => [
    { tid: ADVANCE + index, ...worth(0.4) },
    { tid: EVOLUTION + index, ...worth(1.6) },
  ]),
  {
    tid: SUIT,
    ...worth(8),
    desc: 'All souls strike at once: {} damage, and {}% of your attack.',
  },
  ...RINGS.map((_, index) => ({ tid: RING + index, ...worth(0.6 + 0.4 * index) })),
];

export const armourGoods: Row[] = [
  {
    tid: ARMOUR_GOODS.silk,
    name: 'Soul Silk',
    icon: 'rolled-cloth',
    qua: 4,
    desc: 'Woven at night, by nobody.',
  },
  {
    tid: ARMOUR_GOODS.scale,
    name: 'Soul Scale',
    icon: 'fish-scales',
    qua: 4,
    desc: 'Whoever shed it has not come back for it.',
  },
  {
    tid: ARMOUR_GOODS.star,
    name: 'Evolving Star',
    icon: 'star-formation',
    qua: 6,
    desc: 'Put it on armour, and look away.',
  },
  ...RINGS.map(([name, , icon, qua], index) => ({
    tid: ringToken(index + 1),
    name,
    icon,
    qua,
    desc: 'It fits every finger that it likes.',
    outsrc: 'Chapter bosses',
  })),
];

/** Rings that nobody needs any more are taken apart for what the parts are made of. */
export const armourRecipes: Row[] = RINGS.map((_, index) => ({
  tid: reserveIds('composetemp', 'soul armour') + index,
  sort: 10 + index,
  mtype: RESOLVE,
  p1: GOODS_TAB,
  nmat: ringToken(index + 1),
  nct: 1,
  mat1: index % 2 ? ARMOUR_GOODS.scale : ARMOUR_GOODS.silk,
  ct1: 2 * (index + 1),
}));

/** What bosses leave, with the chapter from which on they do. */
export const armourFinds = {
  goods: [ARMOUR_GOODS.silk, ARMOUR_GOODS.scale],
  rings: RINGS.map((_, index) => ({ tid: ringToken(index + 1), from: [27, 50, 100, 180][index] })),
};

/** An armour's picture changes as the part evolves. */
export const armourPictures: Record<string, string> = Object.fromEntries([
  ...strikes.flatMap((strike) => picturesOf(FEATURE_BATTLE_SKILL, strike, 'soul-vessel')),
  ...PARTS.flatMap(([, , looks], index) => {
    const icons = looks.split(' ');
    return FIGURES.map((_, grade) => [
      `icons/soularmour/${index + 1}_${grade}.png`,
      `icons/${icons[Math.min(Math.floor(grade / FASHION), icons.length - 1)]}.png`,
    ]);
  }),
]);

export const armourPhrases: Record<string, string> = {
  ...Object.fromEntries([...PARTS, ...RINGS].map(([name, german]) => [name, german])),
  'Armour of Seven Souls': 'Rüstung der sieben Seelen',
  'All souls strike at once: {} damage, and {}% of your attack.':
    'Alle Seelen schlagen zugleich: {} Schaden, und {}% deines Angriffs.',
  [STRIKE]: 'Sieben Seelen, ein Schlag',
  'Soul Silk': 'Seelenseide',
  'Woven at night, by nobody.': 'Nachts gewebt, von niemandem.',
  'Soul Scale': 'Seelenschuppe',
  'Whoever shed it has not come back for it.': 'Wer sie verlor, kam nicht mehr zurück.',
  'Evolving Star': 'Wandelstern',
  'Put it on armour, and look away.': 'Leg ihn auf die Rüstung, und sieh weg.',
  'It fits every finger that it likes.': 'Er passt an jeden Finger, den er mag.',
};
