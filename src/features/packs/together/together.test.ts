/*
 * Plays the shared feast through a running game: bringing something, claiming a dish, a basket
 * that is sold out, and the mail at the end of a run. The first three tests share the one game
 * from `beforeAll` and build on each other, so their order matters: the mail test counts on the
 * first dish having been claimed in the first test. The last test starts a game of its own and
 * leaves that one in `game`.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { BagStatus } from '#activities/records';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { endRuns } from '#server/core/activityBook';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import type { ActivePackageView } from './ActivePackageView.ts';
import type { AllTogetherFrame } from './AllTogetherFrame.ts';
import { isOpen, isTakeable, togetherGift } from './activities.ts';
import world from './world.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60 } });
});

/**
 * Looked up again at each call, so the tests read the record that stands in `App.funny` at that
 * moment.
 */
const table = () => App.funny.allTogetherGift[0];

it('serves a dish to everybody once all have brought enough, and each of them once', async () => {
  const brought = () => table().bagList[0].totalFinish;
  const before = brought();
  expect(before).toBeGreaterThan(0);
  deed(game.player, Deed.CHARGE, 100);
  await game.open('AllTogetherFrame');
  await game.advance(4000);
  // The common sum also holds what the neighbours bring, hence at least 100 more; the player's own
  // share is exactly the 100 of the deed.
  expect([brought() >= before + 100, table().bagList[0].haveFinish]).toEqual([true, 100]);

  const [first] = table().bagList;
  const closed = table().bagList.at(-1);
  expect([isTakeable(first), closed && isOpen(closed)]).toEqual([true, false]);
  const stones = held(game.player, StaticData.TID_GOODS_2);
  await game.press('bagList.0.actionBtn');
  await game.advance(500);
  expect([first.status, isTakeable(first)]).toEqual([BagStatus.DONE, false]);
  // 15 is the count that the dish opening at 300 gives in world.ts.
  expect(held(game.player, StaticData.TID_GOODS_2)).toBe(stones + 15);
  await game.press('closeBtn');
});

it('puts baskets that are sold out behind the others', async () => {
  const frame = await game.open<AllTogetherFrame>('AllTogetherFrame', 2);
  await game.advance(500);
  const { record } = frame.currView as ActivePackageView;
  const [first] = record?.bagList ?? [];
  // Taking the full `totalGet` makes the basket sold out. `toBe` below compares identity, so the
  // update has to change and move the same object, not put a copy in its place.
  game.receive(Incoming.FunnyMsgProxy.funnyUserUpdate, {
    [record?.id ?? 0]: { bags: { [first.id]: { haveGet: first.totalGet, status: 2 } } },
  });
  expect(record?.bagList.at(-1)).toBe(first);
});

it('sends by mail what was served and not fetched, once', () => {
  const { endTime } = table();
  vi.spyOn(game.world.game.clock, 'second').mockReturnValue(endTime + 60);
  // The second pass must not send the same goods again.
  for (let day = 0; day < 2; day++) endRuns(game.player, world.activities);
  const goods = mailBook(game.player)
    .mails.filter(({ title }) => title === LEFT.title)
    .flatMap((mail) => mail.goods);
  expect(goods.map(({ tid }) => tid)).toContain(StaticData.TID_STAR_1);
  // The tea has been drunk.
  expect(goods).not.toContainEqual({ tid: StaticData.TID_GOODS_2, count: 15 });
  // The six dishes give goods of six different `tid`s, so a repeated one would mean a second mail.
  expect(new Set(goods.map(({ tid }) => tid)).size).toBe(goods.length);
});

it('takes how far everybody is from the bags where the record itself says nothing', async () => {
  game = await startGame();
  // The condition has no sum of its own, so 500 has to come from the bag; 500 against 300 means
  // open.
  const bag = { totalFinish: 500, conditionList: [{ value: 300 }] };
  const { bagList } = await runActivity(game, togetherGift, { bagList: [bag] });
  expect([bagList[0].totalFinish, isOpen(bagList[0])]).toEqual([500, true]);
});
