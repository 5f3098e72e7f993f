import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { isFrameOpen } from '#core/gates/frameCheck';
import { heldCount } from '#core/goods/held';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MONSTER_FRAME } from './growth.ts';

/** What brings monsters to the door. */
export interface Lottery {
  /** For small ones, and for great ones, by their goods. */
  cake: number;
  rare: number;
  /** Rare ones for ten monsters at once. */
  ten: number;
  /** Jade that stands in for the rare ones: for one monster, and for ten. */
  jade: readonly number[];
}

/** Nothing where the server has no door. */
export function lottery(): Lottery | undefined {
  const read = (name: string) => TemplateManager.getConfigValue(name);
  const [[cake] = [], [rare] = [], [, ten] = []] = parseNotation(
    read(ConfigConst.MONSTER_LUCK_LOTTERY),
    'rows',
  );
  if (!cake) return undefined;
  return { cake, rare, ten, jade: parseNotation(read(ConfigConst.MONSTER_LUCK_LOTTERY_REPLACE), 'numbers') };
}

/** So many small cakes can be put out at once. */
const MOST_CAKES = 10;

/** How many the next knock takes of those that are held. */
export const cakesAtOnce = (cake: number): number => Math.min(Math.max(heldCount(cake), 1), MOST_CAKES);

/** Cakes lie ready: somebody would come. */
export function isDoorLit(): boolean {
  const { cake = 0, rare = 0 } = lottery() ?? {};
  return isFrameOpen(MONSTER_FRAME) && (heldCount(cake) > 0 || heldCount(rare) > 0);
}
