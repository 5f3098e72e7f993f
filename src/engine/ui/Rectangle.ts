import { type GradientWay, gradientFill } from '../display/gradients.ts';
import { DisplayObject, picture, type Size } from '../display/index.ts';
import { colorAt, isRole } from '../display/palettes.ts';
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
  round: keyof typeof CORNERS;
  /** What becomes of the corners and sides; all but 'box' use the radius in their own way. */
  shape: 'box' | 'cut' | 'slant' | 'banner' | 'arch';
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
  'shape',
];

/** How much of the radius each corner has: upper left, upper right, lower right, lower left. */
const CORNERS = {
  all: [1, 1, 1, 1],
  top: [1, 1, 0, 0],
  bottom: [0, 0, 1, 1],
  left: [1, 0, 0, 1],
  right: [0, 1, 1, 0],
  /** Like a leaf, whose ends are its upper left and lower right. */
  leaf: [1, 0.27, 1, 0.27],
};

/** The other shapes as points, x and y in turn, clockwise. */
const OUTLINES = {
  /** Corners cut by the radius. */
  cut: (w: number, h: number, r: number) => [r, 0, w - r, 0, w, r, w, h - r, w - r, h, r, h, 0, h - r, 0, r],
  /** Leaning to the right by the radius. */
  slant: (w: number, h: number, r: number) => [r, 0, w, 0, w - r, h, 0, h],
  /** Its lower edge notched by the radius. */
  banner: (w: number, h: number, r: number) => [0, 0, w, 0, w, h, w / 2, h - r, 0, h],
  /** A niche: its upper end is round as far as the radius reaches down. */
  arch: (w: number, h: number, r: number) => {
    const points = [w, h, 0, h];
    for (let i = 0; i <= ARCH_STEPS; i++) {
      const angle = (Math.PI * i) / ARCH_STEPS;
      points.push((w / 2) * (1 - Math.cos(angle)), r * (1 - Math.sin(angle)));
    }
    return points;
  },
};
const ARCH_STEPS = 24;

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
  declare shape: RectangleLook['shape'];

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
    shape: 'box',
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

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    const { color, colorTo, lineColor } = this.#look;
    if (isRole(color) || isRole(colorTo) || isRole(lineColor)) this.#draw();
  }

  #draw(): void {
    const { width, height, node } = this;
    node.clear();
    picture.changed = true;
    if (width <= 0 || height <= 0) return;
    const { color, colorTo, gradient, fillAlpha, lineColor, lineWidth, lineAlpha } = this.#look;
    if (color !== undefined) {
      this.#outline(width, height);
      const from = colorAt(this, color);
      const fill =
        colorTo === undefined ? { color: from } : gradientFill(gradient, from, colorAt(this, colorTo));
      node.fill({ ...fill, alpha: fillAlpha });
    }
    if (lineColor !== undefined && lineWidth > 0) {
      this.#outline(width, height);
      // The line lies inside, so that it covers the edge of the fill.
      node.stroke({ color: colorAt(this, lineColor), width: lineWidth, alpha: lineAlpha, alignment: 1 });
    }
  }

  #outline(width: number, height: number): void {
    const { radius, round, shape } = this.#look;
    const most = Math.min(radius, width / 2, height / 2);
    if (shape !== 'box') {
      this.node.poly(OUTLINES[shape](width, height, radius));
      return;
    }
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
