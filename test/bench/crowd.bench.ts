import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { encode } from '@msgpack/msgpack';
import { WebSocket } from 'ws';
import { Incoming, Outgoing } from '#core/tables/messages';
import { unpackMessage } from '#server/wire';
import type { Figure } from '../../src/engine/bench/compare.ts';
import type { ServerNews } from './crowdServer.ts';
import { usualTimes } from './usualTimes.ts';
import { workOf } from './workOf.ts';

const ROLES = 2000;
const SECONDS = 10;
/** Of so many seconds in which all play one counts. */
const ROUNDS = 7;
const AT_ONCE = 50;
const PAUSE = 20;
const KILLS = 5;
const TRADERS = 20;
const { CommonMsgProxy, CpMsgProxy, MapMsgProxy, RankMsgProxy, ShopMsgProxy, SkillMsgProxy } = Outgoing;
const { heartbeat, sendOver } = Incoming.CommonMsgProxy;
const HEARTBEAT = CommonMsgProxy.message31001;

const pause = (ms: number) => new Promise<void>((next) => setTimeout(next, ms));
const pick = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];

type Role = ServerNews['roles'][number];

/** Somebody at the other end of a real wire. */
class Guest {
  fights = 0;
  private readonly socket: WebSocket;
  private heard?: () => void;

  constructor(
    readonly role: Role,
    protected readonly realm: Realm,
  ) {
    this.socket = new WebSocket(`ws://127.0.0.1:${realm.port}/game`);
    this.socket.on('error', () => {});
    this.socket.on('close', () => this.heard?.());
    this.socket.on('message', (data: Buffer) => this.hear(data));
  }

  get isThere(): boolean {
    return this.socket.readyState === this.socket.OPEN;
  }

  protected hear(data: Buffer): void {
    // Most messages are long, and only two ids matter here: each has its own first bytes.
    const id = data.length < 100 ? unpackMessage(data)?.[0] : 0;
    if (id === heartbeat || id === sendOver) this.heard?.();
  }

  async enter(): Promise<this> {
    await once(this.socket, 'open');
    await this.ask(0, this.role.key);
    return this;
  }

  say(...message: unknown[]): void {
    if (this.isThere) this.socket.send(encode(message));
  }

  /** How long the answer takes. */
  async ask(...message: unknown[]): Promise<number> {
    if (!this.isThere) throw new Error('The server has hung up on a guest');
    const began = this.realm.time;
    const answer = new Promise<void>((heard) => {
      this.heard = heard;
    });
    this.say(...message);
    await answer;
    return this.realm.time - began;
  }

  leave(): void {
    this.socket.terminate();
  }
}

interface Stack {
  id: number;
  tid: number;
  count: number;
}

/** Somebody who earns and buys, and believes what he is told. */
class Trader extends Guest {
  private gold = 0;
  private readonly stacks = new Map<number, Stack>();

  /** What can only become more while he trades. */
  get owned(): number[] {
    const { tid } = this.realm.ware;
    const wares = [...this.stacks.values()].reduce((sum, one) => sum + (one.tid === tid ? one.count : 0), 0);
    return [this.gold, wares];
  }

  async trade(): Promise<void> {
    while (this.isThere) {
      // Foes don't fall faster.
      if (Math.random() < 0.1) this.say(MapMsgProxy.mapDrop, 1 + Math.floor(Math.random() * 25));
      this.say(ShopMsgProxy.sendShopBuyGoods, 1, this.realm.ware.id, 1);
      await pause(200 * Math.random());
    }
  }

  protected override hear(data: Buffer): void {
    const [id, body] = unpackMessage(data) ?? [];
    if (id === Incoming.PlayerMsgProxy.initPlayerInfo) this.gold = (body as Trader).gold ?? this.gold;
    if (id === Incoming.GoodsMsgProxy.message31008 || id === Incoming.GoodsMsgProxy.goodsUpdate)
      for (const stack of Object.values(body as object).flat() as Stack[]) this.stacks.set(stack.id, stack);
    super.hear(data);
  }
}

class Realm {
  private readonly file = join(tmpdir(), `crowd-${process.pid}-${Date.now()}.jsonl`);
  private server!: ChildProcess;
  private news!: ServerNews;
  readonly roles: Role[] = [];

  static async open(): Promise<Realm> {
    const realm = new Realm();
    await realm.start(ROLES);
    realm.roles.push(...realm.news.roles);
    return realm;
  }

  /** With so many new roles. */
  private async start(count = 0): Promise<void> {
    this.server = fork('tools/run.mjs', ['test/bench/crowdServer.ts', this.file, String(count)]);
    [this.news] = (await once(this.server, 'message')) as [ServerNews];
  }

  /** Ends the process in the middle of whatever it does, and starts another one. */
  async kill(): Promise<void> {
    this.server.kill('SIGKILL');
    await once(this.server, 'exit');
    await this.start();
  }

  get port(): number {
    return this.news.port;
  }

  get ware(): ServerNews['ware'] {
    return this.news.ware;
  }

  /** By the server's own clock. */
  get time(): number {
    return workOf(this.server.pid);
  }

  /** A role of each chapter in turn. */
  enter(count: number, from = 0): Promise<Guest[]> {
    return Promise.all(this.roles.slice(from, from + count).map((role) => new Guest(role, this).enter()));
  }

  /** How long somebody who only plays waits for his answers while something else goes on. */
  async waits(work: () => Promise<unknown>): Promise<number[]> {
    const guest = await new Guest(this.roles.at(-1)!, this).enter();
    const waits: number[] = [];
    let isOver = false;
    const over = work().finally(() => {
      isOver = true;
    });
    while (!isOver) {
      waits.push(await guest.ask(HEARTBEAT));
      await pause(PAUSE);
    }
    await over;
    guest.leave();
    return waits.sort((a, b) => a - b);
  }

  /** Megabytes. */
  async memory(): Promise<number> {
    this.server.send('memory');
    const [megabytes] = await once(this.server, 'message');
    return megabytes;
  }

  /**
   * Files that nobody has asked for yet, over so many connections. Another process asks for them: whoever reads hundreds of
   * files hears his own answers late, and would blame the server.
   */
  async load(connections: number, seconds: number, ...files: string[]): Promise<void> {
    const order = [this.port, connections, seconds, ...files].map(String);
    await once(fork('tools/run.mjs', ['test/bench/crowdFiles.ts', ...order]), 'exit');
  }

  async close(): Promise<void> {
    this.server.kill('SIGKILL');
    await once(this.server, 'exit');
    for (const file of [this.file, `${this.file}.new`]) rmSync(file, { force: true });
  }
}

/** Nearly the longest of all: now and then the server only tidies up its memory. */
const most = (waits: number[]) => waits[Math.floor(waits.length * 0.99)] ?? 0;

/** What players ask for as they go, and how often compared with each other. Most of it are foes on their way. */
const deeds: readonly (readonly [share: number, ask: (role: Role, others: Role[]) => unknown[]])[] = [
  [62, () => [MapMsgProxy.mapDrop, 1 + Math.floor(Math.random() * 25)]],
  [20, (role) => fight(role, Math.random() < 0.1)],
  [6, () => [RankMsgProxy.getRankList, pick(['cap', 'grade'])]],
  [5, (_, others) => [CpMsgProxy.sendAskForOthersInfo, pick(others).id]],
  [7, () => [SkillMsgProxy.sendUpActSkill, 1 + Math.floor(Math.random() * 6)]],
];

function anyDeed(role: Role, others: Role[]): unknown[] {
  let left = 100 * Math.random();
  const [, ask] = deeds.find(([share]) => {
    left -= share;
    return left < 0;
  })!;
  return ask(role, others);
}

function fight({ id, chapter }: Role, isFirst: boolean): unknown[] {
  const map = 200_000 + chapter;
  return isFirst
    ? [MapMsgProxy.mapEnter, map, 0, 0]
    : [MapMsgProxy.mapAttack, id, 0, [{ id: map * 10 + 1, v: 1000 }]];
}

/**
 * How long the server works for what everybody does in a second. They wait for each other: where the server gets no
 * processor all would queue up, and their waits would tell of nothing else.
 */
async function secondOf(guests: Guest[], realm: Realm, deed: (guest: Guest) => unknown[]): Promise<number> {
  const seconds: number[] = [];
  for (let second = 0; second < ROUNDS; second++) {
    const began = realm.time;
    for (let from = 0; from < guests.length; from += AT_ONCE) {
      const act = (guest: Guest) => {
        guest.say(...deed(guest));
        return guest.ask(HEARTBEAT);
      };
      await Promise.all(guests.slice(from, from + AT_ONCE).map(act));
    }
    seconds.push(realm.time - began);
  }
  return seconds.sort((a, b) => a - b)[ROUNDS >> 1];
}

const rows: Record<string, (realm: Realm) => Promise<Figure[]>> = {
  async start(realm) {
    const times: number[] = [];
    for (const role of realm.roles.slice(0, 7)) {
      const began = realm.time;
      const guest = await new Guest(role, realm).enter();
      times.push(realm.time - began);
      guest.leave();
    }
    const name = `the first log-ins after a start, ${ROLES} roles: each within`;
    return [{ name, value: Math.max(...times), unit: 'ms', bound: 500 }];
  },

  // Before the crowd comes: what so many players take is no matter of pictures.
  async languages(realm) {
    const files = ['/resource_?/data/language.zip', '/resource_?/data/language.json'];
    const waits = await realm.waits(() => realm.load(300, SECONDS, ...files));
    const name = 'files in made-up languages by 300 connections: others wait';
    return [{ name, value: most(waits), unit: 'ms', bound: 100 }];
  },

  async pictures(realm) {
    const waits = await realm.waits(() => realm.load(200, SECONDS, '/resource/icon/?.png'));
    const name = '200 pictures that nobody has drawn yet: others wait';
    return [
      { name, value: most(waits), unit: 'ms', bound: 100 },
      { name: 'memory of the server then', value: await realm.memory(), unit: 'MB', bound: 1000 },
    ];
  },

  async players(realm) {
    let guests: Guest[] = [];
    const began = realm.time;
    const waits = await realm.waits(async () => {
      guests = await realm.enter(300);
    });
    const value = (realm.time - began) / 1000;
    const second = await secondOf(guests, realm, ({ role }) => anyDeed(role, realm.roles));
    for (const guest of guests) guest.leave();
    return [
      { name: '300 players log in at once', value, unit: 's', bound: 16 },
      { name: 'how long others wait meanwhile', value: most(waits), unit: 'ms', bound: 100 },
      { name: '300 players play: what they do in a second takes', value: second, unit: 'ms', bound: 600 },
    ];
  },

  async fights(realm) {
    const guests: Guest[] = [];
    for (let from = 0; from < ROLES - 100; from += 100) guests.push(...(await realm.enter(100, from)));
    const value = await secondOf(guests, realm, (guest) =>
      fight(guest.role, !guest.fights++ || Math.random() < 0.1),
    );
    for (const guest of guests) guest.leave();
    const name = `${guests.length} players fight: what they do in a second takes`;
    return [{ name, value, unit: 'ms', bound: 600 }];
  },

  async restless(realm) {
    const until = performance.now() + 1000 * SECONDS;
    const role = realm.roles[6];
    const waits = await realm.waits(async () => {
      const comeAndGo = async () => {
        while (performance.now() < until) {
          const guest = new Guest(role, realm);
          await Promise.race([guest.enter(), pause(until - performance.now())]);
          guest.leave();
        }
      };
      await Promise.all(Array.from({ length: 50 }, comeAndGo));
    });
    const name = 'one role logs in over and over by 50 sockets: others wait';
    return [{ name, value: most(waits), unit: 'ms', bound: 100 }];
  },

  async kills(realm) {
    const enter = () =>
      Promise.all(realm.roles.slice(-TRADERS).map((role) => new Trader(role, realm).enter()));
    let lost = 0;
    let traders = await enter();
    for (let kill = 0; kill < KILLS; kill++) {
      const before = traders.map(({ owned }) => owned);
      for (const trader of traders) void trader.trade();
      await pause(500 + 1000 * Math.random());
      await realm.kill();
      const told = traders.map(({ owned }) => owned);
      traders = await enter();
      const lacks = ({ owned }: Trader, index: number) => owned.some((sum, of) => sum < told[index][of]);
      lost += traders.filter(lacks).length;
      // Whoever has got nothing could lose nothing.
      if (String(told) === String(before)) throw new Error('Nobody could earn or buy anything');
    }
    for (const trader of traders) trader.leave();
    const name = `${KILLS} times the server is killed while ${TRADERS} trade: who lacks what he was told`;
    return [{ name, value: lost, unit: '', bound: 0 }];
  },
};

/** What many friends on one server wait, and what one who means harm can do to them. */
export async function bench(row = ''): Promise<Figure[]> {
  const realm = await Realm.open();
  try {
    const figures: Figure[] = [];
    for (const [name, measure] of Object.entries(rows)) {
      // Nobody else is the first after a start.
      if (name === 'start' || name.startsWith(row)) figures.push(...(await usualTimes(() => measure(realm))));
    }
    return figures;
  } finally {
    await realm.close();
  }
}
