/*
 * Fills one cell from a `Star`: its goods, its bonus as a percentage, and whether the grade is
 * reached. It works nothing out about the grade itself but follows `isReached`, which `bonusOf`
 * has set, so a later change needs another `show`.
 */
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import type { DisplayObject, Image, Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { Star } from './bonus.ts';

const REACHED = 'southrelic_json.southrelic_tag_2_png';
const OPEN = 'southrelic_json.southrelic_tag_1_png';

/** Something raised elsewhere that counts here: what it adds, and the grade that it takes. */
export class StarItem extends BaseUI {
  declare goodItem: GoodsItemView;
  declare addLab: Label;
  declare actLab: Label;
  declare statuImg: Image;
  /** Dims what isn't reached yet. */
  declare bMask: DisplayObject;

  show({ goods, need, bonus, isReached }: Star): void {
    this.completeSkin();
    this.goodItem.data = goods;
    this.statuImg.source = isReached ? REACHED : OPEN;
    // The bonus is in thousandths, so a tenth of it is the percentage: 25 gives "+2.5%".
    this.addLab.text = `+${bonus / 10}%`;
    this.addLab.textColor = isReached ? Color.B : Color.A;
    this.actLab.text = Language.getString('knight16', need);
    // The grade asked for and the dimming go together: both are there until the star is reached.
    showPart(this.actLab, !isReached);
    showPart(this.bMask, !isReached);
  }
}
