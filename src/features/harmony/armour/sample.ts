/*
 * Sample data for the armour: templates for pieces and suits, their attributes, the goods, the
 * gifts, pictures and German phrases. Nearly all of it grows out of `PIECES`, where the position
 * of an entry gives its number, its attribute ids and its icon path. Moving an entry therefore
 * moves all of these at once. `content.ts` hands the results to the game, and `growth.ts` reads
 * the templates back by the same numbers.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { HarmonyGoods } from '../state/goods.ts';

const { HARMONY_ARMOUR_STEP, HARMONY_ARMOUR_GRADE, HARMONY_ARMOUR_STEP_SUIT, HARMONY_ARMOUR_GRADE_SUIT } =
  MasterType;
const { CHIME, SAND, REED } = HarmonyGoods;

/** In the order of the ring. `art` is a painted thing. */
const PIECES = [
  { name: 'Crown of Bells', german: 'Krone der Glocken', art: 'imperial-crown' },
  { name: 'Collar of Breath', german: 'Kragen des Atems', art: 'collar' },
  { name: 'Mail of Chords', german: 'Panzer der Akkorde', art: 'lamellar' },
  { name: 'Robe of Rests', german: 'Robe der Pausen', art: 'robe' },
  { name: 'Belt of Measure', german: 'Gürtel des Takts', art: 'belt-armor' },
  { name: 'Boots of Rhythm', german: 'Stiefel des Rhythmus', art: 'boots' },
  { name: 'Gloves of Strings', german: 'Handschuhe der Saiten', art: 'gloves' },
  { name: 'Bracers of Drums', german: 'Armschienen der Trommeln', art: 'bracers' },
  { name: 'Ring of Echo', german: 'Ring des Echos', art: 'power-ring' },
  { name: 'Pendant of Silence', german: 'Anhänger der Stille', art: 'tribal-pendant' },
] as const;

const QUALITY = 6;
/**
 * The top of the pieces' steps and of both suits. Forging one piece to the top costs 2 + 4 + ... +
 * 20 = 110 chimes.
 */
const STEPS = 10;
/**
 * Ten times the suit's top, because a level of the grade suit takes ten grades: level 10 asks for
 * grade 100. With fewer grades its last levels would be out of reach. Tuning one piece all the way
 * costs 10 * (1 + 2 + ... + 10) = 550 sand.
 */
const GRADES = 100;
const attributes = reserveIds('attrtemp', 'harmony armour');
/**
 * Steps use the first ids of the block and grades those from 100 on, so the two stay apart for up
 * to 100 pieces.
 */
const [STEPPED, TUNED] = [attributes, attributes + 100];

/** What the step suit adds to the player's forms at its first level, and with each further one, in thousandths. */
const FORMS = { p1: 20, p2: 10 };

/**
 * Each piece has two rows, one for forging and one for tuning, with the same number under
 * different masters. `cost` is the id of the goods as text; how many are needed is worked out in
 * `growth.ts`. `p1` and `p2` of the step suit are read by `attributes` in `world.ts`.
 */
export const armourTemplates: Row[] = [
  ...PIECES.flatMap(({ name, art }, index) => [
    {
      tid: upgradeId(HARMONY_ARMOUR_STEP, index + 1, 1),
      name,
      qua: QUALITY,
      maxgrade: STEPS,
      cost: String(CHIME),
      attrid: STEPPED + index,
      p5: art,
    },
    {
      tid: upgradeId(HARMONY_ARMOUR_GRADE, index + 1, 1),
      name,
      qua: QUALITY,
      maxgrade: GRADES,
      cost: String(SAND),
      attrid: TUNED + index,
      p5: art,
    },
  ]),
  {
    tid: upgradeId(HARMONY_ARMOUR_STEP_SUIT, 1, 1),
    name: 'Ten in Step',
    qua: QUALITY,
    maxgrade: STEPS,
    ...FORMS,
  },
  { tid: upgradeId(HARMONY_ARMOUR_GRADE_SUIT, 1, 1), name: 'Ten in Tune', qua: QUALITY, maxgrade: STEPS },
];

/**
 * Values for a single step or grade, which the growths multiply by the level. 10 steps of 29 and
 * 100 grades of 2.9 both come to 290.
 */
export const armourAttributes: Row[] = PIECES.flatMap((_, index) => [
  { tid: STEPPED + index, ...worth(29) },
  { tid: TUNED + index, ...worth(2.9) },
]);

/**
 * Chimes pay for forging and sand for tuning. Reeds are no cost of the armour, but part of some
 * gifts.
 */
const goods = [
  {
    tid: CHIME,
    name: 'Chime Bell',
    german: 'Klangglocke',
    icon: 'ringing-bell',
    qua: 6,
    desc: 'Knock, and it answers a little higher.',
    de: 'Klopf an, und er antwortet etwas höher.',
  },
  {
    tid: SAND,
    name: 'Tuning Sand',
    german: 'Stimmsand',
    icon: 'sands-of-time',
    qua: 5,
    desc: 'Every grain hums. One of them is flat.',
    de: 'Jedes Korn summt. Eines davon zu tief.',
  },
  {
    tid: REED,
    name: 'Silver Reed',
    german: 'Silberrohr',
    icon: 'flute',
    qua: 6,
    desc: 'Good for one tune, if the wind agrees.',
    de: 'Gut für ein Lied, wenn der Wind mitspielt.',
  },
];
/**
 * The German words are taken out of the rows, as they belong to `armourPhrases`.
 */
export const harmonyItems: Row[] = goods.map(({ german, de, ...item }) => item);

/** The gifts, by their keys: for the step suit (1) or the grade suit, from a level on. */
const { TID_JADE_ID: JADE, EUQIP_EVO, FENG_HUANG_HUO } = StaticData;
/**
 * Bought gifts are remembered by these keys, as `gift_3`, so a key must keep its gift. Gift 3
 * opens at step suit level 3, costs 600 jade and gives 50 chimes and 5 reeds. A target above 10
 * could not be reached.
 */
export const gifts = {
  1: { type: 1, target: 1, rewardStr: `${CHIME},20|${EUQIP_EVO},10`, cost: `${JADE},300` },
  2: { type: 2, target: 1, rewardStr: `${SAND},120|${EUQIP_EVO},10`, cost: `${JADE},300` },
  3: { type: 1, target: 3, rewardStr: `${CHIME},50|${REED},5`, cost: `${JADE},600` },
  4: { type: 2, target: 3, rewardStr: `${SAND},300|${REED},5`, cost: `${JADE},600` },
  5: { type: 1, target: 6, rewardStr: `${CHIME},100|${FENG_HUANG_HUO},5`, cost: `${JADE},1200` },
  6: { type: 2, target: 6, rewardStr: `${SAND},600|${FENG_HUANG_HUO},5`, cost: `${JADE},1200` },
  7: { type: 1, target: 9, rewardStr: `${REED},20|${FENG_HUANG_HUO},10`, cost: `${JADE},2000` },
  8: { type: 2, target: 9, rewardStr: `${REED},20|${FENG_HUANG_HUO},10`, cost: `${JADE},2000` },
};

/**
 * Piece 3 gets `icons/lamellar.png` under `icons/armorequip/3.png`.
 */
export const armourPictures = Object.fromEntries(
  PIECES.map(({ art }, index) => [`icons/armorequip/${index + 1}.png`, `icons/${art}.png`]),
);

/**
 * The keys are the English wordings themselves. Names and descriptions follow their rows, but the
 * last three are typed by hand and must match the suit names above and the `way` in `content.ts`.
 */
export const armourPhrases: Record<string, string> = {
  ...Object.fromEntries(PIECES.map(({ name, german }) => [name, german])),
  ...Object.fromEntries(
    goods.flatMap(({ name, german, desc, de }) => [
      [name, german],
      [desc, de],
    ]),
  ),
  'Ten in Step': 'Zehn im Schritt',
  'Ten in Tune': 'Zehn im Einklang',
  'Harmony boss': 'Harmonie-Boss',
};
