import { SwitchHelps } from '#core/gates/SwitchHelps';
import { ShopType } from '#core/shop/rules';
import { stalls } from '../../shops/frame/stalls.ts';

/** The shop that takes the league's score. */
export const openRarities = (): void =>
  SwitchHelps.openShopFrame(stalls.findIndex(({ type }) => type === ShopType.ZHENBAO));
