/*
 * Draws a card from a key and its entry, then keeps it in step with the clock. The texts are set
 * when the card gets its data, while the state is worked out again on each heartbeat, because the
 * list around the cards isn't rebuilt as the hours pass. That state comes from App.calendar and
 * decides whether the button, the mark of the end or a line of text is seen.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { EffectData } from '#core/tables/EffectData';
import { KsEvent } from '#core/tables/KsEvent';
import type { CalendarEntry } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { showPart } from '#widgets/dialogs/showPart';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';
import { Hours } from './CalendarManager.ts';

/** An entry of today by its key. */
export interface CalendarCard {
  index: string;
  data: CalendarEntry;
}

const PACE = 150;

/** Something on today's calendar: when it runs, what it brings, and the way there while it is open. */
export class CopyCalendarRenderer extends BaseItemRenderer<CalendarCard | undefined> {
  declare iconImg: ImageIcon;
  declare nameLab: Label;
  declare awardLab: Label;
  declare timeLab: Label;
  declare conditionLab: Label;
  declare goBtn: Button;
  /** Over what is over: its mark, and a shade. */
  declare endImg: DisplayObject;
  declare maskImg: DisplayObject;
  private light: MeanEffect | null = null;

  override initEvent(): void {
    // The entry is read at the tap, not when the listener is added, so a card that was given other
    // data leads to the right place.
    this.goBtn.addEventListener(Events.TOUCH_TAP, () =>
      SwitchHelps.gotoByGoodsOperateType(this.data?.data.jump ?? 0),
    );
    this.listen(KsEvent.HEARTBEAT, this.updateState);
  }

  protected override draw({ index, data: entry }: CalendarCard): void {
    this.iconImg.source = IconManager.getCalenderIconByTid(index);
    this.nameLab.text = entry.name ?? '';
    this.awardLab.text = entry.awardDesc;
    this.timeLab.text = Language.fill(entry.timeDesc, hoursOf(entry)).text;
    this.goBtn.label = Language.getString('calendar_8');
    this.updateState();
  }

  private updateState(): void {
    if (!this.initFinish || !this.data) return;
    const { calendar } = App;
    const { data: entry } = this.data;
    const refusal = calendar.getCanDesc(entry);
    // A refusal outranks the hours: with null here neither isOpen nor isOver can hold, so a locked
    // entry gives its reason even after its end.
    const hours = refusal ? null : calendar.timeCom(entry);
    // timeCom knows only the time of day. An entry for weekday 3 looked at within its hours on
    // weekday 4 is OPEN there, but dayCon makes the card closed.
    const isOpen = hours === Hours.OPEN && calendar.dayCon(entry);
    const isOver = hours === Hours.OVER;
    const isClosed = !refusal && !isOpen && !isOver;
    this.conditionLab.text = isClosed ? Language.getString('teamcopy11') : refusal;
    showPart(this.goBtn, isOpen);
    showPart(this.endImg, isOver);
    showPart(this.maskImg, isOver);
    this.showLight(isOpen);
  }

  private showLight(runs: boolean): void {
    // The effect is made when the card first opens, and from then on only shown or hidden.
    if (runs) this.light ??= this.createLight();
    if (this.light) this.light.visible = runs;
  }

  private createLight(): MeanEffect {
    const light = UIEffectFactory.instance.getUIEffect(EffectData.CALENDAR_ITEM, PACE);
    light.horizontalCenter = light.verticalCenter = 0;
    return this.addChild(light);
  }
}

/** From when to when it runs today, by the player's clock. */
function hoursOf({ openTime, endTime }: CalendarEntry): string[] {
  return [openTime, endTime].map(DateUtil.hourOfDay);
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CopyCalendarRenderer: CopyCalendarRenderer;
  }
}

registerPart('CopyCalendarRenderer', CopyCalendarRenderer);
