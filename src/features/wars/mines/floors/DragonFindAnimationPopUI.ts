/*
 * Moves an image round a circle frame by frame, then tweens it away, closes the popup and sends a
 * mine operator request. draw registers circle as the frame handler, circle hands over to flyOff
 * once the angle passes LAST, and the end of the tween does the rest. Closing earlier breaks this
 * chain, and then no request goes out.
 */
import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { type Image, Tween } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { MineOp } from '../protocol.ts';

/** The middle of the circle on which the glass goes, in the popup. */
const CIRCLE = { x: 160, y: 300, radius: 100 } as const;
const [STEP, LAST] = [5, 600];
const AWAY = { x: 260, y: 600, scaleX: 0.5, scaleY: 0.5 } as const;
const FLIGHT = 800;

/** A magnifying glass goes over the mines; then the server looks for one. */
export class DragonFindAnimationPopUI extends PopUI {
  declare glassImg: Image;
  private degree = 0;
  private isFlying = false;

  protected override draw(degree = 0): void {
    this.degree = degree;
    this.glassImg.visible = false;
    App.enterFrame.registeEnterFrame2(this.circle, this);
  }

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.NONE_BLOCKGOUND);
  }

  /** Counter-clockwise. A slow machine goes several steps at once. */
  private circle(): void {
    if (this.isFlying) return;
    const { x, y, radius } = CIRCLE;
    const angle = (this.degree * Math.PI) / 180;
    // Screen y grows downwards, so the sine is subtracted: 0 degrees gives (260, 300) and 90
    // degrees gives (160, 200), the top.
    Object.assign(this.glassImg, {
      x: x + radius * Math.cos(angle),
      y: y - radius * Math.sin(angle),
      visible: true,
    });
    // From 0 with one step a frame, the 121st call draws 600 degrees, raises the value to 605 and
    // so ends the round.
    this.degree += STEP * Math.max(App.enterFrame.steps, 1);
    if (this.degree > LAST) this.flyOff();
  }

  private flyOff(): void {
    this.isFlying = true;
    App.enterFrame.unRegisteEnterFrame2(this.circle, this);
    Tween.get(this.glassImg)
      .to(AWAY, FLIGHT)
      .call(() => {
        // This must be read before dispose, which sets autoDragon back to false; read later, it
        // would give FIND every time.
        const { autoDragon } = App.dragon;
        this.dispose();
        DragonMsgProxy.sendKuangOperator(autoDragon ? MineOp.SEIZE : MineOp.FIND);
      });
  }

  override dispose(): void {
    if (this.destory) return;
    App.enterFrame.unRegisteEnterFrame2(this.circle, this);
    // Without its tween the callback does not run, so a popup closed in mid-flight sends nothing.
    if (this.glassImg) Tween.removeTweens(this.glassImg);
    App.dragon.autoDragon = false;
    super.dispose();
  }
}
