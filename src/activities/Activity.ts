import type { Gate } from '#core/gates/passes';
import type { Cost } from '#core/goods/enough';
import type { Load } from '#core/loadClass';
import type { TabView } from '#widgets/base/tabs';
import type { DrawRules } from './draws/DrawRules.ts';
import type { FunnyBagData } from './FunnyBagData.ts';
import type { FunnyRecords } from './FunnyManager.ts';
import type { FunnyVo } from './FunnyVo.ts';
import type { ActivityRecord } from './records.ts';

/** The members of `App.funny` that hold a certain thing. */
export type Holding<Thing> = {
  [Name in keyof FunnyRecords]-?: FunnyRecords[Name] extends Thing ? Name : never;
}[keyof FunnyRecords];

/**
 * One kind of timed activity, read by client and sample server alike:
 *
 *     declare module '#activities/FunnyManager' {
 *       interface FunnyRecords { celebrityVo: FunnyVo | null }
 *     }
 *
 *     export const celebrity: Activity = {
 *       type: ownNumber('activity', 'celebrity'),
 *       slot: 'celebrityVo',
 *       page: () => import('./CelebrityView.ts'),
 *     };
 *
 * Its feature names it in `activities`, and in an entry of the bars as `activity`.
 */
export interface Activity {
  /** The server's number for it. Kinds that came without one have an `ownNumber`, the older ones numbers from 31001 on. */
  type: number;
  /** The group, `p3` of the record, where several kinds share a type. */
  group?: number | readonly number[];

  // Where `App.funny` keeps it

  /** Holds the last record, also when the server no longer sends it. */
  slot?: Holding<FunnyVo | null>;
  /** Hold all records of the last delivery. */
  list?: Holding<FunnyVo[]> | readonly Holding<FunnyVo[]>[];
  /** Holds them by a key, the type unless told otherwise: each of them, or lists where several share a key. */
  table?: Holding<Record<string, FunnyVo | undefined>>;
  lists?: Holding<Record<string, FunnyVo[] | undefined>>;
  key?: (record: FunnyVo) => number | string;

  /** Works out what the server leaves to the client. Runs after each delivery, each progress and the events named. */
  settle?: (record: FunnyVo) => void;
  settleOn?: readonly string[];

  /** What a bag costs, where bags are bought and not earned. */
  price?: (bag: FunnyBagData) => Price | undefined;
  /** Takes a bag that costs nothing, where bags are bought and such a one has a request of its own. */
  gift?: (bag: number) => void;
  /**
   * All that it has is for what was recharged: how much that is stands there with the sign of the money. Where nothing is
   * sold it's there only as long as something waits for the player.
   */
  inMoney?: true | ((record: FunnyVo) => boolean);
  /** How many times its price is in a bag, which a tag on it tells. */
  worth?: (bag: FunnyBagData) => number | undefined;
  /** Whether a bag that is sold calls for it: its button has a red dot then. Mostly only what is free does. */
  calls?: (bag: FunnyBagData) => boolean;
  /** Who may have a bag, claimed or bought. The first of them that is closed says why. */
  gates?: (bag: FunnyBagData) => readonly Gate[];
  /** The number in `jumps` of where the player comes closer to a bag. */
  way?: (bag: FunnyBagData) => number | string | undefined;

  /** How it draws: `DrawPage` and the server's `drawActivity` do the rest. */
  draw?: DrawRules;

  /** The page that a frame of activities shows for it. */
  page?: Load<new () => TabView>;
  /** Lights its entry and its tab, beside a bag to claim. */
  dot?: (record: FunnyVo) => boolean;
}

/** Real money in currency units, or goods and money of the game. */
export type Price = { money: number | string } | { goods: Cost };

declare module '#core/contributions' {
  interface Feature {
    /** Kinds of timed activities. */
    activities?: Activity[];
  }
}

/** Whether a record is of this kind. */
export function isOf({ type, group }: Activity, record: Pick<ActivityRecord, 'type' | 'p3'>): boolean {
  if (type !== record.type) return false;
  return group === undefined || [group].flat().includes(Number(record.p3));
}
