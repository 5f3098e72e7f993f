import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

type ManualState = Readonly<Record<string, number>>;

/** Goods of a level: preview templates of this type. */
const REWARDS = 587;

export const [BELOW, WAITING, TAKEN] = [0, 1, 2] as const;

/** The levels of the manual that have a reward. */
export const rewardLevels = (): number[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.SUMMIT_REWARD_LEVEL), 'numbers').filter(
    (level) => Number.isInteger(level) && level > 0,
  );

export const rewardOf = (level: number): string => TemplateManager.getPreviewByTypeId(REWARDS, level) ?? '';

export function statusOf(manual: ManualState, level: number): typeof BELOW | typeof WAITING | typeof TAKEN {
  if (manual[`status_${level}`]) return TAKEN;
  return (manual.g ?? 0) >= level ? WAITING : BELOW;
}

export const isRewardWaiting = (manual: ManualState): boolean =>
  rewardLevels().some((level) => statusOf(manual, level) === WAITING);

/** A level of the manual with its reward. */
export class manualPopVo {
  status: number = BELOW;
  reward: GoodsInfo[] = [];
  private _lv = 0;

  constructor() {
    this.lv = 0;
  }

  get lv(): number {
    return this._lv;
  }

  /** Also looks anew how the level stands. */
  set lv(level: number) {
    this._lv = level;
    this.status = statusOf(App.godScript.manualInfo, level);
  }

  set content(goods: string) {
    if (goods) this.reward = goodsList(goods);
  }
}
