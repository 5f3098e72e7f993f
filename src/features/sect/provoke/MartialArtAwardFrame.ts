import { App } from '#core/App';
import { rewardSteps } from '#core/growth/rewardSteps';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import './parts.ts';

/** A box that a score brings. */
export interface ScoreBox {
  score: number;
  /** Counted from 1. */
  index: number;
}

const ORDER = { claimable: 100, open: 200, claimed: 300 };

/** The boxes in their order: what can be claimed comes first, and what is claimed last. */
export function scoreBoxes(thresholds: readonly number[], score: number, claimed: number): ScoreBox[] {
  return rewardSteps(thresholds, score, claimed)
    .steps.map(({ need, index, state }) => ({ score: need, index: index + 1, key: ORDER[state] + index + 1 }))
    .sort((a, b) => a.key - b.key)
    .map(({ score, index }) => ({ score, index }));
}

/** What today's provocations bring besides. */
export class MartialArtAwardFrame extends PopUI {
  declare boxList: List;
  private readonly boxes = new ArrayCollection<ScoreBox>();

  override initView(): void {
    this.boxList.dataProvider = this.boxes;
  }

  override initEvent(): void {
    this.listen(GEvent.MARTIALT_INFO, this.initData);
  }

  override initData(): void {
    const { provokeScoreList, info } = App.martialArt;
    this.boxes.replaceAll(scoreBoxes(provokeScoreList, info.score || 0, info.boxv || 0));
  }
}
