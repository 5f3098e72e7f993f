import { PlayerAttribute } from '../tables/PlayerAttribute.ts';

/** An attribute's name in its colour, as markup, and the text after it. */
export function colouredName(key: string, text = ''): string {
  const name = PlayerAttribute.ATTR_NAMES[key] ?? PlayerAttribute.ATTR_RATE_NAMES[key] ?? '';
  return `<font color='${PlayerAttribute.ATTR_COLOR[key] ?? ''}'>${name}</font>${text}`;
}
