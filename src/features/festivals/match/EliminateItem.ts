/*
 * Shows one gem and knows the cell it belongs to. The cell and the place on the screen are kept
 * apart: setPosition changes only the cell, and playDownMovie then slides the gem there. This lets
 * the board settle a swap or a fall in its columns first and show it afterwards.
 */
import { EffectData } from '#core/tables/EffectData';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Ease, type Image, Point, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { FittedEffect } from '#widgets/goods/FittedEffect';

/** What lies in the garden, by the kinds from 1 on. */
const THINGS = ['peach', 'emerald', 'mooncake', 'sapphire', 'lotus', 'amethyst'];

/** A gem on the board. */
export class EliminateItem extends BaseUI {
  declare gemImg: Image;
  private _gemType = 0;
  private _rows = 0;
  private _cols = 0;
  private readonly _posPoint = new Point();

  constructor() {
    super('EliminateItem');
    this.width = MaxLevel.EIL_WIDTH;
    this.height = MaxLevel.EIL_HEIGHT;
    // Touches count for the gem as a whole, so the board's listener gets the gem as its current
    // target.
    this.touchChildren = false;
  }

  get gemType(): number {
    return this._gemType;
  }

  set gemType(kind: number) {
    this._gemType = kind;
    this.completeSkin();
    // Kinds count from 1 and the list from 0, so kind 1 is the peach. Kind 0 shows no picture.
    this.gemImg.source = kind ? `relic/${THINGS[kind - 1]}.png` : '';
  }

  get rows(): number {
    return this._rows;
  }

  get cols(): number {
    return this._cols;
  }

  get position(): number {
    return this._rows * MaxLevel.MAX_COLS + this._cols;
  }

  /** Where it rests. */
  get posPoint(): Point {
    // The same point is filled and handed out each time, so callers should read x and y at once
    // and not keep it.
    this._posPoint.x = this._cols * MaxLevel.EIL_WIDTH;
    this._posPoint.y = this._rows * MaxLevel.EIL_HEIGHT;
    return this._posPoint;
  }

  setPosition(rows: number, cols: number): void {
    this._rows = rows;
    this._cols = cols;
  }

  /** Comes up, one row after the other. */
  playBackOut(): void {
    this.gemImg.scaleX = this.gemImg.scaleY = 0;
    // Row 0 starts after 80 ms, row 3 after 320.
    Tween.get(this.gemImg)
      .wait(80 * (this._rows + 1))
      .to({ scaleX: 1, scaleY: 1 }, 150, Ease.backOut);
  }

  playRemovedMovie(): void {
    const burst = this.addChild(new FittedEffect());
    Object.assign(burst, { left: 0, right: 0, top: 0, bottom: 0 });
    burst.start(EffectData.ELI_GET_ITEM_MC, undefined, 1);
    // The shrinking runs on the picture, not on the gem, so a slide that clears the gem's tweens
    // does not stop it. The gem disposes of itself after 500 ms.
    Tween.get(this.gemImg)
      .wait(350)
      .to({ scaleX: 0, scaleY: 0 }, 150, Ease.backIn)
      .call(() => this.dispose());
  }

  /** Slides to where it belongs. */
  playDownMovie(ms = 200): void {
    const { x, y } = this.posPoint;
    // Ends a slide that is still under way, or two would pull the gem to different places.
    Tween.removeTweens(this);
    Tween.get(this).to({ x, y }, ms, Ease.sineOut);
  }
}
