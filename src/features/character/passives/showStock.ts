import { MaxLevel } from '#core/tables/MaxLevel';
import type { UpgradeTemp } from '#core/tables/templates';
import type { ProgressBar } from '#engine';
import { stockFor } from './passives.ts';

/** How far the goods for a raise go: all of them, and the skill's own. */
export function showStock(
  { total, own }: { total: ProgressBar; own: ProgressBar },
  template: UpgradeTemp,
  level: number,
): void {
  const isTop = level >= MaxLevel.PAS_MAX_LEVEL;
  const stock = stockFor(template, level);
  const share = (count: number) => (isTop ? 100 : Math.min(100, (count / stock.need) * 100));
  total.value = share(stock.total);
  own.value = share(stock.own);
  own.labelFunction = () => (isTop ? `${stock.total}/MAX` : `${stock.total}/${stock.need}`);
}
