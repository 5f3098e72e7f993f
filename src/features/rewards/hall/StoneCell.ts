import type { Image } from '#engine';
import { StepCell } from './StepCell.ts';

const STONES = ['stone-block', 'minerals', 'crystal-cluster'];

/** A stone of the day, above what is in it. */
export class StoneCell extends StepCell {
  declare stoneImg: Image;

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish) this.stoneImg.source = `relic/${STONES[this.itemIndex]}.png`;
  }
}
