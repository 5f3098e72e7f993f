import type { Growth } from '#core/growth/Growth';
import { canRaise } from '#core/growth/raiseState';
import { attackMean } from '#core/text/attributeLines';
import type { CostLine } from '#widgets/dialogs/CostLine';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseAllButton } from '#widgets/growth/RaiseAllButton';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { SuitPanel } from './SuitPanel.ts';

/** A way that raises the chosen part by a press, and mostly all parts by another one. */
export abstract class RaisePanel<State extends object> extends SuitPanel {
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare raiseBtn: RaiseButton;
  /** It belongs to those skins whose way has a request for several parts. */
  declare allBtn: RaiseAllButton | undefined;
  protected abstract readonly row: Growth<State>;

  protected override updateView(): void {
    this.nowNext.follow(this.row, this.part, { attack: attackMean });
    this.costLine.cost = this.raiseBtn.raise(this.row, this.part).cost;
  }

  protected canRaise(part: number): boolean {
    return canRaise(this.row, part);
  }
}
