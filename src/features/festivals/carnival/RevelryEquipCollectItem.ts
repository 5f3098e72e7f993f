import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { claimGoal } from './claims.ts';
import { collections, leftText } from './collections.ts';
import { type CarnivalGoal, goodsOf, needOf, State } from './goals.ts';

export interface CollectEntry extends CarnivalGoal {
  /** 1 gear, 2 that of the gods. */
  type: number;
  key: number;
  state: number;
}

/** So many pieces of a kind are to be worn. Of some rewards there are only a few for all players. */
export class RevelryEquipCollectItem extends ClaimRow<CollectEntry | undefined> {
  override get canUpgrade(): boolean {
    return this.data?.state === State.REACHED && this.remaining !== 0;
  }

  /** How many of the rewards are left; nothing where everybody gets one. */
  private get remaining(): number | undefined {
    const { type = 1, key = 0, sum = 0 } = this.data ?? {};
    return sum ? Math.max(0, sum - collections[type].taken(key)) : undefined;
  }

  protected override get goal(): Goal | undefined {
    const { data, remaining: left } = this;
    if (!data) return undefined;
    const { kind, row, have } = collections[data.type];
    const target = needOf(data);
    return {
      title: Language.getString(row, target, data.p ?? 0),
      progress: data.state === State.OPEN ? Math.min(have(data.p ?? 0), target) : target,
      target,
      claimed: data.state === State.CLAIMED,
      reward: leftText(left),
      goods: goodsList(goodsOf(data)),
      claim: () => claimGoal(this, kind, data, data.key),
      go: left === 0 ? undefined : () => App.ui.open(UIConst.ROLE),
    };
  }
}
