import { beforeEach, expect, it } from 'vitest';
import { defineWorld } from '../defineWorld.ts';
import { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { type TeamBook, teamBook } from './teamBook.ts';

const MAP = 7;
const SIZE = 3;

let told: unknown[];
let teams: TeamBook;
let player: Player;
let friend: Player;

beforeEach(() => {
  told = [];
  teams = teamBook({
    size: SIZE,
    maps: () => [MAP],
    mayFight: (_player, mapId) => mapId === MAP,
    changed: (to, team, end) => void told.push([to.name, team?.members.length ?? end]),
    started: (to) => void told.push([to.name, 'on the way']),
    refused: (to, why) => void told.push([to.name, why]),
  });
  const game = new GameServer({ features: [defineWorld({ attributes: () => ({ hp: 100, cap: 1000 }) })] });
  player = game.createRole(130, 'Founder');
  friend = game.createRole(130, 'Friend');
});

/** What was told since the last time. */
const news = () => told.splice(0);

it('fills a team that was founded, loses one member, and finds another', () => {
  teams.found(player, MAP);
  player.game.moveBy(30_000);
  expect(news().map((entry) => (entry as unknown[])[1])).toEqual([1, 2, 3, 2, 3]);
  expect(teams.company(player)).toHaveLength(SIZE - 1);
  teams.start(player);
  teams.back(player);
  teams.leave(player);
  expect(news()).toEqual([
    ['Founder', 'on the way'],
    ['Founder', 3],
    ['Founder', 'left'],
  ]);
  expect(teams.teamOf(player)).toBeUndefined();
});

it('takes a player into a team that others lead, which then sets off', () => {
  const [open] = teams.open(player, MAP);
  teams.join(player, open.id);
  player.game.moveBy(10_000);
  expect(news()).toEqual([
    ['Founder', 3],
    ['Founder', 'on the way'],
  ]);
  teams.back(player);
  expect([news(), teams.teamOf(player)]).toEqual([[['Founder', 'dissolved']], undefined]);
});

it('says why somebody cannot found, join or start', () => {
  teams.found(player, MAP + 1);
  teams.join(player, 1);
  teams.start(player);
  teams.quick(player, MAP);
  const { id } = teams.teamOf(player)!;
  teams.found(player, MAP);
  teams.join(friend, id);
  teams.start(player);
  teams.join(friend, id);
  expect(news().map((entry) => (entry as unknown[])[1])).toEqual([
    ...['closed', 'gone', 'gone', 3],
    ...['inTeam', 'full', 'on the way', 'started'],
  ]);
});

it('leaves the team to the next player when its captain goes', () => {
  teams.found(player, MAP);
  teams.join(friend, teams.teamOf(player)!.id);
  teams.leave(player);
  const captain = teams.teamOf(friend)?.members.find(({ iscap }) => iscap);
  expect(captain?.name).toBe('Friend');
});

it('lets a captain send away nobody but his members, and invite as fast as people read', () => {
  teams.found(player, MAP);
  news();
  teams.remove(player, friend.id);
  expect(news()).toEqual([]);
  const invite = () => {
    for (let times = 0; times < 50; times++) teams.invite(player, friend.id);
  };
  expect(invite).toThrow('that fast');
});
