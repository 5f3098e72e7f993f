/*
 * Builds the tables of the ancestors from a few short lists. `groups` tells who they are, and the
 * lists after it hold one number for each place in a group. From these come the flat list
 * `ancestors`, and from that templates, guards, attributes, prizes, maps, tablets and phrases.
 * Rows refer to each other by computed ids, so the order of the lists is part of the data.
 */
import { type MapData, type Row, reserveIds, sequence, upgradeId } from '#content/define';
import { arenaMap } from '#content/maps';
import { safePowerAt } from '#content/powers';
import { wholeWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { OIL, PAINT } from '../knights/sampleCards.ts';
import { ANCESTOR_MAP, sweepPrize } from './rules.ts';

/**
 * In `ancestors` the model gets `elder_` put before it, and in `tablets` the tablet gets
 * `tablet-`, so both stand here without a prefix.
 */
type Ancestor = readonly [
  name: string,
  german: string,
  model: string,
  tablet: string,
  desc: string,
  saying: string,
];

/** Those whom one thanks, and those whom one had better remember. */
const groups: readonly (readonly Ancestor[])[] = [
  [
    [
      'First Ploughman',
      'Erster Pflüger',
      'plough',
      'plough',
      'He drew a straight line, and it became a village.',
      'Er zog eine gerade Linie, und daraus wurde ein Dorf.',
    ],
    [
      'Grandmother Star',
      'Großmutter Stern',
      'star',
      'star',
      'Winks when somebody remembers her recipe.',
      'Zwinkert, wenn sich jemand an ihr Rezept erinnert.',
    ],
    [
      'Digger of Wells',
      'Brunnengräber',
      'well',
      'well',
      'He stopped at the water. Most of the time.',
      'Er hielt beim Wasser an. Meistens.',
    ],
    [
      'Old Bookbinder',
      'Alter Buchbinder',
      'binder',
      'book',
      'Your family stands on page nine, between two pressed flowers.',
      'Deine Familie steht auf Seite neun, zwischen zwei Trockenblumen.',
    ],
    [
      'Sailor of Clouds',
      'Wolkenseglerin',
      'sail',
      'sail',
      'She found land by running into it.',
      'Sie fand Land, indem sie dagegenfuhr.',
    ],
    [
      'Smith of Dawn',
      'Schmied der Frühe',
      'smith',
      'anvil',
      'The sun is his best piece. It still needs some work.',
      'Die Sonne ist sein bestes Stück. Sie braucht noch etwas Arbeit.',
    ],
  ],
  [
    [
      'Borrowed King',
      'Geborgter König',
      'borrowed',
      'crown',
      'The crown was due back two hundred years ago.',
      'Die Krone war vor zweihundert Jahren zurückzugeben.',
    ],
    [
      'Uncle Fog',
      'Onkel Nebel',
      'mist',
      'fog',
      'He came for a night and has not left yet.',
      'Er kam für eine Nacht und ist noch nicht gegangen.',
    ],
    [
      'Bone Piper',
      'Knochenpfeifer',
      'piper',
      'flute',
      'Do not ask which bone.',
      'Frag nicht, welcher Knochen.',
    ],
    [
      'Lady Without Mirror',
      'Dame ohne Spiegel',
      'mirror',
      'mirror',
      'She asks everybody how she looks.',
      'Sie fragt jeden, wie sie aussieht.',
    ],
    [
      'Night Cook',
      'Nachtkoch',
      'cook',
      'pot',
      'The soup has been on since before the house.',
      'Die Suppe steht schon länger auf dem Feuer als das Haus.',
    ],
    [
      'Eleventh Judge',
      'Elfter Richter',
      'eleventh',
      'judge',
      'There are ten. He disagrees.',
      'Es gibt zehn. Er sieht das anders.',
    ],
  ],
];

/** By their place in a group. */
const FROM = [40, 64, 92, 130, 176, 225];
/**
 * Stars needed on the masks of the same side. It becomes `p2`, which the gate in `growth.ts` and
 * `isCanAct` compare with.
 */
const STARS = [2, 6, 12, 20, 30, 42];
/**
 * Price of the tablet, sent to the client as `p4` and asked by the sale in `world.ts`.
 */
const PRICES = [6, 12, 18, 30, 45, 68];
/**
 * Goes through `wholeWorth` into the attributes that an awake ancestor gives.
 */
const UNITS = [55, 59, 66, 78, 94, 114];
/**
 * Shared by the ancestor and his tablet, so that both show the same quality. Like the lists above
 * it needs an entry for each place: a seventh ancestor would get `undefined`.
 */
const QUALITIES = [3, 4, 4, 5, 6, 7];

/**
 * The tablets count on from here by `sonType`, 396_300_001 to 396_300_012.
 */
const GOODS = 396_300_000;
/** Nobody counts the eleventh judge before he has found him. */
const SECRET = 12;

/**
 * `sonType` runs from 1 to 12 over both sides; Uncle Fog gets 1 * 6 + 1 + 1 = 8. This works only
 * while both groups are equally long. With five in the second one, its first would get 6, which
 * the Smith of Dawn already has.
 */
const ancestors = groups.flatMap((group, side) =>
  group.map(([name, german, model, tablet, desc, saying], place) => ({
    name,
    german,
    model: `elder_${model}`,
    tablet,
    desc,
    saying,
    place,
    group: side + 1,
    sonType: side * group.length + place + 1,
    goods: GOODS + side * group.length + place + 1,
  })),
);

/**
 * The ancestor's `sonType` is added to this, so his row in the table is found without a search.
 */
const attributes = reserveIds('attrtemp', 'ancestors');
/**
 * Counted on in blocks of `TRIALS`, one block for each ancestor.
 */
const guards = reserveIds('attrtemp', 'trials of the ancestors');

/** Their trials are the faults of the family. In the last one they come themselves. */
const FAULTS: readonly (readonly [name: string, german: string, beast: string])[] = [
  ['Doubt', 'Zweifel', 'ghost_2'],
  ['Hunger', 'Hunger', 'boar_3'],
  ['Pride', 'Stolz', 'lion_2'],
  ['Grudge', 'Groll', 'wolf_4'],
  ['Envy', 'Neid', 'snake_2'],
  ['Idleness', 'Müßiggang', 'bear_3'],
  ['Fear', 'Angst', 'spider_4'],
  ['Greed', 'Gier', 'golem_2'],
  ['Regret', 'Reue', 'ghost_5'],
];
/**
 * Nine faults and the ancestor himself make 10. It has to stay below 100, as the guards of one
 * ancestor have only a hundred ids.
 */
export const TRIALS = FAULTS.length + 1;
/** Each trial is made for players of a later chapter. */
const STEP = 2;
/**
 * Both count from 1. The first trial of the Ploughman is made for chapter 40 and his tenth for 40
 * + 2 * 9 = 58.
 */
export const madeFor = (ancestor: number, trial: number): number =>
  FROM[ancestors[ancestor - 1].place] + STEP * (trial - 1);

/** Ancestors count by hundreds, so that the last digits are the trial. */
const FIRST = 56_000;
/**
 * All trials of an ancestor share one map, such as 921_008 for the eighth. Which guard waits there
 * depends on how many trials the player has passed.
 */
const mapOf = (ancestor: number) => ANCESTOR_MAP * 1000 + ancestor;
/**
 * The trial at the end keeps it apart from `sweepPrize`: `253_8_1` is a trial, `253_8` the sweep.
 */
const trialKey = (ancestor: number, trial: number) => `253_${ancestor}_${trial}`;

/**
 * Amounts are written as `id,count` and joined by `|`, both in `p5` and in the prizes.
 */
const { TID_GOLD_ID, TID_KNIGHT_SOUL } = StaticData;

/**
 * `cost` names the tablet that wakes him, and `p5` is what a buyer gets: the same tablet first,
 * then extras. For the first place these are 60 and 80. `maxgrade` is 1, as an ancestor wakes only
 * once.
 */
export const ancestorTemplates: Row[] = ancestors.map(
  ({ sonType, name, desc, group, place, goods, model }) => ({
    tid: upgradeId(MasterType.ANCESTOR, sonType, 1),
    name,
    desc,
    qua: QUALITIES[place],
    maxgrade: 1,
    sort: place + 1,
    cost: `${goods}`,
    attrid: attributes + sonType,
    hide: sonType === SECRET ? 1 : 0,
    p2: STARS[place],
    p3: group,
    p4: PRICES[place],
    p6: model,
    p5: `${goods},1|${TID_KNIGHT_SOUL},${60 * (place + 1)}|${PAINT},${80 * (place + 1)}`,
  }),
);

/**
 * The third ancestor's seventh trial gets 56_000 + 300 + 7 = 56_307. `grade` is the trial counted
 * from 1, by which `guardOf` looks it up.
 */
export const trialGuards: Row[] = ancestors.flatMap(({ sonType, name, model, group }) =>
  sequence(FIRST + 100 * sonType + 1, TRIALS, (index) => {
    // The tenth index has no fault, so the ancestor stands in with his own name and model.
    const [fault, , beast] = FAULTS[index] ?? [name, '', model];
    return {
      name: fault,
      res: beast,
      mapid: mapOf(sonType),
      attrid: guards + TRIALS * (sonType - 1) + index,
      type: group,
      sonType,
      grade: index + 1,
      pre: trialKey(sonType, index + 1),
    };
  }),
);

/**
 * First come the rows that ancestors give, then those of their guards. It reads `trialGuards`,
 * which therefore has to be built before it.
 */
export const ancestorAttributes: Row[] = [
  ...ancestors.map(({ sonType, place }) => ({ tid: attributes + sonType, ...wholeWorth(UNITS[place]) })),
  ...sequence(guards, trialGuards.length, (index) => {
    // Position in `trialGuards` and `attrid` must run alike: ancestor 2, trial 3 is index 12 here
    // and `guards + 10 * 1 + 2` there. Sorting the guards would give them each other's strength.
    const { sonType, grade } = trialGuards[index];
    const chapter = madeFor(Number(sonType), Number(grade));
    // Grows with the chapter: 20_000 + 1500 * 40 = 80_000 life in the first trial of all. `p1` is
    // the power that the frame advises and a duel is measured by.
    return { hp: 20_000 + 1500 * chapter, p1: safePowerAt(chapter) };
  }),
];

/** What each trial brings, and what a sweep brings of an ancestor whose trials are all passed. */
export const trialPrizes: Record<string, string> = Object.fromEntries(
  ancestors.flatMap(({ sonType, place }) => [
    ...Array.from({ length: TRIALS }, (_, index) => [
      trialKey(sonType, index + 1),
      index + 1 < TRIALS
        ? `${index % 2 ? PAINT : TID_KNIGHT_SOUL},${6 + 3 * place}|${TID_GOLD_ID},${2000 * (place + 1)}`
        : `${TID_KNIGHT_SOUL},${30 + 15 * place}|${PAINT},${30 + 15 * place}|${OIL},${20 + 10 * place}`,
    ]),
    [sweepPrize(sonType), `${TID_KNIGHT_SOUL},${4 + 2 * place}|${PAINT},${4 + 2 * place}`],
  ]),
);

/**
 * Keyed by the same `mapOf` that guards carry as `mapid`; the world finds the ancestor of a map
 * through that.
 */
export const trialMaps: Record<number, MapData> = Object.fromEntries(
  ancestors.map(({ sonType }) => [mapOf(sonType), arenaMap(mapOf(sonType), ANCESTOR_MAP)]),
);

/**
 * `tid` equals the `cost` of the template. The name has to fit the pattern `Tablet of {}` among
 * the phrases, or it isn't translated.
 */
export const tablets: Row[] = ancestors.map(({ goods, name, desc, tablet, place }) => ({
  tid: goods,
  name: `Tablet of ${name}`,
  icon: `tablet-${tablet}`,
  qua: QUALITIES[place],
  desc,
}));

/** What bosses leave now and then, with the chapter from which on they do. */
export const tabletTrail = ancestors.map(({ goods, place }) => ({ tid: goods, from: FROM[place] }));

/**
 * The English words are the keys. Names and descriptions come from the same entries as the tables,
 * so a change there reaches both.
 */
export const ancestorPhrases: Record<string, string> = Object.fromEntries([
  ['Tablet of {}', 'Ahnentafel „{}“'],
  ...FAULTS.map(([name, german]) => [name, german]),
  ...ancestors.flatMap(({ name, german, desc, saying }) => [
    [name, german],
    [desc, saying],
  ]),
]);

/** Pictures are named by their templates, without the last digits. */
export const ancestorPictures: Record<string, string> = Object.fromEntries([
  ...ancestors.map(({ sonType, model }) => [
    `icons/ancestor/show_${Math.floor(upgradeId(MasterType.ANCESTOR, sonType, 1) / 10_000)}.png`,
    `portrait/${model}.png`,
  ]),
  ...['buy_bg1', 'buy_bg1_tolvane'].map((name) => [
    `icons/ancestor/${name}.png`,
    'scene/heaven-stupa-pine-honour.jpg',
  ]),
  ['icons/ancestor/buy_btn.png', 'icons/medal.png'],
]);
