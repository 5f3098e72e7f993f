import { defineFeature } from '#core/contributions';
import { GoodsManager } from './GoodsManager.ts';
import { GoodsMsgProxy } from './GoodsMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    goods: GoodsManager;
  }
}

export default defineFeature({ services: { goods: GoodsManager }, proxies: [GoodsMsgProxy] });
