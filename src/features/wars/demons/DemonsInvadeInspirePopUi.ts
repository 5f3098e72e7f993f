/*
 * Sells the player one more inspiration for the siege and shows the bonus he has now beside the
 * next one. A tap sends the request, and the update of the siege that comes back runs `initData`
 * again, so the count on show is the one the server has told.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { DemonsInvadeMsgProxy } from './DemonsInvadeMsgProxy.ts';
import { inspiration, inspireBonus, MOST_INSPIRATIONS } from './rules.ts';

/** A beat of the player's own drum: he strikes harder until the siege is over. */
export class DemonsInvadeInspirePopUi extends PopUI {
  declare titleLab: Label;
  declare nowLab: Label;
  declare nextLab: Label;
  declare costLine: CostLine;
  declare inspireBtn: Button;

  override initView(): void {
    this.titleLab.text = Language.getString('familyghost3');
    this.inspireBtn.label = Language.getString('familyghost3');
    this.costLine.cost = inspiration;
  }

  override initEvent(): void {
    this.inspireBtn.addEventListener(Events.TOUCH_TAP, () => {
      // If the price cannot be paid, nothing is sent.
      if (canPay(inspiration))
        sendOnce(this, () => DemonsInvadeMsgProxy.sendDemonsIInspire(), GEvent.DEMONS_INVADE_PVE_UPDATE);
    });
    this.listen(GEvent.DEMONS_INVADE_PVE_UPDATE, this.initData);
  }

  override initData(): void {
    // One step below the limit, the second label still names the bonus of the full count. At the
    // limit it says so instead, and the button and the price go away, so no further beat can be
    // asked for here.
    const { addStatus: count } = App.demonsInvade.pveInfo;
    const isFull = count >= MOST_INSPIRATIONS;
    this.nowLab.text = Language.getString('demonsinvade4', inspireBonus(count));
    this.nextLab.text = isFull
      ? Language.getString('ark_inspired')
      : Language.getString('ark_next', inspireBonus(count + 1));
    showPart(this.inspireBtn, !isFull);
    showPart(this.costLine, !isFull);
  }
}
