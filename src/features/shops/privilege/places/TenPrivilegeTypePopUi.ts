/*
 * Lists the training places known to `App.privilege` after calling `getChildAloneList`; the rows
 * then keep themselves up to date through their own events.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** The places in which children train alone. */
export class TenPrivilegeTypePopUi extends PopUI {
  declare titleLab: Label;
  declare itemList: List;

  override initData(): void {
    this.titleLab.text = Language.getString('child44');
    App.child.getChildAloneList();
    this.itemList.dataProvider = new ArrayCollection(Object.values(App.privilege.childAlone));
  }
}
