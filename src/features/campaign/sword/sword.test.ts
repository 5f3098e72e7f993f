/*
 * Plays the tower through the real interface against the game's own server: taps go in, and the
 * shared record, the tips and the sent messages are checked. The tests share game and tips, which
 * play sets anew, and move time on by hand with game.advance. The last two tables check plain
 * numbers, the spoils by floors and the floor of the next great reward.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { roomOf } from '#server/core/rooms';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { Alert } from '#widgets/dialogs/Alert';
import { CopyTab } from '../hub/copyTab.ts';
import { wipeCount } from './rules.ts';

let game: TestGame;
let tips: string[];

/**
 * Chapter 60 makes floorsBy give 10, so a grown player starts at level 9 with the boxes of floors
 * 1 to 8 opened and that of floor 9 waiting.
 */
async function play(more: object = {}): Promise<void> {
  game = await startGame({ startAs: { chapter: 60, day: 10, ...more } as never });
  tips = [];
  // Tips are collected as text instead of being shown, so that a test can compare them.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open(UIConst.CAMPAIGN, CopyTab.SWORD);
  await game.advance(500);
}

/**
 * Leaves the team popup open with two guests invited; the caller still has to press start.
 */
async function inviteTwo(): Promise<void> {
  game.tap('currView.teamBtn');
  await game.advance(500);
  game.tap('seatList.1.inviteBtn');
  await game.advance(500);
  game.tap('playerList.0.inviteBtn');
  game.tap('playerList.1.inviteBtn');
  await game.advance(300);
}

// Takes back the spies on tips and on maxPass, which would otherwise reach into the next test.
beforeEach(() => vi.restoreAllMocks());

it('gathers a team, counts down, clears the next floor, and opens its box', async () => {
  await play({ family: 0 });
  const info = App.campaign.swordInfo;
  const { level } = info;
  await inviteTwo();
  const start = findPart(game.stage, 'startBtn') as Button;
  expect(start.icon).toBe(StaticData.RED_POINT_PNG);
  game.tap(start);
  // An update that arrives after the start must not give the button its dot back or enable it
  // again.
  game.receive(Incoming.CampaignMsgProxy.swordRaidsInfoUpdate, { moodsName: 'Su Ling' });
  expect([start.icon, start.enabled]).toEqual([null, false]);
  // Waits for the countdown and the change of map, at most 50 steps of 200 ms. The tower's maps
  // have ids above 918,000.
  for (let i = 0; i < 50 && App.scene.mapId < 918_000; i++) await game.advance(200);
  expect(info.server).toBe(2);
  // Ends as soon as the player has left the tower's map, and confirms whatever dialog comes up on
  // the way.
  for (let i = 0; i < 400 && App.scene.mapId > 918_000; i++) {
    await game.advance(500);
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  const hub = await game.until(() => App.ui.getUIById(UIConst.CAMPAIGN), 'the tower to open again');
  await game.advance(1500);
  expect((hub as unknown as TabFrame).tabIndex).toBe(CopyTab.SWORD);
  // One floor more, and one of the three daily challenges used.
  expect([info.level, info.count]).toEqual([level + 1, 2]);
  // The page stays with a box that waits, wherever the next floor lies.
  for (const floor of [level, level + 1]) {
    // From level 9, floor 9 is the third box of its page. Once it is opened the page turns, and
    // floor 10 is the first box of the next.
    game.tap(`currView.boxList.${(floor - 1) % 3}.boxBtn`);
    await game.until(() => info.onekeyInfo[floor], 'the box');
    await game.advance(500);
  }
});

it('takes the team along when the connection is lost while it counts down', async () => {
  await play({ family: 0 });
  App.scene.enterChapter();
  await game.advance(1000);
  await inviteTwo();
  game.tap('startBtn');
  await game.advance(1000);
  // The connection breaks one second into the countdown of three.
  await game.loseConnection(() => game.advance(3000));
  // Still 2, so the reconnection has not charged the invitations twice.
  expect([App.scene.mapId > 918_000, App.campaign.swordInfo.server]).toEqual([true, 2]);
  await game.advance(4000);
  // The player and both companions.
  expect(roomOf(game.player)?.ranking(game.player).list).toHaveLength(3);
});

it('takes along no more than there are invitations for', async () => {
  // Relatives have invitations of their own.
  await play({ family: 0 });
  const info = App.campaign.swordInfo;
  // Leaves a single invitation, so the first guest is taken without a tip and the second is turned
  // down.
  info.server = info.serverInviMaxCount - 1;
  game.tap('currView.teamBtn');
  await game.advance(500);
  game.tap('seatList.1.inviteBtn');
  await game.advance(500);
  game.tap('playerList.0.inviteBtn');
  expect(tips).toEqual([]);
  game.tap('playerList.1.inviteBtn');
  expect(tips).toEqual([Language.getString('sword34')]);
});

it('clears out once a day, and sells challenges only to those who lack them', async () => {
  await play();
  const info = App.campaign.swordInfo;
  game.tap('currView.addBtn');
  expect(tips.at(-1)).toMatch(/already full/);
  game.tap('currView.wipeBtn');
  await game.advance(300);
  game.tap('wipeBtn');
  await game.until(() => info.mop === 1, 'the spoils');
  // The same rule drives the dot, so it has to go out with the spoils.
  expect(RedPointUtils.checkSwordWipe()).toBe(false);
});

it('asks to buy when no challenge is left', async () => {
  await play();
  // Changes the client's copy alone; the test looks at the request that is sent, not at what the
  // server makes of it.
  App.campaign.swordInfo.count = 0;
  game.tap('currView.teamBtn');
  game.tap(Alert.instance.yesBtn);
  expect(game.sent.at(-1)).toEqual([Outgoing.CampaignMsgProxy.buySwordCount]);
});

it.each([
  [0, 0],
  [10, 50],
  [15, 60],
])('clears out %i floors for %i pieces', (level, count) => {
  // For 15 floors, ten bring 5 each and the other five bring 2 each: 50 + 10.
  expect(wipeCount(level)).toBe(count);
});

it.each([
  [7, 10],
  [10, 10],
  [0, 5],
])('after the great reward of floor %i the next one waits on floor %i', async (stage, next) => {
  // Takes over the game of the earlier tests, or starts one when this table runs by itself.
  game ??= await startGame();
  TemplateManager.setConfigValue('SWORD_STAGE', '5,1|10,2|20,3');
  // With 15 floors the reward on floor 20 is out of reach, so after taking that of floor 10 the
  // answer stays 10.
  vi.spyOn(App.campaign.swordInfo, 'maxPass', 'get').mockReturnValue(15);
  App.campaign.swordInfo.stage = stage;
  expect(App.campaign.swordInfo.getBigRewardNum()).toBe(next);
});
