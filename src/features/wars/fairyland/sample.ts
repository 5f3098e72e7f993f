/*
 * Provides the content of the war as data: its place, reward previews, daily tasks and letters.
 * The previews are tables from key to goods, with goods written as id and count and joined by '|'.
 * The keys of steps and tracks must match those that rules.ts builds, or a reward is looked up in
 * vain. Tasks and letters count their ids from a reserved first number.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Kind, TRACK_GRADES, trackPreview } from './rules.ts';
import { FAIRYLAND_MAP, FAIRYLAND_WAY } from './scene.ts';

const { TID_JADE_ID: JADE, TID_GOLD_ID: COINS, TID_POINT_ID: POINTS, EUQIP_EVO, ENCHANT_STONE } = StaticData;
const { IMM_41, FENG_HUANG_HUO } = StaticData;

/** Conditions of templates: a realm. */
const REALM = 2;

export const place: Row = {
  tid: FAIRYLAND_MAP,
  type: 44,
  name: 'Fairyland',
  mapid: FAIRYLAND_MAP,
  con: REALM,
  conval: 1,
};

/** What a victory brings. Flash battles bring somewhat more. */
const victory: Record<string, string> = {
  [`592_${Kind.BATTLE}`]: `${EUQIP_EVO},2|${ENCHANT_STONE},6|${COINS},8000`,
  [`592_${Kind.FLASH}`]: `${EUQIP_EVO},3|${ENCHANT_STONE},8|${COINS},12000`,
};

/** What the own score brings, step by step, whoever wins. */
const STEPS: readonly (readonly [score: number, goods: string])[] = [
  [100, `${COINS},3000`],
  [300, `${ENCHANT_STONE},3|${POINTS},10`],
  [600, `${EUQIP_EVO},1|${JADE},10`],
  [1000, `${FENG_HUANG_HUO},1|${JADE},20`],
];
/**
 * Each score gives three keys with the same goods: 300 becomes 594_300_1, 594_300_2 and 616_300_1,
 * the last for the invasion. scoreSteps asks for just these forms.
 */
const steps = Object.fromEntries(
  STEPS.flatMap(([score, goods]) => [
    [`594_${score}_${Kind.BATTLE}`, goods],
    [`594_${score}_${Kind.FLASH}`, goods],
    [`616_${score}_1`, goods],
  ]),
);

/** The grades of a week: the first track rises with the score, the second one with kills and assists. */
const tracks = Object.fromEntries(
  Array.from({ length: TRACK_GRADES }, (_, index) => index + 1).flatMap((grade) => {
    // Grades 5 and 10 bring other goods than the rest, one and two of them. Grade 4 brings 4
    // stones on the first track and 6000 coins on the second.
    const isGreat = grade % 5 === 0;
    return [
      [trackPreview(1, grade), isGreat ? `${EUQIP_EVO},${grade / 5}` : `${ENCHANT_STONE},${grade}`],
      [trackPreview(2, grade), isGreat ? `${IMM_41},${grade / 5}` : `${COINS},${1500 * grade}`],
    ];
  }),
);

/** For the first three, and the rest of the twenty. */
const WEEK = [80, 60, 45, 30, 15];
export const PRIZED = 20;
/**
 * Places count from 1. The first three have an entry each, 4 to 10 share the fourth and all later
 * ones the fifth: place 7 gets 30.
 */
const prizeAt = (place: number) => WEEK[place <= 3 ? place - 1 : place <= 10 ? 3 : 4];
/**
 * The stones are a fifth of the jade: 80 and 16 for the first place. Numbers in WEEK have to be
 * divisible by 5 to give whole counts.
 */
export const prizeOf = (place: number): string =>
  `${JADE},${prizeAt(place)}|${ENCHANT_STONE},${prizeAt(place) / 5}`;
const week = Object.fromEntries(
  Array.from({ length: PRIZED }, (_, index) => [`595_${index + 1}`, prizeOf(index + 1)]),
);

/**
 * The prefixes differ between the tables, so no spread overwrites the keys of another.
 */
export const previews = { ...victory, ...steps, ...tracks, ...week };

/** What the tasks count. */
export const FairylandDeed = { MATCH: 4401, KILL: 4402, TOWER: 4403 } as const;

const firstTask = reserveIds('tasktemp', 'fairyland');
/**
 * The points stand in two fields; p1 is the one that the task row of the reward popup shows.
 */
const task = (index: number, type: number, maxValue: number, title: string, points: number): Row => ({
  tid: firstTask + index,
  taskType: 0,
  type,
  maxValue,
  title,
  p1: points,
  p4: FAIRYLAND_WAY,
  point: points,
});

/** For each day. */
export const tasks: Row[] = [
  task(1, FairylandDeed.MATCH, 1, 'Fight a match to its end', 15),
  task(2, FairylandDeed.KILL, 5, 'Defeat 5 players of the other camp', 10),
  task(3, FairylandDeed.TOWER, 2, 'Take 2 towers', 10),
];
export const taskIds = tasks.map(({ tid }) => Number(tid));

const firstLetter = reserveIds('noticetemp', 'fairyland');
/**
 * Offsets into the letters below: 0 is the shared title, 1 the text of the week and 2 that of the
 * tracks. Moving a line there changes which text these ids mean.
 */
export const weekLetter = { title: firstLetter, text: firstLetter + 1 };
export const trackLetter = { title: firstLetter, text: firstLetter + 2 };

export const letters: Row[] = [
  'Fairyland',
  'The week is over, and you hold place {0}.',
  'You have reached grades and left their rewards behind. Here they are.',
].map((text, index) => ({ tid: firstLetter + index, text }));
