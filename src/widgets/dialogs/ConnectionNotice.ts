/*
 * Moves between three states kept in the skin state: none, lost and ended. Losing the connection
 * covers the game and turns a wheel, and getting it back undoes just that. Ended is final, since
 * both other calls return early once it is set.
 */
import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import { type Button, clock, Events, type Group, type Label, page, resources, type Texture } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { RotateEffect } from '#widgets/base/RotateEffect';

/** Covers the game while it has no server: until the connection is back, or for good with a way to start anew. */
export class ConnectionNotice extends BaseUI {
  declare wheelGroup: Group;
  declare contextLab: Label;
  declare reloadBtn: Button;
  private readonly wheel = new RotateEffect();

  constructor() {
    super('ConnectionNotice');
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.wheel.x = this.wheelGroup.width / 2;
    this.wheel.y = this.wheelGroup.height / 2;
    this.wheelGroup.addChild(this.wheel);
  }

  override initEvent(): void {
    this.reloadBtn.addEventListener(Events.TOUCH_TAP, page.reload);
  }

  lost(): void {
    // A loss reported after the end must not replace the final text and its reload button.
    if (this.skinState === 'ended') return;
    this.cover('lost', Language.getString('connection_lost'));
    const texture = resources.get<Texture>('game_json.loading_png');
    // Without the texture the notice still appears, just with no picture started on the wheel.
    if (texture) this.wheel.start(texture);
    // The frames of the game rest meanwhile.
    clock.onFrame(this.wheel.update, this.wheel);
  }

  back(): void {
    if (this.skinState !== 'lost') return;
    // Cleared so that a second call to back() does nothing.
    this.skinState = undefined;
    this.stopWheel();
    this.removeFromParent();
  }

  ended(text: string): void {
    // The end may come while the wheel is still turning from lost().
    this.stopWheel();
    this.cover('ended', text);
  }

  /** With the game's end. */
  end(): void {
    this.stopWheel();
    this.wheel.dispose();
    this.dispose();
  }

  private stopWheel(): void {
    // Takes the same function and receiver as onFrame in lost(), so that this very listener is
    // removed.
    clock.offFrame(this.wheel.update, this.wheel);
    this.wheel.stop();
  }

  private cover(state: 'lost' | 'ended', text: string): void {
    // Called before the state and text are set, since the label comes from the skin.
    this.completeSkin();
    this.skinState = state;
    this.contextLab.text = text;
    LayerManager.instance.addToLayer(this, LayerManager.NOTICE, LayerManager.BLCAK_BLOCKGOUND);
  }
}
