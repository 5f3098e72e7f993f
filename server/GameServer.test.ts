/*
 * Drives a whole GameServer through log-ins, requests, storage and passing days, with no socket in
 * between. Small features made on the spot show one behaviour each, and Client plays the page that
 * logs in, asks and remembers what it hears. The fake time starts at noon UTC+8 on a Monday, and
 * tests move it by vitest's timers or by `game.moveBy`. Where a data file is given, a second
 * server on the same file shows what was really stored.
 */
import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { role } from './core/records.ts';
import { templates } from './core/templates.ts';
import ground from './core/world.ts';
import { defineWorld, mirror, slice } from './defineWorld.ts';
import { flaws } from './flaws.ts';
import { GameServer } from './GameServer.ts';
import { Code, nameFault } from './names.ts';
import type { Player } from './Player.ts';
import type { Session } from './Session.ts';
import { SERVERS } from './servers.ts';
import type { StartAs } from './startAs.ts';
import { whole } from './values.ts';
import { unpackMessage } from './wire.ts';

const hourly = defineWorld({ windows: () => ({ hourly: { openTime: 0, endTime: 60 } }) });

/** A client without a wire: what it was told, and why it was closed. */
class Client {
  told: [id: number, body?: unknown][] = [];
  /**
   * Stays undefined while the link is open. Compare with undefined, since 0 is a reason, too.
   */
  closed?: number;
  readonly session: Session;

  constructor(
    game: GameServer,
    readonly player: Player,
    hears: (id: number) => void = () => {},
    heard = 0,
  ) {
    const link = {
      send: (frame: Uint8Array) => {
        const message = unpackMessage(frame) as [number, unknown];
        this.told.push(message);
        hears(message[0]);
      },
      close: (reason: number) => {
        this.closed = reason;
      },
    };
    // The log-in is told within `connect`, so the link has to be ready before. The key was issued
    // just now, which is why a session can be counted on; issuing it makes the player's earlier
    // key useless.
    this.session = game.connect(game.players.issueKey(player), link, heard)!;
  }

  /** What a request is answered with. */
  ask(id: number, ...values: unknown[]): unknown[] {
    // A new array rather than an emptied one: answers that a test has kept from earlier requests
    // stay as they were.
    this.told = [];
    this.session.receive(id, values);
    return this.told;
  }
}

/**
 * The random part keeps names apart, because a name can be taken only once on a server.
 */
function enter(game: GameServer, startAs: StartAs = {}): Client {
  return new Client(game, game.createRole(130, `Name${Math.random().toString(36).slice(2, 8)}`, 1, startAs));
}

/**
 * A new folder for each call, so no test finds the data of another. The file itself doesn't exist
 * yet.
 */
const file = () => join(mkdtempSync(join(tmpdir(), 'world-')), 'world.jsonl');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-01T12:00:00+08:00') });
});

afterEach(() => {
  vi.useRealTimers();
  // `console` and `flaws` are shared by all tests here; a spy left behind would swallow or throw
  // what the next one reports.
  vi.restoreAllMocks();
});

describe('a log-in', () => {
  it('tells the phases in their order, whatever order the features come in', () => {
    // The ids are only marks: each phase sends its own, so the order of the ids told is the order
    // of the phases.
    const phase = (name: 'time' | 'player' | 'tasks', id: number) =>
      defineWorld({ login: { [name]: (player: { send(id: number): void }) => player.send(id) } });
    const game = new GameServer({ features: [phase('tasks', 3), phase('time', 1), phase('player', 2)] });
    expect(enter(game).told).toEqual([[1], [2], [3], [31001]]);
  });

  it('from elsewhere ends the earlier connection, whose requests then count no more', () => {
    const game = new GameServer();
    const first = enter(game);
    const second = new Client(game, first.player);
    expect([first.told.at(-1), first.closed]).toEqual([[10000], 0]);
    expect(first.ask(30084, 1)).toEqual([]);
    expect(second.ask(30084, 0)).toEqual([[974, { status: 0 }]]);
  });

  it('tells a page again what was lost with its connection, and how many requests had come, until it has heard', () => {
    const echo = defineWorld({ requests: { 5: (player, word) => player.send(6 as number, word) } });
    const game = new GameServer({ features: [echo] });
    const { player, session } = enter(game);
    for (const word of ['one', 'two', 'three']) session.receive(5, [word]);
    // The end of the log-in and the first word have arrived.
    const back = (heard: number) => new Client(game, player, undefined, heard).told.map(([, body]) => body);
    // The end of the log-in and the three words are messages 1 to 4, so whoever has heard 2 is
    // told `two` and `three` again. Then comes 3, the number of requests that had come. The next
    // connection brought none and adds 0, and these counts are repeated as well until they are
    // heard. A page that has heard nothing starts afresh and gets only the end of the log-in,
    // which has no body.
    expect([back(2), back(2), back(4), back(0)]).toEqual([
      ['two', 'three', 3, undefined],
      ['two', 'three', 3, 0, undefined],
      [3, 0, 0, undefined],
      [undefined],
    ]);
  });

  it('needs the newest key, and one that is not too old', () => {
    const game = new GameServer();
    const { player } = enter(game);
    const old = game.players.issueKey(player);
    const key = game.players.issueKey(player);
    // More than a question: with a good key this logs the player in.
    const refused = (other: unknown) => game.connect(other, { send() {}, close() {} }) === undefined;
    expect([old, `${player.id}.`, `${player.id}`, '', null, { id: 1 }].map(refused)).not.toContain(false);
    game.moveBy(47 * 3600_000);
    expect(refused(key)).toBe(false);
    // The last log-in is now 49 hours ago, but the player has been there all the time, and the key
    // still holds. After `left` the same 49 hours are too many.
    game.moveBy(49 * 3600_000);
    expect(refused(key)).toBe(false);
    game.left(player);
    game.moveBy(49 * 3600_000);
    expect(refused(key)).toBe(true);
  });
});

describe('what players have', () => {
  const bag = slice('pouch', () => ({ coins: 10, goods: { 7: 1 } as Record<number, number> }));
  const spend = defineWorld({
    requests: {
      5: (player, count) => {
        bag(player).coins -= whole(count, 1, bag(player).coins);
        // Deleted so that later tests can tell whether the defaults bring it back.
        delete bag(player).goods[7];
        player.send(6 as number, { coins: bag(player).coins });
      },
    },
  });

  it('is stored before the client reads of it, and outlives a line that was cut off', () => {
    const dataFile = file();
    const game = new GameServer({ dataFile, features: [spend] });
    let stored = '';
    const client = new Client(game, game.createRole(130, 'Spender'), (id) => {
      // Reads the file at the very moment the answer arrives. Looking after the request would not
      // show that storing came first.
      if (id === 6) stored = readFileSync(dataFile, 'utf8');
    });
    client.ask(5, 4);
    expect(stored).toContain('"coins":6');

    const { id, name } = client.player;
    // Half a record without an end, as a crash in the middle of writing leaves it. The whole one
    // before it has to count.
    writeFileSync(dataFile, `${stored}["player/${id}",{"id":${id},"na`);
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const again = new GameServer({ dataFile, features: [spend] }).players.get(id)!;
    expect([again.name, bag(again).coins]).toEqual([name, 6]);
  });

  it('gains the fields of a newer version and loses nothing', () => {
    const dataFile = file();
    const client = enter(new GameServer({ dataFile, features: [spend] }));
    client.ask(5, 4);
    // Asks the player directly, because `slice` would report the name "pouch" as used twice. The
    // missing `size` is filled in, but `goods` stays empty: defaults are not merged into what lies
    // deeper.
    const newer = (player: Player) =>
      player.slice('pouch', () => ({ coins: 10, goods: { 7: 1 } as Record<number, number>, size: 50 }));
    const again = new GameServer({ dataFile, features: [spend] }).players.get(client.player.id)!;
    expect(newer(again)).toEqual({ coins: 6, goods: {}, size: 50 });
  });

  it('moves along when its feature needs another name', () => {
    const { player } = enter(new GameServer({ features: [spend] }));
    bag(player).coins = 3;
    // The third argument is the name to take over from. Only fields that the new state knows come
    // along, so `goods` stays behind, and the old state is left as it was.
    const renamed = slice('purseOfNow', () => ({ coins: 10, own: true }), 'pouch');
    expect(renamed(player)).toEqual({ coins: 3, own: true });
    expect(bag(player)).toEqual({ coins: 3, goods: { 7: 1 } });
  });

  it('stays as it was after a request that no client of ours sends', () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const client = enter(new GameServer({ features: [spend] }));
    // Seven counts outside the whole numbers from 1 to 10, and then an id that no feature handles,
    // make the eight warnings.
    const answers = [-5, 11, 1.5, Number.NaN, '3', null, { a: 1 }].map((count) => client.ask(5, count));
    answers.push(client.ask(99_999));
    expect(answers.flat()).toEqual([]);
    expect(bag(client.player).coins).toBe(10);
    expect(warn).toHaveBeenCalledTimes(8);
  });
});

it.each([
  ['state', () => slice('twice', () => ({})), 'as "twice"'],
  [
    'a request',
    () => new GameServer({ features: [{ requests: { 5() {} } }, { requests: { 5() {} } }] }),
    '5',
  ],
  ['a window', () => new GameServer({ features: [hourly, hourly] }), '"hourly"'],
])('lets no two features have the same name for %s', (_, join, name) => {
  // A report alone doesn't stop its caller: the calendar, for one, goes on and keeps the last
  // window. Thrown, it can be caught below.
  vi.spyOn(flaws, 'report').mockImplementation((what) => {
    throw new Error(what);
  });
  // Twice for the sake of `slice`, which finds its name free the first time. The servers already
  // clash within one call.
  expect(() => {
    join();
    join();
  }).toThrow(name);
});

it('forgets a role that nobody has come to play, and gives its id to nobody', () => {
  const dataFile = file();
  const game = new GameServer({ dataFile, features: [] });
  const played = enter(game).player;
  const untried = game.createRole(130, 'Untried');
  // Five hours are not enough to be forgotten, seven in all are.
  game.moveBy(5 * 3_600_000);
  expect(game.players.get(untried.id)).toBe(untried);
  game.moveBy(2 * 3_600_000);
  expect(game.players.count(130)).toBe(1);
  const again = new GameServer({ dataFile, features: [] });
  expect([untried.id, played.id].map((id) => again.players.get(id)?.name)).toEqual([undefined, played.name]);
  expect(again.players.isNameTaken(130, 'Untried')).toBe(false);
  // The forgotten role had the highest id. Counting on from the roles that are left would give it
  // out again.
  expect(again.createRole(130, 'Newcomer').id).toBe(untried.id + 1);
});

it('takes back what a request has done that fails half-way', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const purse = mirror('purse', 6, () => ({ coins: 10 }));
  const shop = defineWorld({
    requests: {
      5: (player) => {
        purse.change(player, { coins: 0 });
        throw new Error('There are no goods');
      },
    },
  });
  const client = enter(new GameServer({ features: [shop] }));
  // 7 is neither the default nor what the request sets, so it proves a return to the state just
  // before the request. Nothing of the undone change is told to the client either.
  purse.change(client.player, { coins: 7 });
  expect(client.ask(5)).toEqual([]);
  expect(purse(client.player)).toEqual({ coins: 7 });
});

describe('time', () => {
  it('brings each day once: at midnight UTC+8 to those who are there, to others at their next log-in', () => {
    const days = mirror('days', 9, () => ({ seen: 0 }));
    const count = defineWorld({ newDay: (player) => days.change(player, { seen: days(player).seen + 1 }) });
    const game = new GameServer({ features: [count] });
    const here = enter(game);
    const away = enter(game);
    away.session.lost();
    const seen = () => [here, away].map(({ player }) => days(player).seen);
    // From noon to 23:54, and with the next step to 00:06.
    vi.advanceTimersByTime(11.9 * 3600_000);
    expect(seen()).toEqual([0, 0]);
    vi.advanceTimersByTime(0.2 * 3600_000);
    expect(seen()).toEqual([1, 0]);
    game.moveBy(2 * 86_400_000);
    expect(seen()).toEqual([3, 0]);
    // Three midnights have passed for the one who was away, yet they make a single new day, and
    // the second log-in adds none.
    new Client(game, away.player);
    new Client(game, away.player);
    expect(seen()).toEqual([3, 1]);
  });

  it('begins the day of a crowd a few at a time, and at once for whoever asks for something', () => {
    const begun: string[] = [];
    const features = [
      defineWorld({ newDay: ({ name }) => void begun.push(name), requests: { 1: () => {} } }),
    ];
    const game = new GameServer({ features });
    const names = Array.from({ length: 50 }, (_, index) => `One ${index}`);
    const crowd = names.map((name) => new Client(game, game.createRole(130, name)));
    // `today` is in seconds and `now` in milliseconds. One millisecond more puts the server just
    // past midnight, when only the first 20 have had their turn.
    const untilMidnight = (game.clock.today() + 86_400) * 1000 - game.clock.now();
    game.moveBy(untilMidnight + 1);
    expect(begun.length).toBe(20);
    crowd[49].session.receive(1);
    expect(begun.slice(20)).toEqual(['One 49']);
    game.moveBy(1000);
    expect(begun.toSorted()).toEqual(names.toSorted());
  });

  it('reckons each midnight once for all who were there on that day, before anybody’s new day', () => {
    const log: string[] = [];
    const note = (what: string) => (player: Player) => log.push(`${player.name} ${what}`);
    const options = {
      dataFile: file(),
      features: [defineWorld({ midnight: note('is placed'), newDay: note('begins') })],
    };
    const game = new GameServer(options);
    const [here, away] = ['Here', 'Away'].map((name) => new Client(game, game.createRole(130, name)));
    away.session.lost();
    game.moveBy(86_400_000);
    // `splice` empties the log while reading it, so that the check below sees only what comes
    // later. Away has left but was there on that day, and is placed without a new day.
    expect(log.splice(0)).toEqual(['Here is placed', 'Away is placed', 'Here begins']);
    // The next one comes while the server stands still.
    game.stop();
    // Moves the date without ringing any timer, unlike `moveBy`: this midnight passes unnoticed.
    vi.setSystemTime(Date.now() + 86_400_000);
    const again = new GameServer(options);
    for (const { player } of [away, here]) new Client(again, again.players.get(player.id)!);
    // Only Here was still connected on the day that ended during the standstill, so nobody else is
    // placed. The new days follow in the order of the log-ins.
    expect(log).toEqual(['Here is placed', 'Away begins', 'Here begins']);
  });

  it('goes on when somebody sets the machine’s clock back, and never repeats itself', () => {
    const game = new GameServer({ features: [] });
    let ticks = 0;
    game.clock.every(1000, () => ticks++);
    // Only the date jumps back, the timers run on. `before` is read after the jump, so ten seconds
    // have to count as ten.
    vi.setSystemTime(Date.now() - 3600_000);
    const before = game.clock.second();
    vi.advanceTimersByTime(10_000);
    expect([ticks, game.clock.second() - before]).toEqual([10, 10]);
  });

  it('counts what is paid in a month anew in the next one', () => {
    const game = new GameServer({ features: [ground] });
    const { player } = enter(game);
    role.change(player, { monthcharge: 30 });
    // 20 days lead to 21 March, 15 more to 5 April.
    const paid = [20, 15].map((days) => {
      game.moveBy(days * 86_400_000);
      return role(player).monthcharge;
    });
    expect(paid).toEqual([30, 0]);
  });

  it('runs the windows of the calendar, and any of them at once', () => {
    const log: string[] = [];
    const boss = defineWorld({
      windows: () => ({
        boss: {
          openTime: 20 * 3600,
          endTime: 21 * 3600,
          // The test begins on a Monday.
          week: [1, 7],
          opens: () => log.push('open'),
          closes: () => log.push('closed'),
        },
      }),
    });
    const game = new GameServer({ features: [boss] });
    // It is 20:30 now, and 21:30 after the next step. Monday's run is over then, so the next is
    // Sunday's, on 7 March.
    vi.advanceTimersByTime(8.5 * 3600_000);
    expect([log, game.calendar.isOpen('boss')]).toEqual([['open'], true]);
    vi.advanceTimersByTime(3600_000);
    expect([log, game.calendar.isOpen('boss')]).toEqual([['open', 'closed'], false]);
    expect(game.calendar.run('boss').start).toBe(Date.parse('2027-03-07T20:00:00+08:00') / 1000);
    // Opened at 21:30 for its usual hour: after 3599 seconds it is still open, two seconds later
    // it has closed.
    game.calendar.openNow('boss');
    vi.advanceTimersByTime(3599_000);
    expect(log).toEqual(['open', 'closed', 'open']);
    vi.advanceTimersByTime(2000);
    expect(log).toEqual(['open', 'closed', 'open', 'closed']);
  });
});

it('starts a role further on, and tells the client so', () => {
  const { told, player } = enter(new GameServer(), { day: 30, chapter: 200, level: 120, vip: 5 });
  const records = told.filter(([id]) => id === 31002).map(([, record]) => record);
  // Records may come in several parts. Merged in the order of their arrival, the latest value of
  // each field counts.
  expect(Object.assign({}, ...records)).toMatchObject({ grade: 120, chapter: 200, vipGrade: 5 });
  // The role's age is its own; the server it lives on is still on its first day.
  expect(player.day).toBe(30);
  expect(player.realm.day).toBe(1);
});

it('begins as old as it is told to be', () => {
  const game = new GameServer({ features: [], daysAhead: 30 });
  // Days count from 1, so 30 days ahead is day 31.
  expect(game.realm(SERVERS[0].id)?.day).toBe(31);
});

it('renames by the rules of new names', () => {
  const game = new GameServer();
  game.createRole(130, 'Taken_1');
  game.createRole(126, 'Elsewhere');
  const client = enter(game);
  // A rename that succeeds may tell more than its result, which comes last.
  const result = (name: string) => client.ask(30058, 2, name).at(-1);
  // Case doesn't make a name different, except from one's own: the last rename changes a single
  // letter. Names on another server don't count. Two Chinese characters are enough where three
  // Latin letters are too few, and nine are too many, so length is not simply the number of
  // characters.
  const cases = [
    'taken_1',
    'Admin77',
    'abc',
    '云海',
    '云海仙人道长大师啊',
    'two words',
    'Bull_Shit',
    'Elsewhere',
    'elsewherE',
  ];
  expect(cases.map(result)).toEqual([2, 3, 5, 1, 5, 6, 3, 1, 1].map((res) => [123, { res }]));
  expect(client.player.name).toBe('elsewherE');
  // A rude word within a longer one is no fault, while `Bull_Shit` above, where the underscore
  // sets it apart, is refused.
  expect(nameFault('Yoshitaka')).toBeUndefined();
  expect(nameFault(Object.keys(templates.noticetemp ?? {}).at(-1) ?? '')).toBe(Code.FORBIDDEN_WORD);
  game.createRole(130, 'Other');
  // The client bore this name for a while; renaming has set it free.
  expect(game.players.isNameTaken(130, '云海')).toBe(false);
});
