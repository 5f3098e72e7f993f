/*
 * Turns the configured damage thresholds into reward entries whose state is worked out on reading.
 * Each entry compares its threshold with today's damage and looks up its bit in
 * App.goldRat.getNum, so it stays right when either changes.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DAMAGE_UNIT, RatPreview } from './scene.ts';

/** A reward for the damage of a day. */
export class GoldRatVo {
  constructor(
    /** From 0 on. */
    readonly index: number,
    /** In hundreds of millions. */
    readonly damage: number,
    readonly reward: readonly GoodsInfo[],
  ) {}

  /**
   * Rounded down before comparing: 499,999,999 damage makes 4, which misses a threshold of 5.
   */
  get isReached(): boolean {
    return this.damage <= damageDone();
  }

  get isClaimed(): boolean {
    return hasBit(App.goldRat.getNum, this.index);
  }
}

/** The whole hundreds of millions of today. */
export const damageDone = (): number => Math.floor(App.goldRat.todayDamage / DAMAGE_UNIT);

/**
 * Indexes start at 0, preview numbers at 1. Without a configured list there are no rewards.
 */
export const damageRewards = (): GoldRatVo[] =>
  (App.config.getDataByName(ConfigConst.GOLD_MOUSE_DAMAGE) ?? []).map(
    (damage, index) =>
      new GoldRatVo(index, damage, TemplateManager.getPreviewGInfo(RatPreview.DAMAGE, index + 1)),
  );

export const hasReward = (): boolean =>
  damageRewards().some(({ isReached, isClaimed }) => isReached && !isClaimed);
