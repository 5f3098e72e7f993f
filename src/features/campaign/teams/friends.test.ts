/*
 * Tests teams of several real players on one test server. The player acts through the client, with
 * taps and `App`; friends act inside `does`, which sends their requests, and what the server tells
 * them is read from `heard` and `told`. Tests usually form a team first, by founding, inviting or
 * joining, and then check that its members agree on seats, rooms, cards or results. Game time has
 * to be advanced between a request and what it brings about, as messages, empty seats and
 * reconnecting all depend on it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { RoleHandler } from '#scene/fighters/RoleHandler';
import type { MapResult } from '#scene/MapResult';
import type { MapRoom } from '#server/core/mapRoom';
import { looks } from '#server/core/records';
import { enterRoom, roomOf } from '#server/core/rooms';
import { CloseReason } from '#server/Session';
import { findPart } from '#test/eyes';
import type { Friend } from '#test/Friend';
import { startGame, type TestGame } from '#test/startGame';
import { membersOf, type TeamKind } from '#widgets/teams/teams';
import { gameFeatures } from '../../../gameFeatures.ts';
import { beastMap } from '../../season/boss/scene.ts';
import { seasonOf } from '../../season/core/sample.ts';
import { FunnyCopyInviteInfoView, InviteKind } from '../funny/FunnyCopyInviteInfoView.ts';
import { CopyTab } from '../hub/copyTab.ts';
import { roll } from '../palace/sample.ts';
import { palaceTeams } from '../palace/team.ts';
import { caveDungeon } from '../spirits/dungeons.ts';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import { TeamOp } from '../state/records/teams.ts';
import { TeamKind as TrialKind } from '../state/TeamCopies.ts';
import { TeamType } from './TeamManager.ts';
import { TeamMsgProxy } from './TeamMsgProxy.ts';
import { bossTeams } from './world.ts';

/**
 * Pairs of name and kind from the features that declare teams, so a new kind is tested without a
 * change here. `it.each` hands both halves of a pair to the test.
 */
const kinds = Object.values(gameFeatures).flatMap(({ teams = {} }) => Object.entries(teams));
/** Their teams begin with whom one invites. */
const types: Record<string, number> = { palace: TeamType.PALACE, season: TeamType.SEASON };

let game: TestGame;
let friend: Friend;
let third: Friend;

// Each test gets a new world with the player and two friends in it. Tests that need other chapters
// or days start a second one, and must then replace `friend` too, since the old one belongs to the
// world left behind.
beforeEach(async () => {
  vi.restoreAllMocks();
  game = await startGame({ startAs: { chapter: 60, day: 3 } });
  friend = await game.friend();
  third = await game.friend({ chapter: 55 }, 'Third');
});

/**
 * Members in the order of their seats, as the player's own client knows them. The shared member
 * type has no `name`, hence the cast.
 */
const names = (kind: TeamKind) => membersOf(kind.own()).map((one) => (one as { name?: string }).name);

it.each(kinds)('three friends form a team for %s, whoever has taken the seats before', async (name, kind) => {
  kind.ask();
  // Waiting for a map with teams on it makes sure that others are already looking for members when
  // the friend founds his own.
  const map = await game.until(() => kind.maps().find((one) => kind.open(one).length), 'teams to join');
  friend.does(() => {
    if (types[name]) TeamMsgProxy.sendInvitePlayer(types[name], third.player.id);
    else kind.found(map);
  });
  // Time enough for others to have taken the empty seats, which is what the test is about: the
  // team must still be open to real players afterwards.
  await game.advance(25_000);
  // The player still looks at the teams, and hears of this one without asking.
  const open = await game.until(
    () => kind.open(map).find((one) => one.name === friend.player.name),
    'the team',
  );
  expect(open.num).toBeLessThan(kind.size());
  kind.join(open);
  // The third friend joins with the entry that the player's client received, as it names the same
  // team on the server.
  third.does(() => kind.join(open));
  await game.until(() => names(kind).includes('Third'), 'all three');
  // Compared as sets, since the order of joining is of no concern here.
  expect(new Set(names(kind))).toEqual(new Set([App.playerVo.name, friend.player.name, 'Third']));
  friend.leave();
  // Half a minute for the server to give up the friend's seat; the team itself has to outlast him.
  await game.advance(30_000);
  expect(names(kind)).not.toContain(friend.player.name);
  expect(names(kind)).toContain('Third');
});

it('friends win in the dark cave together, and see the same cards', async () => {
  await game.open(UIConst.CAMPAIGN, CopyTab.DARK_CAVE);
  await game.advance(500);
  game.tap('currView.creatBtn');
  const own = await game.until(() => App.campaign.psInfo.myTeamInfo, 'the team');
  // The entry is put together by hand from the player's team, so the friend can join without
  // asking for the list first.
  friend.does(() => caveDungeon.join({ teamId: own.teamId, mapId: own.mapId, name: '', cap: 0, num: 1 }));
  // The third seat waits a little for somebody real.
  await game.advance(20_000);
  expect(App.scene.mapId).toBe(own.mapId);
  // The friend has no client that would follow the team to the map, so he is placed in the room
  // directly.
  enterRoom(friend.player, own.mapId, 5, 5);
  const { rollValue } = Incoming.CampaignMsgProxy;
  // Up to 200 seconds for the fight and its dialogs. Confirming the result is what takes the
  // player back from the map.
  for (let i = 0; i < 400 && App.scene.mapId === own.mapId; i++) {
    await game.advance(500);
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  // The friend leaves his card until it turns by itself.
  await game.advance(10_000);
  // `heard` holds pairs of message number and body. One `rollValue` is expected for each of the
  // three seats, and the friend must have been told of all of them, his own included.
  const turned = friend.heard
    .filter(([id]) => id === rollValue)
    .map(([, body]) => (body as { userId: number }).userId);
  expect(turned).toHaveLength(3);
  expect(turned).toEqual(expect.arrayContaining([friend.player.id, App.playerVo.uid]));
  // Both are there, and nobody is sent off again.
  expect(names(caveDungeon)).toContain(friend.player.name);
  expect(App.scene.mapId).not.toBe(own.mapId);
});

it('whoever had lost his connection follows the others into the fight', async () => {
  const [map] = caveDungeon.maps();
  friend.does(() => caveDungeon.found(map));
  caveDungeon.ask();
  const open = await game.until(
    () => caveDungeon.open(map).find(({ name }) => name === friend.player.name),
    'the team',
  );
  caveDungeon.join(open);
  await game.until(() => caveDungeon.own(), 'a seat');
  // The connection is cut after the seat was taken, so the player misses the moment at which his
  // team sets off.
  game.player.session?.close(CloseReason.SILENT);
  friend.does(() => caveDungeon.enter(map));
  enterRoom(friend.player, map, 5, 5);
  await game.advance(5000);
  // Being on the right map is not enough: the room must be the very one in which the friend
  // fights, as a map can have several.
  expect([App.scene.mapId, roomOf(game.player)]).toEqual([map, roomOf(friend.player)]);
});

it('a captain hears who declines, and whoever is invited by two follows one', async () => {
  const [map] = caveDungeon.maps();
  for (const captain of [friend, third])
    captain.does(() => {
      // Each captain needs a team of his own before he can invite anybody to it.
      caveDungeon.found(map);
      CampaignMsgProxy.teamOperation(TeamOp.INVITE, 0, TrialKind.DARK_CAVE, game.player.id);
    });
  await game.advance(300);
  const invitations = () => Object.values(App.campaign.teamInviteListDict).map(({ name }) => name);
  expect(invitations()).toEqual([friend.player.name, 'Third']);
  App.ui.popup(null, FunnyCopyInviteInfoView, InviteKind.DARK_CAVE);
  await game.advance(300);
  // Row 0 is the friend's invitation. Once it is declined the list moves up, so the same row then
  // holds the one from Third.
  game.tap('teamList.0.refuseBtn');
  await game.advance(300);
  // The whole of what he heard is searched as text, so the check does not depend on which message
  // carries the answer.
  expect(JSON.stringify(friend.heard)).toContain('team_declined');
  game.tap('teamList.0.acceptBtn');
  await game.until(() => names(caveDungeon).length === 2, 'the team');
  // Joining one team also has to clear the list of invitations.
  expect([names(caveDungeon), invitations()]).toEqual([['Third', game.player.name], []]);
});

it('an invitation to a boss’s team waits on the road, and leads to the boss', async () => {
  App.scene.enter(100_060);
  await game.until(() => findPart(game.stage, 'btnGroup'), 'the road');
  // Asks in the captain's name, gives the button time to appear on the road, and opens the list
  // with it. The invitation is then in row 0.
  const invite = async (who: Friend) => {
    who.does(() => TeamMsgProxy.sendInvitePlayer(TeamType.PALACE, game.player.id));
    await game.advance(1500);
    await game.press('godSpiritInviteBtn');
  };
  await invite(friend);
  await game.press('teamList.0.refuseBtn');
  expect(JSON.stringify(friend.heard)).toContain('team_declined');
  // The declined invitation was the only one, so its button has to go as well.
  expect(findPart(game.stage, 'godSpiritInviteBtn')).toBeUndefined();
  await invite(third);
  await game.press('teamList.0.acceptBtn');
  await game.until(() => App.ui.getUIById(UIConst.BOSS), 'the palace');
  await game.advance(300);
  expect(App.team.myTeam.ps.map(({ name }) => name)).toEqual(['Third', game.player.name]);
  // Whoever nobody plays gives his place up for a friend, who still has a team without anybody else.
  await game.advance(15_000);
  expect(App.team.myTeam.psnum).toBe(3);
  // `invite` is optional for a kind of team, hence the call with `?.`; here it opens the list of
  // players to invite.
  palaceTeams.invite?.();
  await game.advance(300);
  expect(game.textOf('playerList.0.nameLab')).toBe(friend.player.name);
  await game.press('playerList.0.inviteBtn');
  // The team has three members at this point and room for three. The friend gets in because a seat
  // that nobody plays is given up for him, which keeps the number at three.
  friend.does(() => TeamMsgProxy.sendJoinTeam(TeamType.PALACE, App.team.myTeam.tid));
  await game.advance(300);
  expect(App.team.myTeam.ps.map(({ name }) => name)).toEqual(['Third', game.player.name, friend.player.name]);
  // Whoever has joined is no longer among those to invite.
  expect(game.textOf('playerList.0.nameLab')).not.toBe(friend.player.name);
  expect(friend.told(Incoming.TeamMsgProxy.teamOpBack)).not.toMatchObject({ s: 3 });
});

it('whoever has chosen so joins without being asked, and is led along', async () => {
  await game.open(UIConst.SETNAME);
  // Ticks the choice in the settings. From here on no invitation is accepted by hand.
  await game.press('teamCheckBtn');
  App.ui.closeAll();
  friend.does(() => TeamMsgProxy.sendInvitePlayer(TeamType.PALACE, game.player.id));
  await game.advance(300);
  expect(App.team.myTeam.ps.map(({ name }) => name)).toEqual([friend.player.name, game.player.name]);
  // As nothing was asked, the tip is how the player learns whose team he is in.
  expect(App.msgtip.msgTxt.text).toContain(friend.player.name);

  const [map] = caveDungeon.maps();
  third.does(() => {
    caveDungeon.found(map);
    CampaignMsgProxy.teamOperation(TeamOp.INVITE, 0, TrialKind.DARK_CAVE, game.player.id);
  });
  await game.advance(300);
  expect(names(caveDungeon)).toEqual(['Third', game.player.name]);
  // The captain alone enters; the player's scene has to change without any tap of his.
  third.does(() => caveDungeon.enter(map));
  await game.until(() => App.scene.mapId === map, 'the cave');
});

it('all who roll hear of the same winners', () => {
  const { luckRewardV8 } = Incoming.CampaignMsgProxy;
  // Two separate draws could agree by luck, so the comparison is made ten times.
  for (let i = 0; i < 10; i++) {
    // The callback can stay empty, as only the messages to the two friends matter here.
    roll([friend.player, third.player], () => {});
    const [one, other] = [friend, third].map((who) => who.told<{ name_roll: string }>(luckRewardV8));
    expect(one?.name_roll).toBe(other?.name_roll);
  }
});

it('finds the invitation on the map to which it leads', async () => {
  game.world.game.calendar.openNow('palace_1');
  // Sent before the player enters the palace, so the invitation has to be kept until he gets
  // there.
  friend.does(() => TeamMsgProxy.sendInvitePlayer(TeamType.PALACE, game.player.id));
  await game.advance(1500);
  App.scene.enter(StaticData.PALACE_BOSS_MAP_ID);
  await game.until(() => findPart(game.stage, 'teamBtn'), 'the palace');
  const invited = () => App.team.invitedTo(TeamType.PALACE).map(({ name }) => name);
  // An entry without a type would count for any kind asked for. The empty list for the season
  // therefore also shows that the server names the type.
  expect([invited(), App.team.invitedTo(TeamType.SEASON)]).toEqual([[friend.player.name], []]);
});

it('friends far apart meet on a boss’s map as soon as they are a team, and stay one for the next boss', async () => {
  // A later day with everything open, so that both bosses can be reached in one test.
  game = await startGame({ startAs: { chapter: 60, day: 30 }, opensAll: true });
  friend = await game.friend({ chapter: 250 });
  const { game: world } = game.world;
  for (const hours of ['palace_1', 'season_beast_1']) world.calendar.openNow(hours);
  const [palace, beast] = [StaticData.PALACE_BOSS_MAP_ID, beastMap(seasonOf(game.player))];
  App.scene.enter(palace);
  await game.until(() => App.scene.mapId === palace, 'the palace');
  await game.advance(1000);
  enterRoom(friend.player, palace, 5, 5);
  // Chapters 60 and 250 lie so far apart that the two get different rooms of the same map. Without
  // this check the meeting below would prove nothing.
  expect(roomOf(friend.player)).not.toBe(roomOf(game.player));
  friend.does(() => TeamMsgProxy.sendInvitePlayer(TeamType.PALACE, game.player.id));
  await game.advance(300);
  const [{ tid }] = App.team.invitedTo(TeamType.PALACE);
  TeamMsgProxy.sendJoinTeam(TeamType.PALACE, tid);
  await game.advance(300);
  // Joining moves them together while both are already on the map; neither enters again.
  expect(roomOf(friend.player)).toBe(roomOf(game.player));
  // `_roleDict` is out of reach for the type checker, hence `Reflect.get`. Its keys are strings,
  // so the id is turned into one.
  expect(Object.keys(Reflect.get(App.scene.scene!.obiter!, '_roleDict'))).toContain(String(friend.player.id));
  // The friend hears of exactly one newcomer, the player: his own figure is not announced to him.
  expect(friend.told<{ id: number }[]>(Incoming.MapMsgProxy.mapAddRole)?.map(({ id }) => id)).toEqual([
    game.player.id,
  ]);
  // Who is there sees at once what the other wears, and who follows him.
  const { _roleDict: others } = App.scene.scene!.obiter as unknown as {
    _roleDict: Record<number, RoleHandler>;
  };
  // Changed on the server only, so the new looks have to travel to the player's client before they
  // show in its data.
  looks.change(friend.player, { apid: 3, partnerName: 'Reed' });
  await game.advance(1500);
  expect(others[friend.player.id].data).toMatchObject({ apid: 3, partnerName: 'Reed' });
  // The same team stands at the next boss.
  TeamMsgProxy.sendTeamList(TeamType.SEASON);
  await game.advance(300);
  // Both calls return the room entered, so one comparison shows that the team shares it at the
  // second boss too. The unchanged id below rules out a new team of the same people.
  expect(enterRoom(game.player, beast, 5, 5)).toBe(enterRoom(friend.player, beast, 5, 5));
  expect(App.team.myTeam.tid).toBe(tid);
});

it('friends far apart meet at the season’s beast, which pays when its hours end', async () => {
  game = await startGame({ startAs: { chapter: 60, day: 30 }, opensAll: true });
  friend = await game.friend({ chapter: 250 });
  const { clock } = game.world.game;
  // 21.9 hours after midnight is 21:54, in seconds. The difference to now is multiplied by 1000,
  // as `moveBy` counts in milliseconds.
  const evening = clock.today() + 21.9 * 3600;
  game.world.game.moveBy(1000 * (evening - clock.second()));
  const { SEASON } = TeamType;
  TeamMsgProxy.sendInvitePlayer(SEASON, friend.player.id);
  await game.advance(300);
  // The invitation above has started the player's team, which is why `teamOf` can be relied on
  // here. Its id is taken from the server's book.
  friend.does(() => TeamMsgProxy.sendJoinTeam(SEASON, bossTeams.teamOf(game.player)!.id));
  const map = beastMap(seasonOf(game.player));
  const room = enterRoom(friend.player, map, 5, 5) as MapRoom;
  expect(enterRoom(game.player, map, 5, 5)).toBe(room);
  // The friend needs some damage to his name before the hours end; the foe is found by map and
  // number, as map * 10 + 1.
  room.hit(friend.player, map * 10 + 1, 1, 1000);
  // Ten minutes lead from 21:54 to 22:04, past the end of the beast's hours. The short advance
  // after it lets the results arrive.
  game.world.game.moveBy(600_000);
  await game.advance(1500);
  const result = friend.told<MapResult>(Incoming.MapMsgProxy.mapResult);
  expect(result?.win).toBe(1);
  expect(result?.goods).not.toEqual([]);
});
