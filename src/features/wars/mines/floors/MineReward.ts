/*
 * Fills small cells of goods for a mine, each with an icon, a text and, where the skin has a label
 * for it, a name. showRewards asks for the goods by quality and place, and show keeps their tid
 * for the tap that opens the details.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { Events, type Image, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Goods that a mine brings, with how many. A tap tells of them. */
export class MineReward extends BaseUI {
  declare icon: Image;
  declare label: Label;
  declare nameLab: Label | undefined;
  goodsTid = 0;

  override initEvent(): void {
    this.touchEnabled = true;
    this.addEventListener(
      Events.TOUCH_TAP,
      () => this.goodsTid && App.goods.showGoodsDetailsTid(this.goodsTid),
    );
  }

  show(goods: Pick<GoodsInfo, 'tid'> | undefined, text: string, tells = true): void {
    // A tid of 0 makes the tap do nothing, so an empty cell and one shown with tells false stay
    // silent.
    this.goodsTid = tells ? (goods?.tid ?? 0) : 0;
    this.icon.source = goods ? App.goods.getIconFromType(goods.tid) : null;
    this.label.text = text;
    if (this.nameLab)
      this.nameLab.text = goods ? (TemplateManager.getGoodsTempsById(goods.tid)?.name ?? '') : '';
  }
}

/** What a mine of a quality brings in an hour. */
export function showRewards(cells: readonly MineReward[], quality: number, tells = true): void {
  for (const [place, cell] of cells.entries()) {
    // Places count from 0 in the order of the cells, and a place without goods is cleared.
    const goods = App.dragon.getPreviewGoodsInfo(quality, place);
    cell.show(goods, goods ? Language.getString('dragoncraft11', goods.count) : '', tells);
  }
}
