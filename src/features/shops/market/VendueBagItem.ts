/*
 * Draws one tile of goods in the sell dialog: wareOf turns the sellable entry into goods, whose
 * picture and name fill the two parts.
 */
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import type { Sellable } from '../auction/records.ts';
import { wareOf } from './wares.ts';

/** Goods that the player could sell. */
export class VendueBagItem extends BaseItemRenderer<Sellable | undefined> {
  declare item: BaseItemView;
  declare nameTxt: Label;

  protected override draw(data: Sellable): void {
    const goods = wareOf(data);
    this.item.data = goods;
    this.nameTxt.text = goods.name;
  }
}
