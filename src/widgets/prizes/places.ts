// Shapes of prize rings: the middles of their cells, x and y in turn, as `PrizeRing` takes them.

const round = Math.round;
/** Straight lines that stand for an ellipse. */
const FINE = 120;

/** Around an ellipse, clockwise from the top, at equal distances. `inset` is half a cell. */
export function onEllipse(count: number, width: number, height: number, inset = 31): string {
  const at = (turn: number) => [
    width / 2 + (width / 2 - inset) * Math.sin(2 * Math.PI * turn),
    height / 2 - (height / 2 - inset) * Math.cos(2 * Math.PI * turn),
  ];
  const points = Array.from({ length: FINE + 1 }, (_, index) => at(index / FINE));
  return alongLine(count + 1, points.flat())
    .split(',')
    .slice(0, -2)
    .join();
}

/** Along the edge of a rectangle of so many columns and rows, clockwise from its upper left corner. */
export function onFrame(columns: number, rows: number, width: number, height: number, inset = 31): string {
  const x = (column: number) => round(inset + (column * (width - 2 * inset)) / (columns - 1));
  const y = (row: number) => round(inset + (row * (height - 2 * inset)) / (rows - 1));
  const steps = (count: number) => Array.from({ length: count - 1 }, (_, index) => index);
  return [
    ...steps(columns).map((step) => [x(step), y(0)]),
    ...steps(rows).map((step) => [x(columns - 1), y(step)]),
    ...steps(columns).map((step) => [x(columns - 1 - step), y(rows - 1)]),
    ...steps(rows).map((step) => [x(0), y(rows - 1 - step)]),
  ].join();
}

/** Along a lying eight, whose crossing stays free. Both loops have as many, so the count is even. */
export function onEight(count: number, width: number, height: number, inset = 31): string {
  const side = count / 2;
  return Array.from({ length: count }, (_, index) => {
    const share = (index % side) / (side - 1);
    const angle = ((124 * share - 62 + (index < side ? 0 : 180)) * Math.PI) / 180;
    return [
      round(width / 2 + (width / 2 - inset) * Math.cos(angle)),
      round(height / 2 + (height / 2 - inset) * Math.sin(2 * angle)),
    ];
  }).join();
}

/** Along a line that bends through the points given, at equal distances: a lake's shore, a dragon. */
export function alongLine(count: number, points: readonly number[]): string {
  const corners = Array.from({ length: points.length / 2 }, (_, i) => [points[2 * i], points[2 * i + 1]]);
  const lengths = corners.slice(1).map(([x, y], i) => Math.hypot(x - corners[i][0], y - corners[i][1]));
  const whole = lengths.reduce((sum, length) => sum + length, 0);
  return Array.from({ length: count }, (_, index) => {
    let ahead = (whole * index) / (count - 1);
    let leg = 0;
    while (leg < lengths.length - 1 && ahead > lengths[leg]) ahead -= lengths[leg++];
    const share = ahead / lengths[leg];
    const [from, to] = [corners[leg], corners[leg + 1]];
    return [round(from[0] + (to[0] - from[0]) * share), round(from[1] + (to[1] - from[1]) * share)];
  }).join();
}
