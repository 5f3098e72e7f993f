import { picture } from '../display/picture.ts';
import {
  BatchableSprite,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Renderer,
  type RenderPipe,
} from '../display/pixi.ts';
import { Papers } from './Papers.ts';
import { TextNode } from './TextNode.ts';

/** Tells the renderer how to show text nodes. They share batches with all other pictures. */
export class TextPipe implements RenderPipe<TextNode> {
  static readonly extension = {
    type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes, ExtensionType.CanvasPipes],
    name: 'textNode',
  } as const;

  private readonly papers: Papers;
  private pixelRatio = 0;

  constructor(private readonly renderer: Renderer) {
    this.papers = new Papers(renderer, TextNode.redrawAll);
    renderer.runners.prerender.add(this);
    renderer.runners.contextChange.add(this);
  }

  /** What was drawn went with the old context. */
  contextChange(): void {
    TextNode.redrawAll();
  }

  /** Letters stay sharp when the page gets another size. */
  prerender(): void {
    if (picture.pixelRatio === this.pixelRatio) return;
    this.pixelRatio = picture.pixelRatio;
    TextNode.redrawAll();
  }

  /** A changed text stays in its place in the batch; only one that goes to another page asks for a new batch. */
  validateRenderable(node: TextNode): boolean {
    if (node.globalDisplayStatus < 7) return false;
    node.prepare(this.papers, this.pixelRatio);
    return this.spriteOf(node).texture.source !== node.texture.source;
  }

  addRenderable(node: TextNode, instructions: InstructionSet): void {
    node.prepare(this.papers, this.pixelRatio);
    const sprite = this.spriteOf(node);
    sprite.texture = node.texture;
    if (node.isDrawn) this.renderer.renderPipes.batch.addToBatch(sprite, instructions);
  }

  updateRenderable(node: TextNode): void {
    if (!node.isDrawn) return;
    const sprite = this.spriteOf(node);
    sprite.texture = node.texture;
    sprite._batcher.updateElement(sprite);
  }

  destroy(): void {
    this.renderer.runners.prerender.remove(this);
    this.renderer.runners.contextChange.remove(this);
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
