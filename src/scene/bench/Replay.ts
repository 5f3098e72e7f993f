import { autoDetectRenderer, Container, type Renderer, Sprite, Texture } from '#engine/display/pixi';

/** All that is written to a node while it moves. */
interface Look {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
  pivotX: number;
  pivotY: number;
  rotation: number;
  alpha: number;
  visible: boolean;
  texture: Texture | null;
}

type Snapshot = Map<Container, { look: Look; children: readonly Container[] }>;
/** A child leaves its parent (no index), or comes to a place in it. */
type Move = readonly [parent: Container, child: Container, index: number | undefined];
type Change = readonly [node: Container, look: Look];

const lookOf = (node: Container): Look => ({
  x: node.position.x,
  y: node.position.y,
  scaleX: node.scale.x,
  scaleY: node.scale.y,
  pivotX: node.pivot.x,
  pivotY: node.pivot.y,
  rotation: node.rotation,
  alpha: node.alpha,
  visible: node.visible,
  texture: node instanceof Sprite ? node.texture : null,
});

const isSame = (a: Look, b: Look) => (Object.keys(a) as (keyof Look)[]).every((name) => a[name] === b[name]);

/**
 * Watches a picture of PixiJS frame by frame, and plays it again with nodes of its own: the same tree, in which each
 * node is written only when it changes, and nobody thinks about it.
 */
export class Replay {
  private readonly twins = new Map<Container, Container>();
  private readonly snapshots: Snapshot[] = [];
  private readonly frames: { moves: Move[]; changes: Change[] }[] = [];
  private readonly root: Container;
  private next = 0;

  private constructor(
    private readonly picture: Container,
    private readonly renderer: Renderer,
  ) {
    this.root = this.twinOf(picture);
  }

  static async create(picture: Container, width: number, height: number): Promise<Replay> {
    const canvas = document.createElement('canvas');
    const options = { canvas, preference: 'webgl', width, height, antialias: true } as const;
    return new Replay(picture, await autoDetectRenderer(options));
  }

  /** Notes what the picture is like now. */
  record(): void {
    const snapshot: Snapshot = new Map();
    const visit = (node: Container) => {
      const children = [...node.children] as Container[];
      snapshot.set(node, { look: lookOf(node), children });
      for (const child of children) visit(child);
    };
    visit(this.picture);
    this.snapshots.push(snapshot);
  }

  /** Gets ready to play what was recorded, round and round. */
  finish(): void {
    const { snapshots } = this;
    this.apply(this.difference(new Map(), snapshots[0]));
    for (const [i, snapshot] of snapshots.entries())
      this.frames.push(this.difference(snapshot, snapshots[(i + 1) % snapshots.length]));
    snapshots.length = 0;
    // What is drawn for the first time goes to the graphics card; that belongs to nobody's frame.
    for (let i = 0; i < this.frames.length; i++) this.play();
  }

  /** Draws the next frame. */
  play(): void {
    this.apply(this.frames[this.next]);
    this.next = (this.next + 1) % this.frames.length;
    this.renderer.render(this.root);
  }

  dispose(): void {
    this.renderer.destroy(true);
  }

  private apply({ moves, changes }: { moves: Move[]; changes: Change[] }): void {
    for (const [parent, child, index] of moves) {
      if (index === undefined) parent.removeChild(child);
      else parent.addChildAt(child, index);
    }
    for (const [node, look] of changes) {
      node.position.set(look.x, look.y);
      node.scale.set(look.scaleX, look.scaleY);
      node.pivot.set(look.pivotX, look.pivotY);
      node.rotation = look.rotation;
      node.alpha = look.alpha;
      node.visible = look.visible;
      if (look.texture) (node as Sprite).texture = look.texture;
    }
  }

  private difference(from: Snapshot, to: Snapshot): { moves: Move[]; changes: Change[] } {
    const moves: Move[] = [];
    const changes: Change[] = [];
    for (const [node, { children }] of from) {
      const left = new Set(to.get(node)?.children);
      for (const child of children)
        if (!left.has(child)) moves.push([this.twinOf(node), this.twinOf(child), undefined]);
    }
    for (const [node, { look, children }] of to) {
      const before = from.get(node);
      const order = (before?.children ?? []).filter((child) => children.includes(child));
      for (const [index, child] of children.entries()) {
        if (order[index] === child) continue;
        const old = order.indexOf(child);
        if (old >= 0) order.splice(old, 1);
        order.splice(index, 0, child);
        moves.push([this.twinOf(node), this.twinOf(child), index]);
      }
      if (!before || !isSame(before.look, look)) changes.push([this.twinOf(node), look]);
    }
    return { moves, changes };
  }

  private twinOf(node: Container): Container {
    let twin = this.twins.get(node);
    if (!twin) {
      // A text is drawn once, and then it is a picture of its own, too.
      if (node instanceof Sprite) twin = new Sprite();
      else twin = 'texture' in node ? new Sprite(ownPicture()) : new Container();
      twin.blendMode = node.blendMode;
      this.twins.set(node, twin);
    }
    return twin;
  }
}

function ownPicture(): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 32;
  return Texture.from(canvas, true);
}
