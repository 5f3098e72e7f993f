/*
 * A list hands each row a friend's record, and the row turns it into a name, a head and a mark.
 * Before the first record the row stands blank, and a tap without a record does nothing.
 */
import { App } from '#core/App';
import { type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { RedExcract } from '../records.ts';

/** An invited friend. The mark shows that he has brought a red bag. */
export class RedExcractItem extends BaseItemRenderer<NonNullable<RedExcract['data']>[number] | undefined> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare bagImg: DisplayObject;

  override initView(): void {
    this.nameLab.text = '';
    this.bagImg.visible = false;
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => this.data && App.rank.showPlayerDetailsInfo(this.data));
  }

  /**
   * The defaults stand in for fields the record leaves out: without suc the mark stays hidden,
   * with suc at 1 it shows.
   */
  protected override draw({
    name = '',
    head = 0,
    sex = 1,
    suc = 0,
  }: NonNullable<RedExcract['data']>[number]): void {
    this.nameLab.text = name;
    this.headCell.setHeadData(head, 1, sex);
    this.bagImg.visible = suc > 0;
  }
}
