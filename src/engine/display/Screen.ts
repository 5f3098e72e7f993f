import { page } from '../host/page.ts';
import type { DisplayObject } from './DisplayObject.ts';
import { Glance } from './Glance.ts';
import { Point } from './Point.ts';
import { picture } from './picture.ts';
import {
  autoDetectRenderer,
  CanvasFilterSystem,
  extensions,
  FilterPipe,
  FilterSystem,
  Matrix,
  Container as PixiContainer,
  Texture as PixiTexture,
  type Renderer,
  RenderTexture,
  Sprite,
  WebGLRenderer,
} from './pixi.ts';
import { SharedPage } from './SharedPage.ts';
import type { Stage, StageOptions } from './Stage.ts';
import { Texture } from './Texture.ts';

/**
 * `fixedHeight`: the content's height always fills the page. `noScale`: pixels of the stage are pixels of the page, as long
 * as that has room for the content.
 */
export type ScaleMode = 'fixedHeight' | 'noScale';
/** `portrait`: a page that lies on its side shows the stage turned. */
export type Orientation = 'auto' | 'portrait';

/** More would cost a phone time for detail that nobody sees. */
const MAX_PIXEL_RATIO = 2;
/** A page that lacks so little of the content's height still has room for it. */
const NARROW_MARGIN = 12;
/** Of a mouse wheel that counts in lines. */
const LINE_HEIGHT = 40;

extensions.add(FilterSystem, CanvasFilterSystem, FilterPipe);

/** The stage in a page: its canvas, its size, its pictures, and the fingers on it. */
export class Screen {
  /** Pixels of the page for one of the stage. */
  scale = 1;
  private mode: ScaleMode;
  private turn: Orientation;
  private turned = false;
  private pageDensity = 0;
  private readonly root = new PixiContainer();
  private readonly closing = new AbortController();

  private constructor(
    private readonly stage: Stage,
    private readonly renderer: Renderer,
    readonly canvas: HTMLCanvasElement,
    options: StageOptions,
  ) {
    this.mode = options.scaleMode ?? 'fixedHeight';
    this.turn = options.orientation ?? 'auto';
    this.root.addChild(stage.node);
    picture.sharesTextures = renderer instanceof WebGLRenderer && SharedPage.suits(renderer);
    Object.assign(canvas.style, { position: 'absolute', touchAction: 'none' });
    this.fit();
    this.listen();
  }

  static async open(stage: Stage, options: StageOptions): Promise<Screen> {
    const canvas = options.canvas ?? document.body.appendChild(document.createElement('canvas'));
    const renderer = await autoDetectRenderer({
      canvas,
      preference: 'webgl',
      autoDensity: true,
      antialias: true,
      // Until something is drawn, the page's own picture shows.
      backgroundAlpha: 0,
      // PixiJS would also fetch its own touches, forms and reading aids; nobody here asks for them.
      manageImports: false,
      powerPreference: 'high-performance',
    });
    return new Screen(stage, renderer, canvas, options);
  }

  get scaleMode(): ScaleMode {
    return this.mode;
  }

  set scaleMode(mode: ScaleMode) {
    this.mode = mode;
    this.fit();
  }

  get orientation(): Orientation {
    return this.turn;
  }

  set orientation(orientation: Orientation) {
    this.turn = orientation;
    this.fit();
  }

  /** A point of the stage in the page. */
  toPage(x: number, y: number, out = new Point()): Point {
    const box = this.canvas.getBoundingClientRect();
    return this.turned
      ? out.setTo(box.right - y * this.scale, box.top + x * this.scale)
      : out.setTo(box.left + x * this.scale, box.top + y * this.scale);
  }

  draw(): void {
    // A window that moves to another screen keeps its size, and yet has other pixels there.
    if (window.devicePixelRatio !== this.pageDensity) this.fit();
    if (picture.cropped.size) refreshCropped(this.root);
    picture.cropped.clear();
    SharedPage.sendNews();
    const restore = Glance.apply();
    this.renderer.render(this.root);
    restore();
  }

  snapshot(object: DisplayObject): Texture {
    const { node } = object;
    const { x, y, width, height } = object.getBoundsIn(object);
    const target = RenderTexture.create({
      width: Math.max(1, width),
      height: Math.max(1, height),
      resolution: picture.pixelRatio,
      antialias: true,
    });
    // The object's own place and scale stay out of the picture; what stretches it to its size does not.
    node.updateLocalTransform();
    const transform = new Matrix(node.scale.x / object.scaleX, 0, 0, node.scale.y / object.scaleY, -x, -y);
    transform.append(node.localTransform.clone().invert());
    // For a moment the node lives elsewhere: PixiJS would otherwise go on treating it as a root.
    const home = node.parent;
    const place = home?.getChildIndex(node) ?? 0;
    const container = new PixiContainer();
    container.addChild(node);
    this.renderer.render({ container, target, transform, clearColor: [0, 0, 0, 0] });
    if (home) home.addChildAt(node, place);
    else node.removeFromParent();
    container.destroy();
    picture.changed = true;
    return new Texture(target, true);
  }

  close(): void {
    this.closing.abort();
    this.renderer.destroy({ removeView: true });
  }

  /** Fits the stage to the page, within its padding. */
  fit(): void {
    const { innerWidth, innerHeight } = window;
    const { paddingLeft, paddingRight, paddingTop, paddingBottom } = getComputedStyle(document.body);
    const pageWidth = innerWidth - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight);
    const pageHeight = innerHeight - Number.parseFloat(paddingTop) - Number.parseFloat(paddingBottom);
    // The keyboard may leave so little of the page that it is wider than high, and nobody has turned the phone. Once it is
    // gone, the page is fitted anew.
    if (!page.isWriting) this.turned = this.turn === 'portrait' && innerWidth > innerHeight;
    const width = this.turned ? pageHeight : pageWidth;
    const height = this.turned ? pageWidth : pageHeight;
    const { contentWidth, contentHeight } = this.stage;
    // A page narrower than the content would cut it off: then the width fills the page, and the stage is higher.
    const hasRoom = width >= contentWidth && height >= contentHeight - NARROW_MARGIN;
    this.scale =
      this.mode === 'noScale' && hasRoom ? 1 : Math.min(height / contentHeight, width / contentWidth);
    this.pageDensity = window.devicePixelRatio;
    const density = Math.min(this.pageDensity || 1, MAX_PIXEL_RATIO);
    this.renderer.resize(width, height, density);
    Object.assign(this.canvas.style, {
      left: paddingLeft,
      top: paddingTop,
      transformOrigin: '0 0',
      transform: this.turned ? `translateX(${pageWidth}px) rotate(90deg)` : '',
    });
    this.root.scale.set(this.scale);
    picture.pixelRatio = this.scale * density;
    picture.changed = true;
    this.stage.resize(Math.round(width / this.scale), Math.round(height / this.scale));
  }

  private listen(): void {
    const { canvas, stage } = this;
    const { signal } = this.closing;
    window.addEventListener('resize', () => this.fit(), { signal });
    canvas.addEventListener('webglcontextrestored', () => this.drawAfresh(), { signal });
    canvas.addEventListener('contextmenu', (event) => event.preventDefault(), { signal });
    canvas.addEventListener('pointerleave', () => stage.stopHover(), { signal });
    document.addEventListener(
      'visibilitychange',
      () => (document.hidden ? stage.onPause() : stage.onResume()),
      { signal },
    );
    const hear = (type: string, kind: 'begin' | 'move' | 'end' | 'cancel') =>
      canvas.addEventListener(
        type as 'pointerdown',
        (event) => {
          if (kind === 'begin') {
            if (event.button !== 0) return;
            // Moves and the end come even when the finger has left the canvas.
            canvas.setPointerCapture(event.pointerId);
          }
          const { x, y } = this.toStage(event.clientX, event.clientY);
          stage.touch(kind, x, y, event.pointerId);
        },
        { signal },
      );
    canvas.addEventListener('wheel', (event) => this.hearWheel(event), { signal, passive: false });
    hear('pointerdown', 'begin');
    hear('pointermove', 'move');
    hear('pointerup', 'end');
    hear('pointercancel', 'cancel');
  }

  /** The graphics card lost everything, and has it back by now. */
  private drawAfresh(): void {
    // PixiJS forgets only the first 16 of the textures that it had bound.
    this.renderer.resetState();
    picture.changed = true;
  }

  private hearWheel(event: WheelEvent): void {
    event.preventDefault();
    // Some mice count in lines or pages.
    const pixels = [1, LINE_HEIGHT, window.innerHeight][event.deltaMode] / this.scale;
    const { x, y } = this.toStage(event.clientX, event.clientY);
    this.stage.wheel(x, y, { x: event.deltaX * pixels, y: event.deltaY * pixels });
  }

  private toStage(pageX: number, pageY: number): Point {
    const box = this.canvas.getBoundingClientRect();
    return this.turned
      ? new Point((pageY - box.top) / this.scale, (box.right - pageX) / this.scale)
      : new Point((pageX - box.left) / this.scale, (pageY - box.top) / this.scale);
  }
}

/** PixiJS keeps the corners of a picture until the node itself changes. */
function refreshCropped(node: PixiContainer): void {
  if (node instanceof Sprite && picture.cropped.has(node.texture)) {
    const { texture } = node;
    node.texture = PixiTexture.EMPTY;
    node.texture = texture;
  }
  for (const child of node.children) refreshCropped(child);
}
