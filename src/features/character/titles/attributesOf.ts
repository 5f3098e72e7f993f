import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import type { AppellTemp } from '#core/tables/templates';
import { attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';

const food = neighbour('food', { getTotalGp: (): number => 0 });
const runes = neighbour('rune' as string, { getTotalGrade: (): number => 0 });

/** Titles that grow with the player's runes. */
const OF_RUNES = [579_601, 586_601] as const;
/** Attributes that are all rates. */
const RATES = 2;

/** What a title gives at its grade, and its fighting power; some grow with other things, and have none. */
export function attributesOf({ tid, attrid, grade, p1 }: AppellTemp): { text: string; power: string } {
  const given = TemplateManager.getAttriTempsById(attrid ?? 0);
  if (tid >= OF_RUNES[0] && tid <= OF_RUNES[1])
    return {
      text: Language.getString('appell18', Number(given?.atk) || 0, runes.getTotalGrade()),
      power: '',
    };
  if (!given) return { text: Language.getString('appell17', p1 ?? 0, food.getTotalGp()), power: '' };
  const times = grade || 1;
  // Of a rate only whole percents count.
  const grow = (value: number, key: string) =>
    key in PlayerAttribute.ATTR_RATE_NAMES ? 10 * Math.trunc(value / 10) * times : Math.trunc(value * times);
  const lines = attributeLines(given, { attack: attackMean, grow }).map((line) =>
    Language.getString('441', line.name, shownValue({ ...line, rate: line.rate || given.type === RATES })),
  );
  return { text: lines.join(' '), power: Language.getString('appell16', (given.p1 ?? 0) * times) };
}
