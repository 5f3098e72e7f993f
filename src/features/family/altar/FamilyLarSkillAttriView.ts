/*
 * Sets the attributes of the altar's current grade beside those of the next, and tells a player
 * how much of them is felt. `initData` does all the drawing and runs again on an altar update, so
 * the three labels come from one read of the altar's state.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { feltGrade } from '../state/rules.ts';

const linesOf = (template: UpgradeTemp | undefined, style: string): string =>
  AttributeUtil.getAttrStringArrByAttrId(template?.attrid ?? 0, style).join('\n');

/** What the altar gives now, and with its next grade. */
export class FamilyLarSkillAttriView extends PopUI {
  declare currLab: Label;
  declare nextLab: Label;
  /** For newcomers, who don't feel all of it yet. */
  declare feltLab: Label;

  override initEvent(): void {
    // Others feed it, too.
    this.listen(GEvent.FAMILYLAR_INFO_UPDATE, this.initData);
  }

  override initData(): void {
    const { currTemp, nextTemp, larGrade } = App.family.larInfo;
    // Without a current template, the left column lists the next grade's attributes in a different
    // style.
    const now = currTemp ? linesOf(currTemp, 'attrType3') : linesOf(nextTemp, 'attrType2_1');
    this.currLab.textFlow = parseMarkup(now);
    const next = nextTemp ? linesOf(nextTemp, 'attrType3') : Language.getString('fairy07');
    this.nextLab.textFlow = parseMarkup(next);
    const felt = feltGrade(App.playerVo.chapter);
    // With 3 felt of an altar at grade 5 the line shows; once the felt grade reaches the altar's,
    // it goes.
    showPart(this.feltLab, felt < larGrade);
    this.feltLab.text = Language.getString('family_altar_felt', felt);
  }
}
