/*
 * Plays fights in server-run rooms on a clock moved by hand, and checks who wins, what is paid and
 * what each client is told. Every test gets its world and players from `meet`, which lays the
 * settings under test over a simple default row. Players then enter through `enterRoom`, strike
 * through `room.hit`, and time passes with `moveBy`, in milliseconds. Each second is one tick of
 * the room, and foes strike at every second tick, so the exact spans matter. The first player to
 * enter brings the foes, which makes the order of entering matter too.
 */
import { expect, it, vi } from 'vitest';
import { Incoming } from '#core/tables/messages';
import { defineWorld } from '../defineWorld.ts';
import { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import type { RoomRow } from './mapRoom.ts';
import { enterRoom, leaveRoom, maySweep } from './rooms.ts';

const CHAPTER = 1;
const MAP = 5;
const SWORD = 10_000;
/** Gives back more than anybody has. */
const RENEWAL = 902;
const regains = (_player: Player, skill: number) => (skill === RENEWAL ? 1000 : 0);

/** Players of one realm before a foe that falls by one blow. */
function meet(row: Partial<RoomRow>, ...names: string[]): { players: Player[]; won: string[] } {
  const won: string[] = [];
  const room: RoomRow = {
    // One `SWORD` hit of 5 fells this foe, and its own first strike, on the second tick, fells a
    // player of 100 life. Tests that keep it and move the clock by 3000 rely on both.
    foes: () => [{ name: 'Straw man', model: '70001', attr: { hp: 5, atk: 1e6, atkmax: 1e6 } }],
    reward: () => [],
    won: ({ name }) => won.push(name),
    ...row,
  };
  const world = defineWorld({ rooms: { [CHAPTER]: room }, attributes: () => ({ hp: 100 }), regains });
  const game = new GameServer({ features: [world] });
  // Everybody is of realm 130, so `shared: true` is enough to bring them into one room.
  return { players: names.map((name) => game.createRole(130, name)), won };
}

it('keeps a fight that has taken the place of one that is over, when the last of that one leaves', () => {
  const { players } = meet({ shared: true }, 'First', 'Second', 'Third');
  const [first, second, third] = players;
  const over = enterRoom(first, MAP, 1, 1)!;
  // Foe ids are the map id times ten, plus the place of the foe counted from 1 across the passes:
  // 5 * 10 + 1 = 51.
  over.hit(first, MAP * 10 + 1, SWORD, 5);
  const next = enterRoom(second, MAP, 1, 1);
  expect(next).not.toBe(over);
  // The victory has closed the old room already. Closing must not be reported again when its last
  // player goes, or the room that has taken its place could be dropped.
  leaveRoom(first);
  expect(enterRoom(third, MAP, 1, 1)).toBe(next);
  for (const player of players) leaveRoom(player);
});

it('gives back the life that a skill regains, never more than lacks', () => {
  const foes = () => [{ name: 'Straw man', model: '70001', attr: { hp: 1e6, atk: 20, atkmax: 20 } }];
  const { players } = meet({ foes }, 'Wounded');
  const [wounded] = players;
  const room = enterRoom(wounded, MAP, 1, 1)!;
  // Three ticks hold a single strike, worth two blows of 20, so he is hurt but still stands with
  // 100 life at the start.
  wounded.game.moveBy(3000);
  const told = vi.spyOn(wounded, 'send');
  const heard = () =>
    told.mock.calls.flatMap(([id, body]) => (id === Incoming.MapMsgProxy.message31020 ? [body] : []));
  room.hit(wounded, MAP * 10 + 1, SWORD, 5);
  expect(heard()).toEqual([]);
  // The first hit fills up what lacks, although the skill offers 1000. The second finds nothing
  // lacking and sends no message, hence one entry for two hits.
  for (let i = 0; i < 2; i++) room.hit(wounded, MAP * 10 + 1, RENEWAL, 5);
  expect(heard()).toEqual([{ id: wounded.id, h: 100, rtime: 0 }]);
  leaveRoom(wounded);
});

it('names a foe to everybody in his own language', () => {
  const foes = () => [{ name: 'White Howl', model: '70001', attr: { hp: 5 } }];
  const { players } = meet({ shared: true, foes }, 'Anna', 'Ben');
  // Names are translated while the foes are sent, which happens inside `enterRoom`, so the
  // language has to be set before.
  players[0].record.language = 'de_de';
  const named = players.map((player) => {
    const send = vi.spyOn(player, 'send');
    enterRoom(player, MAP, 1, 1);
    const nodes = send.mock.calls.find(([id]) => id === Incoming.MapMsgProxy.mapBossNodes)?.[1];
    return (nodes as { name: string }[])[0].name;
  });
  expect(named).toEqual(['Weißes Heulen', 'White Howl']);
  for (const player of players) leaveRoom(player);
});

it('tells whoever comes back that he still lies there', () => {
  const { players } = meet({ revival: 30 }, 'Fallen');
  const [fallen] = players;
  enterRoom(fallen, MAP, 1, 1);
  fallen.game.moveBy(3000);
  const send = vi.spyOn(fallen, 'send');
  // He has not left, so the room finds the fighter it knows, with a life of 0, instead of
  // welcoming a fresh one. After 3 of the 30 seconds he still lies there.
  enterRoom(fallen, MAP, 1, 1);
  expect(send).toHaveBeenCalledWith(
    Incoming.MapMsgProxy.message31020,
    expect.objectContaining({ id: fallen.id, h: 0 }),
  );
  leaveRoom(fallen);
});

it('believes no series of victories that nobody could fight for', () => {
  const { players, won } = meet({}, 'Boaster');
  const [boaster] = players;
  const strike = () => {
    enterRoom(boaster, MAP, 1, 1)!.hit(boaster, MAP * 10 + 1, SWORD, 5);
    leaveRoom(boaster);
  };
  for (let i = 0; i < 20; i++) strike();
  // The clock stands still during the 20 victories, so the pace of 3 in 15 seconds lets three
  // count. The others end as defeats.
  expect(won).toHaveLength(3);
  // Five seconds, a third of the span, make room for exactly one more victory.
  boaster.game.moveBy(5000);
  strike();
  expect(won).toHaveLength(4);
});

it('lets nobody win who has fallen for good', () => {
  const { players, won } = meet({ shared: true }, 'Fallen', 'Standing');
  const [fallen, standing] = players;
  const room = enterRoom(fallen, MAP, 1, 1)!;
  // Without any revival the fall is his end: a defeat is noted for him, while the room stays open
  // with its foe. The later victory passes over whoever has a result already.
  fallen.game.moveBy(3000);
  enterRoom(standing, MAP, 1, 1);
  room.hit(standing, MAP * 10 + 1, SWORD, 5);
  expect(won).toEqual(['Standing']);
});

const strawMan = { name: 'Straw man', model: '70001', attr: { hp: 5 } };
/**
 * With 500 life it outlasts a blow of 5, so the fight is still going on when the fallen one
 * returns.
 */
const killer = { ...strawMan, attr: { hp: 500, atk: 1e6, atkmax: 1e6 } };

it.each([
  ['before a single foe', {}, [killer]],
  ['in a later wave, which pays', { passes: true }, [strawMan, killer]],
])('lets the fallen come again while a friend still fights: %s', (_where, row, foes) => {
  const came = vi.fn();
  const { players } = meet(
    { shared: true, foes: (_player, _map, pass) => foes.slice(pass - 1, pass), came, ...row },
    'Fallen',
    'Friend',
  );
  const [fallen, friend] = players;
  const room = enterRoom(fallen, MAP, 1, 1)!;
  enterRoom(friend, MAP, 1, 1);
  // Nobody strikes him meanwhile.
  room.lose(friend);
  // This fells the straw man and calls the killer as pass 2. A fall from pass 2 on counts as a win
  // in rows with `passes`, so this case covers a result that pays, the other one a defeat.
  if (foes.length > 1) room.hit(fallen, MAP * 10 + 1, SWORD, 5);
  fallen.game.moveBy(3000);
  expect(room.isFighting(fallen)).toBe(false);
  leaveRoom(fallen);
  expect(enterRoom(fallen, MAP, 1, 1)).toBe(room);
  // Leaving wipes his result, and the friend, though disconnected, keeps the room open. `came` has
  // run for Fallen, for Friend and for Fallen again: 3.
  expect([room.isFighting(fallen), came.mock.calls.length]).toEqual([true, 3]);
  for (const player of players) leaveRoom(player);
});

it('lets the members of a team meet, and nobody else', () => {
  const { players } = meet({ shared: ({ name }) => name[0] }, 'Ash', 'Aspen', 'Birch');
  const [ash, aspen, birch] = players.map((player) => enterRoom(player, MAP, 1, 1));
  expect([aspen === ash, birch === ash]).toEqual([true, false]);
  for (const player of players) leaveRoom(player);
});

it('sends the next foes as long as there are any, and pays for how far it came', () => {
  const passed: number[] = [];
  const reward = vi.fn(() => []);
  const foe = { name: 'Straw man', model: '70001', attr: { hp: 5 } };
  const { players, won } = meet(
    {
      passes: true,
      foes: (_player, _map, pass) => (pass > 3 ? [] : [foe]),
      passed: (_player, _map, { pass }) => passed.push(pass),
      reward,
    },
    'Climber',
  );
  const [climber] = players;
  const room = enterRoom(climber, MAP, 1, 1)!;
  // With one foe in each pass the ids run on: 51, 52, 53. After the third the row is asked for
  // pass 4, answers with none, and the fight is won.
  for (const id of [1, 2, 3]) room.hit(climber, MAP * 10 + id, SWORD, 5);
  expect([passed, won]).toEqual([[1, 2, 3], ['Climber']]);
  expect(reward).toHaveBeenCalledWith(climber, expect.anything(), 1, { pass: 3, seconds: 0, until: 0 });
});

it('sends the next foes when it is time for them, and those who stand stay', () => {
  const passed: number[] = [];
  const foe = { name: 'Straw man', model: '70001', attr: { hp: 5 } };
  const { players, won } = meet(
    {
      passes: true,
      passLasts: 20,
      foes: (_player, _map, pass) => (pass > 2 ? [] : [foe]),
      passed: (_player, _map, { pass }) => passed.push(pass),
    },
    'Climber',
  );
  const [climber] = players;
  const room = enterRoom(climber, MAP, 1, 1)!;
  // Pass 2 comes at second 20. The clock must stay short of second 40, where its time would be
  // over too and the lack of a third pass would end the fight as won.
  climber.game.moveBy(21_000);
  expect(passed).toEqual([1, 2]);
  room.hit(climber, MAP * 10 + 2, SWORD, 5);
  // Foe 51 from the first pass still stands, and the fight goes on until each foe has fallen.
  expect(won).toEqual([]);
  room.hit(climber, MAP * 10 + 1, SWORD, 5);
  expect(won).toEqual(['Climber']);
});

it('gives the fallen time to pay, and is lost when nobody does', () => {
  const lost: string[] = [];
  const row = { paidRevival: true, lost: ({ name }: Player) => lost.push(name) };
  const { players } = meet(row, 'Fallen');
  const [fallen] = players;
  const room = enterRoom(fallen, MAP, 1, 1)!;
  fallen.game.moveBy(3000);
  // The second call finds him standing and answers false.
  expect([room.revive(fallen), room.revive(fallen), lost]).toEqual([true, false, []]);
  fallen.game.moveBy(30_000);
  expect([lost, room.revive(fallen)]).toEqual([['Fallen'], false]);
});

it('counts the time to pay only while no friend stands', () => {
  const { players } = meet({ paidRevival: true, shared: true, foes: () => [killer] }, 'Fallen', 'Friend');
  const [fallen, friend] = players;
  const send = vi.spyOn(fallen, 'send');
  const told = () => {
    const lives = send.mock.calls.filter(([id]) => id === Incoming.MapMsgProxy.message31020);
    const { rtime } = lives
      .map(([, body]) => body as { id: number; rtime: number })
      .findLast(({ id }) => id === fallen.id)!;
    // `rtime` is a second of the clock, so the difference is the time left. A 0 means that no time
    // is running and stays 0.
    return rtime && rtime - fallen.game.clock.second();
  };
  const room = enterRoom(fallen, MAP, 1, 1)!;
  fallen.game.moveBy(2000);
  expect(told()).toBe(20);
  enterRoom(friend, MAP, 1, 1);
  fallen.game.moveBy(1000);
  // The friend came between two strikes, so tick 3 sees somebody standing and takes the limit
  // back.
  expect(told()).toBe(0);
  fallen.game.moveBy(3000);
  // The friend falls at tick 4, which starts the 20 seconds afresh; at second 6 there are 18 left.
  expect(told()).toBeGreaterThan(15);
  fallen.game.moveBy(30_000);
  expect(room.isFighting(fallen)).toBe(false);
});

it('lets a fallen one wait for a friend who has lost his connection, but not for ever', () => {
  const row = { paidRevival: true, shared: true, foes: () => [killer] };
  const { players } = meet(row, 'Fallen', 'Friend');
  const [fallen, friend] = players;
  const room = enterRoom(fallen, MAP, 1, 1)!;
  fallen.game.moveBy(2000);
  enterRoom(friend, MAP, 1, 1);
  room.lose(friend);
  // The friend was lost at second 2 and counts as standing for 60 seconds, up to second 62. The
  // clock is at 52 here. After that the time to pay runs, and the fight is lost around second 83,
  // before the 102 of the next step.
  fallen.game.moveBy(50_000);
  expect(room.isFighting(friend)).toBe(true);
  fallen.game.moveBy(50_000);
  expect(room.isFighting(fallen)).toBe(false);
});

it('has foes that are as hard for each, and tells everybody what they are to him', () => {
  const life: Record<string, number> = { Great: 1000, Small: 10 };
  const foes = ({ name }: Player) => [{ name: 'Rock', model: '70001', attr: { hp: life[name] } }];
  const { players } = meet({ shared: true, equal: true, foes }, 'Great', 'Small');
  const [great, small] = players;
  const room = enterRoom(great, MAP, 1, 1)!;
  const told = players.map((player) => vi.spyOn(player, 'send'));
  enterRoom(small, MAP, 1, 1);
  // The foe has the 1000 life of Great, who came first, and 10 to Small, so damage of 4 counts a
  // hundredfold: 400 are taken. Great sees 600 left, Small 6 of 10, and the ranking notes the 4
  // that Small has seen.
  room.hit(small, MAP * 10 + 1, SWORD, 4);
  expect(told[1]).toHaveBeenCalledWith(Incoming.MapMsgProxy.mapBossNodes, [
    expect.objectContaining({ attr: { hp: 10, maxhp: 10, lefthp: 10 } }),
  ]);
  const left = told.map(({ mock }) => {
    const blow = mock.calls.find(([id]) => id === Incoming.MapMsgProxy.mapAttack)?.[1];
    return (blow as { d: { l: number }[] }).d[0].l;
  });
  expect([left, room.ranking(small).score]).toEqual([[600, 6], 4]);
  for (const player of players) leaveRoom(player);
});

it('brings fallen foes back until the time is over, and then everybody has won', () => {
  const fell = vi.fn();
  const foe = { name: 'Straw man', model: '70001', attr: { hp: 5 }, returns: 10 };
  const { players, won } = meet({ foes: () => [foe], lasts: () => 60, fell }, 'Hunter');
  const [hunter] = players;
  const room = enterRoom(hunter, MAP, 1, 1)!;
  const strike = () => room.hit(hunter, MAP * 10 + 1, SWORD, 5);
  strike();
  // The foe lies there until second 10, so this blow hits nothing and `fell` is not called for it.
  strike();
  hunter.game.moveBy(12_000);
  strike();
  expect([fell.mock.calls.length, won]).toEqual([2, []]);
  hunter.game.moveBy(50_000);
  expect(won).toEqual(['Hunter']);
});

it('gives everybody the whole time that a counted attack has', () => {
  const ends: Record<string, number> = {};
  const reward = vi.fn(() => []);
  const row: Partial<RoomRow> = {
    shared: true,
    passes: true,
    ownTime: true,
    lasts: () => 60,
    foes: (_player, _map, pass) => (pass > 1 ? [] : [{ name: 'Rock', model: '70001', attr: { hp: 500 } }]),
    isThere: ({ name }, _map, { until }) => {
      ends[name] = until;
    },
    reward,
  };
  const { players, won } = meet(row, 'First', 'Second');
  const [first, second] = players;
  const { game } = first;
  const begun = game.clock.second();
  const room = enterRoom(first, MAP, 1, 1)!;
  game.moveBy(50_000);
  enterRoom(second, MAP, 1, 1);
  // Second comes 50 seconds later and has 60 from then on: 110.
  expect([ends.First - begun, ends.Second - begun]).toEqual([60, 110]);
  game.moveBy(15_000);
  expect(won).toEqual(['First']);
  room.hit(first, MAP * 10 + 1, SWORD, 5);
  expect(room.ranking(first).score).toBe(0);

  // The next attack has a minute of its own, in the same fight.
  leaveRoom(first);
  // Second keeps the room open. First comes back at second 65 and so has until 125, after the end
  // of Second at 110.
  expect(enterRoom(first, MAP, 1, 1)).toBe(room);
  game.moveBy(50_000);
  expect(won).toEqual(['First', 'Second']);
  game.moveBy(20_000);
  expect(won).toEqual(['First', 'Second', 'First']);
  for (const player of players) leaveRoom(player);
});

it.each([
  ['a fight without an end is lost', {}, ['lost']],
  ['what was reached in time counts', { passes: true, lasts: () => 180 }, ['won']],
])('ends without whoever has lost his page: %s', (_what, row, told) => {
  const ended: string[] = [];
  const foe = { name: 'Rock', model: '70001', attr: { hp: 500 } };
  const { players } = meet(
    {
      foes: (_player, _map, pass) => (pass > 1 ? [] : [foe]),
      ...row,
      won: () => void ended.push('won'),
      lost: () => void ended.push('lost'),
    },
    'Absent',
  );
  const [absent] = players;
  const room = enterRoom(absent, MAP, 1, 1)!;
  room.lose(absent);
  absent.game.moveBy(30_000);
  expect([ended, maySweep(absent)]).toEqual([[], false]);
  // Without an end of its own the fight is given up after more than 60 ticks with nobody there.
  // With `lasts` that patience does not apply, and the end at second 180 decides.
  absent.game.moveBy(200_000);
  expect([ended, maySweep(absent), room.awaits(absent)]).toEqual([told, true, true]);
  // The result was kept for his return. Leaving a fight that is over must not report a defeat on
  // top of it.
  leaveRoom(absent);
  expect(ended).toEqual(told);
});
