/*
 * Draws a token in a list from its upgrade template: the goods it costs as the picture, and the
 * arena's stars beneath.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** A kind of token, with the stars that the champions of the arena have on it. */
export class CpTokenItem extends BaseItemRenderer<UpgradeTemp> {
  declare item: GoodsItemView;
  declare starLab: Label;

  protected override draw(data: UpgradeTemp): void {
    const { tid, cost } = data;
    // The stars are looked up by the subtype within the tid. At 0 the label is emptied, which also
    // clears text left from earlier data.
    const star = App.cpArena.getRankCpTokenStar(UpgradeTemplate.getSubTypeByTid(tid));
    this.item.data = goodsOf(Number(cost), 1);
    this.starLab.text = star > 0 ? Language.getString('cpToken10', star) : '';
  }
}

// Registers the class under the name that PartKinds below gives a type.
registerPart('CpTokenItem', CpTokenItem);

declare module '#engine/ui/parts' {
  interface PartKinds {
    CpTokenItem: CpTokenItem;
  }
}
