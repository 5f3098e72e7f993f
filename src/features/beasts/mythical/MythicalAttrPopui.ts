import { App } from '#core/App';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { parseMarkup } from '#engine';
import { BaseAttrPopui } from '#widgets/tips/BaseAttrPopui';

/** All that an animal gives together with its parts. */
export class MythicalAttrPopui extends BaseAttrPopui {
  protected override draw(animal?: unknown): void {
    if (!animal) return;
    const lines = AttributeUtil.getAttrStringArrByAttrTemp(App.ma.attributesOf(Number(animal)));
    this.attrDesc.textFlow = parseMarkup(lines.join('\n') || Language.getString('public030'));
  }
}
