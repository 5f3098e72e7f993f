/*
 * Shows one gift that asks for a certain power and claims it. The parent row draws what `goal`
 * returns, and events about the activity draw it again. Reaching the power is not enough: the pack
 * must have been bought too, which is why every tap goes through the same gates.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { BagStatus } from '#activities/records';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { isGiftWaiting, isPackBought, powerOf } from './fightPurchase.ts';

/** A gift for the player's power. */
export class FightCompleteItem extends ClaimRow<FunnyBagData | undefined> {
  override get canUpgrade(): boolean {
    return !!this.data && isGiftWaiting(this.data);
  }

  protected override get goal(): Goal | undefined {
    const { data: bag } = this;
    // A row can be without data, and then it has no goal to draw.
    if (!bag) return undefined;
    const [need, power] = [powerOf(bag), standing.power()];
    const colour = power >= need ? Color.B_S : Color.C_S;
    return {
      title: Language.getString('fightpurchase_1', need, colour, power, need),
      progress: Math.min(power, need),
      target: need,
      claimed: bag.status === BagStatus.DONE,
      goods: bag.getGoods(),
      claim: () => this.claim(bag),
      // The same as claim: a tap on a gift that is not ready still reaches the gates, which hold
      // the reasons.
      go: () => this.claim(bag),
    };
  }

  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.dataChanged);
  }

  override dataChanged(): void {
    super.dataChanged();
    // Data can be set before the row is ready, so this waits for initFinish.
    if (this.initFinish) this.onlyClaims();
  }

  private claim(bag: FunnyBagData): void {
    // Tested at the tap, as power, purchase and status may have changed since the row was drawn.
    const isOpen = passes(
      gate(isPackBought, 'fightpurchase_2'),
      gate(() => standing.power() >= powerOf(bag), 'funny2'),
      gate(() => bag.status !== BagStatus.DONE, 'turnupboss08'),
    );
    if (isOpen)
      sendOnce(this, () => FunnyMsgProxy.sendReceiveReward(bag.id), GEvent.FUNNY_USER_UPDATE, {
        isQuick: true,
      });
  }
}
