/*
 * Draws a small purchase whose title comes from its activity's record, and leaves the question
 * whether it is ready to the red point's own check.
 */
import { WorthBagRow } from '#activities/WorthBagRow';
import { words } from '#activities/words';
import { App } from '#core/App';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { Goal } from '#widgets/goals/ClaimRow';

/** One of them. The bags count from 1. */
export class WorkFunnyItem extends WorthBagRow {
  override get canUpgrade(): boolean {
    return !!this.data && RedPointUtils.checkWorkItemRp(this.data);
  }

  protected override get goal(): Goal | undefined {
    const { goal, data: bag } = { goal: super.goal, data: this.data };
    if (!goal || !bag) return goal;
    const titles = words(App.funny.findFunnyVoById(bag.activity)?.p4).split('|');
    // The titles are one text split at the bars: bag 1 takes the first. A missing title becomes
    // empty.
    return { ...goal, title: titles[bag.sort - 1] ?? '' };
  }
}
