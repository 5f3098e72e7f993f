import type { GoodsInfo } from '#core/data/GoodsInfo';
import { later } from '#core/time/later';
import { type Container, Ease, Tween } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { celebrate } from './celebrate.ts';
import type { Machine } from './Machine.ts';
import { PrizeCell } from './PrizeCell.ts';

const SPIN = 3600;
const SHINE = 1000;

/**
 * Prizes on the sectors of a wheel. Its pointer turns some laps and stays on what was won; of several prizes on the
 * first, and all shine. What is drawn under them is up to the skin: `WheelLook` has sectors and a pointer.
 */
export class PointerWheel extends BaseUI implements Machine {
  /** Sectors. The first one lies at the top. */
  sectors = 12;
  laps = 3;
  /** How wide a prize is, and how far from the middle. */
  cell = 58;
  radius = 150;
  /** Prizes that are worth a firework: "0,6". */
  great = '';
  /** Turned about the middle of the wheel; the skin's part, which points up. */
  declare pointer: Container;

  readonly itemsList: PrizeCell[] = [];
  private isTurning = false;
  private _prizes: readonly GoodsInfo[] = [];

  get prizes(): readonly GoodsInfo[] {
    return this._prizes;
  }

  set prizes(prizes: readonly GoodsInfo[]) {
    this._prizes = prizes;
    for (const [place, cell] of this.itemsList.entries()) cell.goodsData = prizes[place] ?? null;
  }

  /** Places of prizes that are won already, where each is won once. */
  set gone(places: readonly number[]) {
    for (const [place, cell] of this.itemsList.entries()) cell.gone = places.includes(place);
  }

  override initView(): void {
    const { sectors, cell, radius, width, height } = this;
    for (let place = 0; place < sectors; place++) {
      const angle = (2 * Math.PI * place) / sectors;
      const one = new PrizeCell();
      Object.assign(one, {
        id: `item_${place}`,
        width: cell,
        height: cell,
        x: width / 2 + radius * Math.sin(angle) - cell / 2,
        y: height / 2 - radius * Math.cos(angle) - cell / 2,
      });
      one.goodsData = this._prizes[place] ?? null;
      this.itemsList.push(this.addChild(one));
    }
    this.addChild(this.pointer);
  }

  override removeEvent(): void {
    Tween.removeTweens(this.pointer);
  }

  reveal(places: readonly number[], done: () => void, arrived?: () => void): void {
    if (this.isTurning) return;
    this.isTurning = true;
    const { pointer, sectors, laps, itemsList } = this;
    for (const cell of itemsList) cell.selected = false;
    const from = pointer.rotation % 360;
    const rotation = laps * 360 + ((places[0] ?? 0) * 360) / sectors + (from > 0 ? 360 : 0);
    pointer.rotation = from;
    Tween.get(pointer)
      .to({ rotation }, SPIN, Ease.cubicOut)
      .call(() => {
        celebrate(itemsList, places, this.great);
        arrived?.();
        later(this, SHINE, () => {
          this.isTurning = false;
          done();
        });
      });
  }
}
