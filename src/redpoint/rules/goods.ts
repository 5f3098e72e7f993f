import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';
import { canOpenBox } from '#core/goods/canOpenBox';
import { neighbour } from '#core/neighbours';
import { UIManager } from '#core/screens/UIManager';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '../RedPointRules.ts';

const BOX = 5;
/** Where boxes are opened. */
const BOX_POPUP = 'TreasureBoxFrame';

const goods = neighbour('goods', {
  getGoodsCountByGoodsId: (_tid: number): number => 0,
  getGoodsListByTypes: (_types: readonly number[], _bag: number): readonly GoodsInfo[] => [],
  searchMoreEquip: (_sonType: number): object | undefined => undefined,
});

export const goodsRules: Partial<RedPointRules> = {
  /** Some boxes open when so many of them are there. */
  checkCanUseGoods: () =>
    UIManager.instance.hasPopup(BOX_POPUP) &&
    goods.getGoodsListByTypes([BOX], Bag.MAIN).some((box) => {
      const need = Number(box.templateInfo?.p2) || 0;
      if (need === StaticData.TID_GOODS_310001501) return goods.getGoodsCountByGoodsId(need) >= 1;
      return need ? goods.getGoodsCountByGoodsId(box.tid) >= need : canOpenBox(box);
    }),
  checkMoreEquipRedPoint: () => GoodsSonList.EQUIP_TYPE_ARRAY.some((part) => goods.searchMoreEquip(part)),
};
