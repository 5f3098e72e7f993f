/*
 * Registers the shop with the game: `ShopManager` becomes reachable as `App.shop`, `ShopMsgProxy`
 * joins the proxies, and the type declarations match both entries.
 */
import { defineFeature } from '../contributions.ts';
import { ShopManager } from './ShopManager.ts';
import { ShopMsgProxy } from './ShopMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    shop: ShopManager;
  }
}

declare module '#core/data/configShapes' {
  interface ConfigShapes {
    MAGIC_SHOP_FRESH_COUNT: 'numbers';
  }
}

export default defineFeature({
  services: { shop: ShopManager },
  proxies: [ShopMsgProxy],
  config: { MAGIC_SHOP_FRESH_COUNT: 'numbers' },
});
