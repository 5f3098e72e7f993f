/*
 * Draws the card of one copy, and supplies the name and time texts that the wheel view shows as
 * well. New data sets the picture, the name and the VIP condition, then runs the tick for the
 * rest. The tick runs again on a heartbeat or a change of fighting power, and asks App.goldMouse
 * for the copy's state each time, so the card stores no state that could go stale.
 */
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { DisplayObject, Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import { CopyState, type MouseCopy } from './GoldMouseManager.ts';
import { copyPicture } from './pictures.ts';
import { isCopyDue } from './stages.ts';

/** The first copy's name; the others follow. */
const FIRST_NAME = 6;
/**
 * The language keys must follow one another without a gap: copy 1 reads gold_mouse_6, copy 5 reads
 * gold_mouse_10.
 */
export const copyName = (copy: number): string => Language.getString(`gold_mouse_${FIRST_NAME + copy - 1}`);

/** How long a copy is still open, or until it opens. */
export function copyTime({ index, ot, et }: MouseCopy): string {
  const now = App.clock.serverSecond;
  const left = (until: number) => DateUtil.formatDateBySec4(until - now);
  // OPEN is asked first because a VIP may be in before ot; he then sees the time to the end, not
  // the wait.
  if (App.goldMouse.isCopyOpen(index) === CopyState.OPEN) return Language.getString('public099', left(et));
  return now < ot ? Language.getString('public131', left(ot)) : Language.getString('public132');
}

/** The way into a copy. */
export class GoHeavenViewItem extends BaseItemRenderer<MouseCopy | undefined> {
  declare copyPic: Image;
  declare nameLab: Label;
  declare timeTxt: Label;
  declare condTxt: Label;
  declare maskImg: DisplayObject;
  declare redPointImg: DisplayObject;

  override initEvent(): void {
    this.listen([KsEvent.HEARTBEAT, GEvent.TOTAL_FIGHT_CHANGE], this.tick);
  }

  override dataChanged(): void {
    const { data: campVO, initFinish } = this;
    if (!initFinish || !campVO) return;
    this.copyPic.source = copyPicture(campVO.index);
    this.nameLab.text = copyName(campVO.index);
    this.condTxt.text = Language.getString('gold_mouse_1', campVO.nvip);
    this.tick();
  }

  private tick(): void {
    const { data: campVO, initFinish } = this;
    // A heartbeat can come before the card has its data and parts, so this is checked here too.
    if (!initFinish || !campVO) return;
    const state = App.goldMouse.isCopyOpen(campVO.index);
    this.timeTxt.text = copyTime(campVO);
    this.timeTxt.textColor = state === CopyState.OPEN ? Color.B : Color.C;
    this.maskImg.visible = state === CopyState.CLOSED;
    showPart(this.condTxt, state === CopyState.CLOSED);
    this.redPointImg.visible = isCopyDue(campVO.index);
  }
}
