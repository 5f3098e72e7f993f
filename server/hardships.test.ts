/*
 * Plays a simulated hour in which a few guests trade, pay and send garbage while connections,
 * clock, disk and process fail at random. Guests talk to the server through real doors and
 * remember what they were told, and the test keeps its own account of what each should own. After
 * a crash a new server reads the same data file, and must agree with both. Time is faked and the
 * random rolls are seeded.
 */
import { appendFileSync, existsSync, mkdirSync, mkdtempSync, renameSync, rmdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { encode } from '@msgpack/msgpack';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Bag } from '#core/goods/bags';
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { CHARGES } from '#platform/game/charges';
import { goodsTemplate, type Stack, stacksOf } from './core/bag.ts';
import { role } from './core/records.ts';
import { Door } from './Door.ts';
import { GameServer } from './GameServer.ts';
import { LoginServer } from './LoginServer.ts';
import type { Player } from './Player.ts';
import { platformPage } from './platform/pages.ts';
import { unpackMessage } from './wire.ts';

const { GoodsMsgProxy: Goods, PlayerMsgProxy: Own } = Outgoing;
const HOUR = 3600;
const PLAYERS = 4;
const JADE_CHARGE = 1;

/**
 * All choices draw from this one sequence, so an extra roll anywhere changes everything that
 * happens after it.
 */
const rolls = seededRandom(1);
const pick = <T>(list: readonly T[]): T => list[rolls.index(list.length)];

/**
 * Each entry is the argument list of one `console.error` call. The test looks through them at the
 * end.
 */
const errors: unknown[] = [];
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-01T10:00:00+08:00') });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  errors.length = 0;
  vi.spyOn(console, 'error').mockImplementation((...values) => void errors.push(values));
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Somebody at the other end of a wire, who believes what the server says. */
class Guest {
  /** The last that was heard of the own money. */
  readonly told: Record<string, number> = {};
  /**
   * Order numbers stay here after they are paid, so that a payment can be reported twice.
   */
  readonly orders: string[] = [];
  private door?: Door;

  constructor(readonly id: number) {}

  get isThere(): boolean {
    return this.door !== undefined;
  }

  enter(game: GameServer): void {
    this.door = new Door(game, { send: (frame) => this.hear(frame), close: () => this.lose() });
    // The key comes from the game passed in, because after a crash the player belongs to a new
    // server.
    this.door.receive(encode([0, game.players.issueKey(game.players.get(this.id)!)]));
  }

  /** The connection breaks off. A server that is gone hears nothing of it. */
  lose(isServerGone = false): void {
    // Forgotten before the door is told: should the door call `close` in return, this method finds
    // nothing left to do.
    const { door } = this;
    this.door = undefined;
    if (!isServerGone) door?.lost();
  }

  say(...message: unknown[]): void {
    this.door?.receive(encode(message));
  }

  sayBytes(bytes: Uint8Array): void {
    this.door?.receive(bytes);
  }

  private hear(frame: Uint8Array): void {
    const [id, body] = unpackMessage(frame)!;
    // Merged, so a value that a later message leaves out keeps what was last heard.
    if (id === Incoming.PlayerMsgProxy.initPlayerInfo) Object.assign(this.told, body);
    if (id === Incoming.ChargeMsgProxy.chargeReply)
      this.orders.push((body as { p: { cp_orderno: string } }).p.cp_orderno);
  }
}

/** What a piece would bring; nothing where it expires by itself. */
const priceOf = ({ tid, endTime }: Stack) => (endTime ? 0 : (goodsTemplate(tid)?.revGold ?? 0));

/** Gold, and what all goods would bring: storing, wearing and selling don't change the sum. */
function worthOf(player: Player): number {
  // With 500 gold and 3 pieces that bring 20 each, the worth is 560. Selling one gives 520 gold
  // and 40 in goods, again 560.
  return stacksOf(player).reduce((sum, stack) => sum + stack.count * priceOf(stack), role(player).gold);
}

it('loses and doubles nothing in an hour of lost connections, bad clocks, full disks and crashes', () => {
  const dataFile = join(mkdtempSync(join(tmpdir(), 'hour-')), 'world.jsonl');
  const away = `${dataFile}.away`;
  let game = new GameServer({ dataFile });
  const guests = Array.from(
    { length: PLAYERS },
    (_, index) => new Guest(game.createRole(1, `Guest_${index}`, 1, { chapter: 20, goods: 'all' }).id),
  );
  for (const guest of guests) guest.enter(game);
  // Looks the player up anew each time, since a crash replaces `game` and a kept player would
  // belong to the old server.
  const owner = (guest: Guest) => game.players.get(guest.id)!;
  const worth = new Map(guests.map((guest) => [guest, worthOf(owner(guest))]));
  // Unlike the worth, which stays as it began, this expectation grows with each order paid for the
  // first time.
  const jade = new Map(guests.map((guest) => [guest, role(owner(guest)).fjade]));
  const paid = new Set<string>();

  const mendDisk = () => {
    if (!existsSync(away)) return;
    rmdirSync(dataFile);
    renameSync(away, dataFile);
    // Gives the server's timers time to run on the mended disk before a crash or the last check
    // follows.
    vi.advanceTimersByTime(10_000);
  };
  const check = () => {
    for (const guest of guests) {
      const player = owner(guest);
      expect([worthOf(player), role(player).fjade]).toEqual([worth.get(guest), jade.get(guest)]);
    }
  };

  const faults: (() => void)[] = [
    () => pick(guests).lose(),
    () => vi.setSystemTime(Date.now() + rolls.between(-1, 1) * 600_000),
    () => {
      // On a disk that is already broken, a second renaming would move the directory in place of
      // the kept data.
      if (existsSync(away)) return;
      renameSync(dataFile, away);
      // Half of a line had room.
      appendFileSync(away, '["player/100002",{"id":100002,"slic');
      // A directory under the file's name makes every attempt to append to it fail.
      mkdirSync(dataFile);
    },
    mendDisk,
    () => {
      // The new server has to find a readable file here, not the directory that stands in for a
      // full disk.
      mendDisk();
      // The process is gone in the middle of a line.
      game.clock.stop();
      appendFileSync(dataFile, '["player/100001",{"id":100001,"slic');
      const told = guests.map((guest) => ({ ...guest.told }));
      for (const guest of guests) guest.lose(true);
      game = new GameServer({ dataFile });
      // What a guest was told must have survived the crash: gold is compared with the reloaded
      // role, jade with the test's own account.
      for (const [index, guest] of guests.entries())
        expect([told[index].gold, told[index].fjade]).toEqual([role(owner(guest)).gold, jade.get(guest)]);
      check();
    },
  ];

  const deeds: ((guest: Guest) => void)[] = [
    (guest) => guest.say(Goods.sendHouseData, 1 + rolls.index(2), pick(stacksOf(owner(guest)))?.id),
    (guest) => {
      // An empty bag gives `undefined` here, and the request goes out without a valid id. Such
      // requests must not change the worth either.
      const stack = pick(stacksOf(owner(guest), Bag.MAIN));
      guest.say(Goods.movieItem, Bag.MAIN, Bag.EQUIPMENT, stack?.id);
    },
    (guest) => guest.say(Goods.movieItem, Bag.EQUIPMENT, Bag.MAIN, pick(stacksOf(owner(guest)))?.id),
    (guest) => {
      const sold = pick(stacksOf(owner(guest), Bag.MAIN).filter(priceOf));
      // May ask for more pieces than the stack holds, which must not bring extra gold.
      guest.say(Goods.sellGoods, sold?.id, 1 + rolls.index(3));
    },
    (guest) => {
      const id = pick(Object.keys(CHARGES));
      guest.say(Own.sendCreatCharge, {
        total_fee: 100 * Number(id),
        subject: JADE_CHARGE,
        levelId: Number(id),
      });
    },
    (guest) => {
      // The platform tells of a payment until it has an answer, and sometimes once more.
      const order = guest.orders.length ? pick(guest.orders) : '';
      const { orders } = JSON.parse(owner(guest).text).slices;
      // Read before the payment is reported, as that may change the open orders. An unknown order
      // has no id and adds nothing to the expectation.
      const id: number | undefined = orders?.open[order]?.id;
      const login = new LoginServer(game);
      platformPage({ game, login, pretends: true }, '/platform/pay', new URLSearchParams({ order }));
      // An order reported twice raises the expected jade once; if the server credited it again,
      // the next check would fail.
      if (id && !paid.has(order)) jade.set(guest, jade.get(guest)! + CHARGES[id].jade);
      if (id) paid.add(order);
    },
    (guest) => guest.sayBytes(Uint8Array.from({ length: rolls.index(40) }, () => rolls.index(256))),
  ];

  for (let second = 0; second < HOUR; second++) {
    vi.advanceTimersByTime(1000);
    for (const guest of guests) if (!guest.isThere && rolls.chance(20)) guest.enter(game);
    const guest = pick(guests);
    if (guest.isThere) pick(deeds)(guest);
    if (rolls.chance(3)) pick(faults)();
    // Compares in rounds 0, 60, 120 and so on, so a loss shows up within a minute of its cause.
    if (second % 60 === 0) check();
  }
  // The hour may end while the disk is still broken.
  mendDisk();
  check();
  // Without this, the test would also pass if payments never got through, as the jade would then
  // rightly stay the same.
  expect(paid.size).toBeGreaterThan(20);
  // The disk alone was worth a word.
  expect(errors.filter((line) => !String(line).includes(dataFile))).toEqual([]);
  game.stop();
});
