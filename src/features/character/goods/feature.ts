/*
 * Registers the bag with the game: its service, its messages, the rules for its red dots and the
 * pages of its window. The two dot rules serve both as named rules and on the tabs, which ask them
 * again when goods change.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { Bag } from '#core/goods/bags';
import { isBoxDue } from '#core/goods/canOpenBox';
import { GEvent } from '#core/tables/GEvent';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { UIConst } from '#core/tables/UIConst';
import { GoodsManager } from './GoodsManager.ts';
import { GoodsMsgProxy } from './GoodsMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    goods: GoodsManager;
  }
}

const events = [GEvent.GOODS_UPDATE];

const BOX = 5;
/** Where boxes are opened. */
const BOX_POPUP = 'TreasureBoxFrame';

/**
 * Without the popup a box could not be opened, so no dot calls for it then, whatever the bag
 * holds.
 */
const hasBox = () =>
  App.ui.hasPopup(BOX_POPUP) && App.goods.getGoodsListByTypes([BOX], Bag.MAIN).some(isBoxDue);
/**
 * One kind of gear with a better piece is enough; `some` stops at the first.
 */
const hasBetterGear = () => GoodsSonList.EQUIP_TYPE_ARRAY.some((part) => !!App.goods.searchMoreEquip(part));

export default defineFeature({
  services: { goods: GoodsManager },
  proxies: [GoodsMsgProxy],
  rules: { checkCanUseGoods: hasBox, checkMoreEquipRedPoint: hasBetterGear },
  frames: { [UIConst.BAG]: () => import('./BagFrame.ts') },
  tabs: {
    // 2 is the page on which goods are taken apart, which the furnace brings.
    [UIConst.BAG]: [
      {
        id: 'EquipmentBagView',
        index: 0,
        label: 'bag_equipment',
        // Imported inside the function, so the page's code loads only when the view is asked for.
        view: () => import('./EquipmentBagView.ts'),
        dot: { rule: hasBetterGear, events },
      },
      {
        id: 'ItemBagView',
        label: 'bag_items',
        view: () => import('./ItemBagView.ts'),
        dot: { rule: hasBox, events },
      },
      {
        id: 'TreasureBagView',
        index: 3,
        label: 'bag_treasures',
        view: () => import('./TreasureBagView.ts'),
      },
    ],
  },
});
