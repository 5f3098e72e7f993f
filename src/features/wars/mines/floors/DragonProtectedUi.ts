/*
 * Lets the player choose a protection for his mine and pay for it. The selected row of the list is
 * the only record of the choice: the getter chosen turns it into an entry of PROTECTIONS, from
 * which showPrice takes the cost and buy the type to send.
 */
import { App } from '#core/App';
import { enough } from '#core/goods/enough';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { PROTECTIONS } from '../rules.ts';

/**
 * Derived from the table, so a changed entry there changes this type too.
 */
export type Protection = (typeof PROTECTIONS)[number];

/** How the player's mine can be protected. */
export class DragonProtectedUi extends PopUI {
  declare itemList: List;
  declare costLine: CostLine;
  declare okBtn: Button;
  private mine: UpgradeTemp | undefined;

  protected override draw(mine?: UpgradeTemp): void {
    this.mine = mine;
    const { ptype } = App.dragon.dragonMineInfo();
    // The index is held to the last row: with three protections, a ptype of 3 selects index 2.
    this.itemList.selectedIndex = Math.min(ptype, PROTECTIONS.length - 1);
    this.showPrice();
  }

  override initView(): void {
    this.itemList.dataProvider = new ArrayCollection<Protection>([...PROTECTIONS]);
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.showPrice, this);
    this.okBtn.addEventListener(Events.TOUCH_TAP, this.buy, this);
  }

  private get chosen(): Protection {
    // A list with nothing selected has index -1, which is raised to 0 and so means the first
    // protection.
    return PROTECTIONS[Math.max(this.itemList.selectedIndex, 0)];
  }

  private showPrice(): void {
    const { tid, count } = this.chosen;
    this.costLine.cost = { tid, count };
    // The dot needs both a mine worth protecting by the rule and enough goods for the chosen row,
    // so it can change with each selection.
    showDot(this.okBtn, RedPointUtils.checkMineProtect() && enough({ tid, count }));
  }

  private buy(): void {
    const { type, tid, count } = this.chosen;
    // Without a mine or the means to pay, nothing is sent and the popup stays open for another
    // choice.
    if (!this.mine || !canPay({ tid, count })) return;
    sendOnce(this, () => DragonMsgProxy.protect(type), GEvent.DRAGON_CRAFT_MINE_INFO);
    this.dispose();
  }
}
