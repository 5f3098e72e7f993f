/*
 * Shows the families to choose from and keeps them fresh: it asks on opening and again at every
 * UPDATE_SECOND10, and each FAMILY_LIST_UPDATE refills the list.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { FamilyEntry } from '../state/protocol.ts';
import './parts.ts';

const ask = () => CommonMsgProxy.getUiData('family_list');

/** The families that take members. */
export class FamilySelectListView extends BaseUI {
  declare familyList: List;
  /**
   * Bound to the list once; updates replace its contents, not the collection.
   */
  private readonly families = new ArrayCollection<FamilyEntry>([]);

  override initView(): void {
    this.familyList.dataProvider = this.families;
  }

  override initEvent(): void {
    this.listen(GEvent.FAMILY_LIST_UPDATE, this.updateList);
    // A friend may found one right now.
    this.listen(KsEvent.UPDATE_SECOND10, ask);
  }

  override initData(): void {
    // Drops entries of an earlier visit before the new answer comes.
    App.family.applyList = [];
    ask();
  }

  private updateList(): void {
    this.families.replaceAll(App.family.applyList);
  }
}
