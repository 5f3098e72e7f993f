import { expect, it } from 'vitest';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { startGame } from '#test/startGame';

it('leaps from ledge to ledge, to the present that lies there', async () => {
  const game = await startGame({ startAs: { day: 15, chapter: 60 } });
  await game.open(UIConst.FIVEBLESS, 1);
  await game.until(() => game.part('leapBtn'), 'the waterfall');
  const record = () => App.funny.fiveFishVo;
  expect([record()?.p1, record()?.p2, RedPointUtils.checkFiveFishRedPoint()]).toEqual([0, 3, true]);
  await game.press('leapBtn');
  await game.until(() => Number(record()?.p1) > 0, 'the first ledge');
  expect([record()?.p2, record()?.bagList[1].status]).toEqual([2, BagStatus.CLAIMABLE]);
  // The highest ledge comes first.
  await game.press('ledgeList.6.giftBtn');
  await game.until(() => record()?.bagList[1].status === BagStatus.DONE, 'the present');
  for (const left of [1, 0]) {
    await game.press('leapBtn');
    await game.until(() => record()?.p2 === left, 'a leap');
  }
  await game.press('leapBtn');
  expect(game.sent).toEqual([]);
});
