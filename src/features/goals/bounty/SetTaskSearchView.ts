/*
 * Lists found players by strength and lets one be picked. The popup and its rows share no
 * reference: a tap on a row dispatches `PAYTASK_UPDATE_C` with the player, which the popup hears
 * as its sign to close and others can hear as the choice.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';

/** The players whom a search has found, the strongest first. One of them becomes the target. */
export class SetTaskSearchView extends PopUI {
  declare playerList: List;

  protected override draw(players: readonly SeatPlayer[] = []): void {
    // The list belongs to the caller and is readonly, so a sorted copy is made. A missing `cap`
    // counts as 0 and comes last.
    const strongest = players.toSorted((one, other) => (other.cap ?? 0) - (one.cap ?? 0));
    this.playerList.dataProvider = new ArrayCollection(strongest);
  }

  override initView(): void {
    this.playerList.itemRenderer = SetTaskSearchItem;
  }

  override initEvent(): void {
    this.listen(GEvent.PAYTASK_UPDATE_C, this.__closeHandler);
  }
}

export class SetTaskSearchItem extends BaseItemRenderer<SeatPlayer> {
  declare headCell: HeadCell;
  declare vipLab: Label;
  declare nameLab: Label;
  declare powerLab: Label;
  declare sureBtn: Button;

  override initEvent(): void {
    // The player is read at the tap, not when listening begins, so a row that was given another
    // player sends the one it shows.
    this.sureBtn.addEventListener(Events.TOUCH_TAP, () =>
      DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE_C, this.data),
    );
  }

  protected override draw({ name, sex = 1, head, hfrm = 1, vip, cap = 0 }: SeatPlayer): void {
    // A `head` that is missing, zero or not a number falls back to 1.
    this.headCell.setData(Number(head) || 1, 0, hfrm, 0, sex);
    this.vipLab.text = vip ? Language.getString('seat_vip', vip) : '';
    this.nameLab.text = name;
    this.powerLab.text = Language.getString('magic_practice19', NumberUtil.goodsCount(cap));
  }
}
