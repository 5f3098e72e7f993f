/*
 * The window of the exclusive cards, with a list of groups on which the choice decides the view
 * below. Views are made when first needed and kept, and at most one of them is attached at a time.
 * The group number travels from the list to the view through preData.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { ArrayCollection, type Container, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { ImmortalMsgProxy } from '../../companions/core/ImmortalMsgProxy.ts';
import { ExclusiveAllView } from './ExclusiveAllView.ts';
import { groupName } from './ExclusiveBtn.ts';
import { ExclusiveSelfhoodView } from './ExclusiveSelfhoodView.ts';
import { Group } from './figures.ts';
import { ExclusiveOp } from './growth.ts';

const NO_CARD = 0;

/** The exclusive cards by their groups. */
export class ExclusiveFrame extends BaseUI {
  declare titleLab: Label;
  declare groupList: List;
  declare viewGroup: Container;
  private readonly groups = new ArrayCollection<string>([]);
  /**
   * The attached view, which is one of the two below or null.
   */
  private currView: ExclusiveAllView | ExclusiveSelfhoodView | null = null;
  private allView: ExclusiveAllView | null = null;
  private selfhoodView: ExclusiveSelfhoodView | null = null;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    // The keys are group numbers, which the language lists in ascending order, whatever the order
    // in which cards were added.
    this.groups.replaceAll(Object.keys(App.exclusive.allDict));
    this.groupList.dataProvider = this.groups;
  }

  override initEvent(): void {
    this.groupList.addEventListener(Events.CHANGE, this.showGroup, this);
  }

  override initData(): void {
    this.groupList.selectedIndex = 0;
    // Called directly, so that the first group appears without a tap on the list.
    this.showGroup();
    ImmortalMsgProxy.sendExclusiveUp(ExclusiveOp.STATE, NO_CARD);
  }

  override dispose(): void {
    if (this.destory) return;
    super.dispose();
    // A view that is not attached is no child of this window, so both are disposed of by name.
    for (const view of [this.allView, this.selfhoodView]) GObj.disposeObject(view);
  }

  /** One view serves all groups but that of words. */
  private showGroup(): void {
    // An index of -1 counts as the first entry. With no groups the result is 0, and the window
    // stays without a view.
    const group = Math.trunc(Number(this.groups.getItemAt(Math.max(this.groupList.selectedIndex, 0)))) || 0;
    this.currView?.removeFromParent();
    this.currView = null;
    if (!group) return;
    this.titleLab.text = groupName(group);
    if (group === Group.SELFHOOD) this.currView = this.selfhoodView ??= GObj.create(ExclusiveSelfhoodView);
    else this.currView = this.allView ??= GObj.create(ExclusiveAllView);
    Object.assign(this.currView, { left: 0, right: 0, top: 0, bottom: 0 });
    this.viewGroup.addChild(this.currView);
    // Needed on each change, since the same view may have shown another group before.
    this.currView.preData(group);
  }
}
