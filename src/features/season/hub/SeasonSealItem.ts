import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { Seal } from './SeasonSignView.ts';

/** A day on the sheet of seals. */
export class SeasonSealItem extends BaseItemRenderer<Seal | undefined> {
  override dataChanged(): void {
    this.skinState = this.data;
  }
}
