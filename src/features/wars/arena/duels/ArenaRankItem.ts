/*
 * Draws one row of prizes from the number of its band: bandAt gives the first and last place, and
 * the goods are looked up by the first place alone, which stands for the whole band.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { bandAt, PLACE_BOX } from '../rules.ts';

/** A band of places, by its number from 1 on, and what it brings. */
export class ArenaRankItem extends BaseItemRenderer<number> {
  declare rankLab: Label;
  declare itemGroup: List;

  protected override draw(data: number): void {
    const { first, last } = bandAt(data);
    this.rankLab.text =
      first === last ? Language.getString('task9', first) : Language.getString('arena4', first, last);
    this.itemGroup.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfo(PLACE_BOX, first));
  }
}
