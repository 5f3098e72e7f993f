/*
 * Plays the ghost fight through a whole game, with the client's screens on one side and the sample
 * server's state on the other. Steps go in by pressing parts, by handing the client a message, or
 * by changing families and rooms on the server directly; time passes only as the tests advance it.
 * Most checks read App.familyGhost.info, which the server's news fills. Two helpers near the
 * middle find the boss in a player's room and strike it, so they need a player who has already
 * entered.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { DAY_SECONDS } from '#core/time/dayStart';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import type { MapRoom } from '#server/core/mapRoom';
import { attributesOf } from '#server/core/records';
import { enterRoom, roomOf } from '#server/core/rooms';
import type { Player } from '#server/Player';
import { counted } from '#test/counted';
import { findPart } from '#test/eyes';
import type { Friend } from '#test/Friend';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { admit, contribute, familyOf, release } from '../state/sample/families.ts';
import type { FamilyGhostAlertsPopUi } from './FamilyGhostAlertsPopUi.ts';
import { crowdBonus } from './rules.ts';
import { GHOST_MAP_ID, GhostRank } from './scene.ts';

let game: TestGame;
// Takes off the spies on the tips and the popups, so that calls seen in one test do not count in
// the next.
beforeEach(() => vi.restoreAllMocks());

const grown = { day: 10, chapter: 60, family: 10 } as never;

it('strikes harder the more take part', async () => {
  game = await startGame();
  // The game must have started, because the steps come from the configuration. The last step
  // reached counts: 7 players still get 200, and 12 get 300.
  expect([0, 1, 7, 12].map(crowdBonus)).toEqual([0, 100, 200, 300]);
});

it('sells attacks, and calls the next boss for the points that the family has gathered', async () => {
  game = await startGame({ startAs: grown });
  await game.open(UIConst.MONSTER);
  await game.advance(300);
  const { info } = App.familyGhost;
  expect([info.atk_count, info.boss_id, RedPointUtils.checkFamilyGhostRed()]).toEqual([3, 1, true]);
  // All attacks are there: nobody buys one.
  const tips = vi.spyOn(App.msgtip, 'show');
  await game.press('triesView.addBtn');
  expect(tips).toHaveBeenCalledWith('Your challenges are full');

  // Reaches the client alone: on the server boss 1 still stands, so what follows tests how the
  // screen itself reacts.
  game.receive(909, { boss_id: 0, f_boss_hp: 0, call_point: 0 });
  await game.advance(300);
  expect([findPart(game.stage, 'atkBtn'), RedPointUtils.checkFamilyGhostRed()]).toEqual([undefined, false]);
  // Nobody buys an attack on nobody.
  info.atk_count = 0;
  await game.press('triesView.addBtn');
  expect(tips).toHaveBeenLastCalledWith('No boss');
  await game.press('callBtn');
  expect(Alert.instance.contextLab.text).toContain('Not enough call points');
});

it('is fought for a minute, keeps its wounds, and pays each fight', async () => {
  game = await startGame({ startAs: grown });
  await game.open(UIConst.MONSTER);
  await game.advance(300);
  const { info } = App.familyGhost;
  // A copy of the number, since info goes on changing during the fight.
  const before = info.f_boss_hp;
  await game.press('atkBtn');
  await game.until(() => App.scene.mapId === GHOST_MAP_ID, 'the ghost');
  await game.advance(3000);
  // Coming in uses up one attack of three, and 100 is what crowdBonus gives from one player on.
  expect([info.atk_count, App.player.playerAttrsInfo.hurtadd >= 100]).toEqual([2, true]);
  // Whoever taps again before the answer is there pays once.
  game.tap('inspireBtn');
  await game.press('inspireBtn');
  // Counts his own id in the list of inspirations, so a second payment would show as 2.
  expect(info.h_one).toBe(1);
  // A fight lasts 60 seconds; the 80 steps of a second leave room for the result to appear, and
  // end the wait if it never does.
  for (let i = 0; i < 80 && !findPart(game.stage, 'rowList'); i++) await game.advance(1000);
  // The life is told in thousandths, so the fight must have taken more than 2 hundredths of the
  // boss.
  expect(info.f_boss_hp).toBeLessThan(before - 20);
  expect(counted(Deed.BOSS)).toBe(1);
  await game.press('confirmBtn');
  for (let i = 0; i < 30 && !App.ui.getUIById(UIConst.MONSTER); i++) await game.advance(500);
  // Until the screen stands.
  await game.advance(1500);
  await game.press('atkRankBtn');
  await game.advance(500);
  // Places begin at 1, hence the step back for the index; without a place the name is undefined
  // and the check fails. The others in the list are made-up relatives, who have struck for six
  // hours beforehand.
  const { rank = [], myrank } = App.rank.getGeneralRankByType(GhostRank.MEMBERS) ?? {};
  expect([rank.length > 3, rank[(myrank ?? 0) - 1]?.name]).toEqual([true, App.playerVo.name]);
});

it('invites who is elsewhere, and takes silence for a yes', async () => {
  game = await startGame({ startAs: grown });
  const popup = vi.spyOn(App.ui, 'popup');
  game.receive(915, { content: 'Come!' });
  await game.advance(100);
  const invitation = popup.mock.results.at(-1)?.value as FamilyGhostAlertsPopUi;
  expect([invitation.descLab.text, invitation.yesBtn.label]).toEqual(['Come!', 'Accept (30s)']);
  // Just past the 30 seconds on the button, when silence has accepted and opened the screen.
  await game.advance(31_000);
  expect([invitation.destory, !!App.ui.getUIById(UIConst.MONSTER)]).toEqual([true, true]);
  popup.mockClear();
  game.receive(915, { content: 'Come!' });
  // The screen is open by now, so the same message must bring no second invitation. The spy was
  // cleared to count only this one.
  expect(popup).not.toHaveBeenCalled();
});

it('invites nobody any more whom the family has sent away meanwhile', async () => {
  game = await startGame({ startAs: grown });
  game.receive(915, { content: 'Come!' });
  await game.advance(1000);
  expect(game.part('yesBtn')).toBeDefined();
  release(game.player, familyOf(game.player)!, game.player.id);
  await game.advance(31_000);
  expect([game.part('yesBtn'), App.ui.getUIById(UIConst.MONSTER)]).toEqual([undefined, undefined]);
});

it('leaves whoever is sent away in the middle of a fight on his road', async () => {
  game = await startGame({ startAs: grown });
  // He needs a map to come from, or there would be no road to return to after the fight.
  App.scene.enterWorld();
  await game.until(() => App.scene.mapId, 'the map');
  const home = App.scene.mapId;
  await game.open(UIConst.MONSTER);
  await game.advance(300);
  // Gives up quietly after 90 seconds; the step after it then fails.
  const wait = async (isThere: () => unknown) => {
    for (let second = 0; second < 90 && !isThere(); second++) await game.advance(1000);
  };
  await game.press('atkBtn');
  await wait(() => App.scene.mapId === GHOST_MAP_ID);
  release(game.player, familyOf(game.player)!, game.player.id);
  const jade = () => held(game.player, StaticData.TID_JADE_ID);
  const before = jade();
  // The family he fights for was noted when he came in and no longer matches his own, so the
  // server refuses before it takes any jade.
  await game.press('inspireBtn');
  expect(jade()).toBe(before);
  await wait(() => game.part('confirmBtn'));
  await game.press('confirmBtn');
  await wait(() => App.scene.mapId === home);
  await game.advance(1500);
  expect([App.scene.mapId, App.ui.getUIById(UIConst.MONSTER)]).toEqual([home, undefined]);
});

it('comes again when the gifts of the family have woken it, and its leader is made up', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } as never });
  const player = game.player!;
  const { id, total } = familyOf(player)!;
  const ghosts = player.realm.slice('family/ghost', () => ({ of: {} as Record<string, object> }));
  // Leaves no boss and no call points, as points are the family's total less what was gathered at
  // the last call. The entry exists already, made when the player logged in.
  Object.assign(ghosts.of[id], { boss: 0, gathered: total });
  contribute(player, 500);
  await game.advance(300);
  const { info } = App.familyGhost;
  expect([info.boss_id, (info.call_point ?? 0) >= 500, findPart(game.stage, 'yesBtn')]).toEqual([
    0,
    true,
    undefined,
  ]);
  // The second 500 reaches the price of 1000. The server calls by itself here because the leader
  // is not a real player.
  contribute(player, 500);
  await game.advance(300);
  expect([(info.boss_id ?? 0) > 0, !!findPart(game.stage, 'yesBtn')]).toEqual([true, true]);
});

it('counts for the next one what the family has given while the last one stood', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } as never });
  const { info } = App.familyGhost;
  expect([info.boss_id, info.call_point]).toEqual([1, 1000]);
  App.socket.sendArgs(Outgoing.MapMsgProxy.mapEnter, GHOST_MAP_ID, 0, 0);
  await game.advance(20_000);
  strike(game.player, 1);
  await game.advance(500);
  // The points survive the fall, because only a call sets the gathered sum anew.
  expect([info.boss_id, info.call_point]).toEqual([0, 1000]);
  // Its made-up leader calls after a while.
  await game.advance(61_000);
  expect([!!info.boss_id, info.call_point]).toEqual([true, 0]);
});

it('tells all of the family what any of them has given, and how much of the boss a fight leaves', async () => {
  game = await startGame({ startAs: grown });
  const friend = await game.friend({ family: 0 });
  const own = familyOf(game.player)!;
  admit(game.player, own, friend.player.id);
  const { info } = App.familyGhost;
  const ghosts = game.player.realm.slice('family/ghost', () => ({ of: {} as Record<string, object> }));
  // Sets the gathered sum back from the total, so that the family has just this many call points
  // and no boss.
  const quiet = (points: number) =>
    Object.assign(ghosts.of[own.id], { boss: 0, gathered: own.total - points });
  quiet(0);
  contribute(friend.player, 1000);
  await game.advance(300);
  expect([info.call_point, RedPointUtils.checkFamilyGhostRed()]).toEqual([1000, true]);
  // What the made-up members have given in a day is there with the first second of the next one.
  quiet(500);
  game.world.game.moveBy(DAY_SECONDS * 1000);
  await game.advance(5000);
  expect([info.call_point, RedPointUtils.checkFamilyGhostRed()]).toEqual([1000, true]);

  await game.open(UIConst.MONSTER);
  await game.press('callBtn');
  await game.press('yesBtn');
  friend.send(Outgoing.MapMsgProxy.mapEnter, GHOST_MAP_ID, 0, 0);
  await game.advance(1000);
  // Each blow takes a tenth of what is left: 1000 becomes 900, then 810, which the margin of 12
  // lets pass. The wait of 2500 ms outlasts the 2000 that the server keeps between two pieces of
  // news.
  for (const left of [900, 800]) {
    strike(friend.player, 0.1);
    await game.advance(2500);
    expect(info.f_boss_hp).toBeLessThanOrEqual(left + 12);
  }
});

/**
 * Reads the room's own list past its type. The player must be in the ghost's room, where the first
 * wave holds a single foe.
 */
const ghostOf = (player: Player) => {
  const [foe] = Reflect.get(roomOf(player) as MapRoom, 'foes') as {
    id: number;
    attr: { lefthp: number; maxhp: number };
  }[];
  return foe;
};

/**
 * The share is of the life still left, not of the full life, and is rounded up: 1 always fells the
 * boss.
 */
function strike(player: Player, share: number): void {
  const { id, attr } = ghostOf(player);
  (roomOf(player) as MapRoom).hit(player, id, 1, Math.ceil(share * attr.lefthp));
}

it('is as hard for each of a family, whoever of them goes in first', async () => {
  game = await startGame({ startAs: grown });
  const friend = await game.friend({ family: 0, chapter: 200 });
  admit(game.player, familyOf(game.player)!, friend.player.id);
  // The order matters: the friend of chapter 200 opens the room, and the boss's life is reckoned
  // from the chapter of the player it is made for.
  const shares = [friend.player, game.player].map((player) => {
    const room = enterRoom(player, GHOST_MAP_ID, 0, 0) as MapRoom;
    const { id, attr } = ghostOf(player);
    const before = attr.lefthp;
    room.hit(player, id, 1, attributesOf(player).atkmax);
    return (before - attr.lefthp) / attr.maxhp;
  });
  expect(shares[1] / shares[0]).toBeGreaterThan(0.5);
});

const sendAway = ({ player }: Friend) => release(player, familyOf(player)!, player.id);

// In the first case nothing needs to happen, as the waits below add up to 65 seconds and a fight
// lasts 60.
it.each<[string, (friend: Friend) => void]>([
  ['his time is over', () => {}],
  ['he has lost his connection', (friend) => friend.leave()],
  ['the family has sent him away', sendAway],
])('leaves a share to whoever has struck it, also when %s before it falls', async (_when, happens) => {
  game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } as never });
  const friend = await game.friend({ family: 0 });
  admit(game.player, familyOf(game.player)!, friend.player.id);
  friend.send(Outgoing.MapMsgProxy.mapEnter, GHOST_MAP_ID, 0, 0);
  // A small blow is enough to enter him among those who have struck it.
  strike(friend.player, 0.01);
  happens(friend);
  await game.advance(40_000);
  App.socket.sendArgs(Outgoing.MapMsgProxy.mapEnter, GHOST_MAP_ID, 0, 0);
  await game.advance(25_000);
  // Counted right before the last blow, so that the one letter more can only come from the fall.
  const mails = mailBook(friend.player).mails.length;
  strike(game.player, 1);
  await game.advance(500);
  expect([App.familyGhost.info.boss_id, mailBook(friend.player).mails.length]).toEqual([0, mails + 1]);
});

it('falls for the family also by the hand of somebody whom it sends away meanwhile', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } as never });
  const friend = await game.friend({ family: 0 });
  admit(game.player, familyOf(game.player)!, friend.player.id);
  friend.send(Outgoing.MapMsgProxy.mapEnter, GHOST_MAP_ID, 0, 0);
  // He stays in the room, and his blow still counts for the family noted when he came in.
  sendAway(friend);
  await game.advance(20_000);
  strike(friend.player, 1);
  await game.advance(500);
  expect(App.familyGhost.info).toMatchObject({ boss_id: 0 });
});
