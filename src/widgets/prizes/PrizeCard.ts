/*
 * Shows a player's head and name with a card that can be turned to a prize. The data fills the
 * player's part through `draw`, while the prize comes later and separately through `turn`.
 */
import { type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { HeadCell } from '../base/HeadCell.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import type { SeatPlayer } from '../teams/PlayerSeat.ts';
import type { LuckDrawCard } from './LuckDrawCard.ts';

export interface DealtCard {
  player: SeatPlayer;
  /** What a tap does, on the player's own card. */
  open?: () => void;
}

const WIDTH = 80;

/** A card with the player whose it is. */
export class PrizeCard extends BaseItemRenderer<DealtCard> {
  declare card: LuckDrawCard;
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare ownImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => this.data?.open?.());
  }

  protected override draw({ player, open }: DealtCard): void {
    // A head that is missing, zero or no number becomes 1.
    this.headCell.setData(Number(player.head) || 1, 0, player.hfrm ?? 1, 0, player.sex ?? 1);
    this.nameLab.text = player.name;
    // `open` is both the action and the sign of the player's own card.
    this.ownImg.visible = !!open;
    shrinkToFit(this.nameLab, WIDTH);
  }

  turn(prize: Record<string, number>): void {
    // The prize goes in before the turn, so the front already shows it when it comes into view.
    this.card.setPrize(prize);
    this.card.flip();
  }
}
