/*
 * Draws the popup for raising one part, while a subclass supplies the growth to follow and the
 * name of the deed. Grade, price and top state are all derived from that growth and the part, so
 * nothing is kept between two drawings. Both merging and steps report through the step event,
 * which is why one listener serves both subclasses.
 */
import { App } from '#core/App';
import type { Growth } from '#core/growth/Growth';
import { raiseState } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import type { PlainText } from '#core/text/TextTable';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';
import { partCell, partPiece } from './partPiece.ts';

/** One part of the immortal suit, raised in one way. */
export abstract class PartUpPopUI extends PopUI {
  declare titleLab: Label;
  declare cell: GrowthCell;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare upgradeBtn: RaiseButton;
  declare maxGradeLab: Label;
  protected abstract readonly row: Growth<SuperSuitRecord>;
  /** What is done with a part here. */
  protected abstract readonly deed: PlainText;

  protected override draw(part?: number): void {
    // Parts count from 1, so 0 and a missing part both end here.
    if (!part) return;
    const { row } = this;
    const grade = row.grade(App.superSuit, part);
    const isTop = raiseState(row, part).shut === 'top';
    this.titleLab.text = `${Language.getString(this.deed)}: ${partPiece(part)?.name ?? ''}`;
    this.cell.look = partCell(part, grade);
    this.nowNext.follow(row, part, { attack: attackMean, lines: 3 });
    // raise sets up the button and returns the state it used, so the price shown is the one the
    // button goes by.
    this.costLine.cost = this.upgradeBtn.raise(row, part).cost;
    // A part still at grade 0 gets a different label from one that has been raised before.
    this.upgradeBtn.label = Language.getString(grade ? this.deed : '475');
    showPart(this.upgradeBtn, !isTop);
    showPart(this.costLine, !isTop);
    showPart(this.maxGradeLab, isTop);
  }

  override initEvent(): void {
    this.listen([GEvent.IMMOR_STEP_EVENT, GEvent.IMMOR_STEP_MASTER_EVENT], this.redraw);
  }
}
