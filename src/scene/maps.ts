import { contributedTable } from '#core/contributions';
import type { Load } from '#core/loadClass';
import type { PlainText } from '#core/text/TextTable';
import type { BattleScene } from './BattleScene.ts';
import type { DamageRule } from './battle/contributions.ts';
import type { ContestRow } from './observers/ContestObiter.ts';
import type { DuelRow } from './observers/DuelObiter.ts';
import type { DungeonRow } from './observers/DungeonObiter.ts';
import type { MapObiter } from './observers/MapObiter.ts';
import type { SidesRow } from './observers/SidesObiter.ts';

/** What a kind of map needs beyond its record. */
export interface MapRow {
  /** Runs the map; foes along the road when absent. */
  observer?: Load<new () => MapObiter>;
  /** The game server runs the map with the client: there are other players, or foes of the server. */
  server?: boolean;
  /** A scene of its own, for what no observer can do. */
  scene?: Load<new () => BattleScene>;
  /** Runs over every hit, in this order. */
  damageRules?: DamageRule[];
  /** God-will followers stay for the whole fight. */
  harmony?: boolean;
  /** The war ship of the player's family sails along: its skill can be called. */
  warShip?: boolean;
  /** For maps that a `DungeonObiter` runs. */
  dungeon?: DungeonRow;
  /** For maps that a `SidesObiter` runs. */
  sides?: SidesRow;
  /** For maps that a `ContestObiter` runs. */
  contest?: ContestRow;
  /** For maps that a `DuelObiter` runs. */
  duel?: DuelRow;
  /** What is asked of whoever wants to leave, where that costs him something. */
  exitText?: PlainText | (() => PlainText | undefined);
  /** The bars on show: all when absent, else those named, or none (0). */
  bars?: readonly string[] | 0;
}

declare module '#core/contributions' {
  interface Feature {
    /** By scene type. */
    maps?: Record<number, MapRow>;
  }
}

export function mapRow(type: number): MapRow {
  return contributedTable('maps')[type] ?? {};
}
