/*
 * SpecialTipsBar asks for the check before the card slides in and again while it stands, so it is
 * worked out anew from the goods' template at each call.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { canRaise } from '#core/growth/raiseState';
import { Outgoing } from '#core/tables/messages';
import { BetterEquippedTip } from './BetterEquippedTip.ts';

/** Proposes to put on a weapon or wings that the player hasn't had yet. */
export class FirstLookTip extends BetterEquippedTip {
  override checkShow(): boolean {
    const { utid = 0 } = this.goods?.templateInfo ?? {};
    const row = companionBy(UpgradeTemplate.getMasterTypeByTid(utid));
    const part = UpgradeTemplate.getSubTypeByTid(utid);
    // Only a part without any grade yet counts as new; goods without a template are looked up as
    // 0.
    return !!row && !row.raise.grade(row.state(), part) && canRaise(row.raise, part);
  }

  protected override get gain(): number {
    return 0;
  }

  override execute(): void {
    if (this.goods) App.socket.sendArgs(Outgoing.GoodsMsgProxy.useGoods, this.goods.id, 1);
  }
}
