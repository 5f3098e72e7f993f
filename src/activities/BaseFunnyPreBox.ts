import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { tiles } from '#engine/skin/layouts';
import { PopUI } from '#widgets/base/PopUI';

/** Few goods stand as the skin has them, more in a grid. */
const COLUMNS = 4;

/**
 * Shows what there is to win: `GObj.create(BaseFunnyPreBox).show(goods)`. Other texts than its own are written after
 * that.
 */
export class BaseFunnyPreBox extends PopUI {
  declare titleLab: Label;
  declare dataGroup: List;
  declare getBtn: Button;
  /** For its users. */
  declare bottomDescLab: Label;
  protected readonly _data = new ArrayCollection<GoodsInfo>();

  override initView(): void {
    this.titleLab.text = Language.getString('107');
    // It gives nothing yet.
    this.getBtn.label = Language.getString('7');
    this.dataGroup.dataProvider = this._data;
    if (this._data.length >= COLUMNS)
      this.dataGroup.layout = tiles({ columns: COLUMNS, rowGap: 6, columnGap: 15 });
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    this.listen(GEvent.SKIP_TO_CLOSE, this.__closeHandler);
  }

  override show(goods: readonly GoodsInfo[] = []): void {
    this._data.replaceAll(goods);
    super.show();
  }
}
