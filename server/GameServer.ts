import { game as sample } from '#content/load';
import { $configDataInit } from '#core/data/configDataInit';
import { Incoming } from '#core/tables/messages';
import { DAY_SECONDS } from '#core/time/dayStart';
import { Calendar } from './Calendar.ts';
import { sendLapsed } from './core/lapses.ts';
import { LOGIN_PHASES, type WorldFeature } from './defineWorld.ts';
import { allFeatures, homes } from './features.ts';
import { flaws } from './flaws.ts';
import type { Player } from './Player.ts';
import { Players } from './Players.ts';
import { Realm, type RealmRecord } from './Realm.ts';
import { RecordFile } from './RecordFile.ts';
import { CloseReason, type Link, Session } from './Session.ts';
import { openedAt, serverById } from './servers.ts';
import { parseStart, type StartAs, startText } from './startAs.ts';
import { Turns } from './Turns.ts';
import { type TimeSource, WorldClock } from './WorldClock.ts';

export interface GameOptions {
  /** Where players are kept. Without a file they live as long as the process. */
  dataFile?: string;
  clock?: TimeSource;
  /** Moves the world ahead: days, beside those that earlier runs moved it. */
  daysAhead?: number;
  /** Windows of the calendar that open at once, whatever the time. */
  openNow?: string[];
  /** Whoever asks for it in the address of the page gets `powers`: for a server that others don't reach. */
  masters?: boolean;
  /** The address of the page may ask for a role that starts further on. Not among people who began at the beginning. */
  headStarts?: boolean;
  /** For tests of the server itself; all `world.ts` of the project otherwise. */
  features?: WorldFeature[];
}

interface WorldRecord {
  /** The second at which the day of the first start began. */
  began: number;
  /** Milliseconds. */
  ahead: number;
  /** The day at whose midnight everybody's places were reckoned last. */
  reckoned?: number;
}

/** How many messages the page has heard and how many requests it has sent, by earlier connections. */
export type Counts = [heard?: number, said?: number];

/** A log-in that is under way. */
export interface Arrival {
  session: Session;
  /** Goes on for so many milliseconds, and answers whether there is more to do. */
  goOn(ms: number): boolean;
}

/** Most who come back do so soon: so many of those who left last find what was read and reckoned for them. */
const STILL_AT_HAND = 100;

/** So many who are there begin a new day at once, and the next ones after so many milliseconds. */
const DAYS_AT_ONCE = 20;
const BREATH = 50;

const HOUR = 3_600_000;

const { sendOver, gameReplace, time } = Incoming.CommonMsgProxy;

/** The game server without a wire: who plays, and what the features answer. */
export class GameServer {
  readonly records: RecordFile;
  readonly turns: Turns;
  readonly clock: WorldClock;
  readonly calendar: Calendar;
  readonly players: Players;

  private readonly world: WorldRecord;
  private readonly realms = new Map<number, Realm>();
  private readonly features: WorldFeature[];
  private readonly brought = new Map<keyof WorldFeature, unknown[]>();
  private readonly masters: boolean;
  private readonly headStarts: boolean;
  private readonly requests = new Map<number, NonNullable<WorldFeature['requests']>[number]>();
  /** Whose request is being answered. */
  private asker?: Player;
  /** Who has left, the last one at the end. */
  private readonly gone = new Set<Player>();

  constructor(options: GameOptions = {}) {
    // Both sides reckon by the same rules, and these ask the constant tables.
    const { constants, texts } = sample.world;
    $configDataInit(structuredClone(constants), (key) => texts.en_us[key]);
    this.records = new RecordFile(options.dataFile);
    this.turns = new Turns(this.records);
    const stored = this.records.get<WorldRecord>('world');
    const daysAhead = (options.daysAhead ?? 0) * DAY_SECONDS;
    const ahead = (stored?.ahead ?? 0) + daysAhead * 1000;
    this.clock = new WorldClock(options.clock, ahead, (alarm) => this.turns.run('a timer', alarm));
    // A new world is so many days old, too.
    this.world = { ...stored, began: stored?.began ?? this.clock.today() - daysAhead, ahead };
    this.records.set('world', this.world);
    this.records.save();
    this.players = new Players(this, this.records);
    this.calendar = new Calendar(this.clock);
    this.features = options.features ?? allFeatures;
    this.masters = options.masters ?? false;
    this.headStarts = options.headStarts ?? true;
    for (const feature of this.features) this.join(feature);
    for (const name of options.openNow ?? []) this.calendar.openNow(name);
    this.players.forgetUntried();
    this.turns.run('a midnight', () => this.passMidnight());
    this.records.save();
    this.clock.everySeen(HOUR, () => this.players.forgetUntried());
    this.clock.everyDay(() => {
      this.passMidnight();
      this.beginDays(this.players.online());
    });
  }

  /** What the features bring of one kind, an entry each. */
  contributions<Field extends keyof WorldFeature>(field: Field): readonly NonNullable<WorldFeature[Field]>[] {
    let brought = this.brought.get(field);
    if (!brought) {
      brought = this.features.map((feature) => feature[field]).filter((value) => value !== undefined);
      this.brought.set(field, brought);
    }
    return brought as NonNullable<WorldFeature[Field]>[];
  }

  realm(id: number): Realm | undefined {
    const server = serverById(id);
    if (server && !this.realms.has(id)) {
      const fresh = { opened: openedAt(server, this.world.began) };
      const record = this.records.get<RealmRecord>(`realm/${id}`) ?? fresh;
      this.realms.set(id, new Realm(this, id, record, (keeper) => this.turns.touch(keeper)));
    }
    return this.realms.get(id);
  }

  /** Makes a role, if told so one that starts further on, with its first-run scene behind it. */
  createRole(realm: number, name: string, sex = 1, startAs: StartAs | string = ''): Player {
    const start = typeof startAs === 'string' ? startAs : startText(startAs);
    const player = this.players.create({ realm, name, sex, introduced: start !== '' });
    const { standing, others } = parseStart(start);
    this.together(player, () => {
      for (const [field, value] of standing) this.start(player, field, value);
      if (standing.some(([field, value]) => field === 'chapter' && Number(value) > 1))
        for (const grown of this.contributions('grown'))
          this.turns.run('a role further on', () => grown(player));
      for (const [field, value] of others) this.start(player, field, value);
    });
    return player;
  }

  /** Whether the address of a page may lead to such a role. */
  mayAskFor(start: string): boolean {
    if (start && !this.headStarts) return false;
    const powers = this.contributions('powers');
    const fields = parseStart(start).others;
    return this.masters || !fields.some(([field]) => powers.some((table) => Object.hasOwn(table, field)));
  }

  /** Opens a player's connection and tells the client all it has to know, or answers nothing to a wrong key. */
  connect(key: unknown, link: Link, ...counts: Counts): Session | undefined {
    const arrival = this.arrive(key, link, ...counts);
    arrival?.goOn(Number.POSITIVE_INFINITY);
    return arrival?.session;
  }

  /** The same a piece at a time, since a log-in is the longest thing that anybody can ask for. */
  arrive(key: unknown, link: Link, ...counts: Counts): Arrival | undefined {
    const player = this.players.ownerOf(key);
    if (!player) return undefined;
    const session = new Session(player, link, ...counts);
    const steps = this.letIn(session);
    const goOn = (ms: number) => {
      const until = performance.now() + ms;
      let isOver = false;
      this.turns.run('a log-in', () => {
        do isOver = steps.next().done ?? false;
        while (!isOver && performance.now() < until);
      });
      return !isOver;
    };
    return { session, goOn };
  }

  /** A connection is gone. What its player has waits in the records, and for a while at hand. */
  left(player: Player): void {
    player.session = undefined;
    this.players.here.delete(player);
    for (const leave of this.contributions('leave')) this.turns.run('a farewell', () => leave(player));
    this.gone.delete(player);
    this.gone.add(player);
    const [first] = this.gone;
    if (this.gone.size <= STILL_AT_HAND) return;
    this.gone.delete(first);
    if (!first.session) first.rest();
  }

  /** Lets a feature answer one request. */
  answer(player: Player, id: number, values: unknown[]): void {
    const request = this.requests.get(id);
    if (!request) {
      this.turns.blame(`No feature answers request ${id} (${JSON.stringify(values).slice(0, 100)})`);
      return;
    }
    this.turns.run('a new day', () => this.beginDayOnce(player));
    const { asker } = this;
    this.asker = player;
    this.turns.run(`request ${id}`, () => {
      this.turns.touch(player);
      request(player, ...values);
      for (const joins of this.contributions('joins')) joins[id]?.(player, ...values);
    });
    this.asker = asker;
  }

  /** Whether what a player is told now answers him. */
  isAnswering(player: Player): boolean {
    return this.asker === player;
  }

  /** Moves the world's time ahead, and all clients with it. */
  moveBy(ms: number): void {
    this.clock.moveBy(ms);
    this.world.ahead = this.clock.ahead;
    this.records.set('world', this.world);
    this.records.save();
    for (const player of this.players.online()) player.send(time, { t: this.clock.second() });
  }

  stop(): void {
    for (const player of this.players.online()) player.session?.close(CloseReason.STOPPED);
    this.clock.stop();
  }

  private join(feature: WorldFeature): void {
    const { requests, windows, setup } = feature;
    for (const [id, request] of Object.entries(requests ?? {})) {
      if (this.requests.has(Number(id))) {
        const both = this.features.filter((other) => other.requests && id in other.requests);
        const names = both.map((other) => homes.get(other) ?? 'another one').join(' and ');
        flaws.report(`Two features answer request ${id}: ${names}; the first one does`);
      } else this.requests.set(Number(id), request);
    }
    for (const [name, window] of Object.entries(windows?.(this) ?? {})) this.calendar.add(name, window);
    if (setup) this.turns.run('the start', () => setup(this));
  }

  private start(player: Player, field: string, value: string): void {
    const tables = [...this.contributions('starts'), ...this.contributions('powers')];
    const starts = tables.filter((table) => Object.hasOwn(table, field));
    if (!starts.length) console.warn(`startAs: no feature knows "${field}"`);
    for (const table of starts) this.turns.run(`startAs ${field}`, () => table[field](player, value));
  }

  private *letIn(session: Session): Generator<void> {
    const { player } = session;
    player.session?.send(gameReplace);
    player.session?.close(CloseReason.REPLACED);
    if (player.record.day < this.clock.today()) this.beginDay(player);
    this.players.prolongKey(player);
    if (session.heard && player.told) {
      player.told.heard(session.heard);
      session.resume(player.told);
    }
    if (!session.heard) player.pageSince = this.clock.second();
    player.told = session.told;
    player.session = session;
    player.record.untried = undefined;
    this.players.here.add(player);
    for (const phase of LOGIN_PHASES) {
      for (const login of this.contributions('login')) {
        const tell = login[phase];
        if (!tell) continue;
        yield;
        // Meanwhile the player may have gone, or come by another door.
        if (player.session !== session) return;
        this.turns.run(`log-in, ${phase}`, () => tell(player));
      }
    }
    player.send(sendOver);
  }

  /** Once for each midnight, before anybody begins the new day. One that came while the server stood still is made up for. */
  private passMidnight(): void {
    const today = this.clock.today();
    const { reckoned = 0 } = this.world;
    if (reckoned === today) return;
    this.world.reckoned = today;
    this.records.set('world', this.world);
    for (const player of this.players.lastThere(reckoned, today))
      for (const midnight of this.contributions('midnight'))
        this.turns.run('midnight', () => midnight(player));
  }

  /** A few at a time: with hundreds everybody would wait for seconds. */
  private beginDays(players: Player[]): void {
    const later = players.slice(DAYS_AT_ONCE);
    if (later.length) this.clock.after(BREATH, () => this.beginDays(later));
    for (const player of players.slice(0, DAYS_AT_ONCE)) this.beginDayOnce(player);
  }

  /** Whoever came or asked a moment ago has begun it already, and whoever has left does so when he is back. */
  private beginDayOnce(player: Player): void {
    if (player.session && player.record.day < this.clock.today()) this.beginDay(player);
  }

  private beginDay(player: Player): void {
    this.passMidnight();
    const lastDay = player.record.day;
    player.record.day = this.clock.today();
    const days = Math.round((player.record.day - lastDay) / DAY_SECONDS);
    this.players.prolongKey(player);
    this.together(player, () => {
      sendLapsed(player, days);
      for (const dayEnds of this.contributions('dayEnds'))
        this.turns.run('the end of a day', () => dayEnds(player));
      for (const newDay of this.contributions('newDay'))
        this.turns.run('a new day', () => newDay(player, days));
    });
  }

  /** What many features change at once is reckoned and told once, when all have done so: see `Player.due`. */
  private together(player: Player, change: () => void): void {
    const due = new Set<(player: Player) => void>();
    player.due = due;
    change();
    player.due = undefined;
    for (const run of due) this.turns.run('all changes together', () => run(player));
  }
}
