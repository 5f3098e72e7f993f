import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Image, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { PoolOp, RIPE } from '../league/rules.ts';
import { WulinLeagueMsgProxy } from '../league/WulinLeagueMsgProxy.ts';

/** Pixels of the smallest, and what each grade adds. */
const SMALL = 52;
const GROWTH = 13;

/** From this grade on a peach has grown. */
export const isGrown = (grade: number): boolean => grade > 1;

/** A peach of the pool: it ripens until the evening, and then it can be picked once. */
export class PeachView extends BaseUI {
  declare peachImg: Image;
  declare boardImg: DisplayObject;
  declare descLab: Label;
  declare maskImg: DisplayObject;
  declare timeLab: Label;
  declare timeGroup: DisplayObject;
  declare redpointImg: DisplayObject;
  private index = 0;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__onceGetBtnhandler, this);
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
  }

  updateData(index: number): void {
    this.completeSkin();
    this.index = index;
    const grade = App.wulinLeague.yaochiInfo.ps[index] ?? 0;
    this.peachImg.source = `yaochi_json.yaochi_peach_${grade + 1}_png`;
    this.peachImg.width = this.peachImg.height = SMALL + GROWTH * grade;
    showPart(this.boardImg, isGrown(grade));
    this.descLab.text = isGrown(grade) ? Language.getString('yaochi01', grade) : '';
    showPart(this.maskImg, this.isPicked);
    this.updateTime();
  }

  private get isPicked(): boolean {
    return !!(App.wulinLeague.yaochiInfo.rev & (1 << this.index));
  }

  private updateTime(): void {
    const isRipe = DateUtil.getAmTime() >= RIPE;
    showPart(this.redpointImg, isRipe && !this.isPicked);
    // Until then the time stands at the pool, and afterwards the grade where there is one.
    showPart(this.timeGroup, isRipe && !this.boardImg.visible);
    this.timeLab.text = Language.getString(this.isPicked ? 'CpActivity9' : 'preview1');
  }

  private __onceGetBtnhandler(): void {
    if (DateUtil.getAmTime() < RIPE) msgTip(Language.getString('yaochi14'));
    else if (this.isPicked) msgTip(Language.getString('wanbagift15'));
    else WulinLeagueMsgProxy.sendYaoChiPlay(PoolOp.PICK, this.index + 1);
  }
}
