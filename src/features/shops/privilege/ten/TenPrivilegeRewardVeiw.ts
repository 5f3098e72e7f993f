/*
 * Shows the four daily goods of the card with a line about the grade above them. The list is
 * filled once and its items follow the card by themselves, so an event changes only the line.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { tenTemplate } from './card.ts';

/** What the card of the ten privileges gives every day. */
export class TenPrivilegeRewardVeiw extends BaseUI {
  declare descLab: Label;
  declare itemList: List;

  constructor() {
    super('TenPrivilegeRewardVeiw');
    this.horizontalCenter = 0;
  }

  override initEvent(): void {
    this.listen([GEvent.TEN_PRIVILEGE_INFO, GEvent.TEN_PRIVILEGE_EXPIRE], this.showGrade);
  }

  override initData(): void {
    // Numbers of the places, which each item looks up in the card's `goodsMap`.
    this.itemList.dataProvider = new ArrayCollection([1, 2, 3, 4]);
    this.showGrade();
  }

  private showGrade(): void {
    const card = App.privilege.tenPrivilegeVo;
    const grade = tenTemplate(card?.grade ?? 0)?.p2 ?? 1;
    // No card at all counts as an expired one.
    if (card?.isOver ?? true) this.descLab.text = Language.getString('ten_with_card');
    else this.descLab.textFlow = Language.getFlow('privilege72', grade);
  }
}
