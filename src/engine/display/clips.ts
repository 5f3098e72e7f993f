import {
  type Container,
  ExtensionType,
  extensions,
  GlRenderTargetAdaptor,
  type InstructionSet,
  type Renderer,
  type RenderTarget,
  StencilMask,
  type WebGLRenderer,
} from 'pixi.js';

/** Pixels of the graphics card, counted from the lower edge of what is drawn on. */
interface Box {
  left: number;
  bottom: number;
  right: number;
  top: number;
}

interface ClipInstruction {
  readonly renderPipeId: string;
  readonly canBundle: false;
  /** Nothing, where a clip ends. */
  readonly shape: Container | null;
}

/** The clips that hold, outermost first, for each thing that is drawn on. */
const holding = new WeakMap<RenderTarget, Box[]>();

/**
 * A rectangle outside of which nothing is drawn. The graphics card minds it by itself, where PixiJS would draw the mask
 * first and wipe it away afterwards. It knows upright rectangles only, so of a turned one it keeps the box around it.
 */
export class Clip extends StencilMask {
  override pipe = 'clip';
}

class ClipPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'clip' } as const;

  constructor(private readonly renderer: WebGLRenderer) {}

  push({ mask }: Clip, _clipped: Container, instructions: InstructionSet): void {
    this.add(mask, instructions);
  }

  pop(_clip: Clip, _clipped: Container, instructions: InstructionSet): void {
    this.add(null, instructions);
  }

  execute({ shape }: ClipInstruction): void {
    const { renderTarget } = this.renderer.renderTarget;
    const boxes = holding.get(renderTarget) ?? [];
    holding.set(renderTarget, boxes);
    if (shape) boxes.push(this.boxOf(shape, boxes.at(-1)));
    else boxes.pop();
    clipTo(this.renderer.gl, boxes.at(-1));
  }

  destroy(): void {}

  private add(shape: Container | null, instructions: InstructionSet): void {
    this.renderer.renderPipes.batch.break(instructions);
    const instruction: ClipInstruction = { renderPipeId: 'clip', canBundle: false, shape };
    instructions.add(instruction);
  }

  /** Where the shape, a square of one pixel before it was stretched, lies within an outer clip. */
  private boxOf(shape: Container, outer?: Box): Box {
    const { renderTarget: system, globalUniforms } = this.renderer;
    const { projectionMatrix, worldTransformMatrix: world } = globalUniforms.globalUniformData;
    const { viewport, renderTarget } = system;
    const bottom = renderTarget.isRoot ? renderTarget.pixelHeight - viewport.height - viewport.y : viewport.y;
    const place = shape.groupTransform;
    const [xs, ys]: number[][] = [[], []];
    for (const corner of [
      { x: 0, y: 0 },
      { x: 1, y: 1 },
      { x: 0, y: 1 },
      { x: 1, y: 0 },
    ]) {
      const { x, y } = projectionMatrix.apply(world.apply(place.apply(corner)));
      xs.push(viewport.x + Math.round(((x + 1) / 2) * viewport.width));
      ys.push(bottom + Math.round(((y + 1) / 2) * viewport.height));
    }
    return {
      left: Math.max(Math.min(...xs), outer?.left ?? 0),
      bottom: Math.max(Math.min(...ys), outer?.bottom ?? 0),
      right: Math.min(Math.max(...xs), outer?.right ?? Number.POSITIVE_INFINITY),
      top: Math.min(Math.max(...ys), outer?.top ?? Number.POSITIVE_INFINITY),
    };
  }
}

/** Elsewhere the mask is drawn after all. */
class DrawnClipPipe {
  static extension = { type: [ExtensionType.WebGPUPipes, ExtensionType.CanvasPipes], name: 'clip' } as const;

  constructor(private readonly renderer: Renderer) {}

  push(...clip: [Clip, Container, InstructionSet]): void {
    this.renderer.renderPipes.stencilMask.push(...clip);
  }

  pop(...clip: [Clip, Container, InstructionSet]): void {
    this.renderer.renderPipes.stencilMask.pop(...clip);
  }

  destroy(): void {}
}

function clipTo(gl: WebGL2RenderingContext, box?: Box): void {
  if (!box) {
    gl.disable(gl.SCISSOR_TEST);
    return;
  }
  const { left, bottom, right, top } = box;
  gl.enable(gl.SCISSOR_TEST);
  gl.scissor(left, bottom, Math.max(0, right - left), Math.max(0, top - bottom));
}

// What is drawn on in between, for a filter, has clips of its own. Clearing begins anew.
const { startRenderPass } = GlRenderTargetAdaptor.prototype;
GlRenderTargetAdaptor.prototype.startRenderPass = function startClipped(target, clear, ...rest) {
  const { gl } = Reflect.get(this, '_renderer') as WebGLRenderer;
  if (clear ?? true) holding.delete(target);
  clipTo(gl, holding.get(target)?.at(-1));
  startRenderPass.call(this, target, clear, ...rest);
};

extensions.add(ClipPipe, DrawnClipPipe);
