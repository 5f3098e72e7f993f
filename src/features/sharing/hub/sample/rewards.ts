import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { PrivilegeManager } from '../../../shops/privilege/PrivilegeManager.ts';
import { HELPERS, Reward } from '../records.ts';

const {
  TID_GOODS_16: TOKENS,
  TID_GOODS_2: WHETSTONE,
  TID_HORN_ID: HORN,
  TID_MOUNT,
  ENCHANT_STONE,
} = StaticData;
/** What calls the beast: the mounts know it by its bridle. */
const BRIDLE = 397_200_003;

const PLACES = 20;

/** As goals and places of rankings have their goods. */
const awards = (...pairs: (readonly [tid: number, count: number])[]) =>
  pairs.map((pair) => pair.join('_')).join();

export const shareRewards: Record<string, string> = {
  [Reward.BEAST]: `${BRIDLE},1`,
  [Reward.DAY]: `${TOKENS},20|${HORN},1`,
  [`${Reward.DAY_GOAL}_1`]: awards([TOKENS, 10]),
  [`${Reward.DAY_GOAL}_2`]: awards([TOKENS, 10], [WHETSTONE, 5]),
  [`${Reward.DAY_GOAL}_3`]: awards([TOKENS, 15], [TID_MOUNT, 1]),
  ...Object.fromEntries(
    HELPERS.map((count, index) => [
      `${Reward.HELP}_${index + 1}`,
      `${TOKENS},${20 * count}|${ENCHANT_STONE},${count}`,
    ]),
  ),
  [PrivilegeManager.PRE_REWARD_9]: Array.from({ length: PLACES }, (_, index) =>
    awards([TOKENS, index < 3 ? 400 - 100 * index : 80], [ENCHANT_STONE, index < 3 ? 6 - index : 2]),
  ).join('|'),
  '557_1': `${TOKENS},50|${ENCHANT_STONE},3`,
};

/** Kinds of goals, how much of each, what the friends need for it, and what it brings. */
const GOALS: readonly [type: number, value: number, p1: number, reward: string][] = [
  [1, 1, 0, `${TOKENS},10`],
  [1, 10, 0, `${TOKENS},30`],
  [1, 50, 0, `${TOKENS},100`],
  [2, 2, 0, `${TOKENS},20`],
  [2, 5, 0, `${TOKENS},60`],
  [3, 3, 30, `${TOKENS},60`],
  [4, 3, 20, `${TOKENS},60`],
  [5, 7, 0, `${TOKENS},40`],
  [6, 3, 20_000, `${TOKENS},80`],
  [8, 2, 3, `${TOKENS},40`],
];

export const shareTemplates: Row[] = GOALS.map(([type, value, p1, reward], index) => ({
  tid: index + 1,
  type,
  value,
  p1,
  reward,
}));

const first = reserveIds('tasktemp', 'red bags of friends');
/** Of the tasks for gold beans those of the second kind are done by sharing. */
const SHARES = 2;

/** Title, what counts, how often, hundredths of a token, and where it is done. */
export const potTasks: Row[] = (
  [
    ['Share the game', Deed.SHARE, 1, 200, way.sharing],
    ['Win 10 boss fights', Deed.BOSS, 10, 200, way.chapterBoss],
    ['Smelt 10 pieces of gear', Deed.SMELT, 10, 100, way.bag],
  ] as const
).map(([title, type, maxValue, p1, p4], index) => ({
  tid: first + index,
  title,
  taskType: 0,
  type,
  maxValue,
  p1,
  p2: type === Deed.SHARE ? SHARES : 1,
  p4,
  st: index + 1,
}));

const letter = reserveIds('noticetemp', 'invitation ranking');
export const inviteLetter = { title: letter, text: letter + 1 };
export const letters: Row[] = [
  'Friends of friends',
  'The road has become livelier, thanks to you. Of all who invited friends you took place {0}.',
].map((text, index) => ({ tid: letter + index, text }));
