/*
 * Draws one part of the area: its relic and name, its lock, its red dot and, for the boss, the
 * time until it returns. The data is a number that serves as key into AREAS, and the changing
 * state is read from App.harmony. New data draws the whole item, while events redraw just the lock
 * or just the time. A tap relies on the flags that the last updateLockStatus has left behind.
 */
import { App } from '#core/App';
import { isopen, refuseClosed } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { type DisplayObject, Events, type Label } from '#engine';
import { isRed } from '#redpoint/anyRed';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { AREAS, AreaOp, BOSS } from './areas.ts';

/** A part of the area, by its type. */
export class DarkShadowAreaItem extends BaseItemRenderer<number> {
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare lockImg: DisplayObject;
  declare newRect: DisplayObject;
  declare timeGroup: DisplayObject;
  declare timeLab: Label;
  declare redPointImg: DisplayObject;
  isActive = false;
  canActive = false;
  opType = 0;
  /** Seconds until its boss is up again. */
  lastTime = 0;
  /**
   * Starts as an empty function so that updateTimeGroup can call it without a check.
   */
  private stopTime = () => {};

  /**
   * 0 stands for no data, and dataChanged stops there.
   */
  get curType(): number {
    return this.data ?? 0;
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    this.listen([GEvent.HARMONY_PANEL_INFO, GEvent.SWITCH_CHANGE], this.updateLockStatus);
    this.listen(GEvent.HARMONY_BOSS_UPDATE, this.updateTimeGroup);
  }

  override dataChanged(): void {
    const { curType } = this;
    if (!this.initFinish || !curType) return;
    const { label, relic } = AREAS[curType];
    this.subjectView.show({ relic });
    this.nameLab.text = Language.getString(label);
    this.updateLockStatus();
    this.updateTimeGroup();
  }

  updateLockStatus(): void {
    const { curType } = this;
    const { harmony } = App;
    this.isActive = harmony.checkIsActive(curType);
    this.opType = harmony.opTypeDir[curType];
    const camp = harmony.mapDir[curType];
    // A part is shut by a closed switch, or by a camp that the player may not enter. Without a
    // camp in mapDir the switch alone decides.
    const isShut = !isopen(this.opType, false) || (camp !== undefined && !harmony.checkCampCanEnter(camp));
    // A part that is already active stays open even if its switch has closed since.
    this.canActive = this.isActive || !isShut;
    this.lockImg.visible = !this.canActive;
    // It has opened since the player was here last.
    this.newRect.visible = this.canActive && !this.isActive;
    this.subjectView.alpha = this.canActive ? 1 : 0.35;
    this.redPointImg.visible = this.canActive && (AREAS[curType].dots ?? []).some(isRed);
  }

  /** Only the boss has a time: that of its return. */
  updateTimeGroup(): void {
    const boss = this.curType === BOSS ? App.harmony.bossInfo : undefined;
    // Without news of the boss, the time on view and its countdown are left as they are.
    if (this.curType === BOSS && !boss) return;
    // The old countdown has to end first, or two of them would write to the same label.
    this.stopTime();
    this.lastTime = 0;
    this.timeGroup.visible = false;
    if (!boss || boss.hp > 0) return;
    const show = (left: number) => {
      this.lastTime = left;
      this.timeGroup.visible = left > 0;
      this.timeLab.text = DateUtil.format1(left);
    };
    this.stopTime = countdown(this, boss.x ?? 0, show);
  }

  private __tapHandler(): void {
    // An unknown type yields no open function and is refused like a locked part.
    const { open } = AREAS[this.curType] ?? {};
    if (!this.canActive || !open) {
      refuseClosed('public066');
      return;
    }
    // The operation carries the type: type 2 is sent as VISIT + 2. A part that is already active
    // is opened without telling the server again.
    if (!this.isActive) HarmonyMsgProxy.reqDarkShadowInfo(AreaOp.VISIT + this.curType);
    open();
  }
}
