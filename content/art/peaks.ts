import { apart, chance, clear, disc, downwards, mix, outwards, type Pen, picture } from './canvas.ts';

// The pictures of the log-in: peaks above a sea of clouds, in washes like those of ink painting.

/** The colours of an hour. */
export interface Hour {
  /** From the top down to the horizon. */
  sky: readonly string[];
  /** The clouds below, from the light of the horizon to the shade of the valleys. */
  sea: readonly string[];
  mist: string;
  /** Of the mountains, the last and the first. */
  far: string;
  near: string;
}

export const DAWN: Hour = {
  sky: ['#23506f', '#4a88a4', '#9ccbd0', '#f2e2c0', '#fbd7a4'],
  sea: ['#fbd7a4', '#f6ead6', '#c4dbd8', '#6f9fa6', '#2f5f6c'],
  mist: '#fbeeda',
  far: '#c9d6cf',
  near: '#1f4a55',
};
export const MORNING: Hour = {
  sky: ['#2c6d8f', '#5fa9c4', '#a9d9dc', '#e3efdc', '#f7eccb'],
  sea: ['#f7eccb', '#eaf3e6', '#b9dcd8', '#5f9f9f', '#1f5560'],
  mist: '#f6f6e6',
  far: '#c2dcd6',
  near: '#1d5557',
};
export const DUSK: Hour = {
  sky: ['#35355f', '#6d5a8c', '#c48aa5', '#f4bfae', '#fcd9ae'],
  sea: ['#fcd9ae', '#f8dfd6', '#d9b9c9', '#8b76a0', '#3c3a64'],
  mist: '#fde9df',
  far: '#dcc4cd',
  near: '#4a3f6b',
};

export const NIGHT: Hour = {
  sky: ['#0a1526', '#122a45', '#1f4a66', '#3b7488', '#6fa0a8'],
  sea: ['#6fa0a8', '#5d8f9c', '#2f5a70', '#163348', '#0a1726'],
  mist: '#b5d3d6',
  far: '#5d8a98',
  near: '#0f2a3c',
};

export interface Landscape {
  hour: Hour;
  /** Where the clouds begin, as a share of the height. */
  horizon: number;
  /** Place of the sun, in shares of the picture. */
  sun: readonly [x: number, y: number];
  /** Of the mountains. */
  size?: number;
  seed: string;
}

/** Smooth noise from 0 to 1 along a line; `size` is the distance of its hills. */
function noise(roll: () => number, size: number): (x: number) => number {
  const values = Array.from({ length: 400 }, roll);
  return (x) => {
    const at = x / size + 50;
    const [i, part] = [Math.floor(at), at - Math.floor(at)];
    const soft = part * part * (3 - 2 * part);
    return values[i % 400] * (1 - soft) + values[(i + 1) % 400] * soft;
  };
}

/** The outline of a chain of steep peaks, from left to right: how high it stands above its foot at each x. */
export function ridge(seed: string, size: number): (x: number) => number {
  const roll = chance(seed);
  const [large, middle, small, grain] = [1, 0.42, 0.16, 0.05].map((part) => noise(roll, size * part));
  return (x) => {
    const peak = large(x) ** 1.5 * 0.5 + middle(x) ** 2.2 * 0.52;
    return peak + small(x) ** 1.5 * 0.14 + grain(x) * 0.03;
  };
}

interface Layer {
  foot: number;
  height: number;
  size: number;
  colour: string;
  seed: string;
}

/** A chain of mountains that stands in the mist, with the streaks that water has left in the rock. */
function mountains(pen: Pen, width: number, unit: number, mist: string, layer: Layer): void {
  const { height, colour } = layer;
  const outline = ridge(layer.seed, layer.size);
  const top = (x: number) => height * (1 - outline(x));
  // On a canvas of its own the rock bounds the streaks by itself, which is far quicker than a clip.
  const rock = picture(width, height, (own) => {
    own.beginPath();
    own.moveTo(0, height);
    for (let x = 0; x <= width + 2; x += 2) own.lineTo(x, top(x));
    own.lineTo(width + 2, height);
    own.closePath();
    own.fillStyle = downwards(
      own,
      height * 0.15,
      height,
      colour,
      mix(colour, mist, 0.2),
      clear(mix(colour, mist, 0.6), 0.75),
      clear(mist, 0),
    );
    own.fill();
    own.globalCompositeOperation = 'source-atop';
    const roll = chance(`streaks ${layer.seed}`);
    for (let i = 0; i < width / (unit * 2.2); i++) streak(own, roll() * width, unit, layer, top, roll);
  });
  pen.drawImage(rock, 0, layer.foot - height);
}

function streak(
  pen: Pen,
  x: number,
  unit: number,
  { height, colour }: Layer,
  top: (x: number) => number,
  roll: () => number,
): void {
  const start = top(x);
  const length = Math.min(height * (0.12 + roll() * 0.4), (height - start) * 0.8);
  const end = start + length;
  const isLit = top(x + unit * 5) > start;
  const tone = isLit ? clear('#fff0d0', 0.22) : clear(mix(colour, '#0c2833', 0.6), 0.27);
  pen.fillStyle = downwards(pen, start, end, tone, clear(colour, 0));
  pen.beginPath();
  pen.moveTo(x, start);
  pen.quadraticCurveTo(x + unit * (1 + roll() * 4), start + length * 0.4, x + unit * (roll() * 5), end);
  pen.lineTo(x - unit * (1.5 + roll() * 3), end);
  pen.fill();
}

/** A bank of clouds, light above and open below. */
function clouds(
  pen: Pen,
  width: number,
  {
    y,
    size,
    seed,
    mist,
    alpha = 0.75,
  }: { y: number; size: number; seed: string; mist: string; alpha?: number },
): void {
  const roll = chance(`clouds ${seed}`);
  for (let x = -size; x < width + size; x += size * (0.3 + roll() * 0.5)) {
    const radius = size * (0.45 + roll() * 0.75);
    const at = y + (roll() - 0.5) * size * 0.5;
    apart(pen, () => {
      pen.translate(x, at);
      pen.scale(1, 0.34);
      const tone = mix('#fffdf8', mist, roll());
      disc(
        pen,
        0,
        0,
        radius,
        outwards(
          pen,
          0,
          0,
          radius,
          clear(tone, alpha),
          clear(tone, alpha * 0.55),
          clear(tone, alpha * 0.12),
          clear(tone, 0),
        ),
      );
    });
  }
}

function sky(pen: Pen, width: number, height: number, { hour, horizon, sun }: Landscape): void {
  const line = height * horizon;
  pen.fillStyle = downwards(pen, 0, line, ...hour.sky);
  pen.fillRect(0, 0, width, line);
  pen.fillStyle = downwards(pen, line, height, ...hour.sea);
  pen.fillRect(0, line, width, height - line);
  const [x, y] = [sun[0] * width, sun[1] * height];
  const reach = Math.min(width, height);
  const glow = reach * 0.75;
  disc(pen, x, y, glow, outwards(pen, x, y, glow, '#fff3cfcc', '#ffdf9d55', '#ffd08a00'));
  const radius = reach * 0.085;
  disc(pen, x, y, radius, outwards(pen, x, y, radius, '#fffdf2', '#fff6d8', '#ffeab2'));
}

/** Paints the whole picture. What stands in front comes later. */
export function paintPeaks(pen: Pen, width: number, height: number, land: Landscape): void {
  const { hour, horizon, size = 1, seed } = land;
  const { mist } = hour;
  const unit = height / 1100;
  const base = height * horizon;
  sky(pen, width, height, land);
  clouds(pen, width, { y: base * 0.34, size: unit * 90, seed: `${seed} high`, mist, alpha: 0.22 });
  const layers = 6;
  for (let i = 0; i < layers; i++) {
    const near = i / (layers - 1);
    const foot = base + unit * (near * near * 330 + 20);
    mountains(pen, width, unit, mist, {
      foot,
      height: unit * size * (330 - near * 40),
      size: unit * size * (150 + near * 110),
      colour: mix(hour.far, hour.near, near ** 1.25),
      seed: `${seed} ${i}`,
    });
    clouds(pen, width, { y: foot - unit * 8, size: unit * (70 + near * 90), seed: `${seed} ${i}`, mist });
  }
}
