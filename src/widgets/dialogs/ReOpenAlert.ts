/*
 * Keeps one shared notice that lies on the notice layer with a background behind it. `show` stores
 * the text first, because the label can be filled only once the skin is there.
 */
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { ClockManager } from '#core/time/ClockManager';
import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** One text over everything. The game takes no touches until it is hidden. @protocol */
export class ReOpenAlert extends BaseUI {
  declare contextLab: Label;
  text = '';

  static get instance(): ReOpenAlert {
    return instanceOf(ReOpenAlert);
  }

  static hide(ms: number): void {
    const notice = ReOpenAlert.instance;
    ClockManager.setTimeout(notice.removeFromParent, notice, ms);
  }

  constructor() {
    super('ReOpenAlert');
    this.horizontalCenter = this.verticalCenter = 0;
    this.touchEnabled = this.touchChildren = false;
  }

  override initData(): void {
    this.contextLab.text = this.text;
  }

  show(text: string): void {
    this.text = text;
    // Before the skin is ready, the text just waits in the field for `initData`.
    if (this.initFinish) this.initData();
    // A second call while it is shown changes the text and doesn't add it to the layer again.
    if (!this.parent)
      LayerManager.instance.addToLayer(this, LayerManager.NOTICE, LayerManager.BLCAK_BLOCKGOUND);
  }

  /** With the game's end. */
  end(): void {
    this.dispose();
  }
}
