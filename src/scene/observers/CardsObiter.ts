import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { later } from '#core/time/later';
import { Events } from '#engine';
import { RewardCards } from '#widgets/prizes/RewardCards';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';
import type { MapResult } from '../MapResult.ts';
import { DungeonObiter } from './DungeonObiter.ts';

/** Milliseconds after which nobody looks at the cards any more. */
const SEEN = 9000;

/** A dungeon whose victors turn a card each before the way home. */
export abstract class CardsObiter extends DungeonObiter {
  private cards: RewardCards | null = null;

  /** Who gets a card. */
  protected abstract takers(): readonly SeatPlayer[];
  /** The player opens his own. */
  protected abstract openCard(): void;

  /** The server has said what a card holds. */
  protected turnCard(uid: number | string, award: Record<string, number>): void {
    if (this.cards && !this.cards.disposed) this.cards.turn(uid, award);
  }

  protected override showResult(result: MapResult): void {
    const players = result.win && App.scene.watched ? this.takers() : [];
    if (!players.length) {
      super.showResult(result);
      return;
    }
    const cards = App.ui.popup(null, RewardCards, null, players, () => this.openCard());
    this.cards = cards;
    cards.addEventListener(Events.REMOVED_FROM_STAGE, () => {
      if (!this.cards) return;
      this.cards = null;
      super.showResult(result);
    });
    later(cards, SEEN, () => cards.dispose());
  }

  override dispose(): void {
    const { cards } = this;
    this.cards = null;
    GObj.disposeObject(cards);
    super.dispose();
  }
}
