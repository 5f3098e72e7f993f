/*
 * Draws single things that stand in a landscape, such as trees, stones and buildings, each around
 * its own foot at 0, 0 with its height going to negative y. A caller looks a drawing function up
 * by name in the table at the end and hands it to the placing function, which moves, mirrors and
 * scales the pen before calling it. Shared helpers lay shadows, leaves, trunks, roofs and walls,
 * so the kinds look related. All variation comes from the roll passed in, so the number and order
 * of its calls are part of how a thing looks. Within a thing, later strokes cover earlier ones,
 * which is why the shadow comes first.
 */
import { apart, box, clear, darker, disc, downwards, lighter, mix, type Pen, shape } from './canvas.ts';

/**
 * Results are used as fractions from 0 to 1. Where it is a running sequence, one more call in a
 * drawing function shifts the values of everything drawn after it.
 */
type Roll = () => number;
/** Draws a thing that stands on the point 0, 0. Colours are those of the landscape around it. */
export type Thing = (pen: Pen, colour: string, roll: Roll) => void;

/**
 * Points towards the light, up and to the left, since y grows downwards. Its length is almost 1,
 * so a product with an offset divided by the radius stays between -1 and 1.
 */
const LIGHT = { x: -0.5, y: -0.86 };

/**
 * The width is a radius, not the full breadth. With 44 the ellipse is 88 wide and about 26 high,
 * its middle 7 to the right, away from the light.
 */
function groundShadow(pen: Pen, width: number, alpha = 0.26): void {
  pen.beginPath();
  pen.ellipse(width * 0.16, 2, width, width * 0.3, 0, 0, Math.PI * 2);
  pen.fillStyle = clear('#101c26', alpha);
  pen.fill();
}

/** Leaves as many small dabs, bright where the light falls. */
function foliage(pen: Pen, x: number, y: number, radius: number, colour: string, roll: Roll): void {
  // This dark disc fills the gaps between the dabs, which would otherwise show what lies behind
  // the tree.
  disc(pen, x, y + radius * 0.1, radius * 0.94, darker(colour, 0.34));
  const count = 26 + Math.round(radius * 1.6);
  for (let i = 0; i < count; i++) {
    // The square root spreads the dabs evenly over the area; without it they would crowd in the
    // middle.
    const reach = Math.sqrt((i + 0.5) / count) * radius * 0.92;
    // A turn of about 137.5 degrees from dab to dab keeps them from lining up in spokes, and the
    // roll blurs what pattern is left.
    const angle = i * 2.39996 + roll() * 0.5;
    const [dx, dy] = [Math.cos(angle) * reach, Math.sin(angle) * reach * 0.92];
    // Positive on the upper left and negative on the lower right. A dab at the lit edge reaches
    // about 0.91 and is lightened by 0.46 to 0.58.
    const bright = (dx * LIGHT.x + dy * LIGHT.y) / radius;
    const tone =
      bright > 0
        ? lighter(colour, bright * 0.5 + roll() * 0.12)
        : darker(colour, -bright * 0.32 + roll() * 0.06);
    disc(pen, x + dx, y + dy, radius * (0.15 + roll() * 0.11), tone);
  }
}

/**
 * The foot stays at 0 and only the top moves by the bend. The width is about half the foot: 7
 * gives 14.7 at the ground and 6.3 at the top. The foot ends at y 1, so no gap shows above the
 * shadow.
 */
function trunk(pen: Pen, height: number, width: number, bend: number, colour: string): void {
  pen.beginPath();
  pen.moveTo(-width, 1);
  pen.quadraticCurveTo(-width * 0.4, -height * 0.4, bend - width * 0.45, -height);
  pen.lineTo(bend + width * 0.45, -height);
  pen.quadraticCurveTo(width * 0.6, -height * 0.4, width * 1.1, 1);
  pen.closePath();
  const light = pen.createLinearGradient(-width, 0, width, 0);
  light.addColorStop(0, lighter(colour, 0.22));
  light.addColorStop(1, darker(colour, 0.35));
  pen.fillStyle = light;
  pen.fill();
}

const broadleaf: Thing = (pen, colour, roll) => {
  const size = 0.85 + roll() * 0.4;
  const bend = (roll() - 0.5) * 16;
  groundShadow(pen, 44 * size);
  trunk(pen, 62 * size, 7 * size, bend, '#6b4c38');
  // Each row holds x, y and radius. Later crowns cover earlier ones.
  const crowns = [
    [-26, -72, 25],
    [25, -76, 26],
    [-8, -62, 24],
    [0, -100, 30],
    [10, -82, 22],
  ];
  for (const [x, y, radius] of crowns) {
    foliage(pen, (x + bend) * size, y * size, radius * size * (0.92 + roll() * 0.16), colour, roll);
  }
};

const pine: Thing = (pen, colour, roll) => {
  const size = 0.85 + roll() * 0.5;
  groundShadow(pen, 34 * size);
  trunk(pen, 34 * size, 6 * size, 0, '#5d4536');
  for (let tier = 0; tier < 5; tier++) {
    // Tiers go from the ground upwards, so each covers the tip of the one below. Before scaling,
    // the half width shrinks from 46 to 14 while the lower edge climbs from -22 to -114.
    const [width, y] = [(46 - tier * 8) * size, (-22 - tier * 23) * size];
    const top = y - 36 * size;
    const points = [0, top];
    // Nine points run from right to left along the lower edge; the odd ones hang lower, which
    // makes the fringe of twigs.
    for (let i = 0; i <= 8; i++) points.push(width - (i / 4) * width, y + (i % 2 ? 6 : -1) * size);
    shape(pen, points);
    const light = pen.createLinearGradient(-width, top, width, y);
    light.addColorStop(0, lighter(colour, 0.28));
    light.addColorStop(0.55, colour);
    light.addColorStop(1, darker(colour, 0.36));
    pen.fillStyle = light;
    pen.fill();
  }
};

const snowPine: Thing = (pen, colour, roll) => {
  const size = 0.85 + roll() * 0.5;
  // The tree below the snow must get the same size, so the roll is worked backwards: size 1.1
  // gives 0.5, and the pine makes 0.85 + 0.5 * 0.5 = 1.1 of it again.
  pine(pen, colour, () => (size - 0.85) * 2);
  for (let tier = 0; tier < 5; tier++) {
    // The same step of 23 as the green tiers, but narrower and 10 higher, so that green shows
    // below the snow.
    const [width, y] = [(30 - tier * 5.5) * size, (-32 - tier * 23) * size];
    shape(
      pen,
      [
        0,
        y - 27 * size,
        width * 0.8,
        y,
        width * 0.3,
        y - 4,
        0,
        y + 4 * size,
        -width * 0.4,
        y - 3,
        -width,
        y + 2,
      ],
      true,
    );
    pen.fillStyle = '#f4f9fdee';
    pen.fill();
  }
};

const bamboo: Thing = (pen, colour, roll) => {
  groundShadow(pen, 30);
  for (let i = 0; i < 6; i++) {
    const [x, height, bend] = [(i - 2.5) * 8 + roll() * 4, 90 + roll() * 60, (roll() - 0.5) * 30];
    pen.beginPath();
    pen.moveTo(x, roll() * 5);
    pen.quadraticCurveTo(x, -height * 0.6, x + bend, -height);
    pen.lineWidth = 4.4;
    pen.strokeStyle = mix(colour, '#d8e27a', 0.2 + roll() * 0.25);
    pen.stroke();
    // The path is still the stem, so this second, thinner stroke lays a shine along its middle.
    pen.lineWidth = 1.2;
    pen.strokeStyle = clear('#ffffff', 0.35);
    pen.stroke();
    for (let leaf = 0; leaf < 13; leaf++) {
      // Leaves sit from 42 to 96 percent of the height. The square in the next line follows the
      // sideways bend of the stem, which is weak below and strong at the top.
      const part = 0.42 + leaf * 0.045;
      const [lx, ly] = [x + bend * part * part, -height * part];
      // Odd leaves point to the right, even ones to the left.
      const angle = (leaf % 2 ? 0.5 : Math.PI - 0.5) + roll() * 0.7;
      const length = 15 + roll() * 10;
      shape(pen, [
        lx,
        ly,
        lx + Math.cos(angle) * length * 0.5,
        ly + Math.sin(angle) * length * 0.5 - 3,
        lx + Math.cos(angle) * length,
        ly + Math.sin(angle) * length,
        lx + Math.cos(angle) * length * 0.5,
        ly + Math.sin(angle) * length * 0.5 + 2,
      ]);
      pen.fillStyle = mix(darker(colour, 0.15), lighter(colour, 0.4), roll());
      pen.fill();
    }
  }
};

const willow: Thing = (pen, colour, roll) => {
  const bend = (roll() - 0.5) * 20;
  groundShadow(pen, 46);
  trunk(pen, 84, 8, bend, '#6a5540');
  foliage(pen, bend, -96, 32, colour, roll);
  foliage(pen, bend - 20, -84, 22, colour, roll);
  foliage(pen, bend + 22, -84, 22, colour, roll);
  pen.lineCap = 'round';
  for (let i = 0; i < 34; i++) {
    const x = bend + (i / 33 - 0.5) * 92;
    const drop = 42 + roll() * 36 - Math.abs(x - bend) * 0.25;
    pen.beginPath();
    // Strands begin along the arch of the crown, at -108 in the middle and about -93 at the sides.
    // Their ends lie between about -56 and -8, so none touches the ground.
    pen.moveTo(x * 0.84, -90 - Math.cos(((x - bend) / 46) * 1.4) * 18);
    pen.quadraticCurveTo(x * 1.12, -84, x * 1.08, -86 + drop);
    pen.strokeStyle = mix(darker(colour, 0.2), lighter(colour, 0.4), roll());
    pen.lineWidth = 2.2;
    pen.stroke();
  }
};

const rock: Thing = (pen, colour, roll) => {
  const size = 12 + roll() * 22;
  groundShadow(pen, size * 1.25);
  const count = 8;
  const points = Array.from({ length: count }, (_, i) => {
    const [angle, reach] = [(i / count) * Math.PI * 2, size * (0.8 + roll() * 0.35)];
    // The middle lies 0.62 of the size above the ground, so the lowest corner sinks in slightly
    // and the rock doesn't float.
    return [Math.cos(angle) * reach * 1.15, -size * 0.62 + Math.sin(angle) * reach * 0.8];
  });
  shape(pen, points.flat());
  pen.fillStyle = downwards(pen, -size * 1.6, size * 0.3, lighter(colour, 0.35), colour, darker(colour, 0.4));
  pen.fill();
  // Corners 4 to 6 are the left, upper left and top ones, as angles run clockwise here. With a
  // point inside they form the lit face.
  shape(pen, [...points[4], ...points[5], ...points[6], -size * 0.1, -size * 0.85]);
  pen.fillStyle = clear('#ffffff', 0.25);
  pen.fill();
};

const bush: Thing = (pen, colour, roll) => {
  groundShadow(pen, 22);
  for (const [x, y, radius] of [
    [-11, -8, 11],
    [11, -8, 12],
    [0, -14, 13],
  ])
    foliage(pen, x, y, radius, colour, roll);
};

const crystal: Thing = (pen, colour, roll) => {
  groundShadow(pen, 26);
  disc(
    pen,
    0,
    -18,
    46,
    (() => {
      const glow = pen.createRadialGradient(0, -18, 0, 0, -18, 46);
      glow.addColorStop(0, clear(colour, 0.5));
      glow.addColorStop(1, clear(colour, 0));
      return glow;
    })(),
  );
  for (let i = 0; i < 5; i++) {
    // The middle shard is the tallest, 28 to 68; the outer two are 16 shorter and lean outwards by
    // 10.
    const [x, height, lean] = [(i - 2) * 9, 28 + roll() * 40 - Math.abs(i - 2) * 8, (i - 2) * 5];
    shape(pen, [
      x - 6,
      0,
      x - 7 + lean,
      -height * 0.7,
      x + lean,
      -height,
      x + 6 + lean,
      -height * 0.66,
      x + 6,
      0,
    ]);
    pen.fillStyle = downwards(pen, -height, 0, lighter(colour, 0.7), colour);
    pen.fill();
    // A pale layer over the left part of the shard makes a second face.
    shape(pen, [x - 6, 0, x - 7 + lean, -height * 0.7, x + lean, -height, x + lean * 0.6, 0]);
    pen.fillStyle = clear('#ffffff', 0.3);
    pen.fill();
  }
};

const deadTree: Thing = (pen, colour, roll) => {
  groundShadow(pen, 26);
  trunk(pen, 60, 7, 4, colour);
  pen.lineCap = 'round';
  pen.strokeStyle = colour;
  // Branches alternate between the sides and thin from 4.5 to 2.1 on the way up.
  for (let i = 0; i < 7; i++) {
    const side = i % 2 ? 1 : -1;
    const y = -26 - i * 7;
    pen.beginPath();
    pen.moveTo(3, y);
    pen.quadraticCurveTo(side * 18, y - 8, side * (22 + roll() * 18), y - 22 - roll() * 16);
    pen.lineWidth = 4.5 - i * 0.4;
    pen.stroke();
  }
};

/**
 * The y is the lower edge and the width reaches from the middle to the tip of the eaves. The tips
 * lie above the lower edge by 0.24 of the height, which gives the upturned corners.
 */
function roof(pen: Pen, y: number, width: number, height: number, colour: string): void {
  pen.beginPath();
  pen.moveTo(-width * 0.42, y - height);
  pen.quadraticCurveTo(-width * 0.6, y - height * 0.2, -width, y - height * 0.24);
  pen.quadraticCurveTo(-width * 0.84, y + 2, -width * 0.7, y + 3);
  pen.lineTo(width * 0.7, y + 3);
  pen.quadraticCurveTo(width * 0.84, y + 2, width, y - height * 0.24);
  pen.quadraticCurveTo(width * 0.6, y - height * 0.2, width * 0.42, y - height);
  pen.closePath();
  pen.fillStyle = downwards(pen, y - height, y, lighter(colour, 0.28), darker(colour, 0.25));
  pen.fill();
  pen.strokeStyle = clear(darker(colour, 0.6), 0.5);
  pen.lineWidth = 1;
  for (let i = -4; i <= 4; i++) {
    pen.beginPath();
    pen.moveTo((i / 4) * width * 0.4, y - height + 1);
    pen.lineTo((i / 4) * width * 0.7, y + 2);
    pen.stroke();
  }
  // The ridge comes last and covers the upper ends of the ribs.
  pen.strokeStyle = '#e8c27a';
  pen.lineWidth = 2;
  pen.beginPath();
  pen.moveTo(-width * 0.42, y - height);
  pen.lineTo(width * 0.42, y - height);
  pen.stroke();
}

/**
 * The y is the foot of the wall, and the width is half of its breadth.
 */
function hall(pen: Pen, y: number, width: number, height: number): void {
  pen.fillStyle = downwards(pen, y - height, y, '#d8c7a2', '#b39a72');
  pen.fillRect(-width, y - height, width * 2, height);
  pen.fillStyle = '#8f2f28';
  const columns = 4;
  for (let i = 0; i < columns; i++) {
    // The 5 is taken off before dividing so that the last column ends flush with the wall: for a
    // width of 50 they start at -50, -18.3, 13.3 and 45.
    pen.fillRect(-width + (i * (width * 2 - 5)) / (columns - 1), y - height, 5, height);
  }
  pen.fillStyle = '#3a2a2a';
  pen.fillRect(-7, y - height * 0.72, 14, height * 0.72);
  pen.fillStyle = '#ffd98acc';
  for (const side of [-1, 1]) pen.fillRect(side * width * 0.5 - 6, y - height * 0.66, 12, height * 0.34);
}

const steps = (pen: Pen, width: number) => {
  for (let i = 0; i < 3; i++) {
    pen.fillStyle = ['#b9b3a4', '#cfc9ba', '#e0dacb'][i];
    // Each step is 6 high but only 5 above the last, so no gap opens between them. The top lies at
    // -15, where buildings on these steps have their floor.
    pen.fillRect(-width + i * 6, -i * 5 - 5, (width - i * 6) * 2, 6);
  }
};

/**
 * Rows hold the foot, half width and height of a storey, then the reach of its eaves. Feet and
 * ridges must fit: the first roof rises from -55 to -79, and the next storey stands at -78, hiding
 * the joint. A change of one height moves all rows above it.
 */
const pagoda: Thing = (pen, colour) => {
  groundShadow(pen, 84, 0.3);
  steps(pen, 70);
  for (const [y, width, height, eaves] of [
    [-15, 50, 42, 84],
    [-78, 38, 32, 66],
    [-130, 28, 26, 50],
  ]) {
    hall(pen, y, width, height);
    roof(pen, y - height + 2, eaves, 24, colour);
  }
  pen.fillStyle = '#e8c27a';
  pen.fillRect(-1.5, -208, 3, 32);
  disc(pen, 0, -206, 4, '#ffe2a0');
};

const pavilion: Thing = (pen, colour) => {
  groundShadow(pen, 62, 0.3);
  steps(pen, 54);
  pen.fillStyle = '#8f2f28';
  // The columns end at -14, just inside the top step, and their heads at -62 vanish behind the
  // roof.
  for (const x of [-38, -14, 12, 34]) pen.fillRect(x, -62, 5, 48);
  pen.fillStyle = '#6a2420';
  pen.fillRect(-40, -30, 80, 3);
  roof(pen, -58, 66, 34, colour);
};

const gate: Thing = (pen, colour) => {
  groundShadow(pen, 70, 0.25);
  for (const x of [-52, 44]) {
    pen.fillStyle = '#a8382f';
    pen.fillRect(x, -86, 9, 88);
    pen.fillStyle = '#c9c2b2';
    pen.fillRect(x - 4, -8, 17, 10);
  }
  pen.fillStyle = '#7d2a24';
  pen.fillRect(-58, -74, 116, 8);
  // This only lays the path of the sign; the fill and the stroke below both use it.
  box(pen, -17, -78, 34, 18, 2);
  pen.fillStyle = '#2a3c50';
  pen.fill();
  pen.strokeStyle = '#e8c27a';
  pen.lineWidth = 1.5;
  pen.stroke();
  roof(pen, -84, 76, 20, colour);
};

/**
 * The colour given by the caller has no effect here, and neither has the roll.
 */
const lantern: Thing = (pen) => {
  groundShadow(pen, 12);
  pen.fillStyle = '#a9a598';
  pen.fillRect(-4, -24, 8, 25);
  pen.fillRect(-9, -2, 18, 5);
  disc(
    pen,
    0,
    -31,
    24,
    (() => {
      const glow = pen.createRadialGradient(0, -31, 0, 0, -31, 24);
      glow.addColorStop(0, '#ffd98a99');
      glow.addColorStop(1, '#ffd98a00');
      return glow;
    })(),
  );
  // Dark enough to be seen in mist and snow, too.
  pen.fillStyle = '#5d5a5e';
  pen.fillRect(-8, -38, 16, 15);
  pen.fillStyle = '#ffe2a0';
  pen.fillRect(-5.5, -36.5, 11, 11.5);
  pen.fillStyle = '#4b4850';
  shape(pen, [-14, -36, -11, -39, 0, -48, 11, -39, 14, -36]);
  pen.fill();
};

const stupa: Thing = (pen, colour) => {
  groundShadow(pen, 20);
  pen.fillStyle = darker(colour, 0.1);
  for (let i = 0; i < 4; i++) {
    // Four blocks, each 12 high and 6 narrower than the one below, end at -49, where the ball of
    // radius 4 rests.
    box(pen, -15 + i * 3, -13 - i * 12, 30 - i * 6, 12, 3);
    pen.fillStyle = downwards(pen, -13 - i * 12, -i * 12, lighter(colour, 0.35), darker(colour, 0.2));
    pen.fill();
  }
  disc(pen, 0, -53, 4, '#e8c27a');
};

/** Everything that can stand in a landscape, or on a map as a building of its own. */
export const THINGS: Record<string, Thing> = {
  broadleaf,
  pine,
  snowPine,
  bamboo,
  willow,
  rock,
  bush,
  crystal,
  deadTree,
  pagoda,
  pavilion,
  gate,
  lantern,
  stupa,
};

/**
 * Puts the foot of a thing on x, y. The first roll decides whether it is mirrored, shadow and
 * bright side included, and the thing gets the rolls after it. A roll fixed at 0.6 therefore never
 * mirrors.
 */
export function put(
  pen: Pen,
  thing: Thing,
  x: number,
  y: number,
  colour: string,
  roll: Roll,
  scale = 1,
): void {
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(roll() < 0.5 ? -scale : scale, scale);
    thing(pen, colour, roll);
  });
}
