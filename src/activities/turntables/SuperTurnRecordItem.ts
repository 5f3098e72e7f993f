/*
 * Draws one row of a list of won prizes from a `TurntableRecord`. The goods behind `tempId` decide
 * whether the name and the account are worded as those of a card or of another prize. Each draw
 * sets the item and all three labels anew, so a row that gets another record keeps nothing of the
 * last one.
 */
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { goodsOf } from '../FunnyBagData.ts';
import type { TurntableRecord } from './turntables.ts';

/** Goods that stand for an account with a password. */
const CARDS = [8061, 8062];

/** A prize with its card, or with how it comes. */
export class SuperTurnRecordItem extends BaseItemRenderer<TurntableRecord | null> {
  declare item: GoodsItemView;
  declare nameLab: Label;
  declare accountLab: Label;
  declare pswdLab: Label;

  protected override draw(data: TurntableRecord): void {
    const { tempId, name, account, pswd, time = '' } = data;
    const tid = Math.trunc(Number(tempId));
    const isCard = CARDS.includes(GoodsTemplate.sonType(tid));
    const goods = TemplateManager.getGoodsTempsById(tid);
    this.item.data = goods ? goodsOf(tid, 1) : null;
    this.nameLab.text = isCard
      ? Language.getString('sharevideo15', goods?.name ?? '')
      : name || (goods?.name ?? '');
    // Without an account the line falls back to what the goods are worth, and stays empty where
    // `p2` leads to no goods.
    this.accountLab.text = account
      ? Language.getString(isCard ? 'sharevideo16' : 'superturn06', account)
      : contentsOf(goods);
    // A password goes before the day; with neither, the line is empty.
    this.pswdLab.text = pswd
      ? Language.getString('superturn07', pswd)
      : time && Language.getString('sharevideo17', time);
  }
}

/** What a card without an account is worth. */
function contentsOf(card: { p2?: unknown; p3?: unknown } | undefined): string {
  // Absent goods, or a `p2` that is no number, give NaN and so the id 0. In the same way a `p3` of
  // 0 counts as 1 below.
  const goods = TemplateManager.getGoodsTempsById(Number(card?.p2) || 0);
  const worth = goods && Language.getString('sharevideo18', Number(card?.p3) || 1, goods.name);
  return worth ? Language.getString('sharevideo16', worth) : '';
}
