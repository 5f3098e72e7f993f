import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { GoodsManager } from './GoodsManager.ts';
import { GoodsMsgProxy } from './GoodsMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    goods: GoodsManager;
  }
}

const events = [GEvent.GOODS_UPDATE];

export default defineFeature({
  services: { goods: GoodsManager },
  proxies: [GoodsMsgProxy],
  frames: { [UIConst.BAG]: () => import('./BagFrame.ts') },
  tabs: {
    // 2 is the page on which goods are taken apart, which the furnace brings.
    [UIConst.BAG]: [
      {
        id: 'EquipmentBagView',
        index: 0,
        label: 'bag_equipment',
        view: () => import('./EquipmentBagView.ts'),
        dot: { rule: () => RedPointUtils.checkMoreEquipRedPoint(), events },
      },
      {
        id: 'ItemBagView',
        label: 'bag_items',
        view: () => import('./ItemBagView.ts'),
        dot: { rule: () => RedPointUtils.checkCanUseGoods(), events },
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
