/** Degrees turned so far, and the degrees of the next step from there on. */
const speedConf: readonly (readonly [angle: number, speed: number])[] = [
  [2160, 60],
  [2340, 50],
  [2520, 40],
  [2520, 40],
  [2700, 35],
  [2772, 30],
  [2844, 25],
  [2880, 24],
  [2952, 22],
  [3060, 20],
  [3132, 15],
  [3168, 14],
  [3204, 13],
  [3240, 10],
  [3276, 8],
  [3312, 7],
  [3348, 6],
  [3384, 5],
  [3420, 4.7],
  [3438, 4.5],
  [3456, 4],
  [3466.8, 3.7],
  [3474, 3.5],
  [3488.4, 3.3],
  [3492, 3.1],
  [3502.8, 2.9],
  [3510, 2.7],
  [3524.4, 2.5],
  [3535.2, 2],
  [3538.8, 2.5],
  [3546, 2.3],
  [3549.6, 2],
  [3553.2, 1.8],
  [3556.8, 1.6],
  [3560.4, 1.4],
  [3567.6, 1.2],
  [3571.2, 1],
  [3574.8, 0.8],
  [3578.4, 0.6],
  [3582, 0.5],
  [3585.6, 0.4],
  [3589.2, 0.3],
  [3592.8, 0.2],
  [3596.4, 0.1],
];

/** An angle that ends a step of the table still has that step's speed. */
export function getSpeed(angle: number): number {
  const next = speedConf.findIndex(([end]) => angle <= end);
  if (next < 0) return speedConf[speedConf.length - 1][1];
  return speedConf[Math.max(next - 1, 0)][1];
}

const FRAME = 1000 / 60;

/** Frames of the usual length in a time; at least the one that is being drawn. */
export function framesIn(milliseconds: number): number {
  return Math.max(Math.round(milliseconds / FRAME), 1);
}
