/*
 * Builds all tables of the feature from one list of animals. The list is numbered first, which
 * gives animals, parts and goods their ids, and the exports are then derived from the numbered
 * list. Ids come from positions, so a change of order gives existing ids to other animals.
 */
import { cast, picturesOf, REACH } from '#content/cast';
import { type Row, reserveIds, upgradeId } from '#content/define';
import { evenWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import type { SkillInfo } from '#core/tables/StaticData';

const { FEATURE_BATTLE_SKILL, MYTHICAL_ANIMAL, MYTHICAL_ANIMAL_PART } = MasterType;

/**
 * Tables take the first word, and animalPhrases maps it to the second.
 */
type Words = readonly [english: string, german: string];

/** The chapter whose bosses begin to leave pieces. */
const ANIMALS_FROM = 48;
/**
 * The last of the needs below must not exceed this, or the top level of an animal would be out of
 * reach.
 */
const PART_LEVELS = 10;
/** What all parts must have for each level of their animal. */
const NEEDS = [1, 2, 4, 6, 8, 10];

/**
 * One entry of the list. Each needs six parts, because growth.ts counts six to an animal.
 */
interface Animal {
  name: Words;
  /**
   * Shared by the animal, its parts and their goods.
   */
  qua: number;
  /**
   * The chapter that animalTrail passes on for each of its parts.
   */
  from: number;
  /**
   * Goes into p5 of the template, where the cells read their beast.
   */
  model: string;
  /** The damage that it adds, in thousandths. */
  damage: number;
  /**
   * Picture used as the icon of the animal's skill.
   */
  sign: string;
  /** What its goods say of themselves. */
  desc: Words;
  /** What it left behind in its season, with the pictures. */
  parts: readonly (readonly [...Words, icon: string])[];
}

/** Each season has somebody who looks after it. */
const animals: readonly Animal[] = [
  {
    name: ['Spring Hare', 'Frühlingshase'],
    qua: 4,
    from: ANIMALS_FROM,
    model: 'boss_rabbit_2',
    damage: 1000,
    sign: 'rabbit',
    desc: ['The Spring Hare forgot it in the grass.', 'Der Frühlingshase vergaß es im Gras.'],
    parts: [
      ['Lucky Clover', 'Glücksklee', 'clover'],
      ['First Butterfly', 'Erster Schmetterling', 'butterfly'],
      ['Stubborn Dandelion', 'Sturer Löwenzahn', 'dandelion-flower'],
      ['Honest Daisy', 'Ehrliches Gänseblümchen', 'daisy'],
      ['March Kite', 'Märzdrachen', 'kite'],
      ['Cherry in Bloom', 'Blühende Kirsche', 'flower-twirl'],
    ],
  },
  {
    name: ['Summer Tiger', 'Sommertiger'],
    qua: 5,
    from: 80,
    model: 'boss_tiger_5',
    damage: 1150,
    sign: 'tiger',
    desc: ['The Summer Tiger sleeps on it at noon.', 'Darauf schläft der Sommertiger am Mittag.'],
    parts: [
      ['Noon Sunflower', 'Mittagssonnenblume', 'sunflower'],
      ['Lazy Fan', 'Fauler Fächer', 'fan'],
      ['Wild Honey', 'Waldhonig', 'honey-jar'],
      ['Pond Lotus', 'Teichlotus', 'lotus-flower'],
      ['Rain Umbrella', 'Regenschirm', 'umbrella'],
      ['Ripe Peach', 'Reifer Pfirsich', 'peach'],
    ],
  },
  {
    name: ['Autumn Fox', 'Herbstfuchs'],
    qua: 6,
    from: 140,
    model: 'boss_fox_6',
    damage: 1300,
    sign: 'fox-head',
    desc: ['The Autumn Fox has buried three of these.', 'Der Herbstfuchs hat drei davon vergraben.'],
    parts: [
      ['Last Oak Leaf', 'Letztes Eichenblatt', 'oak-leaf'],
      ['Golden Ginkgo', 'Goldener Ginkgo', 'ginkgo-leaf'],
      ['Talkative Mushroom', 'Gesprächiger Pilz', 'spotted-mushroom'],
      ['Full Ear of Wheat', 'Volle Ähre', 'wheat'],
      ['Travelling Gourd', 'Reisekürbis', 'gourd'],
      ['Fog Lantern', 'Nebellaterne', 'old-lantern'],
    ],
  },
  {
    name: ['Winter Bear', 'Winterbär'],
    qua: 7,
    from: 220,
    model: 'boss_bear_7',
    damage: 1500,
    sign: 'bear-head',
    desc: [
      'The Winter Bear would like it back by spring.',
      'Der Winterbär hätte es gern bis zum Frühling zurück.',
    ],
    parts: [
      ['Singing Teapot', 'Singende Teekanne', 'teapot'],
      ['Left Mitten', 'Linker Fäustling', 'gloves'],
      ['Stove Ember', 'Ofenglut', 'burning-embers'],
      ['Steaming Dumplings', 'Dampfende Teigtaschen', 'dumplings'],
      ['Deep Snow Boot', 'Tiefschneestiefel', 'leather-boot'],
      ['North Star', 'Nordstern', 'polar-star'],
    ],
  },
];

/**
 * First id of the reserved rows. Animals take this plus their id, and parts this plus 100 plus the
 * id of their animal, so the two ranges stay apart below 100 animals.
 */
const attributes = reserveIds('attrtemp', 'mythical animals');
/**
 * Goods id of part 1; the others follow without a gap.
 */
const PIECES = 398_810_001;
/**
 * The template, the picture and the cast of the call are all found by this id.
 */
const CALL = 996;
/** Seconds that the animals stay, and until they can be called again. */
const [STAY, REST] = [12, 60];

/**
 * Part numbers run on across the animals and have to agree with partsOfAnimal in growth.ts, which
 * computes them anew.
 */
const numbered = animals.map((animal, index) => ({
  ...animal,
  id: index + 1,
  parts: animal.parts.map(([english, german, icon], place) => {
    // The third part of the second animal has index 1 and place 2: 6 * 1 + 2 + 1 = 9, with the
    // goods id 398810009.
    const part = animal.parts.length * index + place + 1;
    return { english, german, icon, part, tid: PIECES + part - 1 };
  }),
}));

/**
 * One row for each animal, followed by its parts, and the call at the end. p8 becomes
 * "1,2,4,6,8,10": growth.ts takes the need of each level from it, and from its length the top
 * level. A part's cost is the id of its goods as text, and the amount comes from mythicalPartCost.
 */
export const animalTemplates: Row[] = [
  ...numbered.flatMap(({ id, name, qua, model, damage, parts }) => [
    {
      tid: upgradeId(MYTHICAL_ANIMAL, id, 1),
      name: name[0],
      qua,
      sort: id,
      maxgrade: NEEDS.length,
      attrid: attributes + id,
      p1: damage,
      p5: model,
      p8: NEEDS.join(','),
    },
    ...parts.map(({ english, part, tid }) => ({
      tid: upgradeId(MYTHICAL_ANIMAL_PART, part, 1),
      name: english,
      qua,
      maxgrade: PART_LEVELS,
      cost: String(tid),
      attrid: attributes + 100 + id,
    })),
  ]),
  {
    tid: upgradeId(FEATURE_BATTLE_SKILL, CALL, 1),
    name: 'Call of the Seasons',
    qua: 6,
    p1: 1200,
    p2: 500,
    p3: STAY,
    p4: REST,
    p5: REACH,
  },
];

/**
 * Two rows for each animal, one for itself and one that its six parts share. The worth rises by
 * 0.2 with each id: 35 and 28 for the hare, 35.6 and 28.6 for the bear. From the third animal on
 * dbatkup is added; for the others the spread of false adds nothing.
 */
export const animalAttributes: Row[] = numbered.flatMap(({ id }) => [
  {
    tid: attributes + id,
    ...evenWorth(34.8 + 0.2 * id, {
      dbatk: 1000 + 500 * id,
      dbcrit: 2,
      dbcritdam: 20,
      ...(id > 2 && { dbatkup: 10 }),
    }),
  },
  { tid: attributes + 100 + id, ...evenWorth(27.8 + 0.2 * id) },
]);

/**
 * All pieces of an animal share its quality and its description.
 */
export const animalGoods: Row[] = numbered.flatMap(({ qua, desc, parts }) =>
  parts.map(({ english, icon, tid }) => ({ tid, name: english, icon, qua, desc: desc[0] })),
);

/** What bosses leave, with the chapter from which on they do. */
export const animalTrail = numbered.flatMap(({ from, parts }) => parts.map(({ tid }) => ({ tid, from })));

/**
 * Gives each animal's skill icon an existing picture: icons/maskill/1.png shows
 * icons/skill/rabbit.png.
 */
export const animalPictures: Record<string, string> = Object.fromEntries([
  ...picturesOf(FEATURE_BATTLE_SKILL, CALL, 'paw-print'),
  ...numbered.map(({ id, sign }) => [`icons/maskill/${id}.png`, `icons/skill/${sign}.png`]),
]);

export const animalCasts: Record<number, SkillInfo> = {
  [CALL]: cast({ attack: 'dust_gold', bruise: 'hit_gold', shakeRate: 40 }),
};

/**
 * A name or a description is already a pair of English and German and serves as an entry as it is;
 * parts are objects by now and are turned into pairs again. The English text is the key, so equal
 * texts would share one translation.
 */
export const animalPhrases: Record<string, string> = Object.fromEntries([
  ['Call of the Seasons', 'Ruf der Jahreszeiten'],
  ...numbered.flatMap(({ name, desc, parts }) => [
    name,
    desc,
    ...parts.map(({ english, german }) => [english, german]),
  ]),
]);
