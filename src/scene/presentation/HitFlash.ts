import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Bitmap, Container } from '#engine';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import { FigureView } from '#widgets/figure/FigureView';
import type { AvatarView } from '../AvatarView.ts';

/** Frames at full strength, and until it is over. */
const BRIGHT = 4;
const END = 9;

/**
 * Whoever is hit lights up: the picture of the body lies over itself once more, and light adds to light. All flashes
 * lie in one layer, so that a crowd of them costs hardly more than one.
 */
export class HitFlash extends Container {
  /** Those who are lit up at present. */
  private static readonly running = new WeakMap<FigureView, HitFlash>();
  private readonly picture = this.addChild(new Bitmap());
  private victim: FigureView | null = null;
  private _enterFrame = 0;

  /** Who is hit again stays bright, but doesn't get brighter. */
  static do(view: AvatarView): void {
    if (!App.scene.watched || !(view instanceof FigureView) || !view.visible) return;
    const running = HitFlash.running.get(view);
    if (running) running._enterFrame = 0;
    else GObj.create(HitFlash).start(view);
  }

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.picture.blendMode = 'add';
  }

  update(): void {
    const { picture, victim } = this;
    const body = victim?.getPart();
    if (!victim?.parent || !body || ++this._enterFrame >= END) {
      GObj.disposeObject(this);
      return;
    }
    picture.texture = body.texture;
    picture.x = body.x;
    picture.y = body.y;
    this.x = victim.x;
    this.y = victim.y;
    this.scaleX = victim.scaleX * AvatarHelp.direction2mirror(victim.direction8);
    this.scaleY = victim.scaleY;
    this.alpha = victim.alpha * Math.min(1, (END - this._enterFrame) / (END - BRIGHT));
  }

  recycle(): void {
    App.avatarLayer.unregisterEffect(this);
    this.removeFromParent();
    this.picture.texture = null;
    if (this.victim) HitFlash.running.delete(this.victim);
    this.victim = null;
  }

  private start(victim: FigureView): void {
    HitFlash.running.set(victim, this);
    this.victim = victim;
    this._enterFrame = 0;
    App.avatarLayer.registerEffect(this);
    this.update();
  }
}
