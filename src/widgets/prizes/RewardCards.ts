import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '../base/PopUI.ts';
import type { SeatPlayer } from '../teams/PlayerSeat.ts';
import type { DealtCard, PrizeCard } from './PrizeCard.ts';

/** Seconds until the player's card is opened for him. */
const PATIENCE = 3;

/**
 * The cards at the end of a fight, one for each player. The own one opens by a tap on it or on the button, and by
 * itself after a while; each turns when the server says what it holds:
 *
 *     const cards = App.ui.popup(null, RewardCards, null, players, () => sendOpen());
 *     cards.turn(uid, { 301901601: 5 });
 */
export class RewardCards extends PopUI {
  declare teamList: List;
  declare openBtn: Button;
  private players: readonly SeatPlayer[] = [];
  private open: () => void = () => {};
  private isOpen = false;

  protected override draw(players: readonly SeatPlayer[], open: () => void): void {
    Object.assign(this, { players, open });
    const cards = this.players.map(
      (player): DealtCard => ({ player, ...(this.isOwn(player.uid) && { open: () => this.open() }) }),
    );
    this.teamList.dataProvider = new ArrayCollection(cards);
    const show = (seconds: number) => {
      if (!this.isOpen) this.openBtn.label = Language.getString('card_open', seconds);
    };
    countdown(this, App.clock.serverSecond + PATIENCE, show, () => !this.isOpen && this.open());
  }

  override initEvent(): void {
    this.openBtn.addEventListener(Events.TOUCH_TAP, () =>
      this.isOpen ? this.__closeHandler() : this.open(),
    );
  }

  override show(): void {
    super.show();
    App.announcements.isTold = true;
  }

  override dispose(): void {
    super.dispose();
    App.announcements.isTold = false;
  }

  /** Shows what a player's card holds. */
  turn(uid: number | string, prize: Record<string, number>): void {
    const place = this.players.findIndex((player) => String(player.uid) === String(uid));
    (this.teamList.getRendererAt(place) as PrizeCard | undefined)?.turn(prize);
    if (!this.isOwn(uid)) return;
    this.isOpen = true;
    this.openBtn.label = Language.getString('store035');
  }

  private isOwn(uid: number | string): boolean {
    return String(uid) === String(App.playerVo.uid);
  }
}
