/*
 * Turns a goal for defeated bosses into a claimable row. The `goal` getter reads the kill count
 * and the claim state from App.revelry and packs them, with the goods and the two actions, into
 * the record that ClaimRow works with. killsText is kept apart from the class so that the page can
 * word its next goal just like a row.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { Color } from '#core/tables/Color';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { claimGoal } from './claims.ts';
import { type CarnivalGoal, goodsOf, Kind, needOf, State } from './goals.ts';

/** The page of the bosses of tales. */
const TALES = 0;

/** What a goal asks for, and how far the player is. */
export function killsText(goal: CarnivalGoal): string {
  const { killMultiBossCount: kills } = App.revelry;
  const target = needOf(goal);
  const colour = kills >= target ? Color.B_S : Color.C_S;
  // With a target of 5 and 7 kills the text gets 5 of 5, as the count is capped; the colour goes
  // by the uncapped count.
  return Language.getString('revelry15', target, colour, Math.min(kills, target), target);
}

/** So many bosses of tales are to be defeated. */
export class RevelryBossItem extends ClaimRow<{ key: number; data: CarnivalGoal } | undefined> {
  protected override get goal(): Goal | undefined {
    if (!this.data) return undefined;
    const { key, data } = this.data;
    // getRevelryBossState is called without its owner, so it must not rely on `this`.
    const { killMultiBossCount: kills, getRevelryBossState } = App.revelry;
    const target = needOf(data);
    const progress = Math.min(kills, target);
    return {
      title: killsText(data),
      progress,
      target,
      claimed: getRevelryBossState(key) === State.CLAIMED,
      goods: goodsList(goodsOf(data)),
      claim: () => claimGoal(this, Kind.KILLS, data, key),
      go: () => {
        const isReady = gate(() => standing.level() >= StaticData.SHURA_CH, 'public081', StaticData.SHURA_CH);
        if (passes(isReady)) App.ui.open(UIConst.BOSS, TALES);
      },
    };
  }

  /**
   * Clearing comes after the parent's work, so that nothing written there remains.
   */
  override dataChanged(): void {
    super.dataChanged();
    // The title says it.
    if (this.initFinish) this.proLab.text = '';
  }
}
