import { createHash, randomBytes } from 'node:crypto';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { GameServer } from './GameServer.ts';
import { Player, type PlayerRecord } from './Player.ts';
import type { RecordFile } from './RecordFile.ts';

/** How long a login key opens connections after the last log-in or midnight that its player was there. */
const KEY_SECONDS = 2 * DAY_SECONDS;

const FIRST_ID = 100_001;

/** All roles of all realms. */
export class Players {
  private readonly loaded = new Map<number, Player>();
  private readonly ids = new Map<string, number>();
  private lastId = FIRST_ID - 1;

  constructor(
    private readonly game: GameServer,
    private readonly records: RecordFile,
  ) {
    for (const key of records.keys('player/')) {
      const { id, realm, name } = records.get<PlayerRecord>(key)!;
      this.ids.set(nameKey(realm, name), id);
      this.lastId = Math.max(this.lastId, id);
    }
  }

  get(id: number): Player | undefined {
    const player = this.loaded.get(id);
    if (player) return player;
    const record = this.records.get<PlayerRecord>(`player/${id}`);
    return record && this.load(record);
  }

  /** Who is there now; on one realm, or anywhere. */
  online(realm?: number): Player[] {
    const here = (player: Player) => player.session && (realm === undefined || player.realm.id === realm);
    return [...this.loaded.values()].filter(here);
  }

  /** All roles of a realm, there or not. */
  of(realm: number): Player[] {
    const ids = [...this.ids].filter(([key]) => key.startsWith(`${realm}/`)).map(([, id]) => id);
    return ids.map((id) => this.get(id)).filter((player) => player !== undefined);
  }

  /** How many roles a realm has. */
  count(realm: number): number {
    return [...this.ids.keys()].filter((key) => key.startsWith(`${realm}/`)).length;
  }

  isNameTaken(realm: number, name: string): boolean {
    return this.ids.has(nameKey(realm, name));
  }

  create(role: Pick<PlayerRecord, 'realm' | 'name' | 'sex' | 'introduced'>): Player {
    this.lastId++;
    const { clock } = this.game;
    const player = this.load({
      id: this.lastId,
      created: clock.second(),
      day: clock.today(),
      slices: {},
      ...role,
    });
    this.ids.set(nameKey(role.realm, role.name), player.id);
    this.game.turns.touch(player);
    return player;
  }

  rename(player: Player, name: string): void {
    this.ids.delete(nameKey(player.realm.id, player.name));
    player.record.name = name;
    this.ids.set(nameKey(player.realm.id, name), player.id);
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

  private load(record: PlayerRecord): Player {
    const player = new Player(this.game.realm(record.realm)!, record, (keeper) =>
      this.game.turns.touch(keeper),
    );
    this.loaded.set(player.id, player);
    return player;
  }
}

function nameKey(realm: number, name: string): string {
  return `${realm}/${name.toLowerCase()}`;
}

function hash(secret: string): string {
  return createHash('sha256').update(secret).digest('hex');
}
