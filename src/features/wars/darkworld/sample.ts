/*
 * Holds the five floors and derives the template rows, the previews of the spoils and the German
 * phrases from them. The position in `shafts` gives a floor its number and its ids, so a change of
 * order moves floors to other maps. How rich a floor is depends on the grade passed to `spoils`.
 */
import type { Row } from '#content/define';
import { StaticData } from '#core/tables/StaticData';

interface Floor {
  name: string;
  german: string;
  boss: string;
  bossGerman: string;
  model: string;
  /** What its boss brings to its owner, before and after the player's rebirth, and what lies in a box. */
  goods: readonly [string, string];
  box: string;
}

const {
  ENCHANT_STONE,
  EUQIP_EVO,
  FENG_HUANG_HUO: EMBER,
  TID_GOLD_ID: GOLD,
  TID_JADE_ID: JADE,
  TID_GOODS_1: NOTES,
} = StaticData;

/**
 * Grade 3 gives 5 stones, 3 of EUQIP_EVO and 18000 gold before the rebirth, and 7, 4 and 27000
 * with 15 jade and an ember after it. Lower grades have no ember.
 */
const spoils = (grade: number): Pick<Floor, 'goods' | 'box'> => ({
  goods: [
    `${ENCHANT_STONE},${2 + grade}|${EUQIP_EVO},${grade}|${GOLD},${6000 * grade}`,
    `${ENCHANT_STONE},${4 + grade}|${EUQIP_EVO},${1 + grade}|${GOLD},${9000 * grade}|${JADE},${5 * grade}${grade > 2 ? `|${EMBER},1` : ''}`,
  ],
  box: `${NOTES},${grade}|${GOLD},${2000 * grade}`,
});

export const shafts: readonly Floor[] = [
  {
    name: 'First Dusk',
    german: 'Erste Dämmerung',
    boss: 'Lamp Eater',
    bossGerman: 'Lampenfresser',
    model: 'ghost_4',
    ...spoils(1),
  },
  {
    name: 'Hall of Echoes',
    german: 'Halle der Echos',
    boss: 'Second Voice',
    bossGerman: 'Zweite Stimme',
    model: 'boss_fox_6',
    ...spoils(2),
  },
  {
    name: 'Sunken Moon',
    german: 'Versunkener Mond',
    boss: 'Tide of Ink',
    bossGerman: 'Flut aus Tinte',
    model: 'snake_6',
    ...spoils(3),
  },
  {
    name: 'Rootless Forest',
    german: 'Wurzelloser Wald',
    boss: 'Hollow Bear',
    bossGerman: 'Hohler Bär',
    model: 'boss_bear_7',
    ...spoils(4),
  },
  {
    name: 'Last Night',
    german: 'Letzte Nacht',
    boss: 'Dragon Without Stars',
    bossGerman: 'Drache ohne Sterne',
    model: 'bones_dragon_7',
    ...spoils(5),
  },
];

export const FIRST_FLOOR = 5501;

/**
 * `namesOf` splits the name at the comma, as in 'First Dusk,Lamp Eater', so neither part may hold
 * a comma of its own.
 */
export const shadows: Row[] = shafts.map(({ name, boss, model }, index) => ({
  tid: FIRST_FLOOR + index,
  name: `${name},${boss}`,
  mapid: FIRST_FLOOR + index,
  res: model,
  icon: index + 1,
}));

/** For a floor before and after the tenth rebirth. Whoever owns its boss has the same. */
export const previews: Record<string, string> = Object.fromEntries(
  shafts.flatMap(({ goods }, index) => [
    [`618_${index + 1}_1`, goods[0]],
    [`618_${index + 1}_2`, goods[1]],
    [`619_${index + 1}`, goods[0]],
    [`619_${index + 1}_2`, goods[1]],
  ]),
);

/**
 * Keyed by the English words, so two equal names would share the later translation.
 */
export const phrases: Record<string, string> = Object.fromEntries(
  shafts.flatMap(({ name, german, boss, bossGerman }) => [
    [name, german],
    [boss, bossGerman],
  ]),
);
