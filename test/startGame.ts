import { decode, encode } from '@msgpack/msgpack';
import { game as sample } from '#content/load';
import { Phrases } from '#content/Phrases';
import { App } from '#core/App';
import type { Feature } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { LoginManager } from '#core/login/LoginManager';
import { LOGIN_SEQUENCE_END } from '#core/net/SocketManager';
import type { Frame } from '#core/screens/Frame';
import { forgetServices } from '#core/services';
import type { GameData } from '#core/startUp';
import { provideServices, startUp } from '#core/startUp';
import { zup } from '#core/zup';
import { clock, type DisplayObject, engineLog, resources, type SkinData, Stage, theme } from '#engine';
import { transport } from '#engine/net/transport';
import { give, held, pay } from '#server/core/bag';
import { role } from '#server/core/records';
import { accountKey } from '#server/LoginServer';
import { localTransport } from '#server/localTransport';
import type { Player } from '#server/Player';
import { TEST_PLAYER } from '#server/platform/playChannel';
import { CloseReason } from '#server/Session';
import type { StartAs } from '#server/startAs';
import { World } from '#server/World';
import { gameFeatures } from '../src/gameFeatures.ts';
import { anew } from './anew.ts';
import { arrivals, waitFor } from './arrivals.ts';
import { findPart } from './eyes.ts';
import { Friend } from './Friend.ts';
import { keepApart } from './keepApart.ts';
import { Patience } from './Patience.ts';
import { resourceFile } from './resourceFile.ts';
import { tablesOf } from './tables.ts';

export interface StartOptions {
  /** Lets the sample world answer, with a role that starts as told. Without it the server is silent. */
  startAs?: StartAs;
  /** Runs everything that lasts some days, whatever the day. */
  opensAll?: boolean;
  /** A role that has just been made. Others have the first run behind them. */
  isNew?: boolean;
  /** Loads pictures and sounds as a browser does. Other tests open their screens without. */
  art?: boolean;
  /** What the player reads; English unless told. */
  language?: string;
  /** Joins the game's own features. */
  feature?: Feature;
  /** Reloads the page of this game: world and role stay as they are. */
  reload?: Pick<TestGame, 'world' | 'player'>;
}

/** Without art every picture lacks, which is no news. */
const lacksArt = (line: string) => line.startsWith('There is no resource');

type Message = [id: number, ...values: unknown[]];

const ENGLISH = 'en_us';
const artOf = (language: string) => `resource_${language}//`;
const LOGIN = 0;
const HEARTBEAT = 31001;

let lastStage: Stage | undefined;

/** Starts the whole game without a browser: messages in, taps, requests out, and one clock that a test moves. */
export async function startGame({
  startAs,
  opensAll,
  isNew,
  art,
  language = ENGLISH,
  feature,
  reload,
}: StartOptions = {}): Promise<TestGame> {
  clock.manual = true;
  if (reload) App.socket.leave();
  lastStage?.dispose();
  forgetServices();
  // What comes later would come to the new game.
  await arrivals();
  await new Promise((next) => setImmediate(next));
  anew();
  if (!reload) freshDevice();
  // A new world reads its hours from them, and an earlier game has written there.
  const told = toldIn(language);
  const templates = tablesOf(sample.world.templates, told);
  if (!reload) TemplateManager.set(templates);
  const world = reload?.world ?? new World({ clock, resourceFile });
  // Its alarms went with the page's timers.
  if (reload) world.game.clock.moveBy(0);
  const local = localTransport(world);
  const wire = new Wire(startAs || reload ? local.socket : () => new SilentSocket());
  transport.http = (call) => waitFor(local.http(call));
  // Otherwise a busy machine would play another game than an idle one.
  transport.code = (load) => waitFor(load());
  transport.socket = () => wire.connect() as WebSocket;

  provideServices(feature ? { ...gameFeatures, './features/': feature } : gameFeatures);
  keepApart();
  theme.add(sample.theme as Record<string, SkinData>);
  const stage = await Stage.start();
  lastStage = stage;
  startUp(stage, {
    templates,
    // Nobody writes texts.
    texts: sample.world.texts[language],
    constants: (told ?? structuredClone)(sample.world.constants),
  } as GameData);

  if (!art) engineLog.set((...values) => lacksArt(String(values[0])) || zup.warn(...values));
  if (art) {
    await resources.loadConfig(`${artOf(language)}default.res1.json`, artOf(language));
    await resources.loadGroup('preload');
  }

  if (opensAll) {
    const { calendar, clock } = world.game;
    calendar.openDays(clock.second() - (Number(startAs?.day ?? 1) - 1) * 86_400);
  }
  const player = reload?.player ?? (startAs && world.game.createRole(1, 'Wandering Cloud', 1, startAs));
  if (player && !reload) {
    player.record.introduced = !isNew;
    player.record.language = language;
    world.login.own(player, accountKey(TEST_PLAYER)!);
  }
  App.playerVo.newbie = !player || player.record.introduced;
  LoginManager.instance.isNew = !!isNew;
  if (player) App.socket.loginKey = world.game.players.issueKey(player);
  App.socket.openGame('localhost', 0);
  const game = new TestGame(stage, wire, world, player, art);
  await game.until(() => App.socket.isConnected(), 'the connection');
  if (player) await game.until(() => wire.isGreeted, 'the log-in sequence');
  return game;
}

/** The words of tables as a language has them. */
function toldIn(language: string): (<Table>(table: Table) => Table) | undefined {
  const words = sample.world.phrases[language];
  if (!words) return undefined;
  const phrases = new Phrases(words, sample.world.texts[language].number_marks);
  return (table) => phrases.translate(table);
}

/** What earlier players have chosen on this device is forgotten. */
function freshDevice(): void {
  const stored = new Map<string, string>();
  const value = {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => stored.set(key, text),
    removeItem: (key: string) => stored.delete(key),
  };
  Object.defineProperty(globalThis, 'localStorage', { value, configurable: true });
}

export class TestGame {
  /** What went wrong with it. */
  private lastTap = '';

  constructor(
    readonly stage: Stage,
    private readonly wire: Wire,
    readonly world: World,
    private readonly role?: Player,
    private readonly art = false,
  ) {}

  /** The requests since the start or the last `sent.length = 0`, as they were written down. */
  get sent(): Message[] {
    return this.wire.sent;
  }

  /** The player at the sample world, when that answers. */
  get player(): Player {
    if (!this.role) throw new Error('Start the game with startAs, so that a server answers.');
    return this.role;
  }

  /** What was logged as going wrong. */
  get warnings(): readonly string[] {
    return zup.$logList.filter((line) => this.art || !lacksArt(line));
  }

  /** A message of the game server. */
  receive(id: number, body?: unknown): void {
    this.wire.deliver(encode(body === undefined ? [id] : [id, body]));
  }

  /** Opens a screen, or one of its tabs, as a button would, and waits until it stands. */
  async open<T = Frame>(id: string, ...params: unknown[]): Promise<T> {
    App.ui.open(id, ...params);
    const frame = App.uiset.getView(id)?.fid ?? id;
    const opened = await this.until(() => App.ui.getUIById(frame), `${id} to open`);
    // The view of a tab brings code of its own.
    while (await arrivals());
    return opened as T;
  }

  /** Waits for what comes with art, code or answers; time stands still meanwhile. */
  async until<T>(found: () => T | undefined | null | false, what: string): Promise<T> {
    for (let patience = new Patience(); !patience.isOver; ) {
      const value = found();
      if (value) return value;
      await new Promise((next) => setImmediate(next));
      if (await arrivals()) patience = new Patience();
    }
    throw new Error(`Waited in vain for ${what}.${this.lastTap}\n${zup.$logList.slice(-5).join('\n')}`);
  }

  /** Lets frames, timers and both clocks run. */
  async advance(ms: number): Promise<void> {
    const step = 100;
    for (let passed = 0; passed < ms; passed += step) {
      clock.advance(Math.min(step, ms - passed));
      await new Promise((next) => setImmediate(next));
      // Network and disc take no time of the game's, however long they take here.
      while (await arrivals());
    }
  }

  /**
   * Nothing comes in any more, which the game doesn't know yet: requests still get to the server, or they are lost as well.
   * It lasts until `loseConnection`.
   */
  silence(loses: 'answers' | 'requests'): void {
    this.wire.silence(loses);
  }

  /** From now on everything that the server says takes so many milliseconds. */
  slow(ms: number): void {
    this.wire.delay = ms;
  }

  /** The connection breaks, something happens meanwhile, and the game finds its way back. */
  async loseConnection(meanwhile?: () => unknown): Promise<void> {
    const { socket } = transport;
    transport.socket = () => new LostSocket() as never;
    this.player.session?.close(CloseReason.STOPPED);
    await meanwhile?.();
    transport.socket = socket;
    while (!App.socket.isConnected()) await this.advance(500);
    await this.advance(3000);
  }

  /** A finger on the middle of an object, or of the part of that name: what lies above it gets the tap instead. */
  tap(target: DisplayObject | string): void {
    const part = typeof target === 'string' ? findPart(this.stage, target) : target;
    if (!part) throw new Error(`There is no ${target} to be seen.`);
    this.stage.layoutNow();
    this.lastTap = this.stage.tap(part) ? '' : `\nSomething lay over ${part.name || part.constructor.name}.`;
  }

  /** Whoever has found the next page taps there for the first time, wherever the last tap was. */
  lookElsewhere(): void {
    this.stage.touch('begin', 0, 0);
    this.stage.touch('cancel', 0, 0);
  }

  /** Taps, and lets the answer come. `sent` then holds what this press has asked for. */
  async press(path: string): Promise<void> {
    this.sent.length = 0;
    this.tap(path);
    await this.advance(300);
  }

  /** Leaves the player with so much of some goods or money. */
  async hold(tid: number, count: number): Promise<void> {
    pay(this.player, { tid, count: held(this.player, tid) });
    give(this.player, { tid, count });
    await this.advance(100);
  }

  /**
   * A second player at the same world, who stands as far as the first one unless told otherwise. What he does and the
   * player should see is there after `advance`.
   */
  async friend(startAs: StartAs = {}, name = 'Evening Bell'): Promise<Friend> {
    const { day, game, realm } = this.player;
    const { chapter, vipGrade: vip } = role(this.player);
    const friend = new Friend(game.createRole(realm.id, name, 2, { day, chapter, vip, ...startAs }));
    await this.advance(100);
    return friend;
  }

  /** What the player sees under that path, if it is there. */
  part(path: string): DisplayObject | undefined {
    return findPart(this.stage, path);
  }

  /** The words of a label that can be seen. */
  textOf(path: string): string | undefined {
    return (this.part(path) as { text?: string } | undefined)?.text;
  }
}

type Socket = ReturnType<ReturnType<typeof localTransport>['socket']>;

/** Hears what passes between the game and its server, and can speak for the server. */
class Wire {
  readonly sent: Message[] = [];
  /** The log-in sequence has come to its end. */
  isGreeted = false;
  delay = 0;
  private socket?: Socket | SilentSocket;
  private own?: object;
  /** Sockets from which nothing comes in any more, and those on which nothing goes out either. */
  private readonly deaf = new WeakSet<object>();
  private readonly mute = new WeakSet<object>();

  constructor(private readonly open: () => Socket | SilentSocket) {}

  connect(): Socket | SilentSocket {
    const socket = this.open();
    const send = socket.send.bind(socket);
    socket.send = (frame: Uint8Array) => {
      const message = decode(frame) as Message;
      if (message[0] !== LOGIN && message[0] !== HEARTBEAT) this.sent.push(message);
      if (!this.mute.has(socket)) send(frame);
    };
    this.own = socket;
    this.socket = new Proxy(socket, {
      set: (target, name, value) => {
        const heard = (event: { data: ArrayBuffer }) => {
          if (this.deaf.has(socket)) return;
          this.isGreeted ||= (decode(event.data) as Message)[0] === LOGIN_SEQUENCE_END;
          if (this.delay) clock.setTimeout(() => value(event), this.delay);
          else value(event);
        };
        return Reflect.set(target, name, name === 'onmessage' && value ? heard : value);
      },
    });
    return this.socket;
  }

  silence(loses: 'answers' | 'requests'): void {
    if (!this.own) return;
    this.deaf.add(this.own);
    if (loses === 'requests') this.mute.add(this.own);
  }

  deliver(frame: Uint8Array): void {
    this.socket?.onmessage?.({ data: frame.slice().buffer } as never);
  }
}

/** Never gets anywhere. */
class LostSocket {
  readyState = 0;
  send(_frame: unknown): void {}
  close(): void {}
}

/** A server that accepts everything and says nothing. */
class SilentSocket {
  binaryType: BinaryType = 'arraybuffer';
  readyState = 1;
  onopen: (() => void) | null = null;
  onmessage: ((event: never) => void) | null = null;
  onclose: (() => void) | null = null;
  onerror: (() => void) | null = null;

  constructor() {
    queueMicrotask(() => this.onopen?.());
  }

  send(_frame: unknown): void {}

  close(): void {
    this.readyState = 3;
  }
}
