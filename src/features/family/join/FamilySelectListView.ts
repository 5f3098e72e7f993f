import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { FamilyEntry } from '../state/protocol.ts';
import './parts.ts';

/** The families that take members. */
export class FamilySelectListView extends BaseUI {
  declare familyList: List;
  private readonly families = new ArrayCollection<FamilyEntry>([]);

  override initView(): void {
    this.familyList.dataProvider = this.families;
  }

  override initEvent(): void {
    this.listen(GEvent.FAMILY_LIST_UPDATE, this.updateList);
  }

  override initData(): void {
    App.family.applyList = [];
    CommonMsgProxy.getUiData('family_list');
  }

  private updateList(): void {
    this.families.replaceAll(App.family.applyList);
  }
}
