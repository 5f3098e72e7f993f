/*
 * Draws one icon of the festival grounds with its name and red dot, and opens its group when
 * tapped. `draw` calls `show` and `isRed`, which, like `open`, a subclass can replace to show
 * something other than a group.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { words } from '#activities/words';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** After these something may wait at one of the icons, or no longer. */
const DOT_EVENTS = [
  GEvent.FUNNY_USER_UPDATE,
  GEvent.STAGE_BOX_STATE_UPDATE,
  GEvent.TREASURE_INFO_UPDATE,
  GEvent.RECHARGE_TREASURE_UPDATE,
  GEvent.USEREBATE_2,
];

/** A group of activities on the festival grounds. Its data are those that run. */
export class ActivityEntryItem<Data = readonly FunnyVo[]> extends BaseItemRenderer<Data> {
  declare iconImg: ImageIcon;
  declare nameLab: Label;
  declare redImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.open, this);
    this.listen(DOT_EVENTS, this.dataChanged);
  }

  protected override draw(_data: Data): void {
    this.show();
    showDot(this.redImg, this.isRed());
  }

  /**
   * A text for the group itself wins; without one, the first activity lends its description.
   */
  protected show(): void {
    this.iconImg.source = IconManager.getActivityEntryIcon(`btn${this.group}`);
    this.nameLab.text =
      Language.getPattern(`festival_group_${this.group}`) || words(this.records[0].describe);
  }

  /**
   * Each record is checked again, since it may have ended or changed its group after the icon got
   * its data.
   */
  protected isRed(): boolean {
    return this.records.some((record) => record.isExist && Number(record.p3) === this.group && isLit(record));
  }

  protected open(): void {
    SwitchHelps.openAllFunnyFrame(0, this.group);
  }

  /**
   * The cast holds for the default `Data` alone. A subclass with other data must override `show`,
   * `isRed` and `open`, which all rely on this.
   */
  private get records(): readonly FunnyVo[] {
    return this.data as readonly FunnyVo[];
  }

  /**
   * Needs at least one record; an empty list would throw here.
   */
  private get group(): number {
    return Number(this.records[0].p3);
  }
}

const isLit = (record: FunnyVo) => App.funny.isRecordLit(record);
