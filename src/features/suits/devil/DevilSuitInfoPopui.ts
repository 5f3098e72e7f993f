/*
 * Draws the popup for one part from its piece template and the player's suit record. The header
 * takes name, colour and icon from the piece and its power from partPower, while partSections
 * supplies the text blocks below.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { grouped } from '#core/text/marked';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import type { Section } from '#widgets/goods/details/goodsKinds';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import { devilPiece } from './growth.ts';
import { partCell } from './partCell.ts';
import { partPower, partSections } from './partSections.ts';

/** All that a part of the devil suit gives: its piece, its evolution with the skills, and the master. */
export class DevilSuitInfoPopui extends PopUI {
  declare titleLab: Label;
  declare cell: GrowthCell;
  declare powerView: PowerView;
  declare moreLab: Label;
  declare sectionList: List;

  protected override draw(part?: number): void {
    // Parts count from 1, so 0 is no part and leaves the popup undrawn, as a missing argument
    // does.
    if (!part) return;
    const piece = TemplateManager.getGoodsTempsById(devilPiece(part));
    const { total, more } = partPower(part, App.superSuit);
    this.titleLab.text = piece?.name ?? '';
    this.titleLab.textColor = GoodsQuality.getColorByQuality(piece?.qua ?? 1);
    this.cell.look = partCell(part);
    this.powerView.update(total);
    // Written on every draw, so that an amount from an earlier part is cleared when this one has
    // nothing to add.
    this.moreLab.text = more > 0 ? `(+${grouped(more)})` : '';
    this.sectionList.dataProvider = new ArrayCollection<Section>(partSections(part, App.superSuit));
  }
}
