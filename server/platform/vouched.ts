import type { PlatformTest } from '#platform/game/openSdk';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';

const accounts = slice('platform', () => ({ says: {} as { [Test in PlatformTest]?: boolean } }));

/** Whether the platform has said this of the player's account: `vouches(player, 'isAuthen')`. */
export const vouches = (player: Player, test: PlatformTest): boolean => accounts(player).says[test] === true;

/** The platform says so now. Only it may: no request of the client leads here. */
export function vouch(player: Player, test: PlatformTest, holds = true): void {
  accounts(player).says[test] = holds;
}
