/**
 * Paints a sleeping panda from ellipses, arcs and two letters. `EmptyNote` calls it and reserves
 * the room that `SLEEPER` states, so a larger drawing needs larger numbers there too.
 */
const FUR = '#ece6d6';
const SHADE = '#cfc8b8';
const DARK = '#2b3038';
const LINE = '#141a21';

/** How much room the panda takes, the letters of its sleep included. */
export const SLEEPER = { width: 150, height: 92 } as const;

type Spot = readonly [x: number, y: number, wide: number, high: number, turn?: number];

/** A panda that sleeps where nothing is to be done. Its paws rest on the line `bottom`, its middle on `x`. */
export function paintSleeper(context: CanvasRenderingContext2D, x: number, bottom: number): void {
  // `up` counts upwards from the line of the paws, hence the minus: canvas y grows downwards.
  const blot = (colour: string, [left, up, wide, high, turn = 0]: Spot, outlined = true) => {
    context.beginPath();
    context.ellipse(left, -up, wide, high, turn, 0, Math.PI * 2);
    context.fillStyle = colour;
    context.fill();
    if (outlined) context.stroke();
  };
  // With y downwards, the arc from 0.15π to 0.85π runs through the bottom, so it hangs like a
  // smile.
  const curve = (left: number, up: number, size: number) => {
    context.beginPath();
    context.arc(left, -up, size, Math.PI * 0.15, Math.PI * 0.85);
    context.stroke();
  };
  context.save();
  context.translate(x, bottom);
  Object.assign(context, { lineWidth: 2.4, strokeStyle: LINE, lineCap: 'round', lineJoin: 'round' });
  // Painted from back to front: the ears come before the head, which covers their lower part.
  blot('rgba(0, 0, 0, 0.28)', [0, 1, 68, 6], false);
  blot(FUR, [20, 28, 44, 27]);
  blot(SHADE, [26, 14, 34, 11], false);
  blot(DARK, [56, 11, 15, 10, -0.2]);
  for (const ear of [-52, -16]) blot(DARK, [ear, 54, 9.5, 9.5]);
  blot(FUR, [-34, 32, 32, 27]);
  for (const [eye, turn] of [
    [-46, 0.5],
    [-22, -0.5],
  ])
    blot(DARK, [eye, 32, 9, 7, turn], false);
  blot(DARK, [-34, 23, 4.2, 3], false);
  curve(-34, 21, 5);
  blot(DARK, [-12, 9, 18, 9, 0.08]);
  // The closed eyes are light because they lie on dark patches. The stroke colour changes only
  // now, as the outlines before needed `LINE`.
  context.strokeStyle = FUR;
  context.lineWidth = 1.8;
  for (const eye of [-46, -22]) curve(eye, 34, 4.5);
  context.strokeStyle = SHADE;
  for (const [left, up, size] of [
    [8, 64, 7],
    [24, 74, 10],
  ]) {
    context.beginPath();
    context.moveTo(left, -up - size);
    context.lineTo(left + size, -up - size);
    context.lineTo(left, -up);
    context.lineTo(left + size, -up);
    context.stroke();
  }
  context.restore();
}
