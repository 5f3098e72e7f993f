import { GObj } from '#core/GObj';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import type { PlainText } from '#core/text/TextTable';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { NoviceArrowData } from '../arrow/NoviceArrowData.ts';
import { NoviceArrowManager } from '../arrow/NoviceArrowManager.ts';
import { isStopped } from '../isStopped.ts';

/** One button that leads on. When nobody touches it, the way opens by itself. */
export abstract class GateFrame extends PopUI {
  /** Heartbeats until the way opens. */
  protected readonly patience = 10;
  /** Heartbeats that have passed. */
  protected _time = 0;

  protected abstract get gateBtn(): Button;

  override initEvent(): void {
    this.gateBtn.addEventListener(Events.TOUCH_TAP, this.__intoWorldBtnClickHandler, this);
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
  }

  /** The pointer lies on this frame, and must not end with it. */
  override removeEvent(): void {
    const arrows = NoviceArrowManager.instance;
    if (arrows.arrowView?.parent === this) arrows.dispose();
  }

  /** Shows where to tap, from a place below the words on the button. */
  protected point(text: PlainText): void {
    const arrows = NoviceArrowManager.instance;
    const data = Object.assign(GObj.create(NoviceArrowData), {
      followTarget: this.gateBtn,
      parentC: this,
      offsetX: 10,
      offsetY: 21,
      txt: Language.getString(text),
      arrowDirection: 'right',
    });
    data.setCallBack(arrows.dispose, arrows);
    arrows.showArrowView(data);
  }

  protected __heartbeatHandler(): void {
    if (isStopped()) return;
    if (++this._time >= this.patience) this.__intoWorldBtnClickHandler();
  }

  private __intoWorldBtnClickHandler(): void {
    GObj.disposeObject(this);
  }
}
