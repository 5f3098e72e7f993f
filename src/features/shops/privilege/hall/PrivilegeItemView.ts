/*
 * Draws a perk of a card and, for perks that can be switched, keeps its checkbox in step with the
 * server. A tick is sent as a request, and the stored list changes elsewhere;
 * PRIVILEGE_INFO_UPDATE then draws the row again from that list.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { type CheckBox, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import { type PrivilegeVo, perkText } from '../perks.ts';
import { SupremeMsgProxy } from '../SupremeMsgProxy.ts';
import type { PrivilegeVoView } from './PrivilegeVoView.ts';

/** One thing that a card allows. Some are done only where the player has ticked them. */
export class PrivilegeItemView extends BaseItemRenderer<PrivilegeVo> {
  declare signView: PrivilegeVoView;
  declare descLab: Label;
  declare checkBox: CheckBox;

  override initEvent(): void {
    this.checkBox.addEventListener(Events.CHANGE, this.__checkHandler, this);
    this.listen(GEvent.PRIVILEGE_INFO_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    const { data } = this;
    // The update event can reach a row that has no data yet.
    if (!this.initFinish || !data) return;
    this.signView.data = `${data.type}_${data.id}`;
    this.descLab.text = perkText(data);
    showPart(this.checkBox, data.isCheck);
    // Taken from the stored list on each redraw, so a tick that the list does not confirm is
    // undone.
    this.checkBox.selected = this.isTicked;
  }

  private get isTicked(): boolean {
    const { type, id } = this.data;
    // A type without a list counts as not ticked.
    return !!App.privilege.privilegeCheckDict[`selectList_${type}`]?.[id];
  }

  /** The server answers with the list as it is now. */
  private __checkHandler(): void {
    const { type, id } = this.data;
    const { selected } = this.checkBox;
    // Sends only a real difference from the stored state, as 1 for ticked and 0 for not.
    if (selected !== this.isTicked) SupremeMsgProxy.sendPrivilegeCheckType(type, id, selected ? 1 : 0);
  }
}
