/*
 * Holds the sample content of the hijacking: the ladder, its skills, the boss maps, the strongbox
 * prizes, the goods and the German phrases. Most rows are worked out from a few short tables, so a
 * name, a price or a prize is written once and reaches the rows, previews and translations from
 * there. The world reads lairs, treasures and rankGives directly. It finds a lair by its position,
 * so the order of lairs is part of the data.
 */
import { type Row, upgradeId } from '#content/define';
import { powerAt } from '#content/powers';
import { HijackingConst } from '#core/tables/HijackingConst';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { PVE_MAP, PVP_MAP, STAGES } from './rules.ts';

/** Opens a strongbox of the caravans, and the way to their camp. */
export const KEY = 306_601_601;
/** What robbers pay each other for respect. */
export const COIN = 306_601_602;

/** Players come to a level at about this chapter. */
export const chapterOf = (level: number): number => 64 + 8 * level;

/**
 * The levels count from 1, not from 0.
 */
const LEVELS = Array.from({ length: HijackingConst.C_MAX_HJ_LEVEL }, (_, index) => index + 1);

/**
 * The cost rises by a coin per level: level 1 asks for 3 coins, level 3 for 5. The power in p8 is
 * that of the chapter at which players should arrive, which is 88 for level 3.
 */
export const ladder: Row[] = LEVELS.map((level) => ({
  tid: upgradeId(MasterType.HIJACKING_LEVEL, level, 0),
  cost: `${COIN},${2 + level}`,
  p8: powerAt(chapterOf(level)),
}));

/** Name, sign, what it gives for each level, and the level of the ladder that opens it. */
const arts = [
  ['Ambush', 'Hinterhalt', 'wind-slap', 'atk,atkmax', 7, 1],
  ['Thick Skin', 'Dickes Fell', 'stone-wall', 'hp', 140, 2],
  ['Road Sense', 'Wegespürsinn', 'footprint', 'def', 7, 4],
  ['Quick Fingers', 'Flinke Finger', 'hand', 'atk,atkmax', 7, 7],
  ['Nine Lives', 'Neun Leben', 'cat', 'hp', 140, 11],
] as const;
const TOP = 20;

/**
 * The skills share their master type with the ladder, so they are numbered from 101 to keep clear
 * of the levels. Their quality runs 3, 4, 5, 6 and stays at 6 for the fifth.
 */
export const skills: Row[] = arts.map(([name, , , p1, p2, needgrade], index) => ({
  tid: upgradeId(MasterType.HIJACKING_LEVEL, 101 + index, 1),
  name,
  qua: 3 + Math.min(index, 3),
  maxgrade: TOP,
  needgrade,
  cost: `${COIN},2`,
  p1,
  p2,
}));

/**
 * Maps the picture name of each skill, counted from 1, to the sign that is drawn for it. The first
 * one leads to wind-slap.
 */
export const pictures = Object.fromEntries(
  arts.map(([, , sign], index) => [`icons/skill/hijacking_${index + 1}.png`, `icons/skill/${sign}.png`]),
);

/** What all stages together give: at each level about a thirty-fifth of what its players have. */
export function rankGives(progress: number): Record<string, number> {
  // Without a single stage there are no attributes at all, rather than those of the chapter before
  // the first level.
  if (progress <= 0) return {};
  // The division is not rounded, so each stage counts: 25 stages are level 2.5, which is chapter
  // 84.
  const power = 0.0288 * powerAt(chapterOf(progress / STAGES));
  // All four values are multiples of one whole number, so they stay whole and in proportion. A
  // power of 1520 makes 101 units, which give 2020 life and a cap of 1515.
  const units = Math.round(power / 15);
  return { hp: 20 * units, atk: 2 * units, atkmax: 2 * units, cap: 15 * units };
}

interface Lair {
  name: string;
  german: string;
  view: string;
  /** How many stages open it. */
  conval: number;
  type: typeof PVE_MAP | typeof PVP_MAP;
  /**
   * The last boss lends the map its picture. The world derives a boss's id from its position here,
   * as ten times the map id plus 1 for the first, so more than ten bosses would run into the ids
   * of the next map.
   */
  bosses: readonly (readonly [name: string, german: string, model: string])[];
  goods: string;
}

const { ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID: GOLD, TID_JADE_ID: JADE } = StaticData;
/**
 * The stages needed to stand on a level's first stage: level 2 takes 11, level 6 takes 51 and
 * level 11 takes 101.
 */
const after = (level: number) => (level - 1) * STAGES + 1;

/**
 * These must stand in the same order as the rows that bossMaps returns, since the world uses one
 * index for both. The first lair is the one that costs something to enter.
 */
export const lairs: readonly Lair[] = [
  {
    name: 'Salt Caravan',
    german: 'Salzkarawane',
    view: 'dawn-banner-pine',
    conval: 0,
    type: PVE_MAP,
    bosses: [
      ['Old Lead Ox', 'Alter Leitochse', 'ox'],
      ['Grumbling Guard', 'Mürrischer Wächter', 'boss_bear_3'],
      ['Master of the Salt', 'Herr des Salzes', 'boss_boar'],
    ],
    goods: `${COIN},12|${ENCHANT_STONE},2|${GOLD},6000`,
  },
  {
    name: 'Toll Bridge',
    german: 'Zollbrücke',
    view: 'frost-gate-rock',
    conval: after(2),
    type: PVP_MAP,
    bosses: [
      ['Toll Taker', 'Zöllner', 'boss_tiger_3'],
      ['Thing Under the Bridge', 'Das unter der Brücke', 'golem_4'],
    ],
    goods: `${COIN},16|${KEY},1|${ENCHANT_STONE},2`,
  },
  {
    name: "Smugglers' Pass",
    german: 'Schmugglerpass',
    view: 'mist-dead-lantern',
    conval: after(6),
    type: PVP_MAP,
    bosses: [
      ['Pass Watcher', 'Passwächterin', 'boss_fox_4'],
      ['Nine-Fingered Wolf', 'Neunfingriger Wolf', 'boss_wolf'],
    ],
    goods: `${COIN},24|${KEY},1|${EUQIP_EVO},1`,
  },
  {
    name: "Robber King's Hold",
    german: 'Burg des Räuberkönigs',
    view: 'dusk-stupa-banner',
    conval: after(11),
    type: PVP_MAP,
    bosses: [
      ['Left Hand of the King', 'Linke Hand des Königs', 'boss_tiger_5'],
      ['Right Hand of the King', 'Rechte Hand des Königs', 'boss_bear_7'],
      ['Robber King', 'Räuberkönig', 'boss_dragon_6'],
    ],
    goods: `${COIN},36|${KEY},2|${EUQIP_EVO},2|${JADE},10`,
  },
];

export const FIRST_MAP = 4501;
const PREVIEW = 'hijacking';
export const spoilsOf = (map: number): string => `${PREVIEW}_${map}`;

/**
 * The template id and the map id are the same number, counted up from FIRST_MAP.
 */
export const maps: Row[] = lairs.map(({ name, conval, type, bosses }, index) => ({
  tid: FIRST_MAP + index,
  name,
  conval,
  type,
  mapid: FIRST_MAP + index,
  res: bosses.at(-1)![2],
  icon: index + 1,
  pre: spoilsOf(FIRST_MAP + index),
}));

/** What lies in the strongboxes: great things and small ones, each with its weight. */
export const treasures = [
  [
    [EUQIP_EVO, 2, 4],
    [StaticData.IMM_41, 3, 6],
    [StaticData.TID_TALISMAN_SOUL, 3, 8],
    [StaticData.QIAN_CHENG_MENG, 1, 2],
  ],
  [
    [COIN, 10, 30],
    [ENCHANT_STONE, 2, 20],
    [KEY, 1, 8],
    [StaticData.TID_GOODS_1, 2, 22],
  ],
] as const;

/**
 * Writes the prizes as id and count and leaves out the weight. The weights come to 20 in the first
 * strip and 80 in the second, so a great prize has 20 parts in 100.
 */
const listed = (goods: readonly (readonly number[])[]) =>
  goods.map(([tid, count]) => `${tid},${count}`).join('|');

/**
 * The preview of a lair is the very string that the world pays out, so the two cannot drift apart.
 */
export const previews: Record<string, string> = {
  ...Object.fromEntries(lairs.map(({ goods }, index) => [spoilsOf(FIRST_MAP + index), goods])),
  '1190_1': listed(treasures[0]),
  '1190_2': listed(treasures[1]),
};

export const goods: Row[] = [
  {
    tid: KEY,
    name: 'Strongbox Key',
    icon: 'key',
    qua: 5,
    outsrc: 'Chapter bosses, the hijacking',
    desc: 'The merchant who lost it sleeps badly.',
  },
  {
    tid: COIN,
    name: 'Outlaw Coin',
    icon: 'coins',
    qua: 4,
    outsrc: 'Chapter bosses, the hijacking',
    desc: 'No bank takes it. Every robber does.',
  },
];

/**
 * The English text is the key, so the entries for the goods must repeat their names, descriptions
 * and sources letter for letter.
 */
export const phrases: Record<string, string> = {
  ...Object.fromEntries(arts.map(([name, german]) => [name, german])),
  ...Object.fromEntries(
    lairs.flatMap(({ name, german, bosses }) => [
      [name, german],
      ...bosses.map(([boss, word]) => [boss, word]),
    ]),
  ),
  'Strongbox Key': 'Truhenschlüssel',
  'The merchant who lost it sleeps badly.': 'Der Händler, der ihn verlor, schläft schlecht.',
  'Outlaw Coin': 'Räubermünze',
  'No bank takes it. Every robber does.': 'Keine Bank nimmt sie. Jeder Räuber schon.',
  'Chapter bosses, the hijacking': 'Kapitelbosse, der Überfall',
};
