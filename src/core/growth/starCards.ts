import { GoodsQuality } from '../data/GoodsQuality.ts';
import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { gate } from '../gates/passes.ts';
import type { Cost } from '../goods/enough.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { MaxLevel } from '../tables/MaxLevel.ts';
import type { UpgradeTemp } from '../tables/templates.ts';
import type { TextKey } from '../text/TextTable.ts';
import type { Growth, Request } from './Growth.ts';

type Grades = Readonly<Record<string, number | undefined>>;

/** What a card costs whose template says nothing. */
const ANY_CARD = 390_101_601;
/** Grades between the templates of two stars. */
const BAND = 10;

/** What stars cost and allow, and what levels cost. */
export interface StarRules {
  lastStar(card: number): number;
  /** The highest level that a star allows. */
  cap(card: number, star: number): number;
  /** What leads from a star to the next one. */
  starCost(card: number, star: number): Cost | undefined;
  levelCost(card: number, level: number, star: number): Cost | undefined;
}

interface StarCardOptions<State extends object>
  extends Pick<Growth<State>, 'master' | 'state' | 'event' | 'gates' | 'attributes'> {
  /** Levels and stars, by card. */
  levels(state: State): Grades;
  stars(state: State): Grades;
  rules: StarRules;
  /** Where stars have templates of their own. */
  starMaster?: number;
  /** What stars give, where levels don't tell all of it. */
  starAttributes?: Growth['attributes'];
  send: { level: Request; star: Request };
  /** The player reads them at the highest level of a star. */
  texts?: { limit?: TextKey };
}

export interface StarCards<State extends object = object> {
  levels: Growth<State>;
  /** The first star activates a card. */
  stars: Growth<State>;
}

/**
 * Cards with a level and stars. They are activated and starred with their own goods, and each star raises the highest
 * level. Mostly the `rules` are `starBands`:
 *
 *     export const { levels: knightLevels, stars: knightStars } = starCards<Knights>({
 *       master: 27,
 *       rules: starBands({ master: 27, soul: KNIGHT_SOUL, count: getUpKnightCount }),
 *       …
 *     });
 */
export function starCards<State extends object>({
  master,
  levels,
  stars,
  rules,
  starMaster = master,
  attributes,
  starAttributes = () => undefined,
  gates,
  send,
  texts,
  ...row
}: StarCardOptions<State>): StarCards<State> {
  const starOf = (state: State, card: number) => stars(state)[card] ?? 0;
  const starRow: Growth<State> = {
    ...row,
    master: starMaster,
    grade: starOf,
    top: rules.lastStar,
    cost: rules.starCost,
    gates,
    attributes: starAttributes,
    send: send.star,
  };
  const levelRow: Growth<State> = {
    ...row,
    master,
    grade: (state, card) => levels(state)[card] ?? 0,
    top: (card) => rules.cap(card, rules.lastStar(card)),
    limit: (who, card) => rules.cap(card, starOf(who.stateOf(levelRow), card)),
    cost: (card, level, who) => rules.levelCost(card, level, starOf(who.stateOf(levelRow), card)),
    gates: (who, card, level) => [
      ...(gates?.(who, card, level) ?? []),
      gate(() => starOf(who.stateOf(levelRow), card) > 0, 'knight032'),
    ],
    attributes,
    send: send.level,
    texts: { limit: 'knight024', ...texts },
  };
  return { levels: levelRow, stars: starRow };
}

interface BandOptions {
  master: number;
  /** The goods that levels cost, and how many of them: the base is the `p5` of the present star. */
  soul: number;
  count(base: number, level: number): number;
}

/** Each star has a template, ten grades after the last one, whose `p2` is the highest level. */
export function starBands({ master, soul, count }: BandOptions): StarRules {
  const bandOf = (card: number, star: number): UpgradeTemp | undefined =>
    TemplateManager.upgradeTempCate?.getTempByParams(master, card, BAND * (star - 1) + 1);
  return {
    lastStar(card) {
      let star = 0;
      while (star < MaxLevel.KNIGHT_STAR_MAX_LEVEL && bandOf(card, star + 1)) star++;
      return star;
    },
    cap: (card, star) => Number(bandOf(card, star)?.p2) || 0,
    starCost(card, star) {
      const [tid = ANY_CARD, first = 1] = parseNotation(bandOf(card, star + 1)?.cost, 'numbers');
      return { tid, count: star ? starCount(tid, star, first) : first };
    },
    levelCost: (card, level, star) => ({
      tid: soul,
      count: count(Number(bandOf(card, Math.max(star, 1))?.p5) || 0, level),
    }),
  };
}

/** Stars take more cards each time, but never more than one of a rare one. */
function starCount(card: number, star: number, otherwise: number): number {
  const quality = TemplateManager.getGoodsTempsById(card)?.qua ?? 1;
  if (quality >= GoodsQuality.QUALITY_7) return 1;
  const counts = parseNotation(TemplateManager.getConfigValue(ConfigConst.INCARNATION_STAR_COST), 'numbers');
  return counts[star] ?? otherwise;
}
