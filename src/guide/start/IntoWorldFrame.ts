import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { ProgressType } from '#core/tables/ProgressType';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { NoviceArrowData } from '../arrow/NoviceArrowData.ts';
import { NoviceArrowManager } from '../arrow/NoviceArrowManager.ts';

const PATIENCE = 10;

/** The door to the world: one button, with the pointer on it. It opens by itself when nobody touches it. */
export class IntoWorldFrame extends PopUI {
  declare intoWorldBtn: Button;
  private _time = 0;

  override initView(): void {
    this.intoWorldBtn.label = Language.getString('newbie1');
  }

  override initEvent(): void {
    this.intoWorldBtn.addEventListener(Events.TOUCH_TAP, this.__intoWorldBtnClickHandler, this);
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
  }

  override show(): void {
    super.show();
    const data = Object.assign(GObj.create(NoviceArrowData), {
      followTarget: this.intoWorldBtn,
      parentC: this,
      offsetX: 10,
      offsetY: 21,
      txt: Language.getString('guid55'),
      arrowDirection: 'right',
    });
    const arrows = NoviceArrowManager.instance;
    data.setCallBack(arrows.dispose, arrows);
    arrows.showArrowView(data);
  }

  /** The pointer lies on this frame, and must not end with it. */
  override removeEvent(): void {
    NoviceArrowManager.instance.dispose();
  }

  override dispose(): void {
    if (this.destory) return;
    super.dispose();
    App.player.noviceProgress(ProgressType.TYPE_30);
    DispatcherManager.dispatch(GEvent.INTO_WORLD);
  }

  private __heartbeatHandler(): void {
    if (++this._time >= PATIENCE) GObj.disposeObject(this);
  }

  private __intoWorldBtnClickHandler(): void {
    GObj.disposeObject(this);
  }
}
