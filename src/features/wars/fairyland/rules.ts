import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';

/** The type of the place in the templates, and how many fight there. */
export const FAIRYLAND_PLACE = 44;
export const SEATS = 20;
/** Grades of each reward track. */
export const TRACK_GRADES = 10;
/** The ranking of the week. */
export const FAIRYLAND_RANK = 'fairyland_rank';
/** The kinds of matches; the last one belongs to the invasion of the demons. */
export const Kind = { BATTLE: 1, FLASH: 2, INVASION: 3 } as const;
/** Seconds until the fallen are back. */
export const REVIVAL = 15;

/** How a player stands with the search for a match, as the server says. */
export const Code = {
  IDLE: 0,
  SEARCHING: 2,
  /** Everybody is there: to the map. */
  READY: 9,
  SEARCHING_ON: 10,
  REFUSED: 11,
} as const;

export const isIdle = (code: number): boolean => [0, 1, 4, 5].includes(code);
export const isSearching = (code: number): boolean => code === Code.SEARCHING || code === Code.SEARCHING_ON;

/** Operations of the search. */
export const Op = { START: 1, CANCEL: 2, CLAIM: 3 } as const;

/** How somebody does in a match. */
export interface StandingVO {
  uid: number | string;
  name?: string;
  camp: number;
  score: number;
  /** Kills and assists. */
  kc: number;
  hc: number;
  /** Battle points. */
  an: number;
  /** Who let him fall last. */
  lk?: number | string;
  rank: number;
  mvp?: 0 | 1;
  hvp?: 0 | 1;
}

/** The running match: when it began, and by "npc_" and its id whose each tower is. */
export type MatchInfo = { startTime?: number } & Record<string, number | string | undefined>;

/** The level that was reached on a track, and the last one whose reward was taken. */
export interface TrackVO {
  lv: number;
  rlv: number;
}

export const mayClaim = ({ lv, rlv }: TrackVO): boolean => rlv < TRACK_GRADES && lv > rlv;

/** The numbers of a match, with what holds where one is missing. */
export function matchRules() {
  const numbers = parseNotation(TemplateManager.getConfigValue(ConfigConst.FAIRYLAND_COMMON_NUM), 'numbers');
  const [search = 0, daily = 2, lasts = 600] = numbers;
  return { search, daily, lasts, fullScore: numbers[8] || 1600 };
}

/** In jade, for whoever doesn't want to wait. */
export const revivalPrice = (): number =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.FAIRYLAND_Skill_COMMON), 'numbers')[6] ?? 50;

/** The hours that are on or come next: after the last ones of the day the first ones of the next. */
export function hoursAt(now: number): { start: number; end: number } {
  const hours = parseNotation(TemplateManager.getConfigValue(ConfigConst.FAIRYLAND_TIME), 'rows');
  const day = dayStart(now);
  const today = hours.find(([, end = 0]) => day + end > now);
  const [start = 0, end = 0] = today ?? hours[0] ?? [];
  const from = today ? day : day + DAY_SECONDS;
  return { start: from + start, end: from + end };
}

/** A skill that turns the battle, and what it costs. */
export interface FairylandSkill {
  id: number;
  name: string;
  desc: string;
  itemId: number;
  count: number;
}

/** In the order of their ids, by which the server knows them: those without a name are none. */
export function skills(): FairylandSkill[] {
  const named = JSON.parse(TemplateManager.getConfigValue(ConfigConst.FAIRYLAND_SKILL_NAME) || '{}');
  const costs = parseNotation(TemplateManager.getConfigValue(ConfigConst.FAIRYLAND_Skill_COST), 'rows');
  return Object.entries(named as Record<string, { name?: string; desc?: string }>).flatMap(
    ([key, { name, desc = '', ...more }]) => {
      const [itemId = 0, count = 0] = costs[Number(key)] ?? [];
      return name ? { ...more, id: Number(key), name, desc, itemId, count } : [];
    },
  );
}

/** The scores that bring something in a match, and the previews of what. */
export function scoreSteps(kind: number): { score: number; preview: string }[] {
  const scores = parseNotation(TemplateManager.getConfigValue(ConfigConst.FAIRYLAND_SCORE_AWARD), 'numbers');
  return scores.filter(Boolean).map((score) => ({
    score,
    preview: kind === Kind.INVASION ? `616_${score}_1` : `594_${score}_${kind}`,
  }));
}

/** What a score has brought in the end. */
export function scorePrizes(kind: number, score: number) {
  const reached = scoreSteps(kind).filter((step) => step.score <= score);
  return reached.flatMap(({ preview }) => amountsOf(TemplateManager.getPreviewByKey(preview) ?? ''));
}

/** What a grade of a track brings. */
export const trackPreview = (track: number, grade: number): string => `597_${track * 100 + grade}`;
