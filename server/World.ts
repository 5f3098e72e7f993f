import type { Server } from 'node:http';
import { Faults } from './Faults.ts';
import { folderHandler } from './files.ts';
import { type GameOptions, GameServer } from './GameServer.ts';
import { LoginServer } from './LoginServer.ts';
import { type Handler, listen } from './listen.ts';
import { platformPage } from './platform/pages.ts';

export interface Page {
  status: number;
  type: string;
  body: Uint8Array | string;
}

export interface WorldOptions extends GameOptions {
  faults?: Faults;
  /** Whether the pretend platform says that orders are paid and who somebody is. Anybody can have it say so. */
  pretends?: boolean;
  /** Makes resources and templates. `content/` does otherwise. */
  resourceFile?: (path: string) => Promise<{ type: string; body: Uint8Array | string } | null>;
}

export interface StartOptions extends WorldOptions {
  /** 0 takes a free one. */
  port?: number;
  /** This machine alone, unless told otherwise. */
  host?: string;
  /** How long a client may say nothing before the server hangs up. */
  silenceMs?: number;
  /** Other web hosts whose pages may play here, such as "https://play.example". */
  origins?: readonly string[];
  /** Serves the client: the development server of the workshop. The built files of `dist/` otherwise. */
  serveClient?: Handler;
}

export interface RunningWorld {
  world: World;
  game: GameServer;
  login: LoginServer;
  faults: Faults;
  server: Server;
  port: number;
  /** The address of the start page. */
  url: string;
  close(): Promise<void>;
}

/** The version of resources and templates. They are made on demand, so there is only one. */
const VERSION = 1;
const DEFAULT_PORT = 8080;
/** Under these names only this machine finds the world. */
const HERE = ['localhost', '127.0.0.1', '::1'];
/** A hidden tab sends its heartbeat once a minute. */
const SILENCE_MS = 90_000;

/** The sample world without a wire: game server, login server and resources. */
export class World {
  readonly game: GameServer;
  readonly login: LoginServer;
  readonly faults: Faults;
  readonly pretends: boolean;
  private readonly resourceFile: WorldOptions['resourceFile'];

  constructor(options: WorldOptions = {}) {
    this.game = new GameServer(options);
    this.login = new LoginServer(this.game);
    this.faults = options.faults ?? new Faults();
    this.pretends = options.pretends ?? true;
    this.resourceFile = options.resourceFile;
  }

  /** What an address answers; nothing when it is none of the world's, but one of the client's own files. */
  async get(address: string, host: string, from?: string): Promise<Page | undefined> {
    const { path, query } = parseAddress(address);
    if (path === '/ver/get') return json({ ver: VERSION, tver: VERSION });
    if (path.startsWith('/client/')) {
      return json(this.login.answer(path.slice('/client/'.length), { query, host, from }));
    }
    if (!/^\/(resource(_\w+)?|temp)\//.test(path)) return platformPage(this, path, query);
    const resourceFile = this.resourceFile ?? (await import('#content/index')).resourceFile;
    const file = await resourceFile(path.slice(1));
    return file ? { status: 200, ...file } : NOT_FOUND;
  }
}

/** Opens the world on this machine: files, log-in and game on one port. */
export async function startWorld(options: StartOptions = {}): Promise<RunningWorld> {
  const { host = '127.0.0.1', origins = [] } = options;
  const isOpenToOthers = !HERE.includes(host) || origins.length > 0;
  const world = new World({ headStarts: !isOpenToOthers, pretends: !isOpenToOthers, ...options });
  const { game, login, faults } = world;
  // A program that is started by itself can load code only until it runs.
  if (!options.resourceFile) (await import('#content/index')).drawApart();
  const listener = await listen(world, {
    port: options.port ?? DEFAULT_PORT,
    host,
    silenceMs: options.silenceMs ?? SILENCE_MS,
    origins,
    serveClient: options.serveClient ?? folderHandler('dist'),
  });
  const close = async () => {
    game.stop();
    await listener.close();
  };
  return { world, game, login, faults, ...listener, url: `http://localhost:${listener.port}/`, close };
}

const NOT_FOUND: Page = { status: 404, type: 'text/plain', body: 'Not found' };

function json(value: object | undefined): Page {
  return value
    ? { status: 200, type: 'application/json; charset=utf-8', body: JSON.stringify(value) }
    : NOT_FOUND;
}

/** Doubled slashes are fine: the resource root ends in one, and paths begin with one. */
function parseAddress(address: string): { path: string; query: URLSearchParams } {
  const [path, query] = address.split(/\?(.*)/s);
  return { path: decodeURIComponent(path).replace(/\/{2,}/g, '/'), query: new URLSearchParams(query) };
}
