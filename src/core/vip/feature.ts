/*
 * Registers `VipManager` as the `vip` service and adds its type to `Services`.
 */
import { defineFeature } from '../contributions.ts';
import { VipManager } from './VipManager.ts';

declare module '#core/App' {
  interface Services {
    vip: VipManager;
  }
}

export default defineFeature({ services: { vip: VipManager } });
