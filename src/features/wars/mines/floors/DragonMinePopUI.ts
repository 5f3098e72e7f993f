/*
 * Shows the mine that the player holds, with its remaining time, strength, protection and hourly
 * yield, and lets him give it up or protect it. initData requests fresh information and draws what
 * is stored; both mine events lead back to updateView, which also keeps currTemp up to date for
 * the two buttons.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { toChars } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { dots } from '#widgets/base/dots';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { AskOp, type DragonMineVo } from '../protocol.ts';
import { MINE_EVENTS } from '../redPoints.ts';
import { holdingTime, hourly, mineTemplate } from '../rules.ts';
import { giveUpMine, protectMine } from './ownMine.ts';
import { VeinPopUI } from './VeinPopUI.ts';

/** Seconds after its end until a holding counts as over: by then the server has told. */
const GRACE = 3;

/** The mine that the player holds. */
export class DragonMinePopUI extends VeinPopUI {
  declare itemList: List;
  declare giveUpBtn: Button;
  declare protecedBtn: Button;
  private dragonMineVo: DragonMineVo = App.dragon.dragonMineInfo();
  private currTemp: UpgradeTemp | undefined;
  private ownerTime = 0;
  private readonly itemData = new ArrayCollection<GoodsInfo>();

  override initView(): void {
    super.initView();
    this.itemList.dataProvider = this.itemData;
  }

  override initEvent(): void {
    // The template is read at the tap, so the button acts on the mine of the latest update; the
    // popup closes through the callback.
    this.giveUpBtn.addEventListener(Events.TOUCH_TAP, () => giveUpMine(this.currTemp, () => this.dispose()));
    this.protecedBtn.addEventListener(Events.TOUCH_TAP, () => protectMine(this.currTemp));
    this.listen([GEvent.DRAGON_CRAFT_MINE_INFO, GEvent.DRAGON_CRAFT_INFO], this.updateView);
    // The dot on the protection button follows its own rule and the wider MINE_EVENTS,
    // independently of updateView.
    dots(this, { on: this.protecedBtn, rule: () => RedPointUtils.checkMineProtect(), events: MINE_EVENTS });
  }

  override initData(): void {
    DragonMsgProxy.getDragonInfo(AskOp.OWN);
    this.updateView();
  }

  private updateView(): void {
    // An event may come before the controls exist, and everything below writes to them.
    if (!this.initFinish) return;
    this.dragonMineVo = App.dragon.dragonMineInfo();
    const { floor, index, cap, hp, owntime, ptype } = this.dragonMineVo;
    this.currTemp = mineTemplate(floor, index);
    this.showFamily(this.dragonMineVo);
    this.showPower(cap);
    this.ownerTime = owntime + holdingTime();
    // With an owntime of 1000 and a holdingTime() of 3600, ownerTime is 4600 and the countdown
    // runs to 4603.
    this.timeLabel.countTo(this.ownerTime + GRACE, { left: 'dragoncraft20', over: 'dragoncraft01' });
    this.hpLabel.text = toChars(hp);
    this.proBar.value = hp;
    this.showProtection(ptype);
    // Without a template the figures above are already fresh, while the vein and the yield stay as
    // they were last drawn.
    if (!this.currTemp) return;
    this.showVein(this.currTemp, floor);
    this.itemData.replaceAll(hourly(this.currTemp.qua));
  }
}
