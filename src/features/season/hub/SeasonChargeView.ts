/*
 * Shows the recharge page of a season, with a button that leads to the recharge dialog.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { type Button, Events } from '#engine';
import { isSold } from '#platform/game/isSold';
import { showPart } from '#widgets/dialogs/showPart';

/** What recharging brings in this season. */
export class SeasonChargeView extends ActivityPage {
  declare rechargeBtn: Button;

  override initEvent(): void {
    super.initEvent();
    this.rechargeBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openRecharge());
  }

  protected override draw({ isProcessing }: FunnyVo): void {
    // The button needs both a running activity and a game that sells; a record still on show
    // afterwards loses it.
    showPart(this.rechargeBtn, isProcessing && isSold());
  }
}
