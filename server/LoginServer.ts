import { createHash, randomBytes } from 'node:crypto';
import { isHere, siteOf } from './addressOf.ts';
import type { GameServer } from './GameServer.ts';
import { Code, nameFault } from './names.ts';
import { noticesFor } from './notices.ts';
import type { Player } from './Player.ts';
import { pace } from './pace.ts';
import { nameOfServer, OFFERED, SERVERS, type ServerInfo, serverById } from './servers.ts';

/** What the page asked, and the address under which it reached this process. */
export interface LoginRequest {
  query: URLSearchParams;
  host: string;
  /** Where the request came from; nothing for a client in this process. */
  from?: string;
}

interface Role {
  id: number;
  realm: number;
  /** Each `startAs` has a role of its own, so that such a link leaves the player's other roles alone. */
  startAs: string;
}

interface Account {
  language?: string;
  /** The role entered last comes first. */
  roles: Role[];
}

/** One log-in of an account, as the `recent` request began it. */
interface Visit {
  account: string;
  startAs: string;
  at: number;
  site?: string;
}

/** An id that is no secret proves nobody's identity: whoever brings one plays as a guest. */
const SECRET_LENGTH = 16;
const VISIT_SECONDS = 86_400;
const MOST_VISITS = 10_000;
const LONGEST_START = 500;
const LONGEST_LANGUAGE = 20;
const RECENT = 8;
const MOST_ROLES_OF_REALM = 5000;

/** New roles and accounts from one address: a school class may begin at once … */
const NEW_AT_ONCE = 30;
const NEW_MS = 60_000;
/** … but nobody fills a realm. A whole school, or a provider's customers, may share an address. */
const ROLES_A_DAY = 500;
const DAY_MS = 86_400_000;
/** So many times as much may come from one site, since whoever has one may have hundreds of addresses. */
const OF_A_SITE = 3;
const MOST_ADDRESSES = 10_000;

const OPEN = 1;
const CLOSED = 2;

/** Accounts, servers and roles: what happens before the game server is reached. */
export class LoginServer {
  private readonly visits = new Map<string, Visit>();
  private readonly endpoints: Record<string, (request: LoginRequest) => object> = {
    recent: (request) => this.recent(request),
    uid: (request) => this.uid(request),
    name: (request) => this.name(request),
    all: (request) => this.all(request),
    notice: ({ query }) => ({ list: noticesFor(query.get('language'), this.game.clock.second()) }),
    getConfig: ({ query }) => this.config(Number(query.get('aidx'))),
    getlanguage: ({ query }) => this.language(query),
    updatelanguage: (request) => this.chooseLanguage(request),
  };

  private readonly mayBegin = paceOfPlaces(NEW_AT_ONCE, NEW_MS);
  private readonly maySettle = paceOfPlaces(ROLES_A_DAY, DAY_MS);

  constructor(private readonly game: GameServer) {}

  /** The reply to `/client/<endpoint>`, or nothing when there is no such endpoint. */
  answer(endpoint: string, request: LoginRequest): object | undefined {
    if (!Object.hasOwn(this.endpoints, endpoint)) return undefined;
    return this.game.turns.run(endpoint, () => this.endpoints[endpoint](request)) ?? { c: Code.FAILED };
  }

  private recent({ query, host, from }: LoginRequest): object {
    const startAs = (query.get('startAs') ?? '').slice(0, LONGEST_START);
    const account = accountKey(query.get('openid')) ?? accountKey(randomBytes(18).toString('base64url'))!;
    const visit = { account, startAs, at: this.game.clock.second(), site: from && siteOf(from) };
    const token = randomBytes(18).toString('base64url');
    this.makeRoom();
    this.visits.set(token, visit);
    const servers = startAs ? [OFFERED[0]] : this.recentServers(visit);
    return {
      c: Code.DONE,
      openid: token,
      name: '',
      ct: SERVERS.length,
      // A link to a role that starts further on leads straight into the game.
      s: servers.map((server) => ({ ...this.row(server, visit, query, host), ...(startAs && { isnew: 1 }) })),
    };
  }

  private uid({ query, from }: LoginRequest): object {
    const visit = this.visitOf(query);
    const server = serverById(Number(query.get('id')));
    if (!visit || !server) return { c: Code.EXPIRED };
    if (server.closed) return { c: Code.MAINTENANCE };
    const role = this.roleOf(visit, server);
    if (role) return this.enter(visit, role, query);
    if (!this.game.mayAskFor(visit.startAs)) return { c: Code.NO_HEAD_STARTS };
    if (server.full) return { c: Code.NO_NEW_ROLES };
    if (!visit.startAs) return { c: Code.NO_ROLE };
    if (!this.hasRoom(server)) return { c: Code.FULL };
    return this.mayCreate(from)
      ? this.enter(visit, this.startFurther(visit, server), query)
      : { c: Code.FAILED };
  }

  private name({ query, from }: LoginRequest): object {
    const visit = this.visitOf(query);
    const server = serverById(Number(query.get('id')));
    if (!visit || !server) return { c: Code.EXPIRED };
    if (server.closed) return { c: Code.MAINTENANCE };
    // The page asks again when it lost the reply.
    const existing = this.roleOf(visit, server);
    if (existing) return this.enter(visit, existing, query);
    if (!this.game.mayAskFor(visit.startAs)) return { c: Code.NO_HEAD_STARTS };
    if (server.full) return { c: Code.NO_NEW_ROLES };
    if (!this.hasRoom(server)) return { c: Code.FULL };
    const name = (query.get('name') ?? '').trim();
    const fault = nameFault(name);
    if (fault) return { c: fault };
    if (this.game.players.isNameTaken(server.id, name)) return { c: Code.TAKEN };
    if (!this.mayCreate(from)) return { c: Code.FAILED };
    const guest = this.create(visit, server, name, Number(query.get('sex')));
    this.greet(guest, visit, Number(query.get('shareUID')));
    return this.enter(visit, guest, query);
  }

  private all({ query, host }: LoginRequest): object {
    const visit = this.visitOf(query);
    return visit ? SERVERS.map((server) => this.row(server, visit, query, host)) : [];
  }

  private config(id: number): object {
    return {
      c: Code.DONE,
      spiritRoot: 1,
      toast: id === OFFERED[1].id ? 1 : 0,
      userCount: this.game.players.count(id),
    };
  }

  private language(query: URLSearchParams): object {
    const language = this.account(accountKey(query.get('openid'))).language;
    return language ? { c: Code.DONE, language } : { c: Code.NO_LANGUAGE };
  }

  private chooseLanguage({ query, from }: LoginRequest): object {
    const key = accountKey(query.get('openid'));
    const language = query.get('language') ?? '';
    if (!key || !/^[\w-]{2,20}$/.test(language)) return { c: Code.EXPIRED };
    if (!this.game.records.get(key) && !this.isFew(from)) return { c: Code.FAILED };
    this.game.records.set(key, { ...this.account(key), language });
    return { c: Code.DONE, language };
  }

  /** The servers where the account plays; somebody new chooses between two. */
  private recentServers(visit: Visit): ServerInfo[] {
    const roles = this.account(visit.account).roles.filter((role) => role.startAs === visit.startAs);
    return roles.length ? roles.slice(0, RECENT).map((role) => serverById(role.realm)!) : OFFERED;
  }

  private row(server: ServerInfo, visit: Visit, query: URLSearchParams, host: string): object {
    const [name, port = query.get('isHttps') ? '443' : '80'] = host.split(/:(?=\d+$)/);
    const hasRole = this.roleOf(visit, server) !== undefined;
    return {
      id: server.id,
      aid: server.id,
      svridx: server.id,
      an: nameOfServer(server, query.get('language') ?? ''),
      s: server.closed ? CLOSED : OPEN,
      isnew: hasRole ? 0 : 1,
      isNewArea: server === SERVERS[0] ? 1 : 0,
      isCanCreate: server.full && !hasRole,
      ip: name,
      p: Number(port),
      gateurl: `${query.get('isHttps') ? 'wss' : 'ws'}://${host}/game`,
      tpurl: host,
    };
  }

  /** The roles of whoever has this id. */
  rolesOf(openid: string | null): Player[] {
    return this.account(accountKey(openid)).roles.flatMap(({ id }) => this.game.players.get(id) ?? []);
  }

  /** Writes down whose role it is; the one entered last comes first. */
  own(player: Player, key: string, startAs = ''): void {
    const account = this.account(key);
    const entered = { id: player.id, realm: player.realm.id, startAs };
    const roles = [entered, ...account.roles.filter((role) => role.id !== player.id)];
    this.game.records.set(key, { ...account, roles });
  }

  private enter(visit: Visit, player: Player, query: URLSearchParams): object {
    player.record.language = query.get('language')?.slice(0, LONGEST_LANGUAGE);
    this.own(player, visit.account, visit.startAs);
    const newbie = player.record.introduced ? 1 : 0;
    return { c: Code.DONE, u: String(player.id), k: this.game.players.issueKey(player), newbie };
  }

  /** Whether this address has not made too many new things of late. Counts one more. */
  private isFew(from: string | undefined): boolean {
    return from === undefined || this.mayBegin(from, this.game.clock.now());
  }

  /** The same for roles, which fill the realms. This machine may make any number in a day. */
  private mayCreate(from: string | undefined): boolean {
    if (!this.isFew(from)) return false;
    return from === undefined || isHere(from) || this.maySettle(from, this.game.clock.now());
  }

  private hasRoom({ id }: ServerInfo): boolean {
    return this.game.players.count(id) < MOST_ROLES_OF_REALM;
  }

  private create(visit: Visit, server: ServerInfo, name: string, sex: number): Player {
    return this.game.createRole(server.id, name, sex === 2 ? 2 : 1, visit.startAs);
  }

  /** Whoever has invited somebody hears of it. Nobody invites himself. */
  private greet(guest: Player, visit: Visit, uid: number): void {
    const host = this.game.players.get(uid);
    if (!host || this.account(visit.account).roles.some(({ id }) => id === uid)) return;
    for (const invited of this.game.contributions('invited')) invited(host, guest);
  }

  private startFurther(visit: Visit, server: ServerInfo): Player {
    return this.create(visit, server, `Wanderer${randomBytes(3).toString('hex')}`, 1);
  }

  private roleOf(visit: Visit, server: ServerInfo): Player | undefined {
    const isIt = (role: Role) => role.realm === server.id && role.startAs === visit.startAs;
    const role = this.account(visit.account).roles.find(isIt);
    return role && this.game.players.get(role.id);
  }

  private account(key: string | undefined): Account {
    return (key && this.game.records.get<Account>(key)) || { roles: [] };
  }

  private visitOf(query: URLSearchParams): Visit | undefined {
    const visit = this.visits.get(query.get('openid') ?? '');
    return visit && visit.at + VISIT_SECONDS > this.game.clock.second() ? visit : undefined;
  }

  /** The oldest visit gives way, of the site that has begun the most: a flood washes away only its own. */
  private makeRoom(): void {
    if (this.visits.size < MOST_VISITS) return;
    const counts = new Map<string | undefined, number>();
    for (const { site } of this.visits.values()) counts.set(site, (counts.get(site) ?? 0) + 1);
    const most = Math.max(...counts.values());
    for (const [token, { site }] of this.visits) {
      if (counts.get(site) !== most) continue;
      this.visits.delete(token);
      return;
    }
  }
}

/** Holds a pace for each address, and a larger one for the site that it belongs to. */
function paceOfPlaces(most: number, ms: number): (from: string, now: number) => boolean {
  const [addresses, sites] = [new Map<string, number>(), new Map<string, number>()];
  const isPaced = pace(most, ms, addresses);
  const isSitePaced = pace(OF_A_SITE * most, ms, sites);
  return (from, now) => {
    for (const known of [addresses, sites]) if (known.size > MOST_ADDRESSES) known.clear();
    return isPaced(from, now) && isSitePaced(siteOf(from), now);
  };
}

/** Accounts are found by a hash of their id, which is all that proves who comes back. */
export function accountKey(openid: string | null): string | undefined {
  if (!openid || openid.length < SECRET_LENGTH) return undefined;
  return `account/${createHash('sha256').update(openid).digest('hex')}`;
}
