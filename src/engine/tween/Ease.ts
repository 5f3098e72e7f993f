/** Maps the share of time that has passed (0 to 1) to the share of the way that is done. */
export type EaseFunction = (t: number) => number;

const power =
  (exponent: number): EaseFunction =>
  (t) =>
    t ** exponent;

const sine: EaseFunction = (t) => 1 - Math.cos((t * Math.PI) / 2);

/** Draws back by a tenth of the way before it sets off. */
const back: EaseFunction = (t) => t * t * (2.70158 * t - 1.70158);

const elastic: EaseFunction = (t) =>
  t === 0 || t === 1 ? t : -(2 ** (10 * (t - 1))) * Math.sin(((t - 1.075) * 2 * Math.PI) / 0.3);

/** Four arcs, each a quarter as high as the one before: when it ends, its middle, and how low it hangs. */
const ARCS = [
  { end: 1 / 2.75, middle: 0, low: 0 },
  { end: 2 / 2.75, middle: 1.5 / 2.75, low: 0.75 },
  { end: 2.5 / 2.75, middle: 2.25 / 2.75, low: 0.9375 },
  { end: Infinity, middle: 2.625 / 2.75, low: 0.984375 },
];

function bounceOut(t: number): number {
  const { middle, low } = ARCS.find(({ end }) => t < end)!;
  return 7.5625 * (t - middle) ** 2 + low;
}

const out =
  (ease: EaseFunction): EaseFunction =>
  (t) =>
    1 - ease(1 - t);

const inOut =
  (ease: EaseFunction): EaseFunction =>
  (t) =>
    t < 0.5 ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;

export const Ease = {
  linear: ((t) => t) as EaseFunction,
  quadIn: power(2),
  quadOut: out(power(2)),
  quadInOut: inOut(power(2)),
  cubicIn: power(3),
  cubicOut: out(power(3)),
  cubicInOut: inOut(power(3)),
  sineIn: sine,
  sineOut: out(sine),
  sineInOut: inOut(sine),
  backIn: back,
  backOut: out(back),
  backInOut: inOut(back),
  elasticIn: elastic,
  elasticOut: out(elastic),
  elasticInOut: inOut(elastic),
  bounceOut,
};
