import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Container, type DisplayObject, type Rect } from '#engine';
import type { RoleView } from './avatar/RoleView.ts';

/** What moves by itself: `update` runs 60 times a second while it is registered. */
export interface Moving extends DisplayObject {
  update(): void;
}

/** Names come and go so many frames apart, and need so much room. */
const NAMES_EVERY = 15;
const NAME_HEIGHT = 18;
/** Around the feet of somebody. */
const FIGURE = { half: 45, height: 100 };

/**
 * Everybody and everything on the map, in map pixels. From below: effects on the ground, the avatars (who stands
 * further down hides those behind), effects over them, and the numbers of the damage.
 */
export class AvatarLayer extends Container {
  private readonly ground = this.addChild(new Container());
  private readonly avatars = this.addChild(new Container());
  private readonly air = this.addChild(new Container());
  private readonly numbers = this.addChild(new Container());
  private readonly moving = new Set<Moving>();
  private frames = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    for (const layer of [this.avatars, this.air, this.numbers]) layer.drawApart();
  }

  register(view: DisplayObject): void {
    this.avatars.addChild(view);
  }

  unregister(view: DisplayObject): void {
    this.avatars.removeChild(view);
  }

  registerEffect(view: Moving, below = false): void {
    this.addEffect(view, below);
    this.moving.add(view);
  }

  unregisterEffect(view: Moving): void {
    this.moving.delete(view);
    this.ground.removeChild(view);
    this.air.removeChild(view);
  }

  /** Shows what does not move by itself, until it leaves its parent. */
  addEffect(view: DisplayObject, below = false): void {
    (below ? this.ground : this.air).addChild(view);
  }

  registerDamage(view: Moving): void {
    this.numbers.addChild(view);
    this.moving.add(view);
  }

  unregisterDamage(view: Moving): void {
    this.moving.delete(view);
    this.numbers.removeChild(view);
  }

  show(): void {
    this.visible = true;
  }

  hide(): void {
    this.visible = false;
  }

  /** Whether anybody would be covered by something there, on the stage. */
  isAnybodyIn({ x: left, y: top, right, bottom }: Rect): boolean {
    return this.avatars.children.some((view) => {
      const { x, y } = view.localToGlobal(0, 0);
      const isBeside = x < left - FIGURE.half || x > right + FIGURE.half;
      return !isBeside && y > top && y < bottom + FIGURE.height;
    });
  }

  /** Runs on every frame of the scene. */
  update(): void {
    for (let count = App.enterFrame.steps; count > 0; count--) {
      for (const view of this.moving) view.update();
    }
    this.sort();
    if (this.frames++ % NAMES_EVERY === 0) this.thinNames();
  }

  /** The map is left: nothing that belongs to it stays. The avatars end with their handlers. */
  clear(): void {
    for (const view of [...this.moving]) GObj.disposeObject(view);
    this.moving.clear();
    for (const layer of [this.ground, this.avatars, this.air, this.numbers]) layer.removeChildren();
  }

  /** From one frame to the next hardly anybody changes places, so each one is only compared with its neighbour. */
  private sort(): void {
    const { children } = this.avatars;
    for (let i = 1; i < children.length; i++) {
      const view = children[i];
      let place = i;
      while (place > 0 && children[place - 1].y > view.y) place--;
      if (place < i) this.avatars.setChildIndex(view, place);
    }
  }

  /** Of names that would lie on top of each other only that of whoever stands in front is to be read, or the own one. */
  private thinNames(): void {
    const labels = this.avatars.children.flatMap((view) => (view as Partial<RoleView>).nameLabel ?? []);
    const read: { x: number; top: number; bottom: number; half: number }[] = [];
    for (const label of labels.reverse().sort((a, b) => Number(b.isOwn) - Number(a.isOwn))) {
      const { x = 0, y = 0 } = label.parent ?? {};
      const line = y + label.y;
      const name = {
        x,
        top: line - label.nameRise,
        bottom: line + NAME_HEIGHT,
        half: label.nameWidth / 2,
      };
      label.isNamed = !read.some(
        (other) =>
          other.top < name.bottom &&
          name.top < other.bottom &&
          Math.abs(other.x - name.x) < other.half + name.half,
      );
      if (label.isNamed) read.push(name);
    }
  }
}
