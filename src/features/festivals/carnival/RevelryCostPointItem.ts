/*
 * Makes a claimable row out of a goal whose counting, state and actions come from `stages`. The
 * entry carries its own type and index: the type picks the stage, and the index is what the claim
 * state is asked by. stageText is shared with the page, which words its next goal in the same way.
 */
import { goodsList } from '#core/data/goodsList';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { claimGoal } from './claims.ts';
import { type CarnivalGoal, goodsOf, needOf, State } from './goals.ts';
import { stages } from './stages.ts';

/** What a goal asks for, and how far the player is. */
export function stageText(type: number, goal: CarnivalGoal): string {
  const target = needOf(goal);
  const progress = Math.min(stages[type].count(), target);
  const colour = progress >= target ? Color.B_S : Color.C_S;
  // The cast only satisfies the type of the text keys; at run time type 3 still gives
  // revelry_stageDesc3.
  return Language.getString(`revelry_stageDesc${type as 1}`, target, colour, progress, target);
}

/** So much is to be spent or won. */
export class RevelryCostPointItem extends ClaimRow<
  (CarnivalGoal & { type: number; index: number }) | undefined
> {
  protected override get goal(): Goal | undefined {
    const { data } = this;
    if (!data) return undefined;
    const { type, index } = data;
    const { kind, count, state, go } = stages[type];
    const target = needOf(data);
    const progress = Math.min(count(), target);
    return {
      title: stageText(type, data),
      progress,
      target,
      go,
      claimed: state(index) === State.CLAIMED,
      goods: goodsList(goodsOf(data)),
      claim: () => claimGoal(this, kind, data, index),
    };
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    // The title says it.
    this.proLab.text = '';
    // A stage whose own label is revelry16 goes through onlyClaims. Elsewhere the button shows
    // revelry16 while canUpgrade holds and the stage's label otherwise.
    const { label } = stages[this.data.type];
    if (label === 'revelry16') this.onlyClaims(label);
    else this.actionBtn.label = Language.getString(this.canUpgrade ? 'revelry16' : label);
  }
}
