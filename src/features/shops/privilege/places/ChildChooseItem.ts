/*
 * Shows one training place and opens the window that fits it when tapped. The row is given a
 * `ChildAloneVo`, but reads the current one from `App.privilege` each time, so that events can
 * redraw it without new data from the list. With a child it shows who trains and a countdown;
 * without one, why the place is closed or how many times are left.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import type { ChildAloneVo } from './ChildAloneVo.ts';
import { childSight } from './childSight.ts';

/** A place, with the child that trains there. A tap sends one, or another. */
export class ChildChooseItem extends BaseItemRenderer<ChildAloneVo> {
  declare iconImg: Image;
  declare addImg: DisplayObject;
  declare nameLab: Label;
  declare timeLab: TimeLabel;
  declare redImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    this.listen([GEvent.CHILD_ALONE, GEvent.TEN_PRIVILEGE_INFO], this.dataChanged);
  }

  protected override draw(_data: ChildAloneVo): void {
    const { type, son, endTime, count1, isRed } = this.place;
    const child = son ? childSight(son) : undefined;
    this.skinState = child && `quality${child.quality}`;
    this.iconImg.source = child?.head ?? null;
    // The name of the child comes first, then the reason for a closed place, and only an open,
    // empty place shows its remaining times.
    this.nameLab.text =
      child?.name ?? App.child.getChildAloneOpen(type) ?? Language.getString('places_left', count1);
    showPart(this.addImg, !child);
    showPart(this.timeLab, !!child);
    if (child) this.timeLab.countTo(endTime, { left: 'places_back' });
    this.redImg.visible = isRed;
  }

  /** As it is now. */
  private get place(): ChildAloneVo {
    // Falls back on the data of the row if the type isn't among the known places.
    return App.privilege.childAlone[this.data.type] ?? this.data;
  }

  private __tapHandler(): void {
    const { place } = this;
    const closed = App.child.getChildAloneOpen(place.type);
    // The order decides which message appears: no children at all, then a closed place, then no
    // times left. Either of the two counts is enough to go on. A place in use opens the window for
    // replacing.
    if (!App.child.childInfo.childAloneList.length) msgTip(Language.getString('child49'));
    else if (closed) msgTip(closed);
    else if (!place.count1 && !place.count2) msgTip(Language.getString('places_tired'));
    else
      void App.ui.popupByName(null, place.son ? 'ChildReplacePopui' : 'ChildChoosePopui', place, place.type);
  }
}
