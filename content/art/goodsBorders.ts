/*
 * Draws the moving borders of goods cells as strips of frames. A name must be known both to the
 * widget's table, which gives quality and place, and to the looks here; then halo, glints and
 * sparks are painted in that order into each frame. All three take a time from 0 up to 1 and end
 * where they began, so the strip can loop without a jump. Glints and sparks share one function
 * that turns a part of the way around into a point.
 */
import { EffectData } from '#core/tables/EffectData';
import { CELL_SIZE, qualityBorders } from '#widgets/goods/qualityBorders';
import {
  apart,
  box,
  type Canvas,
  chance,
  clear,
  disc,
  lighter,
  type Pen,
  picture,
  qualityColour,
  shape,
} from './canvas.ts';
import { CELL, CELL_RADIUS } from './goodsFrames.ts';

/** Pixels of the picture for one of the cell. */
const DENSITY = CELL / CELL_SIZE;

/** Small things that leave the border, each at its own time. `age` goes from 0 to 1. */
type Spark = (pen: Pen, size: number, colour: string, age: number) => void;

interface Border {
  /** Lights that run along it, as many on each side as on the others. */
  glints: 4 | 8;
  /**
   * Stands in for the quality's own colour.
   */
  colour?: string;
  /**
   * Only the halo takes the hues; glints and sparks keep the plain colour.
   */
  rainbow?: boolean;
  spark?: Spark;
  /**
   * Left out it counts as 0, and then `spark` is never called.
   */
  sparks?: number;
}

const ember: Spark = (pen, size, colour, age) =>
  disc(pen, 0, 0, size * 0.5 * (1 - age), lighter(colour, 0.5));

/**
 * Grows from nothing to its full size at half its age and shrinks again. The inner corners lie
 * close to the middle, which makes the four points thin.
 */
const star: Spark = (pen, size, colour, age) => {
  const r = size * Math.sin(age * Math.PI);
  const n = r * 0.22;
  shape(pen, [0, -r, n, -n, r, 0, n, n, 0, r, -n, n, -r, 0, -n, -n]);
  pen.fillStyle = lighter(colour, 0.75);
  pen.fill();
};

/**
 * Turns by 3 radians in its life. The pen may stay turned, because the caller draws each spark in
 * a state of its own.
 */
const petal: Spark = (pen, size, colour, age) => {
  pen.rotate(age * 3);
  pen.beginPath();
  pen.ellipse(0, 0, size * 0.9, size * 0.5, 0, 0, Math.PI * 2);
  pen.fillStyle = lighter(colour, 0.35);
  pen.fill();
};

/**
 * Takes no age: it keeps its size and only fades, through the alpha that the caller sets.
 */
const heart: Spark = (pen, size, colour) => {
  const r = size * 0.9;
  pen.beginPath();
  pen.moveTo(0, r);
  pen.bezierCurveTo(-r * 1.7, -r * 0.2, -r * 0.8, -r * 1.3, 0, -r * 0.4);
  pen.bezierCurveTo(r * 0.8, -r * 1.3, r * 1.7, -r * 0.2, 0, r);
  pen.fillStyle = lighter(colour, 0.25);
  pen.fill();
};

const LOOKS: Readonly<Record<string, Border>> = {
  [EffectData.EQUIP_ORANGE]: { glints: 4 },
  [EffectData.EQUIP_RED]: { glints: 4, spark: ember, sparks: 10 },
  [EffectData.EQUIP_FULL_COLOR]: { glints: 4, rainbow: true, spark: star, sparks: 6 },
  [EffectData.EQUIP_PINK]: { glints: 4, spark: petal, sparks: 8 },
  [EffectData.EQUIP_MARRY]: { glints: 4, colour: '#ff8ac0', spark: heart, sparks: 7 },
  [EffectData.DEVI_FRAME]: { glints: 8 },
  [EffectData.GOLD_FRAME]: { glints: 8 },
  [EffectData.GOD_FRAME]: { glints: 8, spark: star, sparks: 8 },
  [EffectData.EQUIP_PURPLE]: { glints: 4, colour: '#c48cff', spark: star, sparks: 5 },
};

/** The point on the middle of the cell's border after a part of the way around. */
function onBorder(part: number): [x: number, y: number] {
  // Half of the cell's line of 4. With it the side is 120, the radius 14 and the straight piece
  // 92.
  const inset = 2;
  const [side, radius] = [CELL - 2 * inset, CELL_RADIUS - inset];
  const straight = side - 2 * radius;
  const arc = (Math.PI / 2) * radius;
  // The double remainder also brings negative parts into range, which tails need behind the
  // starting point: -0.1 becomes 0.9, and 3.6 sides means the fourth one.
  const way = (((part % 1) + 1) % 1) * 4;
  const along = (way % 1) * (straight + arc);
  // Stays 0 on the straight piece and then grows to a right angle over the corner's arc of about
  // 22.
  const angle = Math.max(0, along - straight) / radius;
  // On the upper side, seen from the middle; the others are turned.
  const x = -straight / 2 + Math.min(along, straight) + Math.sin(angle) * radius;
  const y = -side / 2 + (1 - Math.cos(angle)) * radius;
  // A quarter turn clockwise for each full side. The start of the second side, (-46, -60) from the
  // middle, lands at (122, 16), just below the upper right corner.
  const turn = (Math.floor(way) * Math.PI) / 2;
  return [
    CELL / 2 + x * Math.cos(turn) - y * Math.sin(turn),
    CELL / 2 + x * Math.sin(turn) + y * Math.cos(turn),
  ];
}

/**
 * Steps in the tail of a glint. At 0.0052 of the way for each, it covers about 0.11 of the border.
 */
const TAIL = 22;

function drawGlints(pen: Pen, colour: string, count: number, time: number): void {
  for (let glint = 0; glint < count; glint++) {
    // From the tail's end to the head, so that the brightest disc lies on top.
    for (let i = TAIL; i >= 0; i--) {
      const strength = (1 - i / TAIL) ** 2;
      // In one loop a light only gets to where the next one started, a quarter of the way with 4
      // lights. That is enough for the loop to close.
      const [x, y] = onBorder((glint + time) / count - i * 0.0052);
      disc(pen, x, y, 1 + 3 * strength, clear(lighter(colour, 0.3 + 0.7 * strength), 0.15 + 0.8 * strength));
    }
  }
}

/** Light around the cell that swells and fades once in a loop. */
function drawHalo(pen: Pen, { rainbow }: Border, colour: string, time: number): void {
  const breath = 0.5 + 0.5 * Math.cos(time * Math.PI * 2);
  apart(pen, () => {
    box(pen, 1, 1, CELL - 2, CELL - 2, CELL_RADIUS - 1);
    pen.lineWidth = 3;
    pen.globalAlpha = rainbow ? 0.9 : 0.35 + 0.3 * breath;
    pen.shadowColor = colour;
    pen.shadowBlur = 8 + 6 * breath;
    pen.strokeStyle = colour;
    if (rainbow) {
      // The 13 stops run from hue 0 to 360, which are the same red, so the circle has no seam.
      const hues = pen.createConicGradient(time * Math.PI * 2, CELL / 2, CELL / 2);
      for (let i = 0; i <= 12; i++) hues.addColorStop(i / 12, `hsl(${i * 30} 90% 68%)`);
      pen.strokeStyle = hues;
    }
    pen.stroke();
  });
}

function drawSparks(
  pen: Pen,
  { spark, sparks = 0 }: Border,
  colour: string,
  reach: number,
  time: number,
): void {
  // Made anew for each frame. A spark keeps its place and size through the loop only while the
  // colour alone settles the rolls and their order stays the same.
  const roll = chance(colour);
  for (let i = 0; i < sparks; i++) {
    // With a roll of 0.7 a spark is at age 0.2 when the time is 0.5: it has already begun its next
    // life.
    const age = (time + roll()) % 1;
    const [x, y] = onBorder((i + roll() * 0.7) / sparks);
    const size = 4 + roll() * 3;
    apart(pen, () => {
      pen.translate(x, y - age * reach);
      // Nothing is seen at either end of a life, which hides the jump from the top back to the
      // border.
      pen.globalAlpha = Math.sin(age * Math.PI);
      spark?.(pen, size, colour, age);
    });
  }
}

/** The frames of a quality's border side by side; nothing for any other name. */
export function goodsBorderStrip(name: string, frames: number): Canvas | undefined {
  const [quality, place] = Object.entries(qualityBorders).find(([, border]) => border?.effect === name) ?? [];
  const look = LOOKS[name];
  if (!place || !look) return undefined;
  const colour = look.colour ?? qualityColour(Number(quality));
  // Places are offsets from the cell, so their negatives are margins: an x of -4 at a density of 2
  // gives 8 pixels.
  const [left, top] = [-place.x * DENSITY, -place.y * DENSITY];
  // The right and lower margins are as wide as the left one; only the upper one, into which sparks
  // rise, has its own size.
  const [width, height] = [CELL + 2 * left, CELL + top + left];
  return picture(width * frames, height, (pen) => {
    for (let frame = 0; frame < frames; frame++) {
      const time = frame / frames;
      apart(pen, () => {
        pen.translate(frame * width, 0);
        // Without the clip, blur and sparks would spill into the neighbouring frames.
        pen.beginPath();
        pen.rect(0, 0, width, height);
        pen.clip();
        pen.translate(left, top);
        drawHalo(pen, look, colour, time);
        drawGlints(pen, colour, look.glints, time);
        drawSparks(pen, look, colour, top, time);
      });
    }
  });
}
