/*
 * Draws one score reward with its goods, its progress and either a claim button or a mark that it
 * was claimed. The goods are set when a bag is drawn, while updateState runs then and again on
 * each FUNNY_USER_UPDATE, so progress changes without a new list.
 */
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { CharmMsgProxy } from './CharmMsgProxy.ts';
import { CharmOp } from './records.ts';

/** A score to reach, and what it brings. */
export class CharmScoreItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare titleLab: Label;
  declare goodsList: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__claimHandler, this);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.updateState);
  }

  protected override draw(data: FunnyBagData): void {
    this.goodsList.dataProvider = new ArrayCollection(data.getGoods());
    this.updateState();
  }

  private updateState(): void {
    // The event can come while the renderer holds no bag.
    if (!this.data) return;
    const { status, haveFinish, conditionList } = this.data;
    // With 400 of 1,000 reached the title takes C_S, from 1,000 on B_S. A bag without conditions
    // needs 0 and so counts as reached.
    const need = conditionList[0]?.value ?? 0;
    const color = haveFinish >= need ? Color.B_S : Color.C_S;
    this.titleLab.textFlow = Language.getFlow('fairysland17', need, color, haveFinish, need);
    showPart(this.getBtn, status !== BagStatus.DONE);
    showDue(this.getBtn, status === BagStatus.CLAIMABLE);
    showPart(this.getImg, status === BagStatus.DONE);
  }

  private __claimHandler(): void {
    const { data: bag } = this;
    // The button stays visible for an unmet bag, so a tap on it gets a message and no request.
    if (bag?.status !== BagStatus.CLAIMABLE) msgTip(Language.getString('406'));
    else claimBag(this, bag, { send: (id) => CharmMsgProxy.sendSendCharm(id, { op: CharmOp.CLAIM }) });
  }
}
