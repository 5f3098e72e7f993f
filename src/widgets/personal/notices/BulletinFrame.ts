import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { type Label, now, type Scroller } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** Milliseconds for which a bulletin is not asked for again. */
const FRESH = 300_000;

/** Asks for the bulletin when the one at hand is old. */
export function askBulletin(): void {
  const { bulletinInfo } = App.common;
  const { utime } = bulletinInfo;
  if (utime !== undefined && now() - utime <= FRESH) return;
  bulletinInfo.utime = now();
  CommonMsgProxy.sendBulletinInfo();
}

/** The words of the server to all players. */
export class BulletinFrame extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare descScroller: Scroller;

  constructor() {
    super('BulletinFrame');
  }

  override initEvent(): void {
    this.listen(GEvent.BULLETIN_INFO, this.__bulletinHandler);
  }

  override initData(): void {
    App.common.bulletinInfo.f = false;
    askBulletin();
    this.__bulletinHandler();
  }

  override dispose(): void {
    if (!this.destory) this.descScroller.stopAnimation();
    super.dispose();
  }

  private __bulletinHandler(): void {
    const { t, c } = App.common.bulletinInfo;
    this.titleLab.text = t;
    this.descLab.text = c;
  }
}
