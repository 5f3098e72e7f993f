import { instanceOf } from '#core/services';
import { StageManager } from '#core/time/StageManager';
import { Container, resources, type Texture, Tween } from '#engine';
import { RotateEffect } from './RotateEffect.ts';

/** A wait shorter than this shows nothing, so that quick answers don't flicker. */
const PATIENCE = 200;
const FADE = 150;

/** Lies over everything while the game waits: takes every touch, and soon shows that something is under way. */
export class Loading extends Container {
  private readonly wheel = this.addChild(new RotateEffect());
  private shown = false;

  static get instance(): Loading {
    return instanceOf(Loading);
  }

  constructor() {
    super();
    this.touchChildren = false;
    this.left = this.right = this.top = this.bottom = 0;
  }

  show(): void {
    if (this.shown) return;
    this.shown = true;
    const { stage } = StageManager;
    this.wheel.x = stage.stageWidth / 2;
    this.wheel.y = stage.stageHeight / 2;
    this.wheel.alpha = 0;
    const texture = resources.get<Texture>('game_json.loading_png');
    if (texture) this.wheel.start(texture);
    Tween.get(this.wheel).wait(PATIENCE).to({ alpha: 1 }, FADE);
    stage.addChild(this);
  }

  hide(): void {
    if (!this.shown) return;
    this.shown = false;
    Tween.removeTweens(this.wheel);
    this.wheel.stop();
    this.removeFromParent();
  }

  protected override takesTouchAt(): boolean {
    return true;
  }

  /** With the game's end. */
  end(): void {
    this.hide();
    this.dispose();
  }
}
