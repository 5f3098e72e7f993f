/** What the bars make of many messages at once. Needs a page that the sample world serves. */
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import { clock } from '#engine';
import type { Figure } from '#engine/bench/compare';
import { barsCost, beOneOfTwo, isOneOfTwo } from './twoGames.ts';

const MESSAGES = 200;
const STONE = 300_100_003;
/** Far from the ids of what the player holds. */
const FIRST_ID = 90_000_000;

const nowhere = async () => ({ mapId: 7000, w: 2048, h: 2048 });
let count = 0;

/** More of 200 stacks, all on one frame. What that leaves to the next one counts, too. */
function goodsArrive(): void {
  count++;
  for (let i = 0; i < MESSAGES; i++) {
    App.socket.message(Incoming.GoodsMsgProxy.goodsUpdate, [{ id: FIRST_ID + i, tid: STONE, count }]);
  }
  clock.advance(2000 / clock.frameRate);
}

export async function bench(): Promise<Figure[]> {
  if (isOneOfTwo()) return beOneOfTwo(nowhere, goodsArrive);
  const value = await barsCost('hud/bench/goods.ts');
  return [{ name: '200 messages of goods with all bars, against none', value, unit: '×', bound: 2.5 }];
}
