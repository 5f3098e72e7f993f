import { picture } from '../display/picture.ts';
import {
  BatchableSprite,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Renderer,
  type RenderPipe,
} from '../display/pixi.ts';
import { TextNode } from './TextNode.ts';

/** Tells the renderer how to show text nodes. They share batches with all other pictures. */
export class TextPipe implements RenderPipe<TextNode> {
  static readonly extension = {
    type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes, ExtensionType.CanvasPipes],
    name: 'textNode',
  } as const;

  private pixelRatio = 0;

  constructor(private readonly renderer: Renderer) {
    renderer.runners.prerender.add(this);
  }

  /** Letters stay sharp when the page gets another size. */
  prerender(): void {
    if (picture.pixelRatio === this.pixelRatio) return;
    this.pixelRatio = picture.pixelRatio;
    for (const node of TextNode.drawn) node.redraw();
  }

  /** A changed text stays in its place in the batch; only one that got or lost its texture asks for a new batch. */
  validateRenderable(node: TextNode): boolean {
    if (node.globalDisplayStatus < 7) return false;
    node.prepare(this.pixelRatio);
    return this.spriteOf(node).texture !== node.texture;
  }

  addRenderable(node: TextNode, instructions: InstructionSet): void {
    node.prepare(this.pixelRatio);
    const sprite = this.spriteOf(node);
    sprite.texture = node.texture;
    this.renderer.renderPipes.batch.addToBatch(sprite, instructions);
  }

  updateRenderable(node: TextNode): void {
    const sprite = this.spriteOf(node);
    sprite._batcher.updateElement(sprite);
  }

  destroy(): void {
    this.renderer.runners.prerender.remove(this);
  }

  private spriteOf(node: TextNode): BatchableSprite {
    const known = node._gpuData[this.renderer.uid];
    if (known) return known;
    const sprite = new BatchableSprite();
    node._gpuData[this.renderer.uid] = sprite;
    sprite.renderable = node;
    sprite.transform = node.groupTransform;
    sprite.texture = node.texture;
    sprite.bounds = node.quad;
    sprite.roundPixels = 1;
    return sprite;
  }
}

extensions.add(TextPipe);
