import type { AttrTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';

/** All that something gives, a line for each attribute; or the word that there is nothing yet. */
export function showAttributes(label: Label, given: AttrTemp | undefined, pattern?: string): void {
  const lines = AttributeUtil.getAttrStringArrByAttrTemp(given, pattern);
  label.textFlow = parseMarkup(lines.join('\n') || Language.getString('public030'));
}
