/*
 * Shows the casting of the god suit on the shared raising panel, with godCasting as its row and
 * the forge slots in place of suit parts. Each cell takes its look from the piece in the slot and
 * adds the casting grade and a dot.
 */
import { App } from '#core/App';
import { canRaise } from '#core/growth/raiseState';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { StoreIconItem } from '#widgets/growth/StoreIconItem';
import { pieceLook } from '../../forge/core/SlotGrid.ts';
import { StoreMsgProxy } from '../../forge/core/StoreMsgProxy.ts';
import { COLOUR_SLOTS } from '../../forge/core/slots.ts';
import { RaisePanel } from '../RaisePanel.ts';
import { godCasting } from './growth.ts';
import { castingPower } from './suitPower.ts';

/** Casts the chosen piece, or all that can be paid for, those first that are behind. */
export class GodCastView extends RaisePanel<ReturnType<typeof godCasting.state>> {
  declare masterItem: StoreIconItem;
  protected override readonly row = godCasting;

  override initEvent(): void {
    this.masterItem.master = UpgradeAttrSonType.GODSUITCAST_MASTER;
    this.allBtn?.raiseAll(godCasting, COLOUR_SLOTS, (slots) => {
      // Casting has a message for each slot, so raising several sends several, in the order in
      // which the slots are handed over.
      for (const slot of slots) StoreMsgProxy.sendUpGodSuitCast(slot);
    });
  }

  override partLook(slot: number): CellLook {
    return {
      ...pieceLook(slot),
      grade: `+${godCasting.grade(App.store, slot)}`,
      dot: canRaise(godCasting, slot),
    };
  }

  override get power(): number {
    return castingPower();
  }
}
