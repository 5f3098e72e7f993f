/*
 * Turns the attributes of one artifact, at its present grade and quality, into marked-up text for
 * a single label.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { DragonArtifactVo } from '../DragonCraftManager.ts';

/** What an artifact gives by itself. */
export class DragonArtifactsAttrPopUi extends PopUI {
  declare attrsLab: Label;

  protected override draw(artifact?: DragonArtifactVo): void {
    // The artifacts view passes the record of its selection, which can be undefined; the label is
    // then left as it is.
    if (!artifact) return;
    const { temp, grade, tid } = artifact;
    const lines = AttributeUtil.getAttrAsStringArrByFormula(
      temp.attrid ?? 0,
      grade,
      MasterType.DRAGON_ARTIFACT,
      false,
      false,
      0,
      UpgradeTemplate.getQualityByTid(tid),
      temp,
    );
    this.attrsLab.textFlow = parseMarkup(lines);
  }
}
