/*
 * Builds the sample legends and all the rows that go with them from a single list. Templates,
 * attributes, conditions, goods and pictures are tied together by a legend's place in that list,
 * so none of them can be reordered alone. The words are written in English, and the German ones
 * are looked up by them.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { wholeWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

/** The kinds of conditions that legends have. */
const CHAPTER = 13;
const LEVEL = 1;
const REBIRTH = 4;

/**
 * One entry holds everything that is told of a legend; its number isn't among it, since the place
 * in the list gives that.
 */
interface Legend {
  name: string;
  relic: string;
  qua: number;
  needs: readonly [kind: number, value: number, words: string];
  says: string;
  /** How much it gives. */
  units: number;
  /** The active skill that it was made for. */
  skill?: number;
}

/**
 * The order is part of the data. The gourd at index 0 becomes legend 1, with condition 1 and goods
 * 387100001. An entry put in the middle would renumber all that follow, and a player's record,
 * which is kept by number, would then mean other legends.
 */
const all: readonly Legend[] = [
  {
    name: 'Gourd of Nine Springs',
    relic: 'gourd',
    qua: 4,
    needs: [CHAPTER, 18, 'Chapter 18'],
    says: 'It is never empty and never heavy.',
    units: 30,
  },
  {
    name: 'Umbrella of Quiet Rain',
    relic: 'umbrella',
    qua: 4,
    needs: [CHAPTER, 30, 'Chapter 30'],
    says: 'Whatever falls on it falls asleep.',
    units: 38,
  },
  {
    name: 'Bell of the East Gate',
    relic: 'bell',
    qua: 5,
    needs: [LEVEL, 60, 'Level 60'],
    says: 'It rings before you strike. Afterwards it is too late.',
    units: 42,
    skill: 7,
  },
  {
    name: 'Mirror of True Faces',
    relic: 'mirror',
    qua: 5,
    needs: [CHAPTER, 80, 'Chapter 80'],
    says: 'Foes see themselves in it and forget to hit.',
    units: 72,
  },
  {
    name: 'Zither of the White Crane',
    relic: 'zither',
    qua: 6,
    needs: [REBIRTH, 13, 'The fifth rebirth'],
    says: 'Swords keep time with it.',
    units: 112,
    skill: 12,
  },
  {
    name: 'Pagoda of Seven Lights',
    relic: 'pagoda',
    qua: 7,
    needs: [CHAPTER, 170, 'Chapter 170'],
    says: 'Small enough for a sleeve. Seven demons live in it and pay rent.',
    units: 190,
  },
];

/** What stands for a legend in pictures. Nobody ever holds it. */
const GOODS = 387_100_000;
/**
 * First id of the attribute rows. A template's attrid and the row's tid both add the index to it
 * and have to go on doing so.
 */
const attributes = reserveIds('attrtemp', 'talismans of legend');

/**
 * legendSkill compares this as the text '0', which is what join makes of it.
 */
const PASSIVE = 0;
const ACTIVE = 1;

/**
 * The p5 of the zither begins with 5,1,Zither of the White Crane and ends with 12, its skill. The
 * gourd has no skill, so it gets kind 0 and ends with 0. legendSkill splits this at commas, so a
 * comma in a name or a saying would push the later values out of place.
 */
export const legendTemplates: Row[] = all.map(({ name, qua, says, units, skill = 0 }, index) => {
  // The same worth as in legendAttributes, so the words promise what the attributes give.
  const { hp, atk } = wholeWorth(units);
  return {
    tid: upgradeId(MasterType.TALISMAN_LEGEND, index + 1, 1),
    name,
    qua,
    maxgrade: 1,
    attrid: attributes + index,
    cost: String(GOODS + index + 1),
    p5: [index + 1, skill ? ACTIVE : PASSIVE, name, `${says}<br>HP +${hp} and Attack +${atk}`, skill].join(),
    p6: index + 1,
  };
});

export const legendAttributes: Row[] = all.map(({ units }, index) => ({
  tid: attributes + index,
  ...wholeWorth(units),
}));

/**
 * The conditionId equals the p6 of the legend's template, by which conditionOf finds it.
 */
export const legendConditions: Row[] = all.map(({ needs: [type, value, desc] }, index) => ({
  tid: index + 1,
  conditionId: index + 1,
  type,
  value,
  desc,
}));

export const legendGoods: Row[] = all.map(({ name, relic, qua, says }, index) => ({
  tid: GOODS + index + 1,
  name,
  icon: relic,
  qua,
  desc: says,
}));

/**
 * Points a numbered picture at one that is there by name: icons/legend/5.png is icons/zither.png.
 */
export const legendPictures: Record<string, string> = Object.fromEntries(
  all.map(({ relic }, index) => [`icons/legend/${index + 1}.png`, `icons/${relic}.png`]),
);

/** Names and words stand between commas in the templates, so there are none in them. */
export const legendPhrases: Record<string, string> = {
  'Gourd of Nine Springs': 'Kürbis der neun Quellen',
  'Umbrella of Quiet Rain': 'Schirm des stillen Regens',
  'Bell of the East Gate': 'Glocke des Osttors',
  'Mirror of True Faces': 'Spiegel der wahren Gesichter',
  'Zither of the White Crane': 'Zither des weißen Kranichs',
  'Pagoda of Seven Lights': 'Pagode der sieben Lichter',
  'It is never empty and never heavy.': 'Er ist nie leer und nie schwer.',
  'Whatever falls on it falls asleep.': 'Jeder Regen schläft auf ihm ein.',
  'It rings before you strike. Afterwards it is too late.':
    'Sie läutet vor dem Schlag. Danach ist es zu spät.',
  'Foes see themselves in it and forget to hit.': 'Gegner sehen sich darin und vergessen zuzuschlagen.',
  'Swords keep time with it.': 'Schwerter halten ihren Takt.',
  'Small enough for a sleeve. Seven demons live in it and pay rent.':
    'Sie passt in einen Ärmel. Sieben Dämonen wohnen darin und zahlen Miete.',
  '{}<br>HP +{} and Attack +{}': '{}<br>Leben +{} und Angriff +{}',
  'Chapter {}': 'Kapitel {}',
  'Level {}': 'Stufe {}',
  'The fifth rebirth': 'Die fünfte Wiedergeburt',
};
