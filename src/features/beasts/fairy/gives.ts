import { TemplateManager } from '#core/data/TemplateManager';
import { addAttributes } from '#core/growth/attributes';

/** What a fairy item gives: what all of its goods do, and its own random attributes. */
export function itemGives(goods: number, attributes: readonly number[]): Record<string, number> {
  const sum: Record<string, number> = {};
  const base = TemplateManager.getGoodsTempsById(goods)?.p1 ?? 0;
  addAttributes(sum, TemplateManager.getAttriTempsById(base));
  for (const id of attributes) {
    const roll = TemplateManager.getRandomById(id);
    if (roll) addAttributes(sum, { [roll.t3]: Number(roll.t2) });
  }
  return sum;
}
