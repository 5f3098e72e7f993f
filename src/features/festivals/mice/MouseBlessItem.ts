/*
 * Draws one row of amount, goods and button, and acts on a tap according to the status of the row.
 * The row carries numbers and an index, while the bag itself is looked up in
 * `App.funny.mouseBlessVo` when it is needed, so goods and claim come from the current record.
 * Whether there is a way to pay decides if an unmet row has a button at all.
 */
import { claimBag, wayToPay } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { type BagStatus, BagStatus as Status } from '#activities/records';
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import { showPart } from '#widgets/dialogs/showPart';

export interface MouseBless {
  /** What the claim sends. */
  id: number;
  /** Of its bag. */
  index: number;
  states: BagStatus;
  needMoney: number;
  curMoney: number;
}

const GREEN = '#0e8902';
const RED = '#d50000';

/** An amount to reach, and what the mouse gives for it. */
export class MouseBlessItem extends BaseItemRenderer<MouseBless | undefined> {
  declare descLab: Label;
  declare goodsList: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
  }

  protected override draw({ states, needMoney, curMoney }: MouseBless): void {
    const color = states ? GREEN : RED;
    HtmlUtil.html2flow(this.descLab, Language.getString('newexc2', needMoney, color, curMoney, needMoney));
    this.goodsList.dataProvider = new ArrayCollection(this.bag?.getGoods() ?? []);
    const canPay = !!wayToPay(App.funny.mouseBlessVo);
    // An unmet row keeps its button while a way to pay exists, and the same button then leads
    // there instead of claiming.
    showPart(this.getBtn, states === Status.CLAIMABLE || (states === Status.UNMET && canPay));
    showPart(this.getImg, states === Status.DONE);
    this.getBtn.kind = states ? 'smallPrimary' : 'small';
    this.getBtn.label = Language.getString(states ? '104' : 'funny3');
    showDot(this.getBtn, states === Status.CLAIMABLE);
  }

  /**
   * Undefined while there is no record or the index is past its end; `draw` then shows an empty
   * goods list, and a tap on a claimable row does nothing.
   */
  private get bag(): FunnyBagData | undefined {
    return App.funny.mouseBlessVo?.bagList[this.data?.index ?? 0];
  }

  private __getHandler(): void {
    if (!this.data) return;
    const { states } = this.data;
    if (states === Status.UNMET) wayToPay(App.funny.mouseBlessVo)?.();
    else if (states === Status.DONE) msgTip(Language.getString('public127'));
    else if (this.bag) claimBag(this, this.bag, { send: (id) => FunnyMsgProxy.sendMouseBless(id) });
  }
}
