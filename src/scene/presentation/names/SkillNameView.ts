import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Bitmap, Container, type Texture } from '#engine';
import { frameScript } from '../../frameScript.ts';

const pop = frameScript<SkillNameView>([
  [
    1,
    5,
    (view) => {
      view.alpha += 0.14;
      view.size += 0.3;
    },
  ],
  [
    6,
    7,
    (view) => {
      view.y += 5;
      view.size -= 0.65;
    },
  ],
  [8, 50, (view) => (view.y -= 2)],
  [
    51,
    70,
    (view) => {
      view.y -= 1;
      view.alpha -= 0.05;
    },
  ],
  [71, 71, (view) => GObj.disposeObject(view)],
]);

/** The name of a skill, which pops over its caster. */
export class SkillNameView extends Container {
  protected nameBmp: Bitmap | null = null;
  private _enterFrame = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  get size(): number {
    return this.scaleX;
  }

  set size(scale: number) {
    this.scaleX = this.scaleY = scale;
  }

  setName(picture: Texture): void {
    this.nameBmp ??= this.addChild(new Bitmap());
    this.nameBmp.texture = picture;
    this.nameBmp.x = -picture.width / 2;
  }

  /** Without a picture there is nothing to show. */
  start(x: number, y: number): void {
    if (!this.nameBmp?.texture) return;
    this._enterFrame = 0;
    this.x = x;
    this.y = y;
    this.alpha = 0.3;
    this.size = 1;
    App.avatarLayer.registerEffect(this);
  }

  update(): void {
    pop(this, ++this._enterFrame);
  }

  recycle(): void {
    if (this.nameBmp) this.nameBmp.texture = null;
    this.removeFromParent();
    App.avatarLayer.unregisterEffect(this);
  }

  override dispose(): void {
    this.recycle();
  }
}
