/*
 * Plays both dungeons through the real pages against the test server: making up, joining and
 * founding teams, fighting, losing the connection, sweeping and buying. Each test begins with
 * play, which starts a new game and opens the right tab, and then taps parts by their path. Time
 * moves only when a test advances it, so pass and fight step it on until the expected state is
 * there. The variables game and tips are shared by the helpers and belong to the running test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { mailBook } from '#server/core/mailBook';
import type { MapRoom } from '#server/core/mapRoom';
import { roomOf } from '#server/core/rooms';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { Alert } from '#widgets/dialogs/Alert';
import { PrizeCard } from '#widgets/prizes/PrizeCard';
import { membersOf } from '#widgets/teams/teams';
import { CopyTab } from '../hub/copyTab.ts';

/** Players fight a boss there. */
const MEETING = 9900;

let game: TestGame;
let tips: string[];

/**
 * Chapter 60 is far enough for several bosses to be open. The notices are caught in tips instead
 * of being shown, so that a test can compare the last one.
 */
async function play(tab: number, more: object = {}): Promise<void> {
  game = await startGame({ startAs: { chapter: 60, day: 10, ...more } as never });
  tips = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open(UIConst.CAMPAIGN, tab);
  await game.advance(500);
}

const members = () => membersOf(App.campaign.psInfo.myTeamInfo);

/** Lets the time go on until something has happened. */
async function pass(happened: () => boolean, what: string): Promise<void> {
  // Goes on for at most 100 * 200 ms, 20 seconds of game time, and then fails with the name of
  // what was awaited.
  for (let i = 0; i < 100 && !happened(); i++) await game.advance(200);
  expect(happened(), what).toBe(true);
}

/** Fights until the trials open again. */
async function fight(): Promise<void> {
  // The dungeon maps are numbered from 915001 on, while MEETING lies below the mark, so the
  // comparison tells whether the player is inside.
  await pass(() => App.scene.mapId > 900_000, 'the map');
  // Gives the fight up to 200 seconds and confirms whatever asks for it on the way, as the result
  // window would otherwise hold the player there.
  for (let i = 0; i < 400 && App.scene.mapId > 900_000; i++) {
    await game.advance(500);
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  await game.until(() => App.ui.getUIById(UIConst.CAMPAIGN), 'the trials to open again');
}

// The spies on App, Alert and PrizeCard sit on shared objects and would carry over into the next
// test.
beforeEach(() => vi.restoreAllMocks());

it('makes up a team for the dark cave, wins with it, turns a card, and comes back', async () => {
  await play(CopyTab.DARK_CAVE);
  const { darkCaveChallengeInfo: counts } = App.campaign;
  // Noted now because counts is the live record, which changes with the victory.
  const reached = counts.maxPassDiff;
  expect(RedPointUtils.checkDarkCaveRedPoint()).toBe(true);
  const turned = vi.spyOn(PrizeCard.prototype, 'turn');
  game.sent.length = 0;
  // The second tap must not send a second request while the first is under way.
  for (let tap = 0; tap < 2; tap++) game.tap('currView.startBtn');
  expect(game.sent).toHaveLength(1);
  await pass(() => members().length === 3, 'the team');
  expect(App.campaign.psInfo.isQuick).toBe(true);
  await fight();
  // Counts different cards, not calls: one for each of the three members.
  expect(new Set(turned.mock.contexts).size).toBe(3);
  expect((App.ui.getUIById(UIConst.CAMPAIGN) as unknown as TabFrame).tabIndex).toBe(CopyTab.DARK_CAVE);
  // One of the two great rewards is used up, and the next boss is reached.
  expect([counts.bigAwardCount, counts.maxPassDiff]).toEqual([1, reached + 1]);
  expect([members().length, App.campaign.psInfo.isQuick]).toEqual([0, false]);
});

it('sends what a card held to whoever had lost the connection at the end', async () => {
  await play(CopyTab.DARK_CAVE);
  game.tap('currView.startBtn');
  await pass(() => !!roomOf(game.player), 'the map');
  await game.advance(2000);
  const letters = () => mailBook(game.player).mails.length;
  await game.loseConnection(async () => {
    const room = roomOf(game.player) as MapRoom;
    const foes = Reflect.get(room, 'foes') as { id: number; attr: { lefthp: number } }[];
    // Strikes each foe for exactly the health it has left, so the fight is won on the server while
    // the client is away.
    for (const { id, attr } of foes) room.hit(game.player, id, 1, attr.lefthp);
    const before = letters();
    // Long enough for the unturned card to be settled without the player; its prize must arrive as
    // exactly one letter.
    await game.advance(15_000);
    expect(letters()).toBe(before + 1);
  });
});

it('joins a team for a god spirit, follows its captain, and wins as one of them', async () => {
  await play(CopyTab.GOD_SPIRIT);
  const { psInfo, challengeInfo } = App.campaign;
  game.tap('currView.teamPanel.teamList.0.invitateBtn');
  await pass(() => members().length === 3, 'the team');
  // He joined the team of somebody else, so he isn't its captain and the start button may only
  // give a notice.
  expect(Number(psInfo.myTeamInfo?.captain)).toBe(0);
  game.tap('currView.challengeBtn');
  expect(tips.at(-1)).toBe('Only the captain can start');
  await fight();
  expect([challengeInfo.bigAwardCount, members().length]).toEqual([1, 0]);
});

it('asks whoever fights elsewhere before he follows his team', async () => {
  await play(CopyTab.GOD_SPIRIT);
  const ask = vi.spyOn(Alert, 'show2');
  game.tap('currView.teamPanel.teamList.0.invitateBtn');
  await game.advance(500);
  App.ui.closeAll();
  // At a boss elsewhere the client has to ask before it moves him. After two seconds, well within
  // the countdown of 20, he must still be there.
  App.scene.enter(MEETING);
  await pass(() => ask.mock.calls.length > 0, 'the question');
  await game.advance(2000);
  expect(App.scene.mapId).toBe(MEETING);
  game.tap('yesBtn');
  await pass(() => App.scene.mapId > 900_000, 'the map');
});

it('founds a team that fills, invites, and leaves it', async () => {
  await play(CopyTab.GOD_SPIRIT);
  game.tap('currView.creatBtn');
  await game.until(() => members().length === 1, 'the team');
  await game.advance(300);
  game.tap('currView.teamPanel.seatList.1');
  await game.advance(500);
  game.tap('playerList.0.inviteBtn');
  expect(['inviteBtn', 'invitedLab'].map((part) => !!findPart(game.stage, `playerList.0.${part}`))).toEqual([
    false,
    true,
  ]);
  game.tap('closeBtn');
  // The full team sets off by itself, but not while its captain is asked whether he leaves, even if it fills meanwhile.
  const stays = async () => {
    await game.advance(5000);
    expect([!!roomOf(game.player), members().length]).toEqual([false, 3]);
  };
  // Leaving opens a question first. The team fills while it is open, and that must neither start
  // the fight nor answer the question.
  game.tap('currView.leaveBtn');
  await pass(() => members().length === 3, 'company');
  await stays();
  // To close the question is an answer, too.
  Alert.instance.dispose();
  expect((game.part('currView.challengeBtn') as Button).label).toMatch(/3/);
  await game.press('currView.leaveBtn');
  await stays();
  game.tap(Alert.instance.yesBtn);
  await pass(() => !members().length, 'the end');
  // Having looked at the teams and then left, the player is without one, so somebody invites him.
  // The invitation must be gone again about a minute later.
  await pass(() => RedPointUtils.checkGodSpiritInvitePoint(), 'an invitation');
  await game.advance(61_000);
  expect(RedPointUtils.checkGodSpiritInvitePoint()).toBe(false);
});

it('sells challenges and sweeps what was beaten, until nothing is left to do', async () => {
  // Sweeping is a VIP privilege, so the player starts with a grade that has it.
  await play(CopyTab.DARK_CAVE, { vip: 9 });
  const { darkCaveChallengeInfo: counts } = App.campaign;
  game.tap('currView.addBtn');
  // With both challenges still left there is nothing to buy, and the server refuses.
  expect(tips.at(-1)).toMatch(/full|all/i);
  game.tap('currView.bossList.1');
  for (const left of [1, 0]) {
    game.tap('currView.modBtn');
    await game.until(() => counts.bigAwardCount === left, 'the sweep');
  }
  expect(RedPointUtils.checkDarkCaveRedPoint()).toBe(false);
  const points = App.playerVo.point;
  game.tap('currView.addBtn');
  game.tap(Alert.instance.yesBtn);
  await game.until(() => counts.bigAwardCount === 1, 'the purchase');
  // One of the three purchases is used, at a price of 50 points.
  expect([counts.buyCount, points - App.playerVo.point]).toEqual([2, 50]);
});
