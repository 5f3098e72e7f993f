/*
 * Draws one floor's row in the choice of prizes and turns the goods of its bag into PrizeChoice
 * cells.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { PrizeChoice } from './ShiFangGoodsSelItem.ts';

/** A floor of the pagoda, with the prizes that can stand there. */
export class ShiFangSelectItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare floorLab: Label;
  declare goodsList: List;

  override dataChanged(): void {
    const { data: bag, initFinish } = this;
    if (!initFinish || !bag) return;
    const { shifang } = App;
    // The floor follows from the bag's position in the record: the first bag is floor 1.
    const floor = (App.funny.shiFangVo?.bagList.indexOf(bag) ?? 0) + 1;
    const isHere = floor === shifang.getLv();
    // The current floor's choice is in bigReward, that of other floors in selGoods.
    const chosen = isHere ? shifang.bigReward : shifang.getSelGoodsByLv(floor);
    this.skinState = isHere ? 'here' : undefined;
    this.floorLab.text = Language.getString('shifang_floor', floor);
    // Cells are open on the current floor alone, and only until its first door is opened.
    const choices = bag.getGoods().map(
      (goods): PrizeChoice => ({
        id: bag.id,
        goods,
        use: goods.tid === chosen,
        open: isHere && !shifang.isCanChange(),
      }),
    );
    this.goodsList.dataProvider = new ArrayCollection(choices);
  }
}
