import { SwitchHelps } from '#core/gates/SwitchHelps';
import { neighbour } from '#core/neighbours';
import { KsEvent } from '#core/tables/KsEvent';
import { type CalendarEntry, StaticData } from '#core/tables/StaticData';
import { type Button, Events, type Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';

/** What the calendar says of the hours of an entry that is on. */
const RUNNING = 1;

const calendar = neighbour('calendar', {
  isShow: false as boolean,
  timeCom: (_entry: CalendarEntry): 0 | 1 | 2 => RUNNING,
});
const triggers = neighbour('timeTrigger', { updateShield: (_key: string): void => {} });

/** Something on the calendar has begun, and a button leads there. Only one such alert shows at a time. */
export class FunnyAlertPopUi extends PopUI {
  declare bgImg: ImageIcon;
  declare titleImg: ImageIcon;
  declare descLab: Label;
  declare goBtn: Button;
  private key = '';
  private jump = 0;

  protected override draw(key: string, jump: number | string): void {
    this.key = key;
    this.jump = Number(jump);
    this.bgImg.source = IconManager.getFunnyIconByTid('funny_alert_bg');
    this.titleImg.source = IconManager.getFunnyIconByTid(this.key);
    const { bubbleTxt, name = '' } = StaticData.DAY_CALENDAR[this.key] ?? {};
    this.descLab.text = bubbleTxt || name;
    showPart(this.descLab, this.descLab.text !== '');
  }

  override initEvent(): void {
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.__goHandler, this);
    this.listen(KsEvent.HEARTBEAT, this.closeWhenOver);
  }

  override removeEvent(): void {
    calendar.isShow = false;
  }

  /** What is over calls nobody any more, and leaves its place to what begins next. */
  private closeWhenOver(): void {
    const entry = StaticData.DAY_CALENDAR[this.key];
    if (entry && calendar.timeCom(entry) !== RUNNING) this.__closeHandler();
  }

  private __goHandler(): void {
    SwitchHelps.gotoByGoodsOperateType(this.jump);
    triggers.updateShield(this.key);
  }
}
