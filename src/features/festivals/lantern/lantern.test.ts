/*
 * Plays the lantern through a started game: the first test buys it and lights it as far as the
 * owner's rebirth allows, the second checks the state of a list row against a level sent as a
 * message. Both share the one game, which is started only once. The second test sets the level
 * itself, so it does not depend on where the first one stopped.
 */
import { beforeAll, expect, it } from 'vitest';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { Incoming } from '#core/tables/messages';
import { entriesOf, isShown } from '#hud/base/entries';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { attributesOf } from '#server/core/records';
import { makeOrder, payOut } from '#server/platform/orders';
import { startGame, type TestGame } from '#test/startGame';
import type { LotusLanternBuyPopUi } from './LotusLanternBuyPopUi.ts';
import { LotusLanternItem } from './LotusLanternItem.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 3, chapter: 60, vip: 1 } });
});

const isOffered = () => entriesOf('left').some((entry) => entry.type === 'lotus_lantern' && isShown(entry));

it('is sold once, burns at once, and burns brighter up to the rebirth of its owner', async () => {
  expect(isOffered()).toBe(true);
  const popup = (await App.ui.popupByName(null, 'LotusLanternBuyPopUi')) as LotusLanternBuyPopUi;
  await game.advance(300);
  expect([popup.buyBtn.visible, popup.upBtn.visible]).toEqual([true, false]);
  // Taken before the payment, so that the difference further down shows what the lantern has
  // added.
  const before = attributesOf(game.player).cap;
  const bag = App.funny.lotusLanternVo?.bagList[0].id ?? 0;
  // The order is in hundredths: 6800 stands for the 68 at which the world sells the bag.
  const order = makeOrder(game.player, ChargeSubject.BAG, bag, 6800) as { cp_orderno: string };
  payOut(game.world.game, order.cp_orderno);
  await game.until(() => App.lotusLantern.level === 1, 'the lantern');
  expect(App.funny.lotusLanternVo?.bagList[0].status).toBe(BagStatus.DONE);
  await game.advance(300);
  expect([popup.buyBtn.visible, popup.upBtn.visible, isOffered()]).toEqual([false, true, false]);
  expect(attributesOf(game.player).cap - before).toBeGreaterThanOrEqual(200);
  // Each round waits until the level has risen by one, so no tap falls on a level that is still
  // being asked for.
  while (RedPointUtils.checkLotusLanternRedPoint()) {
    const { level } = App.lotusLantern;
    game.tap(popup.upBtn);
    await game.until(() => App.lotusLantern.level === level + 1, 'the next level');
  }
  // Holds as long as level n asks for rebirth n in the templates.
  expect(App.lotusLantern.level).toBe(standing.rebirth());
});

it('tells of each level whether it burns, could burn, or has to wait', async () => {
  const tell = (level?: number) => game.receive(Incoming.LotusLanternMsgProxy.message1239, { 1: level });
  const rebirth = standing.rebirth();
  tell(2);
  const row = new LotusLanternItem();
  game.stage.addChild(row);
  const stateOf = async (level?: number) => {
    row.data = { level, fight: 1 };
    await game.advance(100);
    return row.skinState;
  };
  // The lantern stands at 2 here. The third case needs a rebirth above 2, since level 2 itself
  // would read as lit.
  expect([await stateOf(), await stateOf(2), await stateOf(rebirth), await stateOf(rebirth + 1)]).toEqual([
    ...['lit', 'lit', 'ready', 'closed'],
  ]);
  // Without a level the message changes none.
  tell();
  expect(App.lotusLantern.level).toBe(2);
  row.dispose();
});
