/*
 * Adds a head and a VIP label to the common ranking row, which does the drawing of place, name and
 * value from what lookOf returns. The class is registered under its name at the end, and the
 * module declaration makes that name known to the types.
 */
import { toChars } from '#core/globals';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';

/** Somebody with a card, and its power. */
export class KnightCollCardRankItemRender extends RankRow<RankVO> {
  declare headCell: HeadCell;
  declare vipLab: Label;
  protected override readonly nameRoom = 150;

  protected override lookOf(player: RankVO): RankPlace {
    return { place: player.rank, player, value: toChars(player.score) };
  }

  override dataChanged(): void {
    super.dataChanged();
    // Data can arrive before the parts of the row are there, and a row can be without data.
    if (!this.initFinish || !this.data) return;
    const { head, hfrm, sex, vip = 0 } = this.data;
    this.headCell.setData(head, 0, hfrm, 0, sex);
    this.vipLab.text = vip > 0 ? Language.getString('seat_vip', vip) : '';
    // Hidden at VIP 0, and called both ways, so a row that is used again for another player shows
    // the right state.
    showPart(this.vipLab, vip > 0);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    KnightCollCardRankItemRender: KnightCollCardRankItemRender;
  }
}

registerPart('KnightCollCardRankItemRender', KnightCollCardRankItemRender);
