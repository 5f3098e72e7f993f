/*
 * Plays the raids in a test game: it taps on parts, lets game time pass, and checks records,
 * messages and texts. Tests of the screen begin with play(), directly or through accept(), which
 * fills the shared `game` and `tips`; the helpers work on that game. Some bring in friends as
 * further players on the same server, to see what others are told. The last two tests check the
 * rules for layers and times without starting a game.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { MapResult } from '#scene/MapResult';
import { held } from '#server/core/bag';
import type { MapRoom } from '#server/core/mapRoom';
import { enterRoom, leaveRoom } from '#server/core/rooms';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { Alert } from '#widgets/dialogs/Alert';
import { membersOf } from '#widgets/teams/teams';
import { gearTimes, isFaster, Play } from '../state/records/funnyCopy.ts';
import { funnyTeams, mapOf } from './copy.ts';
import { layerBags } from './dots.ts';
import { FunnyCopyMsgProxy } from './FunnyCopyMsgProxy.ts';
import { drawsLeft, layerOf } from './rules.ts';
import { TOKEN } from './sample.ts';

let game: TestGame;
let tips: string[];

/**
 * `more` comes last and so can replace the defaults. Chapter 60 is well past the 20 that
 * content.ts sets for the frame.
 */
async function play(tab = 0, more: object = {}): Promise<void> {
  game = await startGame({ startAs: { chapter: 60, day: 3, ...more } as never });
  tips = [];
  // Tips are collected instead of shown. The spy is set after the start, so those of the start
  // itself aren't counted.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open(UIConst.FUNNY_COPY, tab);
  await game.advance(500);
}

const members = () => membersOf(App.campaign.funnyCopyInfo.myTeamInfo);
/**
 * True for the ids 58001 to 58009; both bounds are excluded.
 */
const isThere = () => App.scene.mapId > 58_000 && App.scene.mapId < 58_010;

/**
 * Waits up to 100 × 200 ms of game time, and not at all if it has already happened. `happened` is
 * asked once more at the end, so one that also taps must do no harm when it is called again.
 */
async function pass(happened: () => boolean, what: string): Promise<void> {
  for (let i = 0; i < 100 && !happened(); i++) await game.advance(200);
  expect(happened(), what).toBe(true);
}

/** Fights until the frame opens again. */
async function fight(): Promise<void> {
  await pass(isThere, 'the map');
  // Gives the fight at most 250 seconds of game time. Dialogs that come up on the way are
  // answered, or the run might wait for the player.
  for (let i = 0; i < 500 && isThere(); i++) {
    await game.advance(500);
    const button = findPart(game.stage, 'confirmBtn') ?? findPart(game.stage, 'openBtn');
    if (button) game.tap(button);
  }
  await game.until(() => App.ui.getUIById(UIConst.FUNNY_COPY), 'the raids to open again');
  await game.advance(1500);
}

// Otherwise the spies on tips and prizes would live on in the next test.
beforeEach(() => vi.restoreAllMocks());

// Both records are taken once, before the fight, and read again after it. That works as long as
// the game changes them in place and doesn't replace them.
it('wins alone, turns a card, opens the next difficulty and pays for speed once', async () => {
  await play();
  const { funnyCopeChallengeInfo: counts, funnyCopyInfo: info } = App.campaign;
  expect([counts.cc, RedPointUtils.funnyCopyFightRedPoint()]).toEqual([3, true]);
  game.tap('currView.soloBtn');
  await fight();
  // One of three tries is used up, difficulty 1 is won, and leaveCopy() has taken the mark away.
  expect([counts.cc, counts.mpd, info.isInCopy]).toEqual([2, 1, false]);
  expect(info.myPersonInfoClear(1)).toBeGreaterThan(0);
  expect(App.campaign.funnyCopyRollInfo.award).toBeDefined();
  expect(RedPointUtils.funnyCopyFastOneRedPoint(0)).toBe(true);
  expect(RedPointUtils.funnyCopyFastOneRedPoint(1)).toBe(false);
  (App.ui.getUIById(UIConst.FUNNY_COPY) as unknown as TabFrame).showTab(1);
  await game.advance(500);
  // Counted anew at each call, since every claim changes the bags.
  const due = () => App.funny.funnyCopy!.bagList.filter(({ status }) => status === BagStatus.CLAIMABLE);
  for (let left = due().length; left > 0; left--) {
    // What was won before may still lie over the list for a moment.
    await pass(() => {
      // Taps only while the number hasn't dropped, so the extra call at the end of pass() doesn't
      // take a second reward.
      if (due().length >= left) game.tap('currView.bagList.0.actionBtn');
      return due().length < left;
    }, 'the reward');
  }
  expect(RedPointUtils.funnyCopyFastAllRedPoint()).toBe(false);
});

it('founds a team that fills, and wins with it', async () => {
  await play();
  game.tap('currView.teamBtn');
  await game.advance(500);
  game.tap('creatBtn');
  await pass(() => members().length === 3, 'the team');
  game.tap('startBtn');
  await fight();
  const { funnyCopyInfo: info } = App.campaign;
  // The time counts for the team alone: the solo record stays at 0. The team itself is dissolved
  // for the player once the run is over.
  expect([info.myTeamInfoClear(1) > 0, info.myPersonInfoClear(1), members().length]).toEqual([true, 0, 0]);
});

it('asks before a team is left, also by a tap beside it', async () => {
  await play();
  game.tap('currView.teamBtn');
  await game.advance(500);
  await game.press('creatBtn');
  const isAsked = () => game.textOf('contextLab') === Language.getString('campaign55');
  // A point near the corner of the stage, beside the popup.
  game.tap(game.stage.hitTest(5, 5)!);
  await game.advance(300);
  // As long as the question is open, the player is still in his team.
  expect([isAsked(), members().length]).toEqual([true, 1]);
  await game.press('yesBtn');
  expect([game.part('creatBtn'), members().length]).toEqual([undefined, 0]);
});

/**
 * Ends with the player in somebody else's team: two members are enough, as the captain is one of
 * them.
 */
async function accept(): Promise<void> {
  await play();
  await pass(() => App.campaign.funnyCopyIsHasInvite, 'the invitation');
  game.tap('currView.InvitationBtn');
  await game.advance(500);
  game.tap('teamList.0.acceptBtn');
  await pass(() => members().length > 1, 'the team');
  expect(App.campaign.funnyCopyIsHasInvite).toBe(false);
}

// No start button is tapped here; the fight has to begin by the captain's doing.
it('is invited, and follows the captain into the fight', async () => {
  await accept();
  expect(Number(App.campaign.funnyCopyInfo.myTeamInfo?.captain)).toBe(0);
  await fight();
  expect(App.campaign.funnyCopyInfo.myTeamInfoClear(1)).toBeGreaterThan(0);
});

// After the reload, the observer of the map has to mark the player as being in the copy again.
// Without that mark, opening and closing the raids would count as leaving the team.
it('keeps the team of a page that was reloaded in the fight, whatever is looked at meanwhile', async () => {
  await accept();
  await pass(isThere, 'the map');
  game = await startGame({ reload: game });
  App.scene.enterWorld();
  await pass(isThere, 'the map again');
  await game.open(UIConst.FUNNY_COPY, 0);
  await game.press('closeBtn');
  expect(members().length).toBeGreaterThan(1);
});

// The other player leaves both the room and the team before the boss falls, and the one who stays
// must still get the amounts worked out with 2.
it('pays whoever goes on when his friend leaves as much as before', async () => {
  await play();
  const [friend, other] = [await game.friend({ day: 3 }), await game.friend({ day: 3 }, 'Other')];
  const map = mapOf(1);
  friend.does(() => funnyTeams.found(map));
  await game.advance(300);
  const { funnyCopyNews } = Incoming.FunnyCopyMsgProxy;
  const { teamId } = friend.told<{ myTeam: { teamId: number } }>(funnyCopyNews)!.myTeam;
  // Joining sends just the map and the team's id; the other fields are there for the type.
  other.does(() => funnyTeams.join({ mapId: map, teamId, name: '', cap: 0, num: 1 }));
  await game.advance(300);
  const room = enterRoom(friend.player, map, 5, 5) as MapRoom;
  // The very same room, not a second one for the same map.
  expect(enterRoom(other.player, map, 5, 5)).toBe(room);
  leaveRoom(other.player);
  other.does(() => funnyTeams.leave());
  await game.advance(300);
  // One hit strong enough to end the fight. The target's id is built from the map's: 58001 would
  // give 580011.
  room.hit(friend.player, 10 * map + 1, 1, 1e12);
  await game.advance(300);
  const { pre = '' } = App.campaign.funnyCopyBossList[0].templateInfo ?? {};
  const spoils = amountsOf(TemplateManager.getPreviewByKey(String(pre)) ?? '', 2);
  expect(friend.told<MapResult>(Incoming.MapMsgProxy.mapResult)?.goods).toEqual(spoils);
});

// The friend asks for the list himself. More than two names means that others stand in it besides
// these two players.
it('ranks all who were fast, played or not', async () => {
  await play(0, { raids: 2 });
  const friend = await game.friend({ raids: 2 });
  friend.does(() => FunnyCopyMsgProxy.sendRankList(1));
  const { rank = [] } =
    friend.told<{ rank: { name: string }[] }>(Incoming.RankMsgProxy.generalRankUpdate) ?? {};
  const names = rank.map(({ name }) => name);
  expect(names).toEqual(expect.arrayContaining([App.playerVo.name, friend.player.name]));
  expect(names.length).toBeGreaterThan(2);
});

it('tells the time of slow ones, too', async () => {
  await play(0, { raids: 3 });
  // Index 2 is difficulty 3, the one whose limits are read below.
  game.tap('currView.bossList.2');
  await game.press('currView.supBtn');
  // Slower than the limit that scores count from.
  expect([gearTimes(Play.SOLO, 3).at(-1), game.textOf('myTimeLab')]).toEqual([60, 'My time: 130s']);
});

it('leaves the team with the screen', async () => {
  await accept();
  App.ui.closeAll();
  await game.advance(500);
  expect(members().length).toBe(0);
});

it('sells a challenge only to those who have used one', async () => {
  await play();
  await game.hold(StaticData.TID_POINT_ID, 50);
  // All tries are still there, so the tap brings a tip and no purchase.
  game.tap('currView.triesView.addBtn');
  expect(tips).toHaveLength(1);
  // The server's record and the client's have to agree: the first is changed directly, the second
  // by the message that follows.
  Object.assign(game.player.record.slices.raids as object, { cc: 0 });
  game.receive(31082, { cc: 0 });
  game.tap('currView.soloBtn');
  expect(Alert.instance.stage).toBeTruthy();
  // Whoever buys one to fight does so at once.
  await game.press('yesBtn');
  await pass(isThere, 'the map');
});

// After 1 + 10 draws, another ten are refused because of the prizes, not the tokens: of 60 there
// are enough left. This holds only for a layer with 11 to 20 draws.
it('draws what lies on a layer until it is gone', async () => {
  await play(2, { goods: `${TOKEN}x60` });
  const all = drawsLeft(layerBags());
  game.tap('currView.oneBtn.drawBtn');
  await pass(() => drawsLeft(layerBags()) === all - 1, 'the prize');
  await game.advance(3000);
  game.tap('currView.tenBtn.drawBtn');
  await pass(() => drawsLeft(layerBags()) === all - 11, 'ten prizes');
  await game.advance(3000);
  game.tap('currView.tenBtn.drawBtn');
  expect(tips.at(-1)).toBe('There are fewer than 10 draws left');
});

// The server has taken the token, 9 down to 8, but the client hasn't heard of the prize. The first
// reconnection must bring it, and the second must not show it again.
it('shows a prize of the lottery whose answer was lost with the connection, once', async () => {
  await play(2, { goods: `${TOKEN}x9` });
  const shown = vi.spyOn(App.goods, 'showWon');
  game.silence('answers');
  await game.press('currView.oneBtn.drawBtn');
  expect([held(game.player, TOKEN), shown.mock.calls.length]).toEqual([8, 0]);
  await game.loseConnection();
  await game.advance(3000);
  expect(shown.mock.calls).toHaveLength(1);
  await game.loseConnection();
  await game.advance(3000);
  expect(shown.mock.calls).toHaveLength(1);
});

// Each prize can be drawn twice. One left on layer 1 keeps the player there; with none left he
// goes to 2; and if everything is gone he stays on the last layer.
it('opens the next layer when one is empty', () => {
  const prize = (value: number, haveGet: number) => ({ haveGet, totalGet: 2, conditionList: [{ value }] });
  expect(layerOf([prize(1, 2), prize(1, 1), prize(2, 0)])).toBe(1);
  expect(layerOf([prize(1, 2), prize(2, 0)])).toBe(2);
  expect(layerOf([prize(1, 2), prize(2, 2)])).toBe(2);
});

// A time of 0 means no victory and never counts. With the limit -1 any victory will do, even one
// of 900 seconds; otherwise the time has to be below the limit, so 60 fails against 60.
it('knows who was fast', () => {
  expect([isFaster(0, -1), isFaster(900, -1), isFaster(60, 60), isFaster(59, 60)]).toEqual([
    ...[false, true, false, true],
  ]);
  const { funnyCopyInfo: info } = App.campaign;
  const last = gearTimes(Play.SOLO, 2).length;
  // The position gives the difficulty: the first has no time and is passed over, and 30 seconds in
  // the second earn its highest gear.
  expect(info.getTrophyByTimes([undefined, 30]).map(({ hard, gear }) => [hard, gear])).toEqual([[2, last]]);
});
