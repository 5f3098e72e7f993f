import { App } from '#core/App';
import type { ChargeTile } from '#platform/game/charges';

/** An amount to recharge, with its place among all that there are. */
export type Tile = ChargeTile & { money: number; index: number };

/** The smallest comes first. Amounts above what the player's age allows are left out. */
export function rechargeTiles(): Tile[] {
  const most = App.indulge.limitPreOrder();
  const config = App.tavrelSDK.getChargeConfig();
  return Object.keys(config)
    .sort((a, b) => Number(a) - Number(b))
    .map((key, index): Tile => ({ ...config[key], money: Number.parseInt(key, 10), index }))
    .filter(({ money }) => money > 0 && money <= most);
}
