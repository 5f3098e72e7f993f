import { parseNotation } from '#core/data/notation';
import { later } from '#core/time/later';
import { celebrate } from './celebrate.ts';
import { PrizeRing } from './PrizeRing.ts';

/** How long a flash stays, and how long what was won is looked at. */
const FLASH = 100;
const SHINE = 1000;
/** Flashes without an order: as many rounds, in each of which about every tenth cell is lit. */
const ROUNDS = 10;
const RARE = 9;

/**
 * Prizes that stand anywhere. Lights flash over them, in an `order` or at random; then what was won shines.
 *
 *     <Part is="FlashBoard" id="machine" places="222,40,160,120,284,120" order="2,0,1" />
 */
export class FlashBoard extends PrizeRing {
  /** Cells in the order of their flashes: "2,0,1". They come so often. */
  order = '';
  times = 2;
  override still = true;
  private isFlashing = false;

  override reveal(places: readonly number[], done: () => void, arrived?: () => void): void {
    if (this.isFlashing) return;
    this.isFlashing = true;
    const order = parseNotation(this.order, 'numbers');
    const flashes = Array.from({ length: this.times }, () => order).flat();
    const rounds = flashes.length ? flashes.map((place) => [place]) : this.twinkles();
    const flash = (round: number) => {
      this.shine(rounds[round] ?? []);
      if (round < rounds.length) {
        later(this, FLASH, () => flash(round + 1));
        return;
      }
      celebrate(this.itemsList, places, this.great);
      arrived?.();
      later(this, SHINE, () => {
        this.isFlashing = false;
        this.shine([]);
        done();
      });
    };
    flash(0);
  }

  private shine(places: readonly number[]): void {
    for (const [place, cell] of this.itemsList.entries()) cell.selected = places.includes(place);
  }

  private twinkles(): number[][] {
    return Array.from({ length: ROUNDS }, () =>
      this.itemsList.flatMap((_, place) => (Math.floor(Math.random() * RARE) === place ? place : [])),
    );
  }
}
