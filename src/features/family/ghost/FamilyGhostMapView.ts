/*
 * Keeps the panel beside the fight up to date, with no state of its own: it reads everything from
 * App.familyGhost.info. Updates from the server redraw the bonus and the drum, while the heartbeat
 * redraws just the time.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { SidePanel } from '#widgets/base/SidePanel';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { FamilyGhostMsgProxy } from './FamilyGhostMsgProxy.ts';
import { cheerCost, MOST_CHEERS } from './scene.ts';

/** Beside the fight: the time left, what everybody strikes harder by, and the drum that inspires them. */
export class FamilyGhostMapView extends SidePanel {
  declare timeLab: Label;
  declare bonusLab: Label;
  declare inspireBtn: Button;
  declare costLine: CostLine;

  constructor() {
    super('FamilyGhostMapView');
    this.right = 0;
    this.top = 8;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initView(): void {
    this.inspireBtn.label = Language.getString('familyghost3');
    this.costLine.cost = cheerCost;
  }

  override initEvent(): void {
    this.inspireBtn.addEventListener(Events.TOUCH_TAP, () => {
      // The same cost is shown in the line and checked here at the moment of the tap; if it can't
      // be paid, nothing is sent.
      if (canPay(cheerCost)) sendOnce(this, () => FamilyGhostMsgProxy.sendInspire(0), GEvent.POINT_CHANGE);
    });
    this.listen(GEvent.FAMILY_GHOST_UPDATE, this.updateView);
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
  }

  /**
   * Draws both parts once, so that they don't wait for the first update or heartbeat.
   */
  override initData(): void {
    this.updateView();
    this.updateTime();
  }

  private updateView(): void {
    // The bonus is in thousandths: 125 is shown as 12.5.
    this.bonusLab.text = Language.getString('ghost_bonus', App.familyGhost.bonus / 10);
    // The limit counts the inspirations of the whole family, not the player's own in h_one. Once
    // it is reached, the drum and its price disappear together.
    const isFull = App.familyGhost.info.h_all >= MOST_CHEERS;
    showPart(this.inspireBtn, !isFull);
    showPart(this.costLine, !isFull);
  }

  private updateTime(): void {
    // The end is a second of the server's clock, so it is measured against that clock and not the
    // device's. Once it has passed, the difference is negative and shown as 0.
    const left = App.familyGhost.info.finish - App.clock.serverSecond;
    this.timeLab.text = DateUtil.format2(Math.max(0, left));
  }
}
