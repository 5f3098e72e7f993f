/*
 * Brings two red-dot rules about goods: one for a box that is due while its popup is up, the other
 * for equipment parts with something to find.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';
import { isBoxDue } from '#core/goods/canOpenBox';
import { neighbour } from '#core/neighbours';
import { UIManager } from '#core/screens/UIManager';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import type { RedPointRules } from '../RedPointRules.ts';

const BOX = 5;
/** Where boxes are opened. */
const BOX_POPUP = 'TreasureBoxFrame';

/**
 * On these defaults the list is empty and the search finds nothing, so both rules answer false.
 */
const goods = neighbour('goods', {
  getGoodsListByTypes: (_types: readonly number[], _bag: number): readonly GoodsInfo[] => [],
  searchMoreEquip: (_sonType: number): object | undefined => undefined,
});

export const goodsRules: Partial<RedPointRules> = {
  checkCanUseGoods: () =>
    UIManager.instance.hasPopup(BOX_POPUP) && goods.getGoodsListByTypes([BOX], Bag.MAIN).some(isBoxDue),
  checkMoreEquipRedPoint: () => GoodsSonList.EQUIP_TYPE_ARRAY.some((part) => goods.searchMoreEquip(part)),
};
