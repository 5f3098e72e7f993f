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
  frames: { [UIConst.BAG]: async () => (await import('./BagFrame.ts')).BagFrame },
  tabs: {
    // 2 is the page on which goods are taken apart.
    [UIConst.BAG]: [
      {
        id: 'EquipmentBagView',
        index: 0,
        button: 'equipBtn',
        label: 'bag_equipment',
        view: async () => (await import('./EquipmentBagView.ts')).EquipmentBagView,
        dot: { rule: () => RedPointUtils.checkMoreEquipRedPoint(), events },
      },
      {
        id: 'ItemBagView',
        index: 1,
        button: 'itemBtn',
        label: 'bag_items',
        view: async () => (await import('./ItemBagView.ts')).ItemBagView,
        dot: { rule: () => RedPointUtils.checkCanUseGoods(), events },
      },
      {
        id: 'TreasureBagView',
        index: 3,
        button: 'treasureBtn',
        label: 'bag_treasures',
        view: async () => (await import('./TreasureBagView.ts')).TreasureBagView,
      },
    ],
  },
});
