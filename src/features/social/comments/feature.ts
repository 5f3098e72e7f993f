/*
 * Registers the manager as `App.barrage`, typed by the merged declaration, and the proxy that
 * fills its queues.
 */
import { defineFeature } from '#core/contributions';
import { BarrageManager } from './BarrageManager.ts';
import { BarrageMsgProxy } from './BarrageMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    barrage: BarrageManager;
  }
}

export default defineFeature({ services: { barrage: BarrageManager }, proxies: [BarrageMsgProxy] });
