/*
 * Makes at most two rows, immortals and mounts, and shows a note if neither has anything. A row
 * carries just its type and the player's id; `NinePlayInfoItem` looks up the stars itself.
 */
import type { OtherPlayerVo } from '#core/player/OtherPlayerVo';
import { ArrayCollection, type DisplayObject, type List } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { CardView } from './CardView.ts';
import type { NineRow } from './NinePlayInfoItem.ts';

/** The nine immortals and the ten mounts of another player. */
export class NineOtherView extends CardView {
  declare nineGroup: DisplayObject;
  declare nineList: List;
  declare noneLab: DisplayObject;

  protected override draw({ nineInfo, tenInfo }: OtherPlayerVo): void {
    const { uid } = this;
    const rows = [nineInfo, tenInfo].flatMap(({ star }, index): NineRow[] => {
      // Integer keys are enumerated before others, so the first key is enough: { cap: 1, 2: 1 }
      // yields '2', while { cap: 1 } yields 'cap' and no row.
      const [first] = Object.keys((star as object) ?? {});
      return /^\d+$/.test(first ?? '') ? [{ type: (index + 1) as 1 | 2, uid }] : [];
    });
    this.nineList.dataProvider = new ArrayCollection(rows);
    showPart(this.nineGroup, rows.length > 0);
    showPart(this.noneLab, !rows.length);
  }
}
