/*
 * Plays through the life of teams, from founding and inviting to setting off and breaking up, in a
 * book with three seats to a team and a single map. The book's callbacks write what a player is
 * told into one shared list, as his name with a team size or a reason. The tests act, move the
 * game's time on with `moveBy`, then read that list and empty it, so the order of the news counts
 * as well as its content. Book, game, players and list are made anew before each test.
 */
import { beforeEach, expect, it } from 'vitest';
import { block } from '#core/chat/world';
import { defineWorld } from '../defineWorld.ts';
import { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { TeamBook } from './teamBook.ts';

const MAP = 7;
const SIZE = 3;

let told: unknown[];
let teams: TeamBook;
let game: GameServer;
let player: Player;
let friend: Player;
let third: Player;
/** Those who have nothing left to win. */
let tired: Set<Player>;

const arrive = (who: Player) => game.connect(game.players.issueKey(who), { send() {}, close() {} });

beforeEach(() => {
  told = [];
  tired = new Set();
  teams = new TeamBook({
    size: SIZE,
    maps: () => [MAP],
    // Looks `tired` up at each call, so a test may add to the set or put another in its place.
    mayFight: (who, mapId) => mapId === MAP && !tired.has(who),
    // As long as there is a team its size is noted, otherwise the reason why it ended for this
    // player.
    changed: (to, team, end) => void told.push([to.name, team?.members.length ?? end]),
    started: (to) => void told.push([to.name, 'on the way']),
    invited: (to) => void told.push([to.name, 'invited']),
    uninvited: (to) => void told.push([to.name, 'no longer invited']),
    listed: (to) => void told.push([to.name, 'teams']),
    refused: (to, why) => void told.push([to.name, why]),
  });
  const features = [
    defineWorld({ attributes: () => ({ hp: 100, cap: 1000 }), leave: (who) => teams.lost(who) }),
  ];
  game = new GameServer({ features });
  // Only the founder is connected from the start. A test has to let the others arrive first if
  // they are to be invited.
  [player, friend, third] = ['Founder', 'Friend', 'Third'].map((name) => game.createRole(130, name));
  arrive(player);
});

/** What was told since the last time. */
const news = () => told.splice(0);
const membersOf = (who: Player) => teams.teamOf(who)?.members.map(({ name }) => name) ?? [];
const captainOf = (who: Player) => teams.teamOf(who)?.members.find(({ iscap }) => iscap)?.name;

it('fills a team whose founder is alone, and lets it set off again after the fight', () => {
  teams.found(player, MAP);
  game.moveBy(30_000);
  expect(news()).toEqual([1, 2, 3].map((size) => ['Founder', size]));
  expect(teams.company(player)).toHaveLength(SIZE - 1);
  teams.start(player);
  // The team is already on its way, so this second call brings the refusal 'started' and no second
  // departure.
  teams.start(player);
  teams.back(player);
  teams.leave(player);
  expect(news()).toEqual(['on the way', 'started', 3, 'left'].map((what) => ['Founder', what]));
  expect(teams.teamOf(player)).toBeUndefined();
});

it('takes a player into a team that made-up people lead, which then sets off', () => {
  const [open] = teams.open(player, MAP);
  teams.join(player, open.id);
  game.moveBy(10_000);
  expect(news()).toEqual([2, 3, 'on the way'].map((what) => ['Founder', what]));
  // Unlike a team that a player has founded, which still has its 3 members after the fight, this
  // one ends with it.
  teams.back(player);
  expect([news(), teams.teamOf(player)]).toEqual([[['Founder', 'dissolved']], undefined]);
});

it('keeps seats for those who were invited, and has made-up people give theirs to players', () => {
  arrive(friend);
  arrive(third);
  teams.found(player, MAP);
  teams.invite(player, friend.id);
  game.moveBy(50_000);
  // Of 3 seats the founder has one and a made-up member one. The third is still kept for the
  // friend after 50 seconds.
  expect(membersOf(player)).toHaveLength(2);
  teams.join(friend, teams.teamOf(player)!.id);
  expect(membersOf(player)).toContain('Friend');
  game.moveBy(30_000);
  expect(membersOf(player)).toHaveLength(SIZE);
  const [open] = teams.open(third, MAP);
  // All 3 seats are filled, but only the 2 players count as taken. So the team is still open to
  // the third player, who gets the seat of the made-up member.
  expect(teams.taken(open)).toBe(SIZE - 1);
  teams.join(third, open.id);
  expect(membersOf(third)).toEqual(['Founder', 'Friend', 'Third']);
});

it('takes invitations back once they lead nowhere', () => {
  arrive(friend);
  const invite = () => {
    teams.found(player, MAP);
    // Drops the news of the founding and whatever is left from the round before.
    news();
    teams.invite(player, friend.id);
  };
  const expected = [
    ['Friend', 'invited'],
    ['Friend', 'no longer invited'],
  ];
  const ofFriend = () => news().filter((entry) => (entry as string[])[0] === 'Friend');
  invite();
  teams.leave(player);
  expect(ofFriend()).toEqual(expected);
  invite();
  teams.start(player);
  expect(ofFriend()).toEqual(expected);
  // The team outlasts its start, and whoever is still in one can't found another.
  teams.leave(player);
  invite();
  game.moveBy(61_000);
  expect(ofFriend()).toEqual(expected);
  block(friend, player.id);
  teams.invite(player, friend.id);
  expect(ofFriend()).toEqual([]);
});

it('asks whom somebody has invited into the team that he follows his friend to, while it has room', () => {
  const fourth = game.createRole(130, 'Fourth');
  for (const one of [friend, third, fourth]) arrive(one);
  const open = new TeamBook({ size: SIZE, maps: () => [MAP], changed() {}, refused() {} });
  for (const one of [player, friend]) open.found(one, MAP);
  for (const one of [third, fourth]) open.invite(friend, one.id);
  open.invite(player, friend.id);
  const team = open.teamOf(player)!;
  // The friend gives up his own team for this one. With him 2 of 3 seats are taken, so just one of
  // his two guests can be asked along: the one he invited first.
  open.join(friend, team.id);
  expect([third, fourth].map((one) => open.invitations(one))).toEqual([[team], []]);
  open.join(third, team.id);
  expect(team.members.map(({ name }) => name)).toEqual(['Founder', 'Friend', 'Third']);
});

it('lets a guest decline, and hear who leads the team now', () => {
  arrive(friend);
  arrive(third);
  teams.found(player, MAP);
  const { id } = teams.teamOf(player)!;
  teams.join(third, id);
  teams.invite(player, friend.id);
  news();
  teams.leave(player);
  // The guest's invitation outlives the captain who sent it. He is told again, because the offer
  // now bears the name of the next captain.
  expect(news()).toContainEqual(['Friend', 'invited']);
  expect(teams.offer(teams.invitations(friend)[0]).name).toBe('Third');
  teams.refuse(friend, id);
  expect(teams.invitations(friend)).toEqual([]);
  // Had the refusal not freed the guest's seat, the team would stop at 2 instead of filling up to
  // 3.
  game.moveBy(30_000);
  expect(membersOf(third)).toHaveLength(SIZE);
});

it('brings players together who look for company, and offers them before anybody made up', () => {
  arrive(friend);
  expect(teams.free(player)[0].name).toBe('Friend');
  teams.match(player, MAP);
  teams.match(friend, MAP);
  // No time has passed since the two began to look, so no made-up member has joined them.
  expect(membersOf(player)).toEqual(['Founder', 'Friend']);
});

it('leaves the team to the next player when its captain goes, or has lost his connection for long', () => {
  arrive(friend);
  arrive(third);
  teams.found(player, MAP);
  for (const one of [friend, third]) teams.join(one, teams.teamOf(player)!.id);
  game.left(player);
  // Back after 5 seconds, the founder is still captain a minute later: his return ends the wait
  // that would have cost him the lead. The second time he stays away for the whole minute.
  game.moveBy(5000);
  arrive(player);
  game.moveBy(60_000);
  expect(captainOf(friend)).toBe('Founder');
  game.left(player);
  game.moveBy(60_000);
  expect(captainOf(friend)).toBe('Friend');
  teams.leave(friend);
  expect(captainOf(third)).toBe('Third');
});

it('says why somebody cannot found, join, invite or start, and goes without those who may not fight', () => {
  arrive(third);
  teams.found(player, MAP + 1);
  teams.join(player, 1);
  teams.start(player);
  // Fills the team at once, without any time passing: a single entry with size 3.
  teams.quick(player, MAP);
  const { id } = teams.teamOf(player)!;
  teams.found(player, MAP);
  teams.join(third, id);
  teams.leave(player);
  teams.found(player, MAP);
  teams.invite(player, friend.id);
  teams.join(third, teams.teamOf(player)!.id);
  tired.add(player);
  teams.start(player);
  // The captain may fight again, but his member may not. The start then goes ahead without the
  // member: the team shrinks to 1 and sets off.
  tired = new Set([third]);
  teams.start(player);
  // Only sizes and reasons are compared, not who heard them. The rows follow the calls above; the
  // two 2s are one joining, told to both members.
  expect(news().map((entry) => (entry as unknown[])[1])).toEqual([
    ...['closed', 'gone', 'gone', 3],
    ...['inTeam', 'full', 'left', 1, 'away', 2, 2],
    ...['closed', 'closed', 1, 'left', 'on the way'],
  ]);
});

it('lets a captain send away nobody but his members, and invite as fast as people read', () => {
  arrive(friend);
  teams.found(player, MAP);
  news();
  teams.remove(player, friend.id);
  expect(news()).toEqual([]);
  const invite = () => {
    // Fifty invitations with no `moveBy` in between are more than the book lets through, and it
    // throws instead of refusing by a notice.
    for (let times = 0; times < 50; times++) teams.invite(player, friend.id);
  };
  expect(invite).toThrow('that fast');
});
