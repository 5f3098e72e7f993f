import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { type RewardSteps, rewardSteps } from '#core/growth/rewardSteps';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { Table, Template } from '#core/tables/templates';

// What the server tells of sharing, and what follows from it: for the screens, their red dots and the sample world.

declare module '#core/tables/templates' {
  interface Templates {
    sharetemp?: Table<ShareTaskTemp>;
  }
}

/** A task of the friends that the player has invited, or of the shares themselves. */
export interface ShareTaskTemp extends Template {
  /** The kind of its goal, 1 to 10. */
  type: number;
  value: number;
  /** What the friends need for it. */
  p1?: number;
  reward: string;
}

/** The shares of the day. */
export class ShareVo {
  allSharedCount = 0;
  /** The goals whose rewards are taken, a bit each. */
  getBit = 0;
  /** 1 once the reward for all goals of the day is taken. */
  dayReward = 0;
}

/** The friends who have come far enough to help. */
export class GodFriendVo {
  num = 0;
  /** The rewards that are taken, a bit each. */
  getBit = 0;
}

/** Who has followed the player's link, and brings a beast together with the others. */
export class DogzShareVo {
  /** All of them, and those of today. */
  in = 0;
  ind = 0;
  /** Above 0 once the beast is the player's. */
  ina = 0;
}

/** Somebody who came by the player's link. An empty place has no id. */
export interface Invited {
  uid?: number | string;
  name?: string;
  sex?: number;
  head?: number;
  vip?: number;
  grade?: number;
}

/** A friend has paid, and the player gets a part of it. */
export interface ShareRedbag {
  id: number;
  /** The friend's server and name, and what was paid. */
  s: string;
  n: string;
  m: number;
}

/** By the ids of the tasks. Those in `finish` are claimed. */
export interface ShareProgress {
  task: Record<number, number>;
  finish: Record<number, number>;
}

/** The friends who bring red bags, page by page, and what lies in the bags. */
export interface RedExcract {
  pageNum?: number;
  totalPage?: number;
  data?: (Invited & { suc?: number })[];
  /** Friends in all, and tokens in hundredths. */
  num?: number;
  money?: number;
}

/** What a recharge of a friend brings the player. */
export interface Rebate {
  id: number;
  p: number;
  e: number;
}

/** So many friends bring the beast. */
export const BEAST_FRIENDS = 3;
/** What follows the player then. */
export const BEAST = 'tiger_5';
/** For so many helping friends there is a reward. */
export const HELPERS = [1, 3, 5];
/** Hundredths in the red bags that make a token. */
export const TOKEN = 100;

/** The keys of rewards in `previewtemp`. */
export const Reward = {
  BEAST: 'share_beast',
  DAY: 'share_day',
  DAY_GOAL: 'share_goal',
  HELP: 'share_help',
} as const;

export const isBeastWaiting = ({ in: friends, ina }: DogzShareVo): boolean =>
  friends >= BEAST_FRIENDS && !(ina > 0);

export const helpSteps = ({ num, getBit }: GodFriendVo): RewardSteps => rewardSteps(HELPERS, num, getBit);

export const daySteps = ({ allSharedCount, getBit }: ShareVo): RewardSteps =>
  rewardSteps(goalCounts(), allSharedCount, getBit);

/** All goals of the day are claimed, and their own reward is not. */
export const isDayRewardWaiting = (vo: ShareVo): boolean =>
  !vo.dayReward && daySteps(vo).steps.every(({ state }) => state === 'claimed');

export const goalCounts = (): number[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.SHAREDAY_GOAL_COUNT), 'numbers');

const REBATES = '648,2000,30000|998,3000,40000';

/** By the amounts that friends pay. */
export function readRebates(): Map<number, Rebate> {
  const rows = parseNotation(TemplateManager.getConfigValue(ConfigConst.SHARE_REDBAG) || REBATES, 'rows');
  const whole = (value = 0) => Math.trunc(value);
  return new Map(rows.map(([id, p, e]) => [whole(id), { id: whole(id), p: whole(p), e: whole(e) }]));
}

/** The goods of a list like "301901617_10,100101401_500", as costs and previews have them. What is no pair is skipped. */
export function awardGoods(list: string): string {
  const pairs = list.split(',').map((award) => award.split('_'));
  return pairs.flatMap((pair) => (pair.length === 2 ? pair.join() : [])).join('|');
}

/** The goods of "index|list", the notation of goals and places; nothing when it is no such text. */
export function awardOf(text = ''): { index: number; goods: string } | undefined {
  const parts = text.split('|');
  return parts.length === 2 ? { index: Number(parts[0]), goods: awardGoods(parts[1]) } : undefined;
}
