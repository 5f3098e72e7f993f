/*
 * Runs wars in a GameServer and checks how the room deals with sides, blows, bosses, towers, lost
 * connections and the end. Tests hand meet the parts of a WarRow that matter to them; it builds a
 * world with that one war and sends the players in, and warOf gives the room they share. From
 * there the tests call hit, lose and enter directly and read the warriors, the posts or the row's
 * mocked callbacks. Time goes on through moveBy, on which the room's ticks depend.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Incoming } from '#core/tables/messages';
import { defineWorld } from '../defineWorld.ts';
import { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { enterRoom, leaveRoom, warOf } from './rooms.ts';
import type { WarRow } from './warRoom.ts';

const CHAPTER = 1;
const MAP = 5;
const SWORD = 10_000;
const STRENGTH = { hp: 100, atk: 10, atkmax: 12, cap: 50 };
const GIANT = 'Giant';
const GIANT_STRENGTH = { hp: 1000, atk: 100, atkmax: 120, cap: 500 };

// A war lasts as long as a test says, however busy the machine is.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-01T12:00:00+08:00') });
});
afterEach(() => {
  vi.useRealTimers();
});

const attributes = ({ name }: Player) => (name === GIANT ? GIANT_STRENGTH : STRENGTH);

/** Players of one realm in a war. */
function meet(row: Partial<WarRow>, ...names: string[]): Player[] {
  // Without shared each player would have a war of his own and could not meet the others. The
  // given row overrides these values: crowd 0, for example, leaves nobody made up.
  const war: WarRow = { sides: 2, crowd: 6, revival: 10, shared: true, ...row };
  const world = defineWorld({ wars: { [CHAPTER]: war }, attributes });
  const game = new GameServer({ features: [world] });
  const players = names.map((name) => game.createRole(130, name));
  // The first name begins the war, and the made-up players are created from him, so the order of
  // names matters.
  for (const player of players) enterRoom(player, MAP, 0, 0);
  return players;
}

const warrior = (player: Player) => warOf(player)!.warriors.get(player.id)!;

/** Strikes until somebody has fallen, at the pace of a real client. */
function fell(by: Player, victim: number): void {
  const war = warOf(by)!;
  // A victim who is no longer in the room counts as fallen. The limit of 40 blows ends the loop
  // when the blows have no effect, and 400 ms between them is 4000 / 10, the figures of the room's
  // pace: hit ignores blows that come too fast.
  for (let blows = 0; blows < 40 && (war.warriors.get(victim)?.life ?? 0) > 0; blows++) {
    war.hit(by, victim, SWORD, 1e9);
    by.game.moveBy(400);
  }
}

it('sends players to the side that needs them, in the place of somebody made up', () => {
  const players = meet({}, 'First', 'Second');
  const { warriors } = warOf(players[0])!;
  const sides = [...warriors.values()].map(({ side }) => side);
  expect(players.map((player) => warrior(player).side).sort()).toEqual([1, 2]);
  // Six made-up players start as three on each side, and each newcomer removes one from the side
  // he joins.
  expect([1, 2].map((side) => sides.filter((one) => one === side).length)).toEqual([3, 3]);
});

it('makes nobody’s foes stronger because somebody stronger came first', () => {
  const shares = [['Second'], [GIANT, 'Second']].map((names) => {
    const player = meet({ sides: 0 }, ...names).at(-1)!;
    const war = warOf(player)!;
    const foe = [...war.warriors.values()].findLast((one) => !one.player)!;
    war.hit(player, foe.id, SWORD, 50);
    return 1 - foe.life / foe.most;
  });
  // Without this, two blows that did nothing would pass as equal.
  expect(shares[0]).toBeGreaterThan(0.05);
  expect(shares[1]).toBeCloseTo(shares[0], 1);
});

it('tells the others of a player who comes back after a lost connection', () => {
  const [one, other] = meet({ crowd: 0 }, 'First', 'Second');
  // Listening starts after both have entered, so the first arrival isn't among the calls.
  const heard = vi.spyOn(other, 'send');
  warOf(one)!.lose(one);
  enterRoom(one, MAP, 0, 0);
  const { message31019: left, mapAddRole: came } = Incoming.MapMsgProxy;
  expect(heard.mock.calls).toEqual([
    [left, [one.id]],
    [came, [expect.objectContaining({ id: one.id })]],
  ]);
});

it('counts who has fallen by whom, protects him when he stands again, and spares friends', () => {
  const onFell = vi.fn();
  const [one, other] = meet({ crowd: 0, shelter: 5, fell: onFell }, 'First', 'Second');
  const war = warOf(one)!;
  fell(one, other.id);
  expect([warrior(one).kills, warrior(other).falls, warrior(other).killer]).toEqual([1, 1, one.id]);
  expect(onFell).toHaveBeenCalledWith(war, warrior(other), warrior(one), []);
  one.game.moveBy(11_000);
  const { most } = warrior(other);
  // He stood up about 10 seconds after his fall and is sheltered for 5 more, so this blow at about
  // 11 is ignored; the one at about 17 counts.
  war.hit(one, other.id, SWORD, 10);
  expect(warrior(other).life).toBe(most);
  one.game.moveBy(6000);
  war.hit(one, other.id, SWORD, 10);
  expect(warrior(other).life).toBe(most - 10);
  warrior(other).side = warrior(one).side;
  war.hit(one, other.id, SWORD, 10);
  expect(warrior(other).life).toBe(most - 10);
});

it('lets a boss belong to whoever strikes it first, until he falls', () => {
  const owners: string[] = [];
  const beaten = vi.fn();
  const row: Partial<WarRow> = {
    sides: 0,
    crowd: 0,
    posts: () => [{ name: 'Boss', model: '70001', attr: { hp: 100 }, returns: 30 }],
    taken: (_war, _post, by) => owners.push(by?.name ?? 'nobody'),
    beaten,
  };
  const [one, other] = meet(row, 'First', 'Second');
  const war = warOf(one)!;
  const [boss] = war.posts;
  war.hit(one, boss.id, SWORD, 10);
  war.hit(other, boss.id, SWORD, 10);
  fell(other, one.id);
  // The boss already passed to Second when First fell, so this blow beats it without another call
  // of taken.
  war.hit(other, boss.id, SWORD, 1000);
  expect(owners).toEqual(['First', 'Second']);
  expect(beaten).toHaveBeenCalledWith(war, boss, warrior(other));
  one.game.moveBy(31_000);
  expect([boss.attr.lefthp, owners.at(-1)]).toEqual([100, 'nobody']);
});

it('keeps the boss of whoever has lost his connection for a moment', () => {
  const posts: WarRow['posts'] = () => [{ name: 'Boss', model: '70001', attr: { hp: 100 } }];
  const [one, other] = meet({ sides: 0, crowd: 0, posts }, 'First', 'Second');
  const war = warOf(one)!;
  const [boss] = war.posts;
  const owners: number[] = [];
  const after = (seconds: number) => {
    one.game.moveBy(seconds * 1000);
    owners.push(boss.owner);
  };
  war.hit(one, boss.id, SWORD, 10);
  war.lose(one);
  after(5);
  war.enter(one);
  after(20);
  war.lose(one);
  // A blow doesn't take a boss that still has an owner. After 14 seconds, more than the 12 of
  // grace, it belongs to nobody, not to the last striker.
  war.hit(other, boss.id, SWORD, 10);
  after(14);
  expect(owners).toEqual([one.id, one.id, 0]);
});

it('lets made-up players take towers, fall, and go on to the end', () => {
  const fallen = vi.fn();
  const over = vi.fn();
  const row: Partial<WarRow> = {
    crowd: 10,
    posts: () => [{ name: 'Tower', model: '70001', attr: { hp: 20 }, tower: true }],
    lasts: () => 300,
    taken: vi.fn(),
    fell: fallen,
    over,
  };
  const [player] = meet(row, 'Watcher');
  player.game.moveBy(299_000);
  const sides = new Set(fallen.mock.calls.map(([, { side }]) => side));
  expect([sides.size, vi.mocked(row.taken!).mock.calls.length > 0, over.mock.calls.length]).toEqual([
    2,
    true,
    0,
  ]);
  player.game.moveBy(2000);
  expect(over).toHaveBeenCalledOnce();
  leaveRoom(player);
  expect(warOf(player)).toBeUndefined();
});

it('waits until its end for those who have lost their connection, and for a minute where there is none', () => {
  const over = vi.fn();
  const [one] = meet({ lasts: () => 300, over }, 'First');
  const war = warOf(one)!;
  war.lose(one);
  one.game.moveBy(90_000);
  expect(war.awaits(one)).toBe(true);
  // 390 seconds have passed, beyond the end at 300. The 60 empty ticks that close a room don't
  // count where there is an end.
  one.game.moveBy(300_000);
  expect(over).toHaveBeenCalledOnce();
  const [other] = meet({}, 'Second');
  const endless = warOf(other)!;
  endless.lose(other);
  other.game.moveBy(90_000);
  expect(endless.awaits(other)).toBe(false);
});
