import { App } from '#core/App';
import { canOpenBox } from '#core/goods/canOpenBox';
import { heldCount } from '#core/goods/held';
import { Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { BetterEquippedTip } from './BetterEquippedTip.ts';

const BOX = 5001;
const PATIENCE = 45_000;

/** Proposes to open boxes, as many as there are keys for. Whoever leaves a kind in the bag hears no more of it. */
export class CanUseBoxTip extends BetterEquippedTip {
  static readonly checkBoxGoodsCanUse = canOpenBox;

  override checkShow(): boolean {
    const { goods } = this;
    if (goods?.sonType !== BOX || App.specialTips.leftAlone.has(goods.tid)) return false;
    return CanUseBoxTip.checkBoxGoodsCanUse(goods);
  }

  protected override get gain(): number {
    return 0;
  }

  override updateView(): void {
    super.updateView();
    if (this.confirmBtn)
      this.confirmBtn.label = Language.getString((this.goods?.count ?? 0) > 1 ? '495' : '418');
  }

  override tweenOver(): void {
    // Something else may have had its place meanwhile.
    later(this, PATIENCE, () => (this.visible ? this.__closeHandler() : this.tweenOver()));
  }

  override __closeHandler(): void {
    if (this.goods) App.specialTips.leftAlone.add(this.goods.tid);
    super.__closeHandler();
  }

  override execute(): void {
    const { goods } = this;
    if (!goods) return;
    const key = Number(goods.templateInfo?.p2) || 0;
    const count = key > 0 ? Math.min(goods.count, heldCount(key)) : goods.count;
    App.socket.sendArgs(Outgoing.GoodsMsgProxy.useGoods, goods.id, count);
  }
}
