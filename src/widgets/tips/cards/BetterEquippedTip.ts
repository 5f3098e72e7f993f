/*
 * Shows a piece from the bag with the fighting power it would add, and asks the server to move it
 * to the worn bag when the player agrees. Only the id from `specialInfo` is relied on: the goods
 * are fetched anew for drawing, for the check in `checkShow` and for `execute`, so a piece that
 * has gone by then is neither drawn nor sent.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { wornBag } from '#core/goods/bags';
import { neighbour } from '#core/neighbours';
import { Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Label } from '#engine';
import { shrinkToFit } from '../../base/shrinkToFit.ts';
import type { GoodsItemView } from '../../goods/GoodsItemView.ts';
import { isBetterGear } from '../../goods/isBetterGear.ts';
import { SpecialBaseTip } from './SpecialBaseTip.ts';

const GAIN_ROOM = 75;

const bags = neighbour('goods', {
  getGoodsInfoByGoodsId: (_id: number): GoodsInfo | undefined => undefined,
  getGoodsListByBagAndType: (_bag: number, _type: number): readonly GoodsInfo[] => [],
  getEquipTotalFight: (_goods: GoodsInfo): number => 0,
});

/** Proposes to wear a piece that beats the worn one. */
export class BetterEquippedTip extends SpecialBaseTip {
  declare itemView: GoodsItemView;
  declare nameTxt: Label;
  declare gainLab: Label;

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
    const { gain } = this;
    // A gain of 0 leaves this label empty, and the name is shown instead.
    this.gainLab.text = gain ? Language.getString('card_gain', NumberUtil.toString(gain, 0)) : '';
    shrinkToFit(this.gainLab, GAIN_ROOM);
    // What it brings says more than its name, which the picture tells.
    this.nameTxt.visible = !gain;
  }

  /** How much stronger the player would be. */
  protected get gain(): number {
    const { goods } = this;
    if (!goods) return 0;
    // Compares with the first piece worn of the same `sonType`. A piece of 1200 against a worn 900
    // gives 300; with nothing worn the whole 1200 counts.
    const [worn] = bags.getGoodsListByBagAndType(wornBag(goods.sonType), goods.sonType);
    return bags.getEquipTotalFight(goods) - (worn ? bags.getEquipTotalFight(worn) : 0);
  }

  override checkShow(): boolean {
    return isBetterGear(this.goods);
  }

  override execute(): void {
    // Time may pass between showing and accepting, so the goods are looked up once more and
    // nothing is sent if they are gone.
    const { goods } = this;
    if (!goods) return;
    App.socket.sendArgs(Outgoing.GoodsMsgProxy.movieItem, goods.btype, wornBag(goods.sonType), goods.id);
  }
}
