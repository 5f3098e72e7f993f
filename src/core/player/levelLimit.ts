import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { MaxLevel } from '../tables/MaxLevel.ts';

/** The highest level that somebody of a rebirth grade can reach. Each peak lets him rise further. */
export function levelLimit(rebirth: number): number {
  const { PLAYER_NORMAL_MAX_LEVEL: normal, REVOLVE_LIFE_NORMAL_LEVEL: last } = MaxLevel;
  if (rebirth <= last) return normal;
  const caps = parseNotation(TemplateManager.getConfigValue(ConfigConst.PEAK_MAX_LEVEL_CONF), 'rows');
  const [cap = 0] = caps[rebirth - last - 1] ?? caps.at(-1) ?? [];
  return cap > normal ? cap : normal + cap;
}
