import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { BossTemp } from '#core/tables/templates';

/** The type of its map, and the map. */
export const CAMP_MAP = 56;
export const CAMP_MAP_ID = 56_001;
export const CAMP_FRAME = 'ActiveCampFrame';
export const CAMP_RANK = 'active_camp';
export const CAMP_PLACES = 50;
/** Seconds that a called boss stays, and that a fight lasts. */
export const BOSS_STAYS = 7200;
export const FIGHT_LASTS = 60;

/** What the first value of a request asks for. */
export const CampOp = {
  BOSSES: 1,
  CALL: 2,
  HELP_LIST: 3,
  RANK: 4,
  REWARD: 5,
  BUY: 6,
  FIGHT: 7,
  ASK_HELP: 8,
  HELP: 9,
  COUNTS: 10,
  RECORD: 11,
} as const;

/** Previews by the quality of a boss: what its caller wins, what he claims beside it, and what its first three strikers win. */
export const Preview = { CALLER: 620, KILL: 621, PLACES: 622 } as const;

export const BossState = { NONE: 0, ALIVE: 1, FALLEN: 2 } as const;

/** A boss that can be called. */
export interface CampBossTemp extends BossTemp {
  /** "count,goods": what calls it. */
  price: string;
  /** The power of players who can beat it. */
  cap: number;
}

export const campBosses = (): CampBossTemp[] =>
  (Object.values(TemplateManager.allTemplateData?.allattackboss ?? {}) as CampBossTemp[]).sort(
    (one, other) => one.tid - other.tid,
  );

export const campBoss = (tid: number): CampBossTemp | undefined =>
  TemplateManager.allTemplateData?.allattackboss?.[tid] as CampBossTemp | undefined;

/** Calls in a day, challenges that one holds, those that are sold in a day, and the price of one. */
export const limits = (): [calls: number, challenges: number, buys: number, price: number] => {
  const [calls = 0, challenges = 0, buys = 0, price = 0] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.ACTIVE_CAMP_CONF),
    'numbers',
  );
  return [calls, challenges, buys, price];
};
