/*
 * Draws a tier of the group purchase and handles its button. A gift opens on two conditions: the
 * player's own recharge reaches the need of the bag, and enough players have joined. dataChanged
 * and the tap handler test both against the same live data, and the row draws itself again
 * whenever the group's state is updated.
 */
import { moneyText } from '#activities/BagRow';
import { claimBag, recordOf, wayToPay } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';

/** A gift that opens once so many players have joined. */
export interface GroupTier {
  /**
   * How many players have to join before the gift opens.
   */
  person: number;
  bagItem: FunnyBagData;
}

export class GroupPurchaseItemRender extends BaseItemRenderer<GroupTier> {
  declare descLab: Label;
  declare proBar: ProgressBar;
  declare goodsList: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getBtnHandler, this);
    this.listen(GEvent.GROUP_PURCHASE_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    const { person, bagItem } = data;
    const { re } = App.funny.groupPurchaseInfo;
    const hasPaid = App.playerVo.charge >= this.need;
    // The same object that holds the count re also marks the gifts taken, by the id of the bag.
    const isTaken = !!App.funny.groupPurchaseInfo[bagItem.id];
    const colour = re >= person ? Color.B : Color.C;
    // The count stops at the goal: with 130 joined and 100 needed it reads 100 of 100.
    this.descLab.textFlow = Language.getFlow(
      'funny50',
      terms(this.need),
      colour,
      Math.min(re, person),
      person,
    );
    // In percent: 30 of 50 players give 60.
    this.proBar.value = Math.min((100 * re) / person, 100);
    this.goodsList.dataProvider = new ArrayCollection(bagItem.getGoods());
    this.getBtn.label = Language.getString(hasPaid ? '104' : 'funny3');
    // Before paying, the button shows only if there is a way to pay; once the gift is taken it
    // goes, and getImg stands in for it.
    this.getBtn.visible = !isTaken && (hasPaid || !!wayToPay(recordOf(bagItem)));
    this.getImg.visible = isTaken;
    const isOpen = hasPaid && re >= person;
    this.getBtn.kind = hasPaid ? 'smallPrimary' : 'small';
    // Paid, but too few players: the button stays and looks different, and a tap only explains the
    // wait.
    this.getBtn.skinState = hasPaid && !isOpen ? 'later' : undefined;
    showDot(this.getBtn, isOpen);
  }

  /** What the player must have recharged. */
  private get need(): number {
    return this.data?.bagItem.conditionList[0]?.value ?? 0;
  }

  private __getBtnHandler(): void {
    const { data, need } = this;
    if (!data) return;
    // The own payment comes first, so a player who has not paid is led to pay even if enough
    // others have joined.
    if (App.playerVo.charge < need) wayToPay(recordOf(data.bagItem))?.();
    else if (data.person > App.funny.groupPurchaseInfo.re) msgTip(Language.getString('funny57'));
    else claimBag(this, data.bagItem);
  }
}

/**
 * A need of 0 gives no text, 1 has a wording without an amount, and from there on the amount is
 * named.
 */
function terms(need: number): string {
  if (need <= 1) return need ? Language.getString('funny51') : '';
  return TolvaneUtil.tranString(Language.getString('funny52', moneyText(need)));
}
