/*
 * Lays out the festival grounds. Each update throws the old icons away and builds new ones: first
 * one for each running group, then one for each featured activity. Positions come from the layout
 * and the records from what runs now, so an icon appears only where both agree.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, type DisplayObject, Events, type Group } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import { ActivityEntryItem } from './ActivityEntryItem.ts';
import { ActivityEntryItem2 } from './ActivityEntryItem2.ts';
import { festivalsNow } from './activities.ts';
import { featuredPlaces, groupPlaces, type Place } from './entryLayout.ts';
import { featuredRecord, featuredTypes } from './featured.ts';

/** The festival grounds: an icon for each group of activities that runs, and for single ones. */
export class ActivityEntryView extends BaseUI {
  declare bgImg: ImageIcon;
  declare themeBtn: Button;
  declare iconGroup: Group;
  declare emptyLab: DisplayObject;

  override initView(): void {
    this.bgImg.source = IconManager.getActivityEntryIcon('bg1');
  }

  override initEvent(): void {
    this.themeBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.ACTIVITY_ENTRY_THEME));
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.updateShow);
  }

  override initData(): void {
    this.updateShow();
  }

  updateShow(): void {
    // The list is copied, so that the loop doesn't skip icons if disposing takes them out of the
    // group meanwhile.
    for (const icon of [...this.iconGroup.children]) GObj.disposeObject(icon);
    // `p5` is the key of the prize preview in the theme window, so the button is hidden without
    // it.
    showPart(this.themeBtn, !!App.funny.activityEntry?.p5);
    const places = groupPlaces();
    for (const [group, records] of runningGroups()) {
      const place = places[group];
      // A group that the layout has no place for gets no icon, though its activities run.
      if (place) this.add(Object.assign(GObj.create(ActivityEntryItem), { data: records }), place);
    }
    const featured = featuredPlaces();
    for (const type of featuredTypes()) {
      const place = featured[type];
      if (!place || !featuredRecord(type)) continue;
      // `type` comes after the spread, so it wins over one in the layout. The item finds its
      // record by it.
      this.add(Object.assign(GObj.create(ActivityEntryItem2), { data: { ...place, type } }), place);
    }
    // Must follow both loops, as it counts the icons that were really added.
    showPart(this.emptyLab, !this.iconGroup.children.length);
  }

  private add(icon: DisplayObject, { x = 0, y = 0 }: Place): void {
    Object.assign(icon, { x, y });
    this.iconGroup.addChild(icon);
  }
}

/** The activities on show by their group, the lowest number first. */
function runningGroups(): [group: number, records: FunnyVo[]][] {
  const groups = new Map<number, FunnyVo[]>();
  for (const record of festivalsNow()) {
    const group = Number(record.p3);
    // Activities keep the order of `festivalsNow` within their group, and the first one gives the
    // icon its fallback name.
    groups.set(group, [...(groups.get(group) ?? []), record]);
  }
  return [...groups].sort(([a], [b]) => a - b);
}
