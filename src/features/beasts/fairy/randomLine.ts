import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';

/** A random attribute in words, in the colour of its quality. */
export interface RandomLine {
  icon: string;
  text: string;
}

/** Nothing for an attribute that there isn't. */
export function randomLine(id: number): RandomLine | undefined {
  const roll = TemplateManager.getRandomById(id);
  if (!roll) return undefined;
  const { t2, t3, qt } = roll;
  const rate = PlayerAttribute.ATTR_RATE_NAMES[t3];
  const name = rate ?? PlayerAttribute.ATTR_NAMES[t3] ?? '';
  const value = rate ? `${Number(t2) / 10}%` : t2;
  const color = GoodsQuality.getColorStringByQuality(qt);
  return {
    icon: IconManager.getRanAttrIcon(t3),
    text: Language.getString('attrType10', color, name, color, value),
  };
}
