import type { Activity } from '#activities/Activity';
import type { DrawData } from '#activities/draws/DrawData';
import type { DrawRules } from '#activities/draws/DrawRules';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { heldCount } from '#core/goods/held';
import { type RewardSteps, rewardSteps } from '#core/growth/rewardSteps';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { SEED } from './goods.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    goldBeanVo: FunnyVo | null;
    goldBeanLucky: FunnyVo | null;
    goldBeanData: DrawData;
  }
}

/** Beans for tasks, and the shop that takes them, which stays open for a day more. */
export const goldBean: Activity = {
  type: 20130,
  slot: 'goldBeanVo',
  dot: () => isAnyTaskDone() || isStalkLit(),
};

/** The beanstalk: each of its pods is picked once. */
export const beanstalk = {
  type: 31521,
  slot: 'goldBeanLucky',
  inMoney: true,
  dot: () => isStalkLit(),
  draw: { data: 'goldBeanData', event: GEvent.RECHARGE_TURNTABLE_UPDATE, ticket: SEED },
} satisfies Activity & { draw: DrawRules };

/** As long as the stalk grows, tasks bring beans. */
export const hasTasks = (): boolean => !!App.funny.goldBeanLucky?.isProcessing;

export const isAnyTaskDone = (): boolean =>
  hasTasks() && Object.values(App.task.goldBeanTaskDict).some((task) => task.taskOver && !task.isComp);

/** The seeds that come with recharging. */
export function seedSteps({ p4, actData }: Pick<FunnyVo, 'p4' | 'actData'>): RewardSteps {
  return rewardSteps(parseNotation(p4, 'numbers'), Number(actData.p1) || 0, Number(actData.p2) || 0);
}

/** A seed waits to be sown, or to be claimed. */
export function isStalkLit(): boolean {
  const record = App.funny.goldBeanLucky;
  if (!record?.isInTime) return false;
  return (record.isProcessing && heldCount(SEED) > 0) || seedSteps(record).claimable.length > 0;
}

export const FRAME = UIConst.GOLDBEAN;

/** What a task brings; it is told in hundredths. */
export const beansFor = (hundredths: unknown): number => Number(hundredths) / 100;
