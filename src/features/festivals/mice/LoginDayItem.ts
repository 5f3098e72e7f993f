/*
 * Draws one day of the login activity with its number, veil and red dot. It listens for updates of
 * the activity and draws again, since the state of the bags can change while data stays the same
 * object.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { GEvent } from '#core/tables/GEvent';
import type { DisplayObject, Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

export interface LoginDay {
  /** From 0 on. */
  day: number;
  funnyVo: FunnyVo;
  /** The bags of this day. */
  bagList: readonly FunnyBagData[];
}

/** A day to choose. Those to come lie under a veil. */
export class LoginDayItem extends BaseItemRenderer<LoginDay | undefined> {
  declare dayLab: Label;
  declare maskImg: DisplayObject;
  declare redImg: DisplayObject;

  override initEvent(): void {
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.dataChanged);
  }

  protected override draw({ day, funnyVo, bagList }: LoginDay): void {
    this.dayLab.text = String(day + 1);
    // p1 holds the current day, counted from 0 as well. If it is 2, days 0 to 2 are open and day 3
    // is veiled.
    this.maskImg.visible = Number(funnyVo.p1) < day;
    this.redImg.visible = RedPointUtils.checkLoginDayRedPoint(bagList);
  }
}
