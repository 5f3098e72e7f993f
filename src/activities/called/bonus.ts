import { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import type { FunnyVo } from '../FunnyVo.ts';

/** Something that the player raises elsewhere, and what it adds here. */
export interface Star {
  goods: GoodsInfo;
  /** The grade that it asks for. */
  need: number;
  /** In thousandths. */
  bonus: number;
  isReached: boolean;
}

/** What an activity with called bosses favours. */
export interface Bonus {
  /** Which damage counts more, by its number, and by how many thousandths; 0 for none. */
  theme: number;
  more: number;
  /** A place whose template is missing stays empty. */
  stars: readonly (Star | undefined)[];
}

const STARS = 3;
const goods = neighbour('goods', { getUpgradeGrade: (_id: number): number => 0 });

/** Its `p4`: "theme,thousandths|template,grade,thousandths|…". Nothing where it has no stars. */
export function bonusOf(activity: Pick<FunnyVo, 'p4'> | null | undefined): Bonus | undefined {
  const [[theme = 0, more = 0] = [], ...stars] = parseNotation(String(activity?.p4 ?? ''), 'rows');
  if (stars.length < STARS) return undefined;
  return { theme, more, stars: stars.slice(0, STARS).map(starOf) };
}

function starOf([template = 0, need = 0, bonus = 0]: readonly number[]): Star | undefined {
  const tid = Number.parseInt(
    String(TemplateManager.upgradeTempCate?.getGradeTempByTId(template)?.cost ?? ''),
    10,
  );
  if (!tid) return undefined;
  const isReached = goods.getUpgradeGrade(tid) >= need;
  return { goods: Object.assign(new GoodsInfo(), { tid, count: 1 }), need, bonus, isReached };
}

/** What the reached stars add, as a share. */
export const starShare = (bonus: Bonus | undefined): number =>
  (bonus?.stars ?? []).reduce((sum, star) => sum + (star?.isReached ? star.bonus / 1000 : 0), 0);
