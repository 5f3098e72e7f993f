/*
 * Writes a row of the goods list as name and number: goods called Jade with tid 12 read
 * "Jade【12】".
 */
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

export interface GoodsChoice {
  name: string;
  tid: number;
}

/** Goods that a command can be about. */
export class GMOrderGoodsItem extends BaseItemRenderer<GoodsChoice | undefined> {
  declare nameLab: Label;

  override dataChanged(): void {
    if (this.initFinish && this.data) this.nameLab.text = `${this.data.name}【${this.data.tid}】`;
  }
}
