/*
 * Lists one row for each bag of the activity, or none without a record, and closes when a cell
 * reports SHIFANG_SELECT after confirmation.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What shall stand behind one of the doors? */
export class ShiFangSelectPop extends PopUI {
  declare itemList: List;

  override initEvent(): void {
    this.listen(GEvent.SHIFANG_SELECT, this.__closeHandler);
  }

  override initData(): void {
    this.itemList.dataProvider = new ArrayCollection([...(App.funny.shiFangVo?.bagList ?? [])]);
  }
}
