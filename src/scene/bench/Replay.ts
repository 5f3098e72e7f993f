import {
  autoDetectRenderer,
  Container,
  type Matrix,
  type Renderer,
  Sprite,
  Texture,
} from '#engine/display/pixi';

/** Anything with a picture. */
interface Shown extends Container {
  texture: Texture;
}

/** What changes for one sprite from one frame to the next. */
interface Change {
  sprite: Sprite;
  texture: Texture;
  transform: Matrix;
  alpha: number;
  visible: boolean;
}

const ALL_VISIBLE = 7;

/**
 * Watches what a picture of PixiJS shows, frame by frame, and plays it again with sprites that are written directly:
 * each one only when it has changed, and without anybody who thinks about it.
 */
export class Replay {
  private readonly root = new Container();
  private readonly sprites = new Map<Container, Sprite>();
  private readonly last = new Map<Container, string>();
  private readonly frames: Change[][] = [];
  private next = 0;

  private constructor(private readonly renderer: Renderer) {}

  static async create(width: number, height: number): Promise<Replay> {
    const canvas = document.createElement('canvas');
    return new Replay(
      await autoDetectRenderer({ canvas, preference: 'webgl', width, height, antialias: true }),
    );
  }

  /** Notes what is to be seen below a node that has just been drawn. */
  record(picture: Container): void {
    const seen = new Set<Container>();
    const changes: Change[] = [];
    const visit = (node: Container) => {
      if (!node.visible) return;
      if ('texture' in node) {
        seen.add(node);
        this.note(node as Shown, changes);
      }
      for (const child of node.children) visit(child as Container);
    };
    visit(picture);
    for (const [node, sprite] of this.sprites) {
      if (seen.has(node) || !this.last.has(node)) continue;
      this.last.delete(node);
      changes.push({
        sprite,
        texture: sprite.texture,
        transform: node.localTransform,
        alpha: 0,
        visible: false,
      });
    }
    this.frames.push(changes);
  }

  /** Draws the next frame; after the last one it begins again. */
  play(): void {
    for (const { sprite, texture, transform, alpha, visible } of this.frames[this.next]) {
      sprite.visible = visible;
      if (!visible) continue;
      sprite.texture = texture;
      sprite.position.set(transform.tx, transform.ty);
      sprite.scale.set(transform.a, transform.d);
      sprite.alpha = alpha;
    }
    this.next = (this.next + 1) % this.frames.length;
    this.renderer.render(this.root);
  }

  dispose(): void {
    this.renderer.destroy(true);
  }

  /** How many sprites there are, and how many of them change in a frame. */
  get size(): { sprites: number; changes: number } {
    const changes = this.frames.reduce((sum, frame) => sum + frame.length, 0);
    return { sprites: this.sprites.size, changes: changes / this.frames.length };
  }

  private note(node: Shown, changes: Change[]): void {
    const { relativeGroupTransform: place, groupAlpha: alpha } = node;
    // The pictures of texts are drawn anew now and then, and the old ones freed.
    const texture = node instanceof Sprite ? node.texture : Texture.WHITE;
    const visible = node.globalDisplayStatus === ALL_VISIBLE;
    const state = [texture.uid, place.a, place.d, place.tx, place.ty, alpha, visible].join();
    if (this.last.get(node) === state) return;
    this.last.set(node, state);
    let sprite = this.sprites.get(node);
    if (!sprite) {
      sprite = this.root.addChild(new Sprite());
      sprite.blendMode = node.blendMode;
      this.sprites.set(node, sprite);
    }
    changes.push({ sprite, texture, transform: place.clone(), alpha, visible });
  }
}
