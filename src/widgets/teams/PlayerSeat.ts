import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { HeadCell } from '../base/HeadCell.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';

/** Somebody as others see him: what teams, rankings and families know of a player. */
export interface SeatPlayer {
  uid: number | string;
  name: string;
  sex?: number;
  head?: number | string;
  hfrm?: number;
  cap?: number;
  vip?: number;
  /** Leads the team. */
  iscap?: boolean | number;
}

/** Who sits there, or what a tap on the vacant seat does. */
export interface Seat {
  player?: SeatPlayer;
  invite?: () => void;
}

const CARD = 'PlayerInfoAlert';
const WIDTH = 74;
const POWER_WIDTH = 82;

/** A place for a player: head, name and power, or vacant. A tap shows the player's card, or invites somebody. */
export class PlayerSeat extends BaseItemRenderer<Seat> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare powerLab: Label;
  declare vipLab: Label;
  declare captainImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  protected override draw({ player, invite }: Seat): void {
    this.skinState = player ? undefined : 'vacant';
    if (player) this.headCell.setData(Number(player.head) || 1, 0, player.hfrm ?? 1, 0, player.sex ?? 1);
    else this.headCell.clear();
    this.nameLab.text = player?.name ?? Language.getString(invite ? 'seat_invite' : 'seat_vacant');
    this.powerLab.text = player?.cap
      ? Language.getString('public018', NumberUtil.goodsCount(player.cap))
      : '';
    this.vipLab.text = player?.vip ? Language.getString('seat_vip', player.vip) : '';
    this.captainImg.visible = !!player?.iscap;
    shrinkToFit(this.nameLab, WIDTH);
    shrinkToFit(this.powerLab, POWER_WIDTH);
  }

  private __tapHandler(): void {
    const { player, invite } = this.data ?? {};
    if (!player) invite?.();
    else if (String(player.uid) !== String(App.playerVo.uid) && App.ui.hasPopup(CARD))
      App.ui.popupByName(null, CARD, player);
  }
}
