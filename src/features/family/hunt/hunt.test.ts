/*
 * Tests the hunt from single rules, such as the number of a theme, up to a whole ride through the
 * screens of a started game. Each test starts a game of its own, with startAs setting the day,
 * chapter and family it needs; two let a friend join that family. Time is not waited for: advance
 * lets the game run on, and moveBy jumps its clock to a chosen second.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Button } from '#engine';
import type { MapRoom } from '#server/core/mapRoom';
import { attributesOf } from '#server/core/records';
import { enterRoom, roomOf } from '#server/core/rooms';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { admit, familyOf } from '../state/sample/families.ts';
import { FamilyDeadView } from './FamilyDeadView.ts';
import { FamilyObiterRank } from './FamilyObiterRank.ts';
import { FamiyThemePopui } from './FamiyThemePopui.ts';
import { goHunting } from './rules.ts';
import { HUNT_FRAME, HUNT_MAP_ID } from './scene.ts';

let game: TestGame;
// Spies set by one test, such as the fixed serverTime, must not reach into the next.
beforeEach(() => vi.restoreAllMocks());

// The number is the place in the manager's list plus one. 47 stands first and gives 1, 124 stands
// fourth and gives 4; 48 is not in it, so -1 plus 1 gives 0 and the popup has no name to show.
it.each([
  [47, 1, 'Pet Theme'],
  [124, 4, 'Hero Theme'],
  [48, 0, ''],
])('theme %i is number %i', async (familyhunt_theme, theme, name) => {
  game = await startGame();
  Object.assign(App.family.info, { familyhunt_theme });
  expect(App.familyHunter.damageTheme).toBe(theme);
  const popup = App.ui.popup(null, FamiyThemePopui, null, theme);
  await game.advance(100);
  expect([popup.skillName.text, popup.currLab.text]).toEqual([name, 'Current Effect']);
  // After the last theme the first one comes again.
  if (theme === 4) expect(popup.nextAttrLab.text).toBe('Pet damage 500%, all other 50%');
});

it('is open from the first second of its hours to the last one', async () => {
  game = await startGame();
  const { start, end } = App.familyHunter.hours!;
  const at = (now: number) => {
    vi.spyOn(App.clock, 'serverTime', 'get').mockReturnValue(now);
    return [App.familyHunter.checkIsOpen(), App.familyHunter.getEndSecond()];
  };
  // Both edges are tried to the millisecond. 90,900 ms before the end are 90.9 seconds, rounded
  // down to 90. At the end itself the hunt is still open with 0 seconds left, so the seconds alone
  // cannot tell open from closed.
  expect([start - 1, start, end - 90_900, end, end + 1].map(at)).toEqual([
    [false, 0],
    [true, 3600],
    [true, 90],
    [true, 0],
    [false, 0],
  ]);
});

it('calls from the hub for as long as it lasts, on each day', async () => {
  game = await startGame({ startAs: { day: 12, chapter: 60, family: 10 } });
  await game.open(UIConst.FAMILY);
  const { clock } = game.player.game;
  // Jumps to a second of the day's clock, lets three more pass so that events and timers can act,
  // and then tells whether the button in the hub carries an icon.
  const calls = async (second: number) => {
    game.player.game.moveBy(1000 * (second - clock.second()));
    await game.advance(3000);
    return !!(game.part('familyMap') as Button).icon;
  };
  for (const day of [1, 2]) {
    const today = clock.today() + (day > 1 ? DAY_SECONDS : 0);
    // The second day is entered at its very beginning before the hours are read, since hours gives
    // those of the current day.
    if (day > 1) await calls(today);
    const { start, end } = App.familyHunter.hours!;
    // With the three seconds that calls adds, these are looked at 2 seconds before the start, 3
    // after it, 2 before the end and 3 after it; hence dark, lit, lit, dark.
    const seconds = [start / 1000 - 5, start / 1000, end / 1000 - 5, end / 1000];
    const lit: boolean[] = [];
    for (const second of seconds) lit.push(await calls(second));
    expect(lit).toEqual([false, true, true, false]);
  }
});

it('fills the ranking with vacant places', async () => {
  game = await startGame();
  const popup = App.ui.popup(null, FamilyObiterRank);
  await game.advance(100);
  // The answer names one family and has no myRank, so 19 of the 20 rows are vacant and the score
  // comes with the sentence for the unranked.
  game.receive(1098, { myScore: 5, rank: [{ key: '7', familyName: 'Plum Gate', score: 90 }] });
  await game.advance(100);
  expect([popup.rankList.dataProvider?.length, popup.myRankLab.text, popup.myScoreLab.text]).toEqual([
    20,
    'My rank: --',
    'Not ranked. Score: 5',
  ]);
});

it('sells a way back only to those who can pay', async () => {
  game = await startGame();
  // Too little for the price, so the tap has to end in the tip, with nothing sent.
  App.playerVo.fjade = 3;
  const tips = vi.spyOn(App.msgtip, 'show');
  const view = new FamilyDeadView();
  view.show({ until: App.clock.serverSecond + 10, revive: () => {} });
  await game.advance(100);
  game.tap(view.revivieBtn);
  expect([String(tips.mock.calls[0]?.[0]), game.sent]).toEqual(['Not enough Jade', []]);
});

it('rides out, brings goods for each beast, and comes back to its camp', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60, family: 1, hunt: 1 } as never });
  await game.advance(1500);
  await game.open(HUNT_FRAME);
  await game.advance(300);
  expect([App.familyHunter.checkIsOpen(), App.familyHunter.damageTheme > 0]).toEqual([true, true]);
  await game.press('huntBtn');
  await game.until(() => App.scene.mapId === HUNT_MAP_ID, 'the hunt');
  // Gives the ride up to 300 seconds of game time and stops as soon as confirmBtn is there. That
  // button belongs to the popup with the rewards, which the observer opens only if goods were
  // brought.
  for (let i = 0; i < 300 && !findPart(game.stage, 'confirmBtn'); i++) await game.advance(1000);
  const { rewardData } = App.familyHunter;
  expect(rewardData.find(({ tid }) => tid === StaticData.TID_GOLD_ID)?.count).toBeGreaterThan(1000);
  await game.press('confirmBtn');
  // Closing the popup runs the callback that leads home. The camp has up to 15 seconds to come
  // back.
  for (let i = 0; i < 30 && !App.ui.getUIById(HUNT_FRAME); i++) await game.advance(500);
  // Until the screen stands.
  await game.advance(1500);
  await game.press('rankBtn');
  const { myRank, myScore } = App.familyHunter.rankData;
  expect([myRank! > 0, myScore! > 0]).toEqual([true, true]);
});

it('lists also the beasts that others have felled before, and sees them return', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60, family: 1, hunt: 1 } as never });
  const friend = await game.friend({ family: 0 });
  admit(game.player, familyOf(game.player)!, friend.player.id);
  // The friend has to be on the map first: the beast must be dead before the player arrives and
  // can have seen it alive.
  friend.send(Outgoing.MapMsgProxy.mapEnter, HUNT_MAP_ID, 0, 0);
  const room = roomOf(friend.player) as MapRoom;
  const [first] = Reflect.get(room, 'foes') as { id: number; attr: { lefthp: number } }[];
  // A blow of exactly the life that is left fells it.
  room.hit(friend.player, first.id, 1, first.attr.lefthp);
  goHunting();
  await game.until(() => App.scene.mapId === HUNT_MAP_ID, 'the hunt');
  await game.advance(2000);
  await game.press('bossBtn');
  const life = () => game.textOf('itemGroup.0.progressLab');
  expect([game.textOf('itemGroup.0.nameLab'), life()]).toEqual(['Bristleback', 'Dead']);
  // Ends as soon as the label no longer says Dead, after 30 seconds at the latest.
  for (let second = 0; second < 30 && life() === 'Dead'; second++) await game.advance(1000);
  expect(life()).toContain('%');
});

it('is as hard for each, whoever of the family rides out first', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 24, family: 1, hunt: 1 } as never });
  const friend = await game.friend({ family: 0, chapter: 200 });
  admit(game.player, familyOf(game.player)!, friend.player.id);
  // The order counts: the friend from chapter 200 enters before the player from chapter 24. Each
  // strikes the first beast with their own atkmax, and the share of its full life that is lost is
  // compared. If the friend takes 4 percent, the player must take more than 2.
  const shares = [friend.player, game.player].map((player) => {
    const room = enterRoom(player, HUNT_MAP_ID, 5, 5) as MapRoom;
    const [first] = Reflect.get(room, 'foes') as { id: number; attr: { lefthp: number; maxhp: number } }[];
    const before = first.attr.lefthp;
    room.hit(player, first.id, 1, attributesOf(player).atkmax);
    return (before - first.attr.lefthp) / first.attr.maxhp;
  });
  expect(shares[1] / shares[0]).toBeGreaterThan(0.5);
});

it('begins the ranking anew with the week, also while somebody reads it', async () => {
  game = await startGame({ startAs: { day: 7, chapter: 60, family: 1 } });
  App.ui.popup(null, FamilyObiterRank);
  await game.advance(300);
  const before = App.familyHunter.rankData.myScore;
  const { clock } = game.player.game;
  // Stops one second before midnight: at 10:00 that is a jump of 50,399 seconds. The five seconds
  // that follow cross into day 8 with the popup still open, so the score of 0 must arrive without
  // anyone opening it again.
  game.player.game.moveBy(1000 * (clock.today() + 86_400 - clock.second() - 1));
  await game.advance(5000);
  expect([before! > 0, game.player.day, App.familyHunter.rankData.myScore]).toEqual([true, 8, 0]);
});
