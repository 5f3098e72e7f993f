import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { type Button, Events, type Label, page } from '#engine';
import { openSdk } from '#platform/game/openSdk';
import { PopUI } from '#widgets/base/PopUI';

/** A minor's playing time is over. The only way on leads out of the game, until the next day brings new time. */
export class TimeLimitPopui extends PopUI {
  declare contextLab: Label;
  declare leaveBtn: Button;

  static get isShow(): boolean {
    return App.timeLimit.isShow;
  }

  override initEvent(): void {
    this.leaveBtn.addEventListener(Events.TOUCH_TAP, this.leave, this);
    this.listen(GEvent.INDULGE_UPDATE, () => {
      if (!App.indulge.isTimeOver) this.dispose();
    });
  }

  protected override draw(text: string): void {
    this.setContent(text);
  }

  setContent(text: string): void {
    this.contextLab.text = text;
  }

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.NOTICE, LayerManager.BLCAK_BLOCKGOUND);
  }

  private leave(): void {
    App.socket.leave();
    openSdk().logOut();
    page.reload();
  }
}
