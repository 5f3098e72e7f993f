/*
 * Turns one table of daily duties into task rows, a lookup from English titles to German ones, and
 * the goods inside the boxes of the day. A duty's worth travels in its row as p1, which the server
 * adds to the player's activity once the duty is claimed.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { boxPrize } from './protocol.ts';

const first = reserveIds('tasktemp', 'duties');

/** Title, what counts, how much of it, where it is done, and how active it makes the player: more than the last box asks. */
const DUTIES = [
  ['Defeat 200 foes today', 'Besiege heute 200 Gegner', Deed.KILL, 200, way.road, 15],
  ['Win 3 boss fights today', 'Gewinne heute 3 Bosskämpfe', Deed.BOSS, 3, way.chapterBoss, 20],
  ['Smelt 10 pieces of gear today', 'Schmilz heute 10 Ausrüstungsteile ein', Deed.SMELT, 10, way.bag, 20],
  [
    'Strengthen your gear 3 times today',
    'Verstärke heute 3-mal deine Ausrüstung',
    Deed.STRENGTHEN,
    3,
    way.forge,
    15,
  ],
  ['Raise skills 3 times today', 'Verbessere heute 3-mal Künste', Deed.SKILL, 3, way.skills, 15],
  ['Provoke another sect today', 'Fordere heute eine andere Schule heraus', Deed.PROVOKE, 1, way.provoke, 30],
] as const;

/**
 * The order of DUTIES fixes the ids: the fourth duty gets first + 3. An entry put in the middle
 * moves the ids of all behind it.
 */
export const duties: (Row & { tid: number })[] = DUTIES.map(
  ([title, , type, maxValue, p4, worth], index) => ({
    tid: first + index,
    title,
    type,
    maxValue,
    p4,
    taskType: 0,
    p1: worth,
  }),
);

/**
 * Titles are the keys, so two duties with the same title would share one translation.
 */
export const dutyPhrases = Object.fromEntries(DUTIES.map(([title, german]) => [title, german]));

const { TID_JADE_ID: JADE, TID_GOODS_2: STONES } = StaticData;
const GOURD = 500_100_002;

/** What the boxes hold, the first one first. */
const PRIZES = [
  `${GOURD},1`,
  `${STONES},5`,
  `${JADE},10|${GOURD},1`,
  `${JADE},15|${STONES},10`,
  `${JADE},25|${GOURD},2`,
];

/**
 * Boxes count from 0 here: boxPrize(2) leads to ten JADE and one GOURD.
 */
export const dutyPrizes = Object.fromEntries(PRIZES.map((prize, index) => [boxPrize(index), prize]));
