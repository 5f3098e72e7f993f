import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { type RewardSteps, rewardSteps } from '#core/growth/rewardSteps';
import { ConfigConst } from '#core/tables/ConfigConst';

/** What stands before the mirror: fashion, wings, weapon and companion, with the honour that brings each. */
export const treasures = (): { need: number; tid: number; count: number }[] =>
  (App.config.getDataByName(ConfigConst.WANXIAN_LOTTERY_SHOW) ?? []).map((text) => {
    const [need, tid, count = 1] = text.split(',').map(Number);
    return { need, tid, count };
  });

/** For one draw and for ten. */
export const prices = (): string[] => App.config.getDataByName(ConfigConst.WANXIAN_LOTTER_COST) ?? [];

export function boxes(): RewardSteps {
  const { fairyHonour } = App;
  const needs = treasures().map(({ need }) => need);
  return rewardSteps(needs, fairyHonour.fairyHonourInfo.tscore, (box) => fairyHonour.getIsGot(box));
}

/** Honour that a place asks for. */
export const LEAST = 5;

/** Places that share their prizes, from the first tier on. */
export function tierOf(place: number): number {
  const tiers = parseNotation(TemplateManager.getConfigValue(ConfigConst.WANXIAN_RANK), 'rows');
  const tier = tiers.findIndex(([first, last = first]) => Number(first) <= place && place <= Number(last));
  return Math.max(tier, 0) + 1;
}

export const rankPrize = (place: number): string => `2002_${tierOf(place)}`;

export const isHonourOn = (): boolean => App.fairyHonour.funnyEndTime() > App.clock.serverSecond;
