/*
 * Draws one skill of the dark form, casts it and counts down its lock. A cast goes through use,
 * which locks this item and dispatches BS_SKILL_DO; the items listening for it then take the
 * shared lock if they are free. Locks are kept in server seconds, and the heartbeat redraws what
 * is left. The item at index 0 also watches darkSeries.endTime and ends the form once that has
 * passed.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { Color } from '#core/tables/Color';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DarkOp } from '#core/tables/DarkOp';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label, registerPart } from '#engine';
import type { SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { darkSeries } from './darkSeries.ts';

/** Seconds that a skill is locked after its own use, and after that of another one. */
function locks(): { own: number; shared: number } {
  // A missing row, a missing field or a zero gives 20 and 5, so the table can't switch a lock off
  // with 0.
  const { 3: own, 4: shared } = App.config.getDataByName(ConfigConst.UMBRA_COMMON) ?? [];
  return { own: own || 20, shared: shared || 5 };
}

/** A skill of the dark form. The first one is cast as soon as the form is taken, and sees to the form's end. */
export class BsSkillToolItem extends BaseItemRenderer<SkillAttackVO> {
  declare iconView: ImageIcon;
  declare lockImg: DisplayObject;
  declare cdLab: Label;
  /** The server's second until which the skill is locked. */
  endTime = 0;
  /** The first one has been cast. */
  isFarst = false;

  get skillVo(): SkillAttackVO | undefined {
    return this.data;
  }

  override initEvent(): void {
    this.listen(GEvent.BS_SKILL_DO, this.__shareLock);
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  /**
   * Later items drop an old lock and start with the shared one. The first casts once in its
   * lifetime, so new data doesn't cast again.
   */
  override dataChanged(): void {
    if (!this.initFinish || !this.skillVo) return;
    this.iconView.source = IconManager.getDarkSuitSkillItem(this.skillVo.id);
    if (this.itemIndex > 0) {
      this.endTime = 0;
      this.__shareLock();
    } else if (!this.isFarst) {
      this.isFarst = true;
      this.use(this.skillVo);
    }
  }

  private use({ p2 }: SkillAttackVO): void {
    PlayerSKillAI.instance.addbsBSSkill(p2);
    // Set before the dispatch, so that this item's own __shareLock finds a running lock and keeps
    // it. With the defaults, a cast at second 100 locks this item until 120 and free ones until
    // 105.
    this.endTime = App.clock.serverSecond + locks().own;
    DispatcherManager.dispatch(GEvent.BS_SKILL_DO);
    this.updateTime();
  }

  private __tapHandler(): void {
    const skill = this.skillVo;
    if (!skill) return;
    if (this.endTime > App.clock.serverSecond) {
      msgTip(Language.getString('godwill29'));
      return;
    }
    this.use(skill);
    // Only a tap records the skill and sends it to the server; the automatic first cast in
    // dataChanged goes through use alone.
    darkSeries.bsSkill = skill.id;
    PlayerMsgProxy.sendDarkSuitUp(DarkOp.FORM, skill.id);
  }

  private __shareLock(): void {
    const second = App.clock.serverSecond;
    // A running lock is never lengthened: at second 100, one that ends at 103 stays at 103.
    if (this.endTime <= second) this.endTime = second + locks().shared;
    this.updateTime();
  }

  private updateTime(): void {
    const left = this.endTime - App.clock.serverSecond;
    this.lockImg.visible = left > 0;
    this.cdLab.text = left > 0 ? String(left) : '';
    this.cdLab.textColor = left > 0 ? Color.B : Color.C;
    // Checked by one item only, so that the others don't each send the end of the form.
    if (this.itemIndex === 0 && darkSeries.endTime < App.clock.serverTime) this.endForm();
  }

  private endForm(): void {
    // Zero stands in place of a skill's id. The local flags are cleared before the dispatch, so
    // listeners already find the form over.
    PlayerMsgProxy.sendDarkSuitUp(DarkOp.FORM, 0);
    darkSeries.bsTatus = false;
    App.player.playerAttrsInfo.isbs = 0;
    DispatcherManager.dispatch(GEvent.BS_SKILL_END);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    BsSkillToolItem: BsSkillToolItem;
  }
}

// Runs on import, which is why BsSkillToolView imports this module without taking a name from it.
registerPart('BsSkillToolItem', BsSkillToolItem);
