import { createHash, randomBytes } from 'node:crypto';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { GameServer } from './GameServer.ts';
import { Player, type PlayerRecord } from './Player.ts';
import type { RecordFile } from './RecordFile.ts';

/** How long a login key opens connections after the last log-in or midnight that its player was there. */
const KEY_SECONDS = 2 * DAY_SECONDS;

/** How long a role waits for its first log-in. */
const PATIENCE = 6 * 3600;

const FIRST_ID = 100_001;

/** All roles of all realms. */
export class Players {
  /** Those with an open connection. */
  readonly here = new Set<Player>();
  private readonly loaded = new Map<number, Player>();
  /** The ids of each realm's roles by their names, in small letters. */
  private readonly ids = new Map<number, Map<string, number>>();
  /** The ids of those that nobody had tried when they were last looked at. */
  private readonly untried = new Set<number>();
  private lastId: number;

  constructor(
    private readonly game: GameServer,
    private readonly records: RecordFile,
  ) {
    this.lastId = records.get<{ last: number }>('ids')?.last ?? FIRST_ID - 1;
    for (const key of records.keys('player/')) {
      const { id, realm, name, untried } = records.get<PlayerRecord>(key)!;
      this.idsOf(realm).set(name.toLowerCase(), id);
      if (untried) this.untried.add(id);
      this.lastId = Math.max(this.lastId, id);
    }
  }

  get(id: number): Player | undefined {
    // Most who are asked for are made-up people.
    if (!(id <= this.lastId)) return undefined;
    const player = this.loaded.get(id);
    if (player) return player;
    const record = this.records.get<Omit<PlayerRecord, 'slices'>>(`player/${id}`);
    return record && this.load({ ...record, slices: {} });
  }

  /** Who is there now; on one realm, or anywhere. */
  online(realm?: number): Player[] {
    return [...this.here].filter((player) => realm === undefined || player.realm.id === realm);
  }

  /** All roles of a realm, there or not. */
  of(realm: number): Player[] {
    return [...this.idsOf(realm).values()].map((id) => this.get(id)).filter((player) => player !== undefined);
  }

  /** Those who were there last on one of these days, there or not: from the first until before the other. */
  lastThere(from: number, until: number): Player[] {
    const ids = [...this.ids.values()].flatMap((names) => [...names.values()]);
    return ids.flatMap((id) => {
      const { untried, day } = this.headOf(id);
      return !untried && day >= from && day < until ? (this.get(id) ?? []) : [];
    });
  }

  /** How many roles a realm has. */
  count(realm: number): number {
    return this.ids.get(realm)?.size ?? 0;
  }

  isNameTaken(realm: number, name: string): boolean {
    return this.idsOf(realm).has(name.toLowerCase());
  }

  create(role: Pick<PlayerRecord, 'realm' | 'name' | 'sex' | 'introduced'>): Player {
    this.lastId++;
    const { clock } = this.game;
    const player = this.load({
      id: this.lastId,
      created: clock.second(),
      untried: true,
      day: clock.today(),
      slices: {},
      ...role,
    });
    this.idsOf(role.realm).set(role.name.toLowerCase(), player.id);
    this.untried.add(player.id);
    this.game.turns.touch(player);
    return player;
  }

  /** Roles that nobody has tried would fill a realm. Their ids are never given again: an account may still name them. */
  forgetUntried(): void {
    const before = this.game.clock.second() - PATIENCE;
    for (const id of this.untried) {
      const { untried, created, realm, name } = this.headOf(id);
      if (untried && created > before) continue;
      this.untried.delete(id);
      if (!untried) continue;
      this.idsOf(realm).delete(name.toLowerCase());
      this.loaded.delete(id);
      this.records.remove(`player/${id}`);
      this.records.set('ids', { last: this.lastId });
    }
  }

  rename(player: Player, name: string): void {
    const ids = this.idsOf(player.realm.id);
    ids.delete(player.name.toLowerCase());
    player.record.name = name;
    ids.set(name.toLowerCase(), player.id);
    this.game.turns.touch(player);
  }

  /** A new login key. It ends every earlier one. */
  issueKey(player: Player): string {
    const secret = randomBytes(18).toString('base64url');
    player.record.key = hash(secret);
    this.prolongKey(player);
    return `${player.id}.${secret}`;
  }

  prolongKey(player: Player): void {
    player.record.keyUntil = this.game.clock.second() + KEY_SECONDS;
    this.game.turns.touch(player);
  }

  /** The player whose login key this is. */
  ownerOf(key: unknown): Player | undefined {
    const [id, secret] = typeof key === 'string' ? key.split('.') : [];
    const player = this.get(Number(id));
    const valid =
      player?.record.key === hash(secret ?? '') && player.record.keyUntil! > this.game.clock.second();
    return valid ? player : undefined;
  }

  private headOf(id: number): Omit<PlayerRecord, 'slices'> {
    return this.loaded.get(id)?.record ?? this.records.get<PlayerRecord>(`player/${id}`)!;
  }

  private idsOf(realm: number): Map<string, number> {
    const ids = this.ids.get(realm) ?? new Map<string, number>();
    this.ids.set(realm, ids);
    return ids;
  }

  private load(record: PlayerRecord): Player {
    const player = new Player(this.game.realm(record.realm)!, record, (keeper) =>
      this.game.turns.touch(keeper),
    );
    this.loaded.set(player.id, player);
    return player;
  }
}

function hash(secret: string): string {
  return createHash('sha256').update(secret).digest('hex');
}
