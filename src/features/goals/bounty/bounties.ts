import { ConfigManager } from '#core/data/ConfigManager';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { ownNumber } from '#core/reserve';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { BountyTemp } from '#core/tables/templates';
import { dayStart, weekday } from '#core/time/dayStart';

// What board, red dot and sample server ask alike.

/** Tells the server that the player has read the announcement. */
export const NOTICE_READ = ownNumber('message', 'announcement read');

/** What a bounty asks for. */
export const Kind = {
  /** Something to be done so many times. */
  ACT: 1,
  /** Goods to be handed in. */
  COLLECT: 2,
  /** A named player to be beaten. */
  FIGHT: 3,
} as const;

export const State = { OPEN: 0, DONE: 1, REWARDED: 2 } as const;

/** A bounty on the board. */
export interface Bounty {
  id: number | string;
  /** Its template. */
  tid: number;
  /** Who has published it: 0 for the house. */
  uid: number | string;
  name?: string;
  sex?: number;
  head?: number;
  hfrm?: number;
  vip?: number;
  /** Who has taken it. */
  ruid?: number | string;
  rname?: string;
  /** How much is asked for, and how much of it is done. */
  c?: number;
  sc?: number;
  /** Of `State`. */
  s?: number;
  /** It stands before other open ones. */
  first?: 1;
  /** The second at which it was taken. */
  ct?: number;
  /** The second at which it was published. */
  lt?: number;
  /** The player to be beaten, and his power. */
  kuid?: number | string;
  kname?: string;
  kcap?: number;
}

/** The day of the server from which there is a board. */
export const boardOpensOn = (): number | undefined =>
  ConfigManager.instance.getDataByName(ConfigConst.PAYTASK_OPEN)?.[2];

/** The rules of the board. What the configuration lacks is missing, and refuses nobody. */
export function readLimits() {
  const read = (name: 'PAYTASK_OPEN' | 'PAYTASK_COUNT' | 'PAYTASK_CON' | 'PAYTASK_PARAM') =>
    ConfigManager.instance.getDataByName(ConfigConst[name]) ?? [];
  const [opentime, endtime, openday] = read('PAYTASK_OPEN');
  const [canrec, canset, cando] = read('PAYTASK_COUNT');
  const [openvip, setvip] = read('PAYTASK_CON');
  const [, stoptime] = read('PAYTASK_PARAM');
  return {
    /** Seconds of the day: the opening on Mondays, the end of the day, and the end of publishing. */
    opentime,
    endtime,
    stoptime,
    /** The day of the server from which there is a board. */
    openday,
    /** Bounties to take and to publish in a day, and to hold at once. */
    canrec,
    canset,
    cando,
    /** VIP grades to take and to publish. */
    openvip,
    setvip,
  };
}

export type Limits = ReturnType<typeof readLimits>;

/** The week begins late. */
export function isBeforeOpening(second: number, { opentime }: Limits): boolean {
  return weekday(second) === 1 && second - dayStart(second) < opentime;
}

/** The day of the server from which a template is there. */
export function openingDay({ p4, p2 = 0 }: BountyTemp): number {
  if (p4 !== Work.CAMP) return 0;
  const [, days] = parseNotation(TemplateManager.getConfigValue(ConfigConst.MONSTERYAMA_OPEN), 'rows');
  return Math.max(days?.[p2 - 1] ?? 0, 0);
}

/** Where the work of an act is done: `p4` of its template, and the number of the way there. */
export const Work = { TALES: 44, CAMP: 209 } as const;

/** Only the tales ask for a rebirth; elsewhere `p2` is a place in a list. */
export const rebirthFor = ({ mt, p4, p2 = 0 }: BountyTemp): number =>
  mt === Kind.ACT && p4 === Work.TALES ? p2 : 0;

/** What a bounty brings, in the order of the goods' ids. */
export function rewardOf({ a }: BountyTemp, count = 1): Amount[] {
  const amounts = new Map(parseNotation(a, 'rows').map(([tid, amount = 0]) => [tid, amount]));
  return [...amounts]
    .sort(([one], [other]) => one - other)
    .map(([tid, amount]) => ({ tid, count: amount * (count || 1) }));
}

/** The second at which the taker's time is over. */
export const endOf = ({ ct = 0 }: Bounty, { exp }: BountyTemp): number => ct + exp;
