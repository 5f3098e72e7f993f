/*
 * Shows the bulletin kept in App.common.bulletinInfo, which askBulletin also reads and stamps.
 * Opening the frame asks for a newer one where needed, and BULLETIN_INFO draws the text again.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { Label, Scroller } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { askBulletin } from './askBulletin.ts';

/** The words of the server to all players. */
export class BulletinFrame extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare descScroller: Scroller;

  override initEvent(): void {
    this.listen(GEvent.BULLETIN_INFO, this.__bulletinHandler);
  }

  override initData(): void {
    App.common.bulletinInfo.f = false;
    askBulletin();
    // Draws what is at hand at once, because askBulletin sends nothing while the bulletin is
    // fresh.
    this.__bulletinHandler();
  }

  override dispose(): void {
    // A repeated dispose must not reach for the scroller again.
    if (!this.destory) this.descScroller.stopAnimation();
    super.dispose();
  }

  private __bulletinHandler(): void {
    const { t, c } = App.common.bulletinInfo;
    this.titleLab.text = t;
    this.descLab.text = c;
  }
}
