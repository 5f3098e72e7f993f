import type { GoodsInfo } from '#core/data/GoodsInfo';
import { parseMarkup, type Scroller } from '#engine';
import { tiles } from '#engine/skin/layouts';
import { BaseFunnyPreBox } from './BaseFunnyPreBox.ts';

const COLUMNS = 4;
/** More than two rows are scrolled. */
const VISIBLE = 8;
const LONG = 175;

/**
 * Previews a box or a pack, with a text below its goods:
 *
 *     GObj.create(SummerPartyBoxPopUi).show(goods, record.type, Language.getString('mascot1'));
 */
export class SummerPartyBoxPopUi extends BaseFunnyPreBox {
  declare goodsScroller: Scroller;
  /** The type of the activity that it was opened from. */
  funnyType = 0;
  private descStr = '';

  override initView(): void {
    super.initView();
    this.arrange();
    this.updateDesc();
  }

  override show(goods: readonly GoodsInfo[] = [], type?: number, text?: string): void {
    if (type && text) Object.assign(this, { funnyType: type, descStr: text });
    super.show(goods);
    if (!this.initFinish) return;
    this.arrange();
    this.updateDesc();
  }

  private arrange(): void {
    const { length } = this._data;
    const columns = Math.min(Math.max(length, 1), COLUMNS);
    this.dataGroup.layout = tiles({ columns, rowGap: 6, columnGap: 15 });
    if (length > VISIBLE) this.goodsScroller.height = LONG;
  }

  private updateDesc(): void {
    if (this.descStr) this.bottomDescLab.textFlow = parseMarkup(this.descStr);
  }
}
