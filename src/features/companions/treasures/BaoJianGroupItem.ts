/*
 * Draws one member of a group: its picture, its name, and a line below that depends on whether the
 * player has it. The companion row and the look come in together, because the card is made from
 * both.
 */
import type { Companion } from '#core/companions/Companion';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { isReduced } from '#core/gates/isReduced';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GalleryCell } from '#widgets/bodies/GalleryCell';
import { type LookRecord, lookCard } from '#widgets/growth/looks/lookCard';

/** A member of a group. */
export interface MemberRecord {
  row: Companion;
  part: LookRecord;
}

/** A weapon or wings in their group: the grade, or where they are found. */
export class BaoJianGroupItem extends BaseItemRenderer<MemberRecord> {
  declare itemView: GalleryCell;
  declare nameLab: Label;
  declare sourceLab: Label;

  protected override draw(data: MemberRecord): void {
    const { row, part } = data;
    const { grade, temp } = part;
    // The overrides must follow the spread, or the card's own grade, dot and worn mark would come
    // through.
    this.itemView.data = { ...lookCard(row, part), grade: '', dot: false, worn: false };
    this.nameLab.text = temp.name ?? '';
    const { outsrc } = TemplateManager.getGoodsTempsById(Number(temp.cost)) ?? {};
    const source = isReduced() ? '' : GoodsTemplate.sourceText(outsrc);
    // A grade of 0 or none leads to the source instead, which stays empty when the game is
    // reduced.
    this.sourceLab.text = grade ? Language.getString('pinion12', grade) : source;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    BaoJianGroupItem: BaoJianGroupItem;
  }
}

registerPart('BaoJianGroupItem', BaoJianGroupItem);
