import { App } from '#core/App';
import type { UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const linesOf = (template: UpgradeTemp | undefined, style: string): string =>
  AttributeUtil.getAttrStringArrByAttrId(template?.attrid ?? 0, style).join('\n');

/** What the altar gives now, and with its next grade. */
export class FamilyLarSkillAttriView extends PopUI {
  declare currLab: Label;
  declare nextLab: Label;

  override initData(): void {
    const { currTemp, nextTemp } = App.family.larInfo;
    const now = currTemp ? linesOf(currTemp, 'attrType3') : linesOf(nextTemp, 'attrType2_1');
    this.currLab.textFlow = parseMarkup(now);
    const next = nextTemp ? linesOf(nextTemp, 'attrType3') : Language.getString('fairy07');
    this.nextLab.textFlow = parseMarkup(next);
  }
}
