/*
 * Shows and raises the strengthening of the chosen slot. The base view supplies equipType, and
 * updateView passes it to the parts, so what is shown, the price and the button speak of the same
 * slot.
 */
import { App } from '#core/App';
import { canRaise } from '#core/growth/raiseState';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import type { CostLine } from '#widgets/dialogs/CostLine';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseAllButton } from '#widgets/growth/RaiseAllButton';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { StoreMsgProxy } from '../core/StoreMsgProxy.ts';
import { SLOTS, slotNumber } from '../core/slots.ts';
import { ForgeView } from '../ForgeView.ts';
import { shownAttack, strengthening } from './growth.ts';

/** Strengthens the chosen slot, or all that can be paid for. */
export class IntensifyView extends ForgeView {
  override readonly master = UpgradeAttrSonType.INTENSIFY_MASTER;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare intensifyBtn: RaiseButton;
  declare onekeyIntensifyBtn: RaiseAllButton;

  /**
   * The button for all slots is bound once, as it does not depend on the chosen one. Its slots are
   * turned into slot numbers before they are sent.
   */
  override initEvent(): void {
    this.onekeyIntensifyBtn.raiseAll(strengthening, SLOTS, (slots) =>
      StoreMsgProxy.sendIntensifyAll(slots.map(slotNumber)),
    );
  }

  protected override updateView(): void {
    this.nowNext.follow(strengthening, this.equipType, { attack: shownAttack });
    // The price comes from the button's own answer, so the line can't differ from what the button
    // would pay.
    this.costLine.cost = this.intensifyBtn.raise(strengthening, this.equipType).cost;
  }

  override get power(): number {
    return App.store.intensifyCap;
  }

  /**
   * A slot without an entry counts as zero and shows +0.
   */
  override slotLook(slot: number): Pick<CellLook, 'grade' | 'dot'> {
    return { grade: `+${App.store.intensifyInfo[slot] ?? 0}`, dot: canRaise(strengthening, slot) };
  }
}
