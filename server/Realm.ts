import { dayNumber } from '#core/time/dayStart';
import type { GameServer } from './GameServer.ts';
import { Keeper } from './Keeper.ts';
import { nameOfServer, serverById } from './servers.ts';

export interface RealmRecord {
  /** The second at which its first day began. */
  opened: number;
}

/** One game server of the list: its age, and what all its players share. */
export class Realm extends Keeper {
  readonly opened: number;

  constructor(
    readonly game: GameServer,
    readonly id: number,
    record: RealmRecord,
    touched: (keeper: Keeper) => void,
  ) {
    super(game.records, `realm/${id}`, {}, touched);
    this.opened = record.opened;
  }

  nameIn(language?: string): string {
    return nameOfServer(serverById(this.id)!, language);
  }

  /** The opening day is day 1. */
  get day(): number {
    return dayNumber(this.opened, this.game.clock.today());
  }

  get time(): number {
    return this.game.clock.time;
  }

  protected get head(): RealmRecord {
    return { opened: this.opened };
  }
}
