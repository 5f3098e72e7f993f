import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** One thing that a VIP grade allows. */
export class VipUpItem extends BaseItemRenderer<string | undefined> {
  declare dexcLab: Label;

  override dataChanged(): void {
    if (this.initFinish) this.dexcLab.textFlow = parseMarkup(this.data ?? '');
  }
}
