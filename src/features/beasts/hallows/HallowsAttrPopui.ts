import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributesAt } from '#core/growth/attributes';
import type { UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { hallows } from './growth.ts';

/** What a hallow gives by itself, without its lights and its skill. */
export class HallowsAttrPopui extends PopUI {
  declare attrsLab: Label;

  protected override draw(hallow?: UpgradeTemp): void {
    if (!hallow) return;
    const part = UpgradeTemplate.getSubTypeByTid(hallow.tid);
    const given = attributesAt(hallows, part, App.hallows.getSelfLevel(part));
    const lines = AttributeUtil.getAttrStringArrByAttrTemp(given).join('\n');
    this.attrsLab.textFlow = parseMarkup(lines || Language.getString('public030'));
  }
}
