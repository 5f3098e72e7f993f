/*
 * Offers UIEffectFactory as the service uiEffFactory, loads the parts so that they register, and
 * gives NewGoodsUIEffect a pool in GObj.
 */
import { defineFeature } from '#core/contributions';
import { GObj } from '#core/GObj';
import { NewGoodsUIEffect } from './NewGoodsUIEffect.ts';
import './parts.ts';
import { UIEffectFactory } from './UIEffectFactory.ts';

declare module '#core/App' {
  interface Services {
    uiEffFactory: UIEffectFactory;
  }
}

export default defineFeature({
  services: { uiEffFactory: UIEffectFactory },
  setup: () => GObj.addPools(NewGoodsUIEffect),
});
