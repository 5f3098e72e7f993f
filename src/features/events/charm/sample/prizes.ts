import { type Row, reserveIds } from '#content/define';
import type { Amount } from '#core/goods/enough';
import { StaticData } from '#core/tables/StaticData';
import { way } from '#core/tasks/sample/ways';
import { CharmList } from '../records.ts';

export const ROSE = 340_201_601;
/** What each rose that is given brings, and each great bouquet. */
export const CHARM = 321_001_601;
export const GREAT_CHARM = 321_001_602;
/** So many roses at once are a great bouquet. */
export const GREAT_COUNT = 99;

/** What a place brings, of those who are given roses and of those who give. */
export const prizeOf = (place: number): Amount[] => [
  { tid: StaticData.TID_JADE_ID, count: place > 10 ? 60 : 660 - 60 * place },
  { tid: CHARM, count: place > 10 ? 10 : 110 - 10 * place },
  { tid: 500_100_004, count: place > 3 ? 1 : 5 - place },
];

/** From the best place to the last one. */
type Threshold = readonly [lastPlace: number, score: number, list: number];

/** What the places of the two rankings ask for, and those of the first one's fans. */
export const charmNeeds: readonly Threshold[] = [
  [1, 200, CharmList.MAIN],
  [1, 40, CharmList.FANS],
  [3, 120, CharmList.MAIN],
  [10, 40, CharmList.EVERY],
  [20, 10, CharmList.EVERY],
];
export const sendingNeeds: readonly Threshold[] = [
  [1, 150, CharmList.MAIN],
  [3, 80, CharmList.MAIN],
  [10, 30, CharmList.EVERY],
  [20, 5, CharmList.EVERY],
];

export const scoreFor = (needs: readonly Threshold[], place: number, list: number): number =>
  needs.find(([last, , of]) => (!of || of === list) && last >= place)?.[1] ?? Number.POSITIVE_INFINITY;

const first = reserveIds('noticetemp', 'feast of roses');
export const charmLetter = { title: first, text: first + 1 };
export const sendingLetter = { title: first, text: first + 2 };

export const letters: Row[] = [
  'The feast of roses',
  'Everybody has seen how charming you are: place {0}.',
  'Nobody forgets who gives roses. Yours is place {0}.',
].map((text, index) => ({ tid: first + index, text }));

export const outputs = {
  [ROSE]: {
    way: [
      { name: 'Bosses, while the roses bloom', skipType: way.anyBoss },
      { name: 'The shop of the feast', frame: 'CharmFrame', tab: 2 },
    ],
  },
};
