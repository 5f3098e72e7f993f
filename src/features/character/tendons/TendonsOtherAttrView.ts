/*
 * Shows the bonus of a meridian's complete series beside the bonus of the following one. The
 * template comes in with the popup, its tid leads to the level in App.skill, and seriesOf turns
 * that level into the series which both halves are built from.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { UpgradeTemp } from '#core/tables/templates';
import { attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { seriesBonus, seriesOf } from './tendons.ts';

/** What the complete series of a meridian give, and what one more will. */
export class TendonsOtherAttrView extends PopUI {
  declare nameLab: Label;
  declare currStageTxt: Label;
  declare currActiveTxt: Label;
  declare currAttrTxt_1: Label;
  declare nextGroup: DisplayObject;
  declare nextStageTxt: Label;
  declare nextActiveTxt: Label;
  declare nextAttrTxt_1: Label;

  protected override draw(template?: UpgradeTemp): void {
    // Without a template there is no meridian to look up, so the texts stay as they are.
    if (!template) return;
    const tendon = UpgradeTemplate.getSubTypeByTid(template.tid);
    const level = App.skill.tendonsGradeDict[tendon] ?? 0;
    const { series } = seriesOf(level);
    const isTop = level >= MaxLevel.TENDONS_MAX_LEVEL;
    // One line for each attribute. If a series yields no lines, the joined text is empty and the
    // hint about the first bonus takes its place.
    const textOf = (at: number) =>
      attributeLines(seriesBonus(tendon, at), { attack: attackMean })
        .map((line) => Language.getString('441', line.name, shownValue(line)))
        .join('\n') || Language.getString('tendons_series_first');
    this.nameLab.text = template.desc ?? '';
    this.currStageTxt.text = isTop
      ? Language.getString('tendons12')
      : Language.getString('tendons06', series);
    this.currActiveTxt.text = series ? Language.getString('tendons_series_on') : '';
    this.currAttrTxt_1.text = textOf(series);
    this.nextStageTxt.text = Language.getString('tendons07', series + 1);
    this.nextActiveTxt.text = Language.getString('tendons10', seriesOf(level).lit, 8);
    this.nextAttrTxt_1.text = textOf(series + 1);
    // At the top level the texts for series + 1 are still filled in above, but the group that
    // holds them is hidden.
    showPart(this.nextGroup, !isTop);
  }
}
