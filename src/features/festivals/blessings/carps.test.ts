/*
 * Follows the carp up the waterfall, first by the buttons and then by what comes by mail once the
 * festival is over. In the record `p1` is the ledge reached and `p2` the leaps left. `bagList[0]`
 * stands for the leap itself, so the present of ledge 1 is `bagList[1]`.
 */
import { expect, it } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { amountsOf } from '#core/goods/enough';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { Deed, deed } from '#server/core/deed';
import { isLeft } from '#test/leftGoods';
import { startGame } from '#test/startGame';
import { LEDGES } from './sample/goods.ts';

it('leaps from ledge to ledge, to the present that lies there', async () => {
  const game = await startGame({ startAs: { day: 15, chapter: 60 } });
  await game.open(UIConst.FIVEBLESS, 1);
  await game.until(() => game.part('leapBtn'), 'the waterfall');
  const record = () => App.funny.fiveFishVo;
  expect([record()?.p1, record()?.p2, RedPointUtils.checkFiveFishRedPoint()]).toEqual([0, 3, true]);
  await game.press('leapBtn');
  await game.until(() => Number(record()?.p1) > 0, 'the first ledge');
  // The first leap can't slip. It ends on ledge 1 or 2, and either makes the first present
  // claimable.
  expect([record()?.p2, record()?.bagList[1].status]).toEqual([2, BagStatus.CLAIMABLE]);
  // The highest ledge comes first.
  await game.press('ledgeList.6.giftBtn');
  await game.until(() => record()?.bagList[1].status === BagStatus.DONE, 'the present');
  // A slip costs a leap too, so the leaps left are a sure sign where the ledge isn't. Three leaps
  // reach ledge 6 at most, so the top can't stop them.
  for (const left of [1, 0]) {
    await game.press('leapBtn');
    await game.until(() => record()?.p2 === left, 'a leap');
  }
  // With no leap left, the button must not send a request.
  await game.press('leapBtn');
  expect(game.sent).toEqual([]);
});

it('sends the presents of the ledges that a carp has come to', async () => {
  const game = await startGame({ startAs: { day: 16, chapter: 60 } });
  const record = () => App.funny.fiveFishVo;
  FunnyMsgProxy.sendReceiveReward(record()!.bagList[0].id);
  await game.until(() => Number(record()?.p1) > 0, 'the first ledge');
  // No boss was beaten, so the leaps left over from the day's three aren't leapt for the player.
  // The mail holds just the ledges reached: at `p1` 2, the first two entries of `LEDGES`.
  const presents = amountsOf(LEDGES.slice(0, Number(record()?.p1)).join('|'));
  game.world.game.clock.moveBy(DAY_SECONDS * 1000);
  await game.until(() => isLeft(game.player, presents), 'the mail');
});

it('leaps for whoever has won leaps and kept them too long', async () => {
  const game = await startGame({ startAs: { day: 16, chapter: 60 } });
  // Four bosses make a leap, so 200 make 50. At 0.9 ledges a leap on average, that is far more
  // than the seven ledges take.
  deed(game.player, Deed.BOSS, 200);
  game.world.game.clock.moveBy(DAY_SECONDS * 1000);
  await game.until(() => isLeft(game.player, LEDGES.join('|')), 'the mail');
});
