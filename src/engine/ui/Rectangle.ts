import { type GradientWay, gradientFill } from '../display/gradients.ts';
import { DisplayObject, picture, type Size } from '../display/index.ts';
import { Graphics } from '../display/pixi.ts';

/** What a rectangle looks like. Colours that are left out are not drawn. */
export interface RectangleLook {
  color: number | undefined;
  /** Together with `color` a gradient. */
  colorTo: number | undefined;
  gradient: GradientWay;
  fillAlpha: number;
  lineColor: number | undefined;
  lineWidth: number;
  lineAlpha: number;
  radius: number;
  /** Which corners the radius rounds. */
  round: 'all' | 'top' | 'bottom' | 'left' | 'right';
}

const lookNames: readonly (keyof RectangleLook)[] = [
  'color',
  'colorTo',
  'gradient',
  'fillAlpha',
  'lineColor',
  'lineWidth',
  'lineAlpha',
  'radius',
  'round',
];

/** Whether each corner is rounded: upper left, upper right, lower right, lower left. */
const CORNERS = {
  all: [1, 1, 1, 1],
  top: [1, 1, 0, 0],
  bottom: [0, 0, 1, 1],
  left: [1, 0, 0, 1],
  right: [0, 1, 1, 0],
};

/** A plain drawn box, from which skins compose panels, buttons, cells and lines. It has no size of its own. */
export class Rectangle extends DisplayObject implements RectangleLook {
  static {
    for (const name of lookNames) {
      Object.defineProperty(Rectangle.prototype, name, {
        get(this: Rectangle) {
          return this.#look[name];
        },
        set(this: Rectangle, value: never) {
          if (value === this.#look[name]) return;
          this.#look[name] = value;
          this.#draw();
        },
      });
    }
  }

  declare color: number | undefined;
  declare colorTo: number | undefined;
  declare gradient: GradientWay;
  declare fillAlpha: number;
  declare lineColor: number | undefined;
  declare lineWidth: number;
  declare lineAlpha: number;
  declare radius: number;
  declare round: RectangleLook['round'];

  declare node: Graphics;
  readonly #look: RectangleLook = {
    color: undefined,
    colorTo: undefined,
    gradient: 'down',
    fillAlpha: 1,
    lineColor: undefined,
    lineWidth: 1,
    lineAlpha: 1,
    radius: 0,
    round: 'all',
  };

  constructor() {
    super(new Graphics());
    // Boxes are many and small. Drawn one by one, each would cost more than its few corners.
    this.node.context.batchMode = 'batch';
  }

  protected override measure(): Size {
    return { width: 0, height: 0 };
  }

  protected override sizeGiven(): void {
    this.#draw();
  }

  #draw(): void {
    const { width, height, node } = this;
    node.clear();
    picture.changed = true;
    if (width <= 0 || height <= 0) return;
    const { color, colorTo, gradient, fillAlpha, lineColor, lineWidth, lineAlpha } = this.#look;
    if (color !== undefined) {
      this.#outline(width, height);
      const fill = colorTo === undefined ? { color } : gradientFill(gradient, color, colorTo);
      node.fill({ ...fill, alpha: fillAlpha });
    }
    if (lineColor !== undefined && lineWidth > 0) {
      this.#outline(width, height);
      // The line lies inside, so that it covers the edge of the fill.
      node.stroke({ color: lineColor, width: lineWidth, alpha: lineAlpha, alignment: 1 });
    }
  }

  #outline(width: number, height: number): void {
    const { radius, round } = this.#look;
    const most = Math.min(radius, width / 2, height / 2);
    if (round === 'all' || !most) {
      this.node.roundRect(0, 0, width, height, most);
      return;
    }
    const [upperLeft, upperRight, lowerRight, lowerLeft] = CORNERS[round];
    this.node.roundShape(
      [
        { x: 0, y: 0, radius: most * upperLeft },
        { x: width, y: 0, radius: most * upperRight },
        { x: width, y: height, radius: most * lowerRight },
        { x: 0, y: height, radius: most * lowerLeft },
      ],
      most,
    );
  }
}
