/*
 * Plays the trial on a test game in which client and server run together: taps and `receive` drive
 * the client, while `game.player`, `held`, `cards` and `enterRoom` look at or change the server's
 * side. Most tests start through `play`, which opens the trial's tab, then tap the button and step
 * time until the scene's map is `teamMap`. What a run costs and brings is read back from
 * `App.campaign`, which the server's messages fill. The waiting loops are bounded, so a run that
 * gets stuck ends in a failed expectation.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { held } from '#server/core/bag';
import type { MapRoom } from '#server/core/mapRoom';
import { cards } from '#server/core/records';
import { enterRoom, leaveRoom, roomOf } from '#server/core/rooms';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { Alert } from '#widgets/dialogs/Alert';
import { CopyTab } from '../hub/copyTab.ts';
import { prizesAt } from './rules.ts';
import { teamMap } from './sample.ts';
import { TEAM_COPY } from './scene.ts';
import { TeamCopyMsgProxy } from './TeamCopyMsgProxy.ts';

const { teamNum, teamPass, cpCopyFrequency } = Incoming.TeamCopyMsgProxy;

let game: TestGame;
let tips: string[];

/**
 * Fields in `more` come last in the spread, so `{ chapter: 18 }` replaces chapter 30 and keeps day
 * 5.
 */
async function play(more: object = {}): Promise<void> {
  game = await startGame({ startAs: { chapter: 30, day: 5, ...more } as never });
  tips = [];
  // The replacement collects the texts in `tips`, so no tip is drawn. `restoreAllMocks` takes it
  // off again before the next test.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open(UIConst.CAMPAIGN, CopyTab.TEAM_COPY);
  await game.advance(300);
}

const left = () => App.campaign.getNumByType(TEAM_COPY);

beforeEach(() => vi.restoreAllMocks());

it('finds company, fights wave after wave, and comes back with what it brought', async () => {
  await play();
  const former = Number(App.campaign.ymgRecord);
  game.tap('enterBtn');
  // Up to 100 steps of 200 ms give the team 20 seconds to fill; once full it still waits a second
  // before it starts.
  for (let i = 0; i < 100 && App.scene.mapId !== teamMap; i++) await game.advance(200);
  expect(App.scene.mapId).toBe(teamMap);
  const waves = new Set<string>();
  let best: string | undefined;
  // At most 1500 steps of 500 ms, or 750 seconds of game time; the loop ends sooner when the scene
  // leaves the map.
  for (let i = 0; i < 1500 && App.scene.mapId === teamMap; i++) {
    await game.advance(500);
    const pass = findPart(game.stage, 'passLab') as { text?: string } | undefined;
    if (pass?.text) waves.add(pass.text);
    const mvp = findPart(game.stage, 'mvpLab') as { text?: string } | undefined;
    // `??=` holds on to the first name seen, as the label is gone again once the result is
    // confirmed.
    best ??= mvp?.text;
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  const hub = await game.until(() => App.ui.getUIById(UIConst.CAMPAIGN), 'the trials to open again');
  expect((hub as unknown as TabFrame).tabIndex).toBe(CopyTab.TEAM_COPY);
  expect(waves.size).toBeGreaterThan(2);
  expect(best).toMatch(/^Best of all: ./);
  // One of two tries is used up. The record moves only upwards, so a run shorter than the former
  // record leaves that one standing.
  expect([left(), Number(App.campaign.ymgRecord)]).toEqual([
    1,
    Math.max(former, Number(App.campaign.ymgPass)),
  ]);
});

it('names who did most, also when he has fallen and gone before the others', async () => {
  await play();
  const friend = await game.friend({ chapter: 30, day: 5 });
  friend.does(() => TeamCopyMsgProxy.roomEnter(teamMap));
  game.tap('enterBtn');
  for (let i = 0; i < 100 && App.scene.mapId !== teamMap; i++) await game.advance(200);
  // The room turns away whoever has no team on its way, so the friend can enter only after the
  // loop above has seen the team start.
  const room = enterRoom(friend.player, teamMap, 5, 5) as MapRoom;
  expect(roomOf(game.player)).toBe(room);
  // Foes are addressed by map and wave: wave 3 is `10 * teamMap + 3`. The damage is large enough
  // to fell one with a single hit.
  for (let wave = 1; wave <= 10; wave++) room.hit(friend.player, 10 * teamMap + wave, 1, 1e12);
  // The ranking is noted after each wave passed, which keeps the friend's score for the room after
  // he has left.
  leaveRoom(friend.player);
  // The time limit is in seconds and `moveBy` takes milliseconds. Running out of time ends the
  // fight.
  game.world.game.moveBy(StaticData.YMG_TOTAL_TIME * 1000);
  const mvp = () => game.part('mvpLab') && game.textOf('mvpLab');
  for (let i = 0; i < 20 && !mvp(); i++) await game.advance(500);
  expect(mvp()).toBe(`Best of all: ${friend.player.name}`);
});

it('calls foes for the weakest, whoever fells the last ones', async () => {
  await play({ chapter: 18 });
  const friend = await game.friend({ chapter: 300 });
  friend.does(() => TeamCopyMsgProxy.roomEnter(teamMap));
  game.tap('enterBtn');
  for (let i = 0; i < 100 && App.scene.mapId !== teamMap; i++) await game.advance(200);
  const room = enterRoom(friend.player, teamMap, 5, 5) as MapRoom;
  // Four waves felled bring up the fifth. With 18 as the lowest chapter its strength is max(1, 18
  // - 12) + 4 * 4 = 22; counted from chapter 300 it would be 304, and the player would soon fall.
  for (let wave = 1; wave <= 4; wave++) room.hit(friend.player, 10 * teamMap + wave, 1, 1e12);
  await game.advance(8000);
  expect(room.isFighting(game.player)).toBe(true);
});

it('begins to look for company anew on a new page', async () => {
  await play();
  await game.press('enterBtn');
  // Logging in outside a room takes the player out of his team, so half a minute later he is still
  // not on the map and has to ask again.
  game = await startGame({ reload: game });
  await game.advance(30_000);
  await game.open(UIConst.CAMPAIGN, CopyTab.TEAM_COPY);
  await game.advance(300);
  game.tap('enterBtn');
  for (let i = 0; i < 100 && App.scene.mapId !== teamMap; i++) await game.advance(200);
  expect(App.scene.mapId).toBe(teamMap);
});

it('leaves whoever goes in the middle what his waves are worth', async () => {
  await play();
  game.tap('enterBtn');
  for (let i = 0; i < 100 && App.scene.mapId !== teamMap; i++) await game.advance(200);
  // A player who leaves is paid only from wave 2 on, so the test waits for that wave before it
  // goes.
  for (let i = 0; i < 200 && Number(App.campaign.ymgPass) < 2; i++) await game.advance(500);
  // Counted without doubling and before leaving, this tells which items to look for. The check
  // below asks just for more of each, so a further wave or a doubled prize does no harm.
  const prizes = prizesAt(Number(App.campaign.ymgPass), false);
  const owned = () => prizes.map(({ tid }) => held(game.player!, tid));
  const before = owned();
  game.tap('exitLab.parent');
  game.tap('yesBtn');
  for (let i = 0; i < 100 && App.scene.mapId === teamMap; i++) await game.advance(200);
  expect(owned().every((count, index) => count > before[index])).toBe(true);
  // Going early uses up a try just as a finished fight does.
  expect(left()).toBe(1);
});

it('sells tries for more each time, and none to those who have all', async () => {
  await play({ vip: 3 });
  game.tap('triesView.addBtn');
  expect(Alert.instance.parent).toBeNull();
  // This changes the client's count alone; with no try left, the same button now opens the
  // purchase dialog.
  game.receive(teamNum, [{ [TEAM_COPY]: 0 }]);
  game.tap('triesView.addBtn');
  expect(Alert.instance.parent).not.toBeNull();
});

it('sweeps for owners of the silver card alone', async () => {
  await play();
  // Only the client believes in the card here, so the request goes out and the server turns it
  // down: both tries remain. Changing the server's record below lets the same tap succeed.
  game.receive(Incoming.SupremeMsgProxy.supremeCardUpdate, { o1: true });
  game.tap('sweepBtn');
  await game.advance(1500);
  expect(left()).toBe(2);
  cards.change(game.player!, { o1: true });
  game.tap('sweepBtn');
  await game.until(() => left() === 1, 'the sweep');
});

it('takes counts as they come, and leaves out what makes no sense', async () => {
  game = await startGame();
  const { campaign } = App;
  // Entries of the list are merged one by one: `ctl` goes to the record instead of the counts, and
  // null is passed over. The next message overwrites `22` and leaves `hbc` as it was.
  game.receive(teamNum, [{ 22: 2, ctl: 7 }, null, { hbc: 1 }]);
  game.receive(teamNum, [{ 22: 1 }]);
  expect([campaign.numDict, campaign.ymgRecord]).toEqual([{ 22: 1, hbc: 1 }, 7]);
  campaign.purchaseCp = 3;
  // A negative `canBuy` is ignored, so the 3 set before stays, while `canChallenge` from the same
  // message is taken.
  game.receive(cpCopyFrequency, { canChallenge: 2, canBuy: -1 });
  expect([campaign.cpCopyfrequency, campaign.purchaseCp]).toEqual([2, 3]);
  game.receive(teamPass, { le: 4 });
  expect(campaign.ymgPass).toBe(4);
});
