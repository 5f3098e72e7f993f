import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { GConfig } from '#core/tables/GConfig';
import {
  Bitmap,
  Container,
  type DisplayObject,
  Events,
  type Stage,
  type Texture,
  type TouchEvent,
} from '#engine';

/** A joystick that comes up where the player begins to drag, and points where the finger is. */
export class GamepadManager extends Container {
  /** Off: no drag brings it up. One that is under way goes on. */
  enabled = true;
  /** Where the finger went down, and where it is now. */
  private cx = 0;
  private cy = 0;
  private tx = 0;
  private ty = 0;
  /** The finger that leads it. */
  private finger = -1;
  private isStarted = false;
  private home: Stage | null = null;
  private knob!: Bitmap;
  private radius = 0;

  static get instance(): GamepadManager {
    return instanceOf(GamepadManager);
  }

  /** Where the finger leads, as an angle of the screen; nothing while the joystick is away. */
  get heading(): number | null {
    return this.isStarted ? Math.atan2(this.ty - this.cy, this.tx - this.cx) : null;
  }

  /** Listens to the first stage that it is given. */
  init(stage?: Stage, knob?: Texture, base?: Texture): void {
    if (this.home || !stage || !knob || !base) return;
    this.home = stage;
    this.touchEnabled = this.touchChildren = false;
    this.radius = knob.width / 2;
    const ground = this.addChild(new Bitmap(base));
    ground.x = -base.width / 2;
    ground.y = -base.height / 2;
    this.knob = this.addChild(new Bitmap(knob));
    this.knob.x = this.knob.y = -this.radius;
    stage.addEventListener(Events.TOUCH_BEGIN, this.__beginHandler, this);
    stage.addEventListener(Events.TOUCH_MOVE, this.__moveHandler, this);
    stage.addEventListener(Events.TOUCH_END, this.__endHandler, this);
    stage.addEventListener(Events.TOUCH_CANCEL, this.__endHandler, this);
  }

  private __beginHandler({ target, stageX, stageY, touchId }: TouchEvent): void {
    if (this.isStarted || !this.enabled || isOnPanel(target)) return;
    this.finger = touchId;
    this.cx = stageX;
    this.cy = stageY;
  }

  private __moveHandler({ stageX, stageY, touchId }: TouchEvent): void {
    if (touchId !== this.finger) return;
    this.tx = stageX;
    this.ty = stageY;
    const way = Math.max(Math.abs(stageX - this.cx), Math.abs(stageY - this.cy));
    if (!this.isStarted && this.enabled && way >= GConfig.GAMEPAD_START_DIS) this.start();
  }

  private __endHandler({ touchId }: TouchEvent): void {
    if (touchId !== this.finger) return;
    this.finger = -1;
    if (!this.isStarted) return;
    this.isStarted = false;
    App.enterFrame.unRegisteEnterFrame2(this.point, this);
    this.removeFromParent();
  }

  private start(): void {
    this.isStarted = true;
    this.x = this.cx;
    this.y = this.cy;
    this.home?.addChild(this);
    App.enterFrame.registeEnterFrame2(this.point, this);
  }

  /** The knob's middle lies on a circle around the base's, however far the finger has gone. */
  private point(): void {
    const angle = this.heading ?? 0;
    this.knob.x = this.radius * (Math.cos(angle) - 1);
    this.knob.y = this.radius * (Math.sin(angle) - 1);
  }
}

/** What is dragged on a bar or in a frame means that, and around an open frame there is no map to walk on. */
function isOnPanel(target: DisplayObject): boolean {
  if (App.ui.existUI) return true;
  const { uiLayer, toolsLayer, topLayer, stageTopLayer } = LayerManager.instance;
  return [uiLayer, toolsLayer, topLayer, stageTopLayer].some((layer) => layer.contains(target));
}
