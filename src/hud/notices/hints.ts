import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { DateUtil } from '#core/text/DateUtil';
import type { TextKey } from '#core/text/TextTable';
import type { DisplayObject } from '#engine';
import { BottomToolsBar } from '../bottom/BottomToolsBar.ts';
import { FirstChargeBar } from '../main/FirstChargeBar.ts';
import { TopToolsBar } from '../top/TopToolsBar.ts';

/** What a bubble can point at. */
export const Hint = {
  FIRST_CHARGE: 1,
  WEALTH_DISH: 2,
  SHOP: 3,
  SUPREME: 4,
  BANK: 5,
  DAILY_TASKS: 6,
  CHAPTER: 7,
  GOAL: 8,
  MINI_CLIENT: 9,
  SWORD: 10,
} as const;

export const privileges = neighbour('privilege', {
  clientStatus: 0,
  rewardState: 0,
  isOpenDownLoadMicro: false,
});

const MINI_CLIENT_REWARD = 3;
const MINI_CLIENT = 45;

/** The player has neither the client of the platform nor its reward. */
export function lacksClient(): boolean {
  return privileges.clientStatus === 0 && !hasBit(privileges.rewardState, MINI_CLIENT_REWARD);
}

/** Tasks after which a button is worth a look. Those of the realm count negative when they begin. */
const OCCASIONS: readonly { hint: number; tasks: readonly number[]; when?: () => boolean }[] = [
  { hint: Hint.FIRST_CHARGE, tasks: [-14126, -14145, -14230, -14307] },
  { hint: Hint.WEALTH_DISH, tasks: [14150, 14153, 58, 98] },
  { hint: Hint.SHOP, tasks: [122, 230] },
  { hint: Hint.SUPREME, tasks: [119] },
  { hint: Hint.BANK, tasks: [137] },
  { hint: Hint.DAILY_TASKS, tasks: [245] },
  { hint: Hint.GOAL, tasks: [38, 459] },
  { hint: Hint.MINI_CLIENT, tasks: [3, 33, 90, 123], when: () => lacksClient() && isopen(MINI_CLIENT) },
];

export function hintOf(task: number): number {
  const occasion = OCCASIONS.find(({ tasks }) => tasks.includes(task));
  return occasion && (occasion.when?.() ?? true) ? occasion.hint : 0;
}

/** Texts that tell more than the one of their kind, by the task. */
const TEXTS: Record<number, 'tippop1_5' | 'tippop10_1'> = {
  [-14095]: 'tippop1_5',
  [-14150]: 'tippop10_1',
  [-14160]: 'tippop10_1',
  [-14180]: 'tippop10_1',
};

export function textKeyOf(hint: number, task: number): TextKey {
  return TEXTS[task] ?? (`tippop${hint}` as TextKey);
}

interface Target {
  button: () => DisplayObject | undefined;
  when: () => boolean;
  /** At the lower edge the bubble stands above its button. */
  above?: boolean;
}

/** On the road these two are there even while the grid is folded. */
const isDailyOut = () => {
  const { stage, displayState, keepsColumn } = TopToolsBar.instance;
  return stage !== null && (displayState || keepsColumn);
};
const inGrid = (type: string) => () => TopToolsBar.instance.getBtnByType(type);

/** The buttons that a bubble can stand at. All other hints only end the one on show. */
export const targets: Record<number, Target | undefined> = {
  [Hint.FIRST_CHARGE]: {
    button: () => FirstChargeBar.instance.firstChargeBtn,
    when: () => FirstChargeBar.instance.stage !== null && standing.vip() < 1,
  },
  [Hint.WEALTH_DISH]: {
    button: inGrid(TopButtonType.WEALTH_DISH),
    when: isDailyOut,
  },
  [Hint.DAILY_TASKS]: {
    button: () => BottomToolsBar.instance.dailyBtn,
    when: () => !!BottomToolsBar.instance.dailyBtn?.stage,
    above: true,
  },
  [Hint.GOAL]: {
    button: inGrid(TopButtonType.GOAL),
    // After the last goal a race has its place.
    when: () => isDailyOut() && DateUtil.getDayNumber() <= StaticData.GOAL_RANK_DAY_NUM,
  },
  [Hint.MINI_CLIENT]: {
    button: inGrid(TopButtonType.MINI_CLIENT),
    when: () => lacksClient() && privileges.isOpenDownLoadMicro,
  },
};
