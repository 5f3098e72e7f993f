import { WORD } from '#core/common/word';
import type { BodyOf } from '#core/net/bodies';
import type { ValuesOf } from '#core/text/TextTable';
import { DAY_SECONDS, dayNumber } from '#core/time/dayStart';
import type { GameServer } from './GameServer.ts';
import { Keeper, type Slices } from './Keeper.ts';
import type { Realm } from './Realm.ts';
import type { Session } from './Session.ts';
import type { Told } from './Told.ts';

export interface PlayerRecord {
  id: number;
  realm: number;
  name: string;
  /** 1 male, 2 female. */
  sex: number;
  /** The first-run scene is behind this player. */
  introduced: boolean;
  created: number;
  /** Made, but nobody has come to play it yet. */
  untried?: true;
  /** The day (its first second) whose `newDay` has run. */
  day: number;
  /** Where `startAs` gave the role an older server, its opening time. */
  opened?: number;
  /** In which the player has come last: `de_de`. */
  language?: string;
  /** Hash of the login key, and the second until which it opens a connection. */
  key?: string;
  keyUntil?: number;
  slices: Slices;
}

/** One role, there or not. Features keep its state in slices. */
export class Player extends Keeper {
  /** The open connection, while the player is there. */
  session?: Session;
  /** What the last page was told that the player had open. */
  told?: Told;
  /** The second at which the page came that the player has open, however often it has connected since. */
  pageSince = 0;
  /** While the role is being made, or a day begins: what is due once, however many steps ask for it. */
  due?: Set<(player: Player) => void>;

  constructor(
    readonly realm: Realm,
    readonly record: PlayerRecord,
    touched: (keeper: Keeper) => void,
  ) {
    super(realm.game.records, `player/${record.id}`, record.slices, touched);
  }

  get id(): number {
    return this.record.id;
  }

  get name(): string {
    return this.record.name;
  }

  get sex(): number {
    return this.record.sex;
  }

  get game(): GameServer {
    return this.realm.game;
  }

  /** The second at which the server opened, as this player sees it. */
  get opened(): number {
    return this.record.opened ?? this.realm.opened;
  }

  /** The day of the server, as this player sees it. The opening day is day 1. */
  get day(): number {
    return dayNumber(this.opened, this.game.clock.today());
  }

  get time(): number {
    return this.game.clock.time;
  }

  /** Lets the player see the server at a later day than its own. */
  openServerOnDay(day: number): void {
    this.record.opened = this.game.clock.today() - (day - 1) * DAY_SECONDS;
  }

  /** Sends a message when the player is there. The log-in tells the rest. */
  send<Id extends number>(id: Id, body?: BodyOf<Id>): void {
    this.session?.send(id, body);
  }

  /**
   * A text of the language table as a floating notice, its gaps filled in turn. What has to do with somebody else's request,
   * or with the time, is no answer: nobody who waits for one shall take it for a refusal.
   */
  notice<Key extends string>(key: Key, ...values: ValuesOf<Key>): void {
    this.send(this.game.isAnswering(this) ? 93 : WORD, [key, ...values.map(String)]);
  }

  override rest(): void {
    super.rest();
    this.told = undefined;
  }

  protected get head(): Omit<PlayerRecord, 'slices'> {
    // Written at each request: a copy that leaves nothing out is made faster, and what is undefined isn't stored.
    return { ...this.record, slices: undefined } as Omit<PlayerRecord, 'slices'>;
  }
}
