import { tavrel } from '#boot/tavrel';
import { request, textOf } from '#engine';
import { openSdk } from '#platform/game/openSdk';
import { type DemoHost, demoPlatform } from './demoPlatform.js';

export { links, pageHost } from './demoPlatform.js';

/** The account of a test's player. */
export const TEST_PLAYER = 'the player of this test';

/** A player who says yes to everything. The platform's server is the sample world's, when that answers. */
const willing: DemoHost = {
  player: TEST_PLAYER,
  ask: async () => true,
  call: async (path) => JSON.parse(textOf(await request(path))).c === 1,
};

/**
 * Has a test's game run on a channel, whose platform answers as told beside the usual. It comes before `startGame`;
 * without a name the game is back in a plain browser.
 */
export function playChannel(
  name = '',
  answers: Record<string, unknown> = {},
  host: Partial<DemoHost> = {},
): void {
  tavrel.curPlatform = name;
  openSdk().platformSdk = name ? demoPlatform({ ...willing, ...host }, answers) : null;
}
