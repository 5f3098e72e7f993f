/*
 * Holds the sample beasts and derives the rows, attributes, icons and German phrases from them.
 * The written list is first numbered by position, and everything exported afterwards reads that
 * numbered list, so ids agree across the tables. Attribute ids are worked out twice, once where a
 * template refers to them and once where the row is made, and both must stay the same.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { evenWorth, wholeWorth } from '#content/worth';
import { ELF_SPIRIT } from '#core/goods/money';
import { MasterType } from '#core/tables/MasterType';

const { BEAST, BEAST_SKILL } = MasterType;

type Words = readonly [english: string, german: string];

/** The chapter in which the first of them comes along. */
export const BEASTS_FROM = 36;
/**
 * One level for each of the six shapes, so a beast ends at 6 * 10 = 60 stars, which is level 5
 * with ten stars.
 */
const LEVELS = 6;
/**
 * Has to equal the STARS in beasts.ts, or shapes and skills would come at totals that don't begin
 * a level.
 */
const STARS = 10;

/**
 * Each beast has one shape more than it has skills: the first shape is there from the start and
 * teaches nothing.
 */
interface Beast {
  name: Words;
  qua: number;
  vip: number;
  /** From small to great, with their models. */
  shapes: readonly (readonly [...Words, model: string])[];
  /** What it learns, with the sign of each. */
  skills: readonly (readonly [...Words, sign: string])[];
}

/**
 * The place in this list becomes the id under which players' stars are kept, so new beasts belong
 * at the end.
 */
const beasts: readonly Beast[] = [
  {
    name: ['Carp of the Gate', 'Karpfen vom Tor'],
    qua: 5,
    vip: 0,
    shapes: [
      ['Pond Carp', 'Teichkarpfen', 'koi'],
      ['Leaping Carp', 'Springender Karpfen', 'koi_4'],
      ['River Snake', 'Flussschlange', 'snake_3'],
      ['Reed Dragon', 'Schilfdrache', 'dragon_2'],
      ['Tide Dragon', 'Gezeitendrache', 'dragon_5'],
      ['Dragon of the Gate', 'Drache vom Tor', 'boss_dragon_6'],
    ],
    skills: [
      ['High Jump', 'Hoher Sprung', 'fish-escape'],
      ['Slippery', 'Glitschig', 'splashy-stream'],
      ['Second Skin', 'Zweite Haut', 'snake'],
      ['Rain on Call', 'Regen auf Zuruf', 'heavy-rain'],
      ['Home Upstream', 'Flussauf zu Hause', 'waterfall'],
    ],
  },
  {
    name: ['Spark of the Hearth', 'Funke vom Herd'],
    qua: 6,
    vip: 0,
    shapes: [
      ['Hearth Spark', 'Herdfunke', 'flame'],
      ['Paper Crane', 'Papierkranich', 'crane'],
      ['Ember Crane', 'Glutkranich', 'crane_6'],
      ['Ash Phoenix', 'Aschephönix', 'phoenix_1'],
      ['Dawn Phoenix', 'Morgenphönix', 'phoenix_5'],
      ['Sun Phoenix', 'Sonnenphönix', 'boss_phoenix_7'],
    ],
    skills: [
      ['Never Cold', 'Niemals kalt', 'campfire'],
      ['Light Bones', 'Leichte Knochen', 'feather'],
      ['Warm Wind', 'Warmer Wind', 'windy-stripes'],
      ['Once More', 'Noch einmal', 'fire-ring'],
      ['Morning in Person', 'Der Morgen selbst', 'sunrise'],
    ],
  },
  {
    name: ['Fawn of the Fog', 'Kitz aus dem Nebel'],
    qua: 7,
    vip: 4,
    shapes: [
      ['Fog Fawn', 'Nebelkitz', 'deer_1'],
      ['Crowned Deer', 'Gekrönter Hirsch', 'deer_5'],
      ['Cloud Foal', 'Wolkenfohlen', 'horse_3'],
      ['Young Qilin', 'Junges Qilin', 'qilin_2'],
      ['Jade Qilin', 'Jadeqilin', 'qilin_4'],
      ['Qilin of Good Years', 'Qilin der guten Jahre', 'boss_qilin_7'],
    ],
    skills: [
      ['Quiet Hooves', 'Leise Hufe', 'hoof'],
      ['Crown of Twigs', 'Krone aus Zweigen', 'crown-of-thorns'],
      ['Over the Grass', 'Über dem Gras', 'horse-head'],
      ['Kind Thunder', 'Freundlicher Donner', 'lightning-storm'],
      ['Good Harvest', 'Gute Ernte', 'wheat'],
    ],
  },
];

/**
 * The base of the attribute ids. Beasts take base + 1 to base + 3, skills base + 111 to base +
 * 135, so the two ranges don't meet.
 */
const attributes = reserveIds('attrtemp', 'divine beasts');
/**
 * Leaves room for ten skills to a beast. An eleventh would get the first id of the next beast.
 */
const SKILLS = 10;

/**
 * The third skill of the second beast has place 2 and gets 10 * 2 + 2 + 1 = 23.
 */
const numbered = beasts.map((beast, index) => ({
  ...beast,
  id: index + 1,
  skills: beast.skills.map(([english, german, sign], place) => ({
    english,
    german,
    sign,
    place,
    id: SKILLS * (index + 1) + place + 1,
  })),
}));

/**
 * For the carp, p5 is "11,12,13,14,15" and p6 begins "0,Pond Carp,koi|11,Leaping Carp,koi_4". The
 * first shape starts at 0 and not at 1, so that an unfed beast has a body too. Names must not
 * contain a comma or a bar, which part the fields. A skill at place 0 opens at 11 and one at place
 * 4 at 51, just where shapes two to six begin.
 */
export const beastTemplates: Row[] = numbered.flatMap(({ id, name, qua, vip, shapes, skills }) => [
  {
    tid: upgradeId(BEAST, id, 1),
    name: name[0],
    qua,
    sort: id,
    p1: vip,
    maxgrade: LEVELS * STARS,
    attrid: attributes + id,
    p5: skills.map((skill) => skill.id).join(','),
    p6: shapes
      .map(([shape, , model], level) => [level && STARS * level + 1, shape, model].join(','))
      .join('|'),
  },
  // Every new shape has something to teach.
  ...skills.map((skill) => ({
    tid: upgradeId(BEAST_SKILL, skill.id, 1),
    name: skill.english,
    qua,
    maxgrade: 1,
    attrid: attributes + 100 + skill.id,
    p2: STARS * (skill.place + 1) + 1,
  })),
]);

/**
 * Later skills are worth more: 60, 90, 120, 150 and 180 by place.
 */
export const beastAttributes: Row[] = numbered.flatMap(({ id, skills }) => [
  { tid: attributes + id, ...evenWorth(4.4) },
  ...skills.map((skill) => ({
    tid: attributes + 100 + skill.id,
    ...wholeWorth(60 + 30 * skill.place),
  })),
]);

export const elfSpirit: Row = {
  tid: ELF_SPIRIT,
  name: 'Elf Spirit',
  icon: 'soul',
  qua: 5,
  desc: 'Beasts drink it like milk. It tastes of moonlight.',
};

/**
 * Maps the icon path by skill id to the drawing named by its sign, so skill 11 shows fish-escape.
 */
export const beastPictures: Record<string, string> = Object.fromEntries(
  numbered.flatMap(({ skills }) =>
    skills.map(({ id, sign }) => [`icons/animalsskillitem/${id}.png`, `icons/skill/${sign}.png`]),
  ),
);

/**
 * Keyed by the exact English text, so a changed name needs no second edit here. A beast's name is
 * already a pair of English and German, while shapes and skills are cut down to one.
 */
export const beastPhrases: Record<string, string> = Object.fromEntries([
  ['Elf Spirit', 'Elfengeist'],
  [elfSpirit.desc, 'Bestien trinken ihn wie Milch. Er schmeckt nach Mondlicht.'],
  ...numbered.flatMap(({ name, shapes, skills }) => [
    name,
    ...shapes.map(([english, german]) => [english, german]),
    ...skills.map(({ english, german }) => [english, german]),
  ]),
]);
