import { darker, type Pen, shape } from './canvas.ts';

/**
 * Figures stand in a small space of their own: `side` to their left hand, `ahead` of their chest and `up` from the
 * ground. A view turns them and says where on the picture a point lies, and how near it is.
 */
export type Spot = readonly [side: number, ahead: number, up: number];
export interface Seen {
  x: number;
  y: number;
  near: number;
}

/** How much nearer things slide down the picture: the ground is seen from above. */
const SLOPE = 0.34;

export class View {
  private readonly cos: number;
  private readonly sin: number;
  private readonly layers: { near: number; draw: () => void }[] = [];

  /** 0 looks at us, 90 to the right, 180 away. */
  constructor(
    readonly pen: Pen,
    readonly turn: number,
  ) {
    this.cos = Math.cos((turn * Math.PI) / 180);
    this.sin = Math.sin((turn * Math.PI) / 180);
  }

  /** How much of the front we see: 1 all of it, -1 only the back. */
  get front(): number {
    return this.cos;
  }

  /** How much the figure shows its right side: 1 in full profile. */
  get profile(): number {
    return this.sin;
  }

  see([side, ahead, up]: Spot): Seen {
    const near = ahead * this.cos - side * this.sin;
    return { x: side * this.cos + ahead * this.sin, y: near * SLOPE - up, near };
  }

  /** Half the width on the picture of something round that is `wide` and `deep`. */
  spread(wide: number, deep: number): number {
    return Math.hypot(wide * this.cos, deep * this.sin);
  }

  /** Draws later, behind all that is nearer. */
  at(near: number, draw: () => void): void {
    this.layers.push({ near, draw });
  }

  finish(): void {
    for (const { draw } of this.layers.sort((a, b) => a.near - b.near)) draw();
    this.layers.length = 0;
  }
}

/** A fine outline around the path that the pen holds, in a darker tone of its colour. */
export function ink(pen: Pen, colour: string, width = 1.1): void {
  pen.lineJoin = 'round';
  pen.strokeStyle = darker(colour, 0.5);
  pen.lineWidth = width;
  pen.stroke();
}

/** Fills the path that the pen holds, and outlines it. */
export function paint(pen: Pen, fill: string, outline = darker(fill, 0.45), width = 1.1): void {
  pen.fillStyle = fill;
  pen.fill();
  pen.lineJoin = 'round';
  pen.strokeStyle = outline;
  pen.lineWidth = width;
  pen.stroke();
}

/** The path around two discs. */
export function capsule(
  pen: Pen,
  from: { x: number; y: number },
  to: { x: number; y: number },
  start: number,
  end: number,
): void {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(dx, dy);
  pen.beginPath();
  if (length <= Math.abs(start - end)) {
    const [{ x, y }, radius] = start > end ? [from, start] : [to, end];
    pen.arc(x, y, radius, 0, Math.PI * 2);
    return;
  }
  const angle = Math.atan2(dy, dx);
  const slant = Math.acos((start - end) / length);
  pen.arc(from.x, from.y, start, angle + slant, angle - slant);
  pen.arc(to.x, to.y, end, angle - slant, angle + slant);
  pen.closePath();
}

/** Fills several paths as one body: only its outer edge has a line. */
export function melt(
  pen: Pen,
  fill: Pen['fillStyle'],
  outline: string,
  paths: readonly (() => void)[],
  width = 1.2,
): void {
  pen.strokeStyle = outline;
  pen.lineWidth = width * 2;
  pen.lineJoin = 'round';
  for (const path of paths) {
    path();
    pen.stroke();
  }
  pen.fillStyle = fill;
  for (const path of paths) {
    path();
    pen.fill();
  }
}

/** A limb: a bar between two points that changes its width. */
export function limb(
  pen: Pen,
  from: Seen,
  to: Seen,
  startWidth: number,
  endWidth: number,
  fill: string,
  outline = darker(fill, 0.45),
): void {
  const angle = Math.atan2(to.y - from.y, to.x - from.x) + Math.PI / 2;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const [a, b] = [startWidth / 2, endWidth / 2];
  const points = [
    from.x + cos * a,
    from.y + sin * a,
    to.x + cos * b,
    to.y + sin * b,
    to.x - cos * b,
    to.y - sin * b,
    from.x - cos * a,
    from.y - sin * a,
  ];
  shape(pen, points);
  paint(pen, fill, outline);
  pen.beginPath();
  pen.arc(to.x, to.y, b, 0, Math.PI * 2);
  pen.fillStyle = fill;
  pen.fill();
}

export function shadow(pen: Pen, width: number, strength = 0.3): void {
  pen.beginPath();
  pen.ellipse(0, 0, width, width * 0.32, 0, 0, Math.PI * 2);
  pen.fillStyle = `rgba(10, 16, 24, ${strength})`;
  pen.fill();
}
