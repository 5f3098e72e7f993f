/*
 * Draws an SVG path string with an optional fill and an optional line. Every setter stores its
 * value and redraws from scratch at once, so the fields can be set in any order. Colours may be
 * roles, which are resolved anew when the object enters the stage.
 */
import { DisplayObject, picture, type Size } from '../display/index.ts';
import { colorAt, isRole } from '../display/palettes.ts';
import { Graphics, GraphicsPath } from '../display/pixi.ts';

/** A drawn line or form of a fixed size, for what a `Rectangle` can't be: edges, roads, small signs. */
export class Path extends DisplayObject {
  declare node: Graphics;
  #d = '';
  #color: number | undefined;
  #fillAlpha = 1;
  #lineColor: number | undefined;
  #lineWidth = 2;
  #lineAlpha = 1;

  constructor() {
    super(new Graphics());
    this.touchEnabled = false;
  }

  /** As an SVG path has it: "M0 0 L10 5 Q…". */
  get d(): string {
    return this.#d;
  }

  /**
   * While this is empty, the other setters only clear the node; setting it last therefore builds
   * the path just once.
   */
  set d(d: string) {
    this.#d = d;
    this.#draw();
  }

  get color(): number | undefined {
    return this.#color;
  }

  set color(color: number | undefined) {
    this.#color = color;
    this.#draw();
  }

  get fillAlpha(): number {
    return this.#fillAlpha;
  }

  set fillAlpha(alpha: number) {
    this.#fillAlpha = alpha;
    this.#draw();
  }

  get lineColor(): number | undefined {
    return this.#lineColor;
  }

  set lineColor(color: number | undefined) {
    this.#lineColor = color;
    this.#draw();
  }

  get lineWidth(): number {
    return this.#lineWidth;
  }

  set lineWidth(width: number) {
    this.#lineWidth = width;
    this.#draw();
  }

  get lineAlpha(): number {
    return this.#lineAlpha;
  }

  set lineAlpha(alpha: number) {
    this.#lineAlpha = alpha;
    this.#draw();
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    // `colorAt` looks a role up through this object, so a drawing made before it was on the stage
    // may have the wrong colour. Fixed colours need no second drawing.
    if (isRole(this.#color) || isRole(this.#lineColor)) this.#draw();
  }

  /** It reaches wherever its points are, and asks for no room. */
  protected override measure(): Size {
    return { width: 0, height: 0 };
  }

  #draw(): void {
    const { node } = this;
    node.clear();
    // Set ahead of the early return, because emptying the path changes the picture too.
    picture.changed = true;
    if (!this.#d) return;
    node.path(new GraphicsPath(this.#d));
    // Compared with undefined, as 0 is a colour too: black.
    if (this.#color !== undefined) node.fill({ color: colorAt(this, this.#color), alpha: this.#fillAlpha });
    if (this.#lineColor === undefined) return;
    const [color, width, alpha] = [colorAt(this, this.#lineColor), this.#lineWidth, this.#lineAlpha];
    node.stroke({ color, width, alpha, join: 'round', cap: 'round' });
  }
}
