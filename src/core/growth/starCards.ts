import { GoodsQuality } from '../data/GoodsQuality.ts';
import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { gate } from '../gates/passes.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { MaxLevel } from '../tables/MaxLevel.ts';
import type { UpgradeTemp } from '../tables/templates.ts';
import type { Growth, Request } from './Growth.ts';

type Grades = Readonly<Record<string, number | undefined>>;

interface StarCardOptions<State extends object> extends Pick<Growth<State>, 'master' | 'state' | 'event'> {
  /** Levels and stars, by card. */
  levels(state: State): Grades;
  stars(state: State): Grades;
  /** The goods that levels cost, and how many of them: the base is the `p5` of the present star. */
  soul: number;
  count(base: number, level: number): number;
  gates?: Growth<State>['gates'];
  send: { level: Request; star: Request };
}

export interface StarCards<State extends object = object> {
  levels: Growth<State>;
  /** The first star activates a card. */
  stars: Growth<State>;
}

/** What a card costs whose template says nothing. */
const ANY_CARD = 390_101_601;
/** Each star has a template, so many grades after the last one. */
const BAND = 10;

/**
 * Cards with a level and stars. They are activated and starred with their own goods, and each star raises the highest
 * level, the `p2` of its template.
 *
 *     export const { levels: knightLevels, stars: knightStars } = starCards<Knights>({ master: 27, … });
 */
export function starCards<State extends object>({
  master,
  levels,
  stars,
  soul,
  count,
  gates,
  send,
  ...row
}: StarCardOptions<State>): StarCards<State> {
  const bandOf = (card: number, star: number): UpgradeTemp | undefined =>
    TemplateManager.upgradeTempCate?.getTempByParams(master, card, BAND * (star - 1) + 1);
  const capOf = (card: number, star: number) => Number(bandOf(card, star)?.p2) || 0;
  const starOf = (state: State, card: number) => stars(state)[card] ?? 0;

  /** The stars of a card that have a template. */
  function lastStar(card: number): number {
    let star = 0;
    while (star < MaxLevel.KNIGHT_STAR_MAX_LEVEL && bandOf(card, star + 1)) star++;
    return star;
  }

  const starRow: Growth<State> = {
    ...row,
    master,
    grade: starOf,
    top: lastStar,
    cost(card, star) {
      const [tid = ANY_CARD, first = 1] = parseNotation(bandOf(card, star + 1)?.cost, 'numbers');
      return { tid, count: star ? starCount(tid, star, first) : first };
    },
    gates,
    attributes: () => undefined,
    send: send.star,
  };
  const levelRow: Growth<State> = {
    ...row,
    master,
    grade: (state, card) => levels(state)[card] ?? 0,
    top: (card) => capOf(card, lastStar(card)),
    limit: (who, card) => capOf(card, starOf(who.stateOf(levelRow), card)),
    cost(card, level, who) {
      const band = bandOf(card, Math.max(starOf(who.stateOf(levelRow), card), 1));
      return { tid: soul, count: count(Number(band?.p5) || 0, level) };
    },
    gates: (who, card, level) => [
      ...(gates?.(who, card, level) ?? []),
      gate(() => starOf(who.stateOf(levelRow), card) > 0, 'knight032'),
    ],
    send: send.level,
    texts: { limit: 'knight024' },
  };
  return { levels: levelRow, stars: starRow };
}

/** Stars take more cards each time, but never more than one of a rare one. */
function starCount(card: number, star: number, otherwise: number): number {
  const quality = TemplateManager.getGoodsTempsById(card)?.qua ?? 1;
  if (quality >= GoodsQuality.QUALITY_7) return 1;
  const counts = parseNotation(TemplateManager.getConfigValue(ConfigConst.INCARNATION_STAR_COST), 'numbers');
  return counts[star] ?? otherwise;
}
