/*
 * Draws a row of the god-king contest. lookOf turns a KingRow into the RankPlace that the shared
 * row works with, and dataChanged then adds the score and the condition.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import type { Label, Scroller } from '#engine';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';

export interface KingRow {
  name?: string;
  score: number;
  /** The place, counted from 0. */
  rank: number;
  rewardVec: readonly GoodsInfo[];
}

/** A place of the contest: who holds it, what it asks for, and what it brings. */
export class GodKingRankItemRenderer extends RankRow<KingRow> {
  declare conditionLab: Label;
  declare goodsScroller: Scroller;

  constructor() {
    super();
    this.skinName = 'GodKingItemRenderer';
  }

  /**
   * A row carries no uid, so the player's own place is known by its name, and others get uid 0.
   * Rank 0 becomes place 1.
   */
  protected override lookOf({ name, score, rank, rewardVec }: KingRow): RankPlace {
    return {
      place: rank + 1,
      player: name ? { name, uid: name === App.playerVo.name ? App.playerVo.uid : 0 } : undefined,
      value: Language.getString('godKingRank_1', score),
      goods: rewardVec,
    };
  }

  protected override medalOf(place: number): string {
    return `godkingrank_json.gkr_level_${place}_png`;
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    // A place can't be chosen.
    this.skinState ??= 'free';
    const { score, rank } = this.data;
    this.valueLab.text = Language.getString('godKingRank_1', score);
    // Without a running contest the asked score is shown as 0.
    this.conditionLab.text = Language.getString('godKingRank_6', rank + 1, App.funny.godkingRank?.p5 ?? 0);
    // The virtual list reuses its rows, so the goods are scrolled back to their start for the new
    // place.
    this.goodsScroller.scrollH = 0;
  }
}
