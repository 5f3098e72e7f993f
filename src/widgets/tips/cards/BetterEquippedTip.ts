import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { wornBag } from '#core/goods/bags';
import { neighbour } from '#core/neighbours';
import { Outgoing } from '#core/tables/messages';
import type { Label } from '#engine';
import type { GoodsItemView } from '../../goods/GoodsItemView.ts';
import { isBetterGear } from '../../goods/isBetterGear.ts';
import { SpecialBaseTip } from './SpecialBaseTip.ts';

const bags = neighbour('goods', { getGoodsInfoByGoodsId: (_id: number): GoodsInfo | undefined => undefined });

/** Proposes to wear a piece that beats the worn one. */
export class BetterEquippedTip extends SpecialBaseTip {
  declare itemView: GoodsItemView;
  declare nameTxt: Label;

  /** The goods as they lie in the bag now. */
  get goods(): GoodsInfo | undefined {
    return bags.getGoodsInfoByGoodsId(this.specialInfo?.data.id ?? 0);
  }

  override updateView(): void {
    const { goods } = this;
    if (!this.initFinish || !goods) return;
    this.itemView.data = goods;
    if (!goods.templateInfo) return;
    this.nameTxt.text = goods.name;
    this.nameTxt.textColor = GoodsQuality.getColorByQuality(goods.quality);
  }

  override checkShow(): boolean {
    return isBetterGear(this.goods);
  }

  override execute(): void {
    const { goods } = this;
    if (!goods) return;
    App.socket.sendArgs(Outgoing.GoodsMsgProxy.movieItem, goods.btype, wornBag(goods.sonType), goods.id);
  }
}
