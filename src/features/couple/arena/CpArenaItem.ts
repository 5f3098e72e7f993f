/*
 * Shows a couple of rivals with both heads, their names, their power and what a victory over them
 * brings. The power is coloured by comparison with that of the player's own couple.
 */
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';
import type { Rivals } from './records.ts';

const NAMES = 210;

/** A couple that can be challenged. */
export class CpArenaItem extends BaseItemRenderer<Rivals> {
  declare headCell1: HeadCell;
  declare headCell2: HeadCell;
  declare nameLab: Label;
  declare powerLab: Label;
  declare gainLab: Label;

  protected override draw({ two, cap, gain }: Rivals): void {
    showHead(this.headCell1, two[0]);
    showHead(this.headCell2, two[1]);
    this.nameLab.text = Language.getString('cp_arena_two', two[0].name, two[1].name);
    // Comes after the text is set, as it is the new names that have to fit into the width.
    shrinkToFit(this.nameLab, NAMES);
    // The cap of the arena's info and the player's own are added up. Without the fallback to 0 a
    // missing attribute would make the sum NaN and the comparison below false.
    const own = App.cpArena.info.cap + (App.player.playerAttrsInfo.cap || 0);
    // Equal power counts as not stronger and gets Color.B.
    this.powerLab.textColor = cap > own ? Color.C : Color.B;
    this.powerLab.text = Language.getString('cp_arena_power', NumberUtil.goodsCount(cap));
    this.gainLab.text = `+${gain}`;
  }
}

/**
 * A head that is missing, 0 or no number becomes 1, while a frame or sex of 0 is kept, since those
 * fall back just for null and undefined.
 */
const showHead = (cell: HeadCell, { head, hfrm, sex }: SeatPlayer) =>
  cell.setData(Number(head) || 1, 0, hfrm ?? 1, 0, sex ?? 1);
