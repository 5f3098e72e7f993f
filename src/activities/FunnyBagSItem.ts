import { App } from '#core/App';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Language } from '#core/text/Language';
import { type CheckBox, type DisplayObject, Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import type { Goal } from '#widgets/goals/ClaimRow';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { BagRow } from './BagRow.ts';
import { FunnyMsgProxy } from './FunnyMsgProxy.ts';

const EXCHANGE = 10003;
/** A cell of the list with the gap behind it. */
const CELL = 74;
const GAP = 5;
const BUTTON_X = 300;

const goods = neighbour('goods', { getgetUpgradeGradeMax: (_tid: number): boolean => false });

/** A bag that may be an exchange: then its needs stand before an equals sign, and behind it what they bring. */
export class FunnyBagSItem extends BagRow {
  declare equalImg: DisplayObject;
  declare resultView: GoodsItemView;
  /** There is nothing left to raise with what the exchange brings. */
  declare maxImg: DisplayObject;
  /** Whether the player wants to hear when the exchange can be paid. */
  declare hookBox: CheckBox;

  override initEvent(): void {
    super.initEvent();
    this.hookBox.addEventListener(Events.TOUCH_TAP, this.__hookHandler, this);
    this.listen(GEvent.EXCHANGE_HOOK_UPDATE, this.updateHook);
  }

  protected override get goal(): Goal | undefined {
    const goal = super.goal;
    return goal && this.isExchange ? { ...goal, goods: this.data?.getConditionGoods() } : goal;
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish && this.data) this.updateReward();
  }

  private get isExchange(): boolean {
    return this.data?.funnyType === EXCHANGE;
  }

  private updateReward(): void {
    const { data: bag, isExchange, equalImg, resultView, maxImg, hookBox } = this;
    for (const part of [equalImg, resultView, hookBox]) showPart(part, isExchange);
    const [result] = isExchange && bag ? bag.getGoods() : [];
    showPart(maxImg, !!result && isAtTop(result.tid));
    this.actionBtn.x = BUTTON_X;
    if (!bag || !result) return;
    // What it costs stands before the sign already.
    showPart(this.costLine, false);
    this.actionBtn.label = Language.getString('activity_exchange');
    if (!this.canUpgrade) this.actionBtn.kind = 'small';
    resultView.data = result;
    equalImg.x = this.goodsList.x + CELL * bag.getConditionGoods().length + GAP;
    resultView.x = equalImg.x + equalImg.width + GAP;
    maxImg.x = resultView.x;
    this.updateHook();
  }

  private updateHook(): void {
    if (this.data) this.hookBox.selected = !App.funny.getHook(this.data.id);
  }

  private __hookHandler(): void {
    if (this.data) FunnyMsgProxy.sendHook(this.data.id, this.hookBox.selected ? 0 : 1);
  }
}

function isAtTop(tid: number): boolean {
  if (!GoodsTemplate.isApellGoods(tid)) return goods.getgetUpgradeGradeMax(tid);
  const title = TemplateManager.getAppellTempById(Number(TemplateManager.getGoodsTempsById(tid)?.p1));
  const { grade = 0 } = (title ?? {}) as { grade?: number };
  return grade >= MaxLevel.BIG_APPELL_MAX_LEVEL;
}
