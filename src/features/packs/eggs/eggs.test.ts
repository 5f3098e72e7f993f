/*
 * Plays the eggs, the triggered boxes and the merge gifts against a started game with its server
 * side. The first three tests share one game and depend on their order: the mail test needs the
 * hen that the first one has hatched. The last test starts a game of its own and puts it in the
 * shared variable.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { BagStatus } from '#activities/records';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { endRuns } from '#server/core/activityBook';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { startGame, type TestGame } from '#test/startGame';
import { mascots } from './activities.ts';
import { boxesNow } from './triggers.ts';
import world from './world.ts';

const JADE = StaticData.TID_JADE_ID;

let game: TestGame;
beforeAll(async () => {
  // Day 9 is the first day of a run both for the basket and for the victor's box.
  game = await startGame({ startAs: { day: 9, chapter: 60 } });
});

it('hatches a mascot for the first small egg, and the next one comes with its own', async () => {
  // A function, so that each check reads the record as it is at that moment.
  const bags = () => App.funny.mascotBuyVo?.bagList ?? [];
  await game.open(UIConst.PACKS, mascots.type);
  await game.advance(300);
  // An egg that nobody can open shows what is in it.
  await game.press('eggList.0');
  await game.press('getBtn');
  // Hidden items are not found: stage 2 stays away until the hen has hatched.
  expect([game.part('eggList.1'), game.part('stageList.1')]).toEqual([undefined, undefined]);
  // The first pack of a row is the free one, and the hen needs just one broken egg.
  await game.press('stageList.0.packList.0.buyBtn');
  await game.until(() => bags()[0].status === BagStatus.CLAIMABLE, 'a crack in the egg');
  await game.press('eggList.0');
  await game.until(() => bags()[0].status === BagStatus.DONE, 'the hen');
  // Growing takes 1000 ms, so both parts have their full size after this.
  await game.advance(2000);
  expect(App.funny.mascotBuyVo?.actData.p1).toBe(1);
  expect([game.part('eggList.1')?.width, game.part('stageList.1')?.height]).toEqual([84, 148]);
  // With p1 at 1, stages up to 2 show; the third egg still waits.
  expect(game.part('eggList.2')).toBeUndefined();
  App.ui.closeAll();
});

it('has a mascot hatch by mail for whoever has broken enough eggs', async () => {
  const { bagList, endTime } = App.funny.mascotBuyVo ?? { bagList: [], endTime: 0 };
  // One more small egg makes two broken ones, as many as the owl needs. It is left unclaimed on
  // purpose for the mail.
  FunnyMsgProxy.sendReceiveReward(bagList.filter(({ status }) => status === BagStatus.CLAIMABLE)[0].id);
  await game.advance(500);
  // A minute past the end, the run counts as over.
  vi.spyOn(game.world.game.clock, 'second').mockReturnValue(endTime + 60);
  // Ending the runs twice must still give a single mail.
  for (let day = 0; day < 2; day++) endRuns(game.player, world.activities);
  vi.restoreAllMocks();
  const mails = mailBook(game.player).mails.filter(({ title }) => title === LEFT.title);
  // The owl. The hen has hatched already.
  expect(mails.map(({ goods }) => goods.length)).toEqual([3]);
});

it('offers a box for a while once a deed has triggered it, also past midnight', async () => {
  const { clock } = game.world.game;
  // Moves the clock to half an hour before midnight, so the two hours of the box reach into the
  // next day, until about half past one.
  game.world.game.moveBy(1000 * (clock.today() + 86_400 - 1800 - clock.second()));
  await game.advance(500);
  expect(boxesNow()).toEqual([]);
  deed(game.player, Deed.CHAPTER_BOSS);
  await game.until(() => boxesNow().length, 'a box');
  const frame = await game.open('TriggerBoxFrame', 0);
  await game.advance(300);
  expect(game.textOf('boxList.0.nameLab')).toBe("The Victor's Box");
  // It lasts as long as it says, and whoever looks at it then sees it go.
  const left: [boxes: number, isSeen: boolean][] = [];
  // After one hour the box is still there. After the second its 7200 seconds are over, and the
  // open frame must have closed itself.
  for (let hour = 0; hour < 2; hour++) {
    game.world.game.moveBy(3_600_000);
    await game.advance(1500);
    left.push([boxesNow().length, !!frame.stage]);
  }
  expect(left).toEqual([
    [1, true],
    [0, false],
  ]);
});

it('gives merge gifts for jade that comes back the next day, each once', async () => {
  game = await startGame({ startAs: { day: 27, chapter: 60 } });
  await game.hold(JADE, 700);
  await game.open(UIConst.MERGE_AREA);
  await game.advance(300);
  await game.press('tierList.1');
  await game.press('actBtn');
  await game.until(() => App.funny.mergeAreaFreeGiftInfo === 2, 'the second gift');
  // Of the 700 jade 500 are spent, which leaves 200.
  expect([held(game.player, JADE), RedPointUtils.checkMergeAreaFreeGift()]).toEqual([200, true]);
  const before = mailBook(game.player).mails.length;
  // The loop variable hides the imported world here; each one is a handler for the change of day.
  for (const world of game.world.game.contributions('newDay')) world(game.player);
  // Only mails that came after the change of day count.
  const sent = mailBook(game.player)
    .mails.slice(before)
    .flatMap(({ goods }) => goods);
  expect(sent).toContainEqual({ tid: JADE, count: 500 });
});
