/*
 * Offers the battle skills as rows and sends the chosen one to the server. The popup shows what
 * the player has in points and jade; each row keeps for itself whether its price can be paid and
 * until when it rests. A tap passes through life, rest and price before use sends anything, and a
 * price not paid in points needs a confirmation first. Battle updates refresh both the popup and
 * the prices of the rows.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { msgTip, toChars } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { FairylandMsgProxy } from '../FairylandMsgProxy.ts';
import { type FairylandSkill, skills } from '../rules.ts';

/** Skills that turn the battle, for battle points or jade. */
export class FairylandSkillPopUi extends PopUI {
  declare pointLab: Label;
  declare jadeLab: Label;
  declare pointImg: Image;
  declare jadeImg: Image;
  declare castList: List;

  override initView(): void {
    this.pointImg.source = IconManager.getSmallIcon(StaticData.FAIRYLAND_ITEM_NC);
    this.jadeImg.source = IconManager.getSmallIcon(StaticData.TID_JADE_ID);
    this.castList.dataProvider = new ArrayCollection(skills());
  }

  override initEvent(): void {
    this.listen(GEvent.FAIRYLAND_BATTLE_INFO_UPDATE, this.updateView);
    this.listen(GEvent.POINT_CHANGE, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { own } = App.fairyland;
    // Before the player's own standing is known the label is left as it is.
    if (own) this.pointLab.text = String(own.an);
    this.jadeLab.text = toChars(App.playerVo.fjade || 0);
  }
}

/** Seconds between two skills of a row. */
const REST = 2;

/** The fallen use none. */
const isUp = gate(() => !App.player.playerHandler?.isDie, '214');

/**
 * Names and descriptions may be language keys or plain words: what has no pattern is shown as it
 * stands.
 */
const wordOf = (text: string): string => Language.getPattern(text) || text;

export class FairylandSkillItem extends BaseItemRenderer<FairylandSkill> {
  declare skillImg: Image;
  declare nameLab: Label;
  declare descLab: Label;
  declare useBtn: Button;
  declare costImg: Image;
  /**
   * A server second, kept by each row on its own, so one resting skill doesn't hold up the others.
   */
  private restUntil = 0;
  private isAffordable = false;

  override initEvent(): void {
    this.useBtn.addEventListener(Events.TOUCH_TAP, this.__useHandler, this);
    this.listen(GEvent.FAIRYLAND_BATTLE_INFO_UPDATE, this.updateCost);
  }

  protected override draw({ id, name, desc, itemId, count }: FairylandSkill): void {
    this.nameLab.text = wordOf(name);
    this.descLab.text = wordOf(desc);
    this.skillImg.source = IconManager.getFairylandIcon(`skill_${id}`);
    this.costImg.source = itemId ? IconManager.getSmallIcon(itemId) : '';
    this.useBtn.label = String(count);
    this.updateCost();
  }

  private updateCost(): void {
    // An event can reach a row before it has a skin or data.
    if (!this.initFinish || !this.data) return;
    const { itemId, count } = this.data;
    const { own } = App.fairyland;
    // Points are counted in the own standing, other items in App.goods. While the standing is
    // unknown, the last answer holds.
    if (!this.isPoints) this.isAffordable = App.goods.getGoodsCount(itemId) >= count;
    else if (own) this.isAffordable = own.an >= count;
    showDot(this.useBtn, this.isAffordable);
  }

  private get isPoints(): boolean {
    return this.data?.itemId === StaticData.FAIRYLAND_ITEM_NC;
  }

  private __useHandler(): void {
    if (!this.data || !passes(isUp)) return;
    const { itemId, count } = this.data;
    // Used at second 100, a row rests until 102: at 101 there is 1 second left and a message, at
    // 102 the tap goes through.
    const rest = this.restUntil - App.clock.serverSecond;
    if (rest > 0) msgTip(Language.getString('fairysland37', rest));
    else if (!this.isAffordable && this.isPoints) msgTip(Language.getString('skill069'));
    else if (!this.isAffordable) OutputAlert.show(itemId, count);
    else if (this.isPoints) this.use();
    else {
      // The rest starts with the question, so a quick second tap gets the message instead of
      // another dialog.
      this.restUntil = App.clock.serverSecond + REST;
      Alert.show2({ text: Language.getString('fairysland34', count), confirmCall: () => this.use() });
    }
  }

  private use(): void {
    // Asked again, because the player may have fallen while the dialog was open.
    if (!passes(isUp)) return;
    this.restUntil = App.clock.serverSecond + REST;
    // The place in the list, counted from 1, is what goes out, so the order of the rows decides
    // which skill is meant.
    FairylandMsgProxy.sendFairylandSkill(this.itemIndex + 1);
    msgTip(Language.getString('fairysland22'));
  }
}
