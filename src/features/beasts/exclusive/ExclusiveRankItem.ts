/*
 * Draws one row of the ranking from the ExclusiveVo it is handed. The row keeps nothing of its
 * own: its place is its index in the list plus one, so the order of the list alone decides the
 * number.
 */
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { NumberView } from '#widgets/effects/NumberView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { figureOf } from './figures.ts';
import { showVip } from './showVip.ts';

/** The owner of a card, in its place. */
export class ExclusiveRankItem extends BaseItemRenderer<ExclusiveVo> {
  declare placeLab: Label;
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare vipGroup: DisplayObject;
  declare vipView: NumberView;
  declare cardLab: Label;
  declare gradeLab: Label;

  protected override draw(data: ExclusiveVo): void {
    const { rankVo, temp, grade } = data;
    this.placeLab.text = String(this.itemIndex + 1);
    this.subjectView.show({ figure: figureOf(data) });
    this.nameLab.text = rankVo.name;
    showVip(this.vipGroup, this.vipView, rankVo.vip);
    this.cardLab.text = temp.name ?? '';
    // Grade 0 means that the player has none of this card, so a text without a number stands in.
    this.gradeLab.text = grade ? Language.getString('465', grade) : Language.getString('public010');
    // The state hangs on data.isMy, so it has to be asked for again whenever the row gets another
    // card.
    this.invalidateState();
  }

  /** The own card stands out. */
  override getCurrentState(): string {
    return this.data?.isMy ? 'own' : super.getCurrentState();
  }
}

/**
 * Only the type checker sees this merge. The registration below does the work at run time.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    ExclusiveRankItem: ExclusiveRankItem;
  }
}

registerPart('ExclusiveRankItem', ExclusiveRankItem);
