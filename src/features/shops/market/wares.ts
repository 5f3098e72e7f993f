import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { UIConst } from '#core/tables/UIConst';
import { Events } from '#engine';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import type { Sale, Sellable } from '../auction/records.ts';

const FAIRY_ITEM = 14;

/** The goods of a sale, with what tells single pieces from their like. */
export function wareOf({ tid, rid, cap, ...sale }: Sale | Sellable): GoodsInfo {
  const goods = GObj.create(GoodsInfo);
  goods.tid = tid;
  goods.count = 'count' in sale ? sale.count : 1;
  if (goods.masterType === FAIRY_ITEM) Object.assign(goods, { p5: rid, p4: cap });
  else goods.p8 = rid;
  return goods;
}

/** A tap on a cell tells all about the piece in it. */
export function tellOnTap(cell: BaseItemView): void {
  cell.addEventListener(Events.TOUCH_TAP, () => {
    const { data: goods } = cell;
    if (!goods) return;
    if (goods.masterType === FAIRY_ITEM) void App.ui.popupByName(UIConst.AUCTION, 'FairyTipsPopUi', goods);
    else App.goods.showGoodsDetails(goods, false);
  });
}
