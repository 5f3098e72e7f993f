/*
 * Plays the area in a started game: the conditions for entering, the challenge of its holder, the
 * red bag and the news for others. The tests press parts by name, send wishes through
 * HarmonyMsgProxy or feed in answers with game.receive, and then look at what is on the stage. All
 * of them share the variable game, which play replaces, so play has to come first.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { WORD } from '#core/common/word';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { DAY_SECONDS } from '#core/time/dayStart';
import { findPart } from '#test/eyes';
import type { Friend } from '#test/Friend';
import { startGame, type TestGame } from '#test/startGame';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { AreaOp, BAG_GOLD } from './areas.ts';
import { isAreaDue } from './dots.ts';

let game: TestGame;
/**
 * Returns the names that were found, in the order asked, so a failed expectation tells which part
 * was missing or too many.
 */
const shown = (...parts: string[]) => parts.filter((part) => findPart(game.stage, part));

async function play(start: object): Promise<void> {
  // The cast lets the tests hand over plain objects as their start.
  game = await startGame({ startAs: start as never });
  await game.open(UIConst.DARK_SHADOW);
  await game.advance(500);
}

/** The red bag of the day waits for whoever enters. */
async function openBag(): Promise<void> {
  // Waits for the button itself instead of a fixed time, as the bag comes up on its own after
  // entering.
  await game.until(() => !!findPart(game.stage, 'openBtn'), 'the red bag');
  await game.press('openBtn');
}

// Undoes the spies on Math.random and App.harmony, which would otherwise reach into the next test.
beforeEach(() => vi.restoreAllMocks());

it('says what the area asks for, and shows its parts to whoever has entered', async () => {
  await play({ chapter: 60, day: 5 });
  // Below the conditions the page names them and offers no way in; with chapter 100 and day 31 the
  // button is there.
  expect(shown('condLab1', 'enterBtn', 'areaList', 'challengeBtn')).toEqual(['condLab1']);
  expect(isAreaDue()).toBe(false);
  await play({ chapter: 100, day: 31 });
  expect(shown('enterBtn', 'areaList')).toEqual(['enterBtn']);
  expect(isAreaDue()).toBe(true);
  await game.press('enterBtn');
  expect(shown('enterBtn', 'areaList', 'challengeBtn')).toEqual(['areaList', 'challengeBtn']);
  // The method is passed on its own, so map needs App.harmony as second argument to serve as its
  // this.
  expect([2, 4].map(App.harmony.checkIsActive, App.harmony)).toEqual([false, false]);
  // Rows count from 0, so areaList.1 is the second part, whose type is 2. The tap itself makes it
  // active, as it tells the server of the visit.
  await game.press('areaList.1');
  expect(App.harmony.checkIsActive(2)).toBe(true);
});

it('gives the area to whoever beats its holder, and lets others wait for their next try', async () => {
  await play({ chapter: 300, day: 31 });
  await game.press('enterBtn');
  await openBag();
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  game.receive(30007, { kingInfo: { uid: 3, name: 'Bai Feng', cap: 5 }, nextChallengeTime: 0 });
  await game.press('challengeBtn');
  // Longer than the 900 milliseconds after which the battle frame names the result.
  await game.advance(1500);
  expect(findPart(game.stage, 'resultLab')).toBeDefined();
  const { uid } = App.playerVo;
  // The test takes either outcome and derives from it what must be on view afterwards.
  const holds = String(App.harmony.dsaInfo.kingInfo?.uid) === String(uid);
  await game.press('confirmBtn');
  // The holder has nobody to challenge; whoever has lost waits for a minute.
  expect(shown('challengeBtn', 'cdLab')).toEqual(holds ? [] : ['cdLab']);
  game.receive(30007, {
    kingInfo: { uid: 3, name: 'Bai Feng', cap: 5 },
    nextChallengeTime: App.clock.serverSecond - 60,
  });
  // The pause of a minute is just over, yet the clock still runs for the seconds of grace that the
  // view adds. Half a second in it is on view, and 4.5 seconds later the button has taken its
  // place.
  await game.advance(500);
  expect(shown('challengeBtn', 'cdLab')).toEqual(['cdLab']);
  await game.advance(4500);
  expect(shown('challengeBtn', 'cdLab')).toEqual(['challengeBtn']);
  // Nobody is led to a challenge that he has no entry for, or that he would lose.
  vi.spyOn(App.harmony, 'opTypeDir', 'get').mockReturnValue({});
  // The two answers differ in cap alone, so the change from true to false comes from the holder's
  // power.
  const isDue = [1, 10 ** 12].map((cap) => {
    game.receive(30007, { offline: 0, kingInfo: { uid: 3, name: 'Bai Feng', cap } });
    return isAreaDue();
  });
  expect(isDue).toEqual([true, false]);
  // Without entries there is neither a button nor, with no wait left, a clock.
  game.receive(30007, { count: 0, nextChallengeTime: 0 });
  await game.advance(100);
  expect(shown('challengeBtn', 'cdLab')).toEqual([]);
});

it('shares the red bag of its holder once a day, also with whoever enters while it flies', async () => {
  await play({ chapter: 100, day: 31 });
  // A function, so that each check reads the present amount; before keeps the amount from the
  // start.
  const point = () => App.playerVo.point;
  const before = point();
  await game.press('enterBtn');
  await openBag();
  await game.advance(500);
  expect([point() - before, Number(App.harmony.dsaInfo.isGet)]).toEqual([BAG_GOLD, 1]);
  // Asks past the popup for a second opening on the same day, which must pay nothing more.
  HarmonyMsgProxy.reqDarkShadowInfo(AreaOp.OPEN_BAG);
  await game.advance(500);
  expect(point() - before).toBe(BAG_GOLD);
  // What was shown beside the way in is there, once, too.
  await game.press('claimBtn');
  // Entering a second time must not bring the claim back.
  HarmonyMsgProxy.reqDarkShadowInfo(AreaOp.ENTER);
  await game.advance(300);
  expect(shown('claimBtn')).toEqual([]);
});

it('offers the red bag also to whoever is there as its hours begin', async () => {
  await play({ chapter: 100, day: 31 });
  const [from] = parseNotation(TemplateManager.getConfigValue(ConfigConst.HARMONY_SHOW_RED_BAG), 'numbers');
  // Seconds until 20 before the hours begin, carried over midnight if need be. With a start at
  // 72000 and the time at 75600, 72000 - 20 - 75600 + 86400 gives 82780; without the added day the
  // result would be negative.
  const wait = (from - 20 - DateUtil.getTodaySecond() + DAY_SECONDS) % DAY_SECONDS;
  game.world.game.moveBy(1000 * wait);
  await game.advance(5000);
  await game.press('enterBtn');
  expect(game.part('openBtn')).toBeUndefined();
  // Together with the 5 seconds before, this passes the start of the hours, which lay 20 seconds
  // ahead.
  await game.advance(20_000);
  // Whoever has no time for it now finds it where it comes from.
  await game.press('closeBtn');
  expect(game.part('openBtn')).toBeUndefined();
  App.ui.closeAll();
  // A bag that was closed is offered again when the area is opened anew.
  await game.open('DarkShadowAreaView');
  await openBag();
});

it('tells everybody at once who has taken the area', async () => {
  await play({ chapter: 100, day: 31 });
  const friend = await game.friend({ chapter: 300 });
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  const take = (one: Friend) => {
    // The order matters: a friend enters the area before challenging for it.
    for (const op of [AreaOp.ENTER, AreaOp.CHALLENGE]) one.does(() => HarmonyMsgProxy.reqDarkShadowInfo(op));
  };
  take(friend);
  await game.advance(300);
  // The page was open all the time and nothing was pressed on it, so the new name has come from
  // the server's news alone.
  expect(game.textOf('sceneView.nameLab')).toBe(friend.player.name);
  take(await game.friend({ chapter: 900 }, 'Reed'));
  // The first friend has lost the area to the second and is told so, with the name of the new
  // holder.
  expect(friend.told(WORD)).toEqual(['dsa_taken', 'Reed']);
  // The red bag of the day flies on.
  await game.press('enterBtn');
  await openBag();
});
