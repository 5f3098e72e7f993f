/*
 * Paints two plants and the lit backgrounds of a few interface frames. The plants are lists of
 * shapes handed to paintPieces, while the frame drawers lay soft glows first and scatter small
 * lights over them last. FAIRY_FRAMES ties a pattern of frame names to a size and a drawer. A
 * drawer takes its measures from the width and height it is given, and the name feeds the chance
 * that places the lights.
 */
import { apart, box, chance, clear, darker, disc, outwards, type Pen, qualityColour } from './canvas.ts';
import type { FrameDrawer } from './interfaceParts.ts';
import type { MaterialName } from './materials.ts';
import { cord, crease, mark, paintPieces, round, solid } from './relicKit.ts';

// Where fairies live: what grows there, and the lights over the land.

/** A toadstool with a cap that something can lie on, 96 x 110. */
export const toadstool =
  (cap: MaterialName) =>
  (pen: Pen): void => {
    // The shadow is a disc of radius 34 pressed to 0.24 of its height, so about 68 wide and 16
    // high. It is drawn apart so that the shift and the squeeze don't reach the pieces painted
    // next.
    apart(pen, () => {
      pen.translate(48, 102);
      pen.scale(1, 0.24);
      disc(pen, 0, 0, 34, clear('#10160e', 0.34));
    });
    paintPieces(
      pen,
      [
        solid('M37,50 C40,72 36,90 28,101 C40,108 58,108 69,101 C60,88 57,70 60,50Z', 'bone'),
        crease('M44,62 C46,78 44,90 40,98 M54,66 C54,78 56,88 60,96', 1.6, '#c9b79c'),
        solid('M16,52 C28,64 68,64 80,52 C70,46 26,46 16,52Z', 'paper'),
        solid('M4,50 C4,28 26,18 48,18 C70,18 92,28 92,50 C80,60 16,60 4,50Z', cap),
        mark(round(26, 38, 7, 5, -24), '#fffaf0', 0.92),
        mark(round(70, 36, 6, 4.4, 24), '#fffaf0', 0.92),
        mark(round(48, 47, 7.5, 4.6), '#fffaf0', 0.92),
        mark(round(15, 48, 4, 3, -30), '#fffaf0', 0.92),
        mark(round(82, 47, 4, 3, 30), '#fffaf0', 0.92),
      ],
      2.2,
    );
  };

/** A flower that holds something like a bowl, 120 x 130. */
export function bluebell(pen: Pen): void {
  const leaf = (side: 1 | -1) => {
    // Mirrors a distance around the middle line at 60: 52 becomes 112 for side 1 and 8 for side
    // -1, so one outline serves both leaves.
    const x = (from: number) => 60 + side * from;
    return solid(
      `M${x(-2)},128 C${x(14)},104 ${x(34)},96 ${x(52)},100 C${x(44)},118 ${x(24)},130 ${x(-2)},128Z`,
      'leaf',
    );
  };
  paintPieces(
    pen,
    [
      cord('M60,76 C62,96 58,112 60,128', 'leaf', 7),
      leaf(-1),
      leaf(1),
      solid(
        'M12,14 C10,56 32,82 60,82 C88,82 110,56 108,14 C98,30 88,30 82,18 C76,34 66,34 60,20 C54,34 44,34 38,18 C32,30 22,30 12,14Z',
        'violet',
      ),
      crease('M38,22 C38,48 46,68 58,80 M82,22 C82,48 74,68 62,80', 1.8, '#7a55b8'),
      mark(round(28, 48, 4, 12, 18), '#ffffff', 0.4),
    ],
    2.2,
  );
}

/** Small lights in the air. */
function fireflies(pen: Pen, name: string, count: number, w: number, h: number): void {
  const roll = chance(name);
  for (let i = 0; i < count; i++) {
    // Three rolls a light, in the order x, y, size. Heights stay between 0.16 and 0.9 of h, and
    // sizes between 3 and 8, so a halo reaches 6 to 16 pixels.
    const [x, y, size] = [w * roll(), h * (0.16 + 0.74 * roll()), 3 + 5 * roll()];
    disc(pen, x, y, size * 2, outwards(pen, x, y, size * 2, clear('#fff3a8', 0.75), '#fff3a800'));
    disc(pen, x, y, size * 0.3, '#fffbe6');
  }
}

/**
 * A round light pressed to `flat` of its height. The shift comes before the squeeze, so the centre
 * stays at x, y and the gradient is flattened along with the disc.
 */
function glow(
  pen: Pen,
  x: number,
  y: number,
  reach: number,
  flat: number,
  colour: string,
  alpha: number,
): void {
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(1, flat);
    disc(pen, 0, 0, reach, outwards(pen, 0, 0, reach, clear(colour, alpha), clear(colour, 0)));
  });
}

/** A ring of light on the ground, in which somebody stands. */
const ring: FrameDrawer = (pen, { w, h, name }) => {
  const [x, y] = [w / 2, h * 0.89];
  glow(pen, x, y, w * 0.4, 0.2, '#fff6c8', 0.6);
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(1, 0.2);
    // The squeeze applies to the line too: 7 wide at the left and right, but about 1.4 at the
    // front and back, as a ring on the ground would look.
    pen.lineWidth = 7;
    pen.strokeStyle = clear('#fffbe0', 0.6);
    pen.beginPath();
    pen.arc(0, 0, w * 0.3, 0, Math.PI * 2);
    pen.stroke();
  });
  fireflies(pen, name, 22, w, h);
};

/** Two lights that flow into one. */
const stream: FrameDrawer = (pen, { w, h, name }) => {
  const [x, y] = [w / 2, h * 0.5];
  // Widest and faintest first, so that the narrow bright core ends up on top of its own haze.
  for (const [width, alpha] of [
    [26, 0.14],
    [13, 0.28],
    [4, 0.8],
  ]) {
    pen.lineWidth = width;
    pen.lineCap = 'round';
    pen.strokeStyle = clear('#e9d6ff', alpha);
    for (const side of [-1, 1]) {
      pen.beginPath();
      pen.moveTo(x + side * w * 0.25, h * 0.38);
      pen.bezierCurveTo(x + side * w * 0.17, h * 0.2, x + side * w * 0.11, h * 0.62, x, y);
      pen.stroke();
    }
  }
  glow(pen, x, y, 96, 1, '#fff6ff', 0.85);
  fireflies(pen, name, 16, w, h);
};

/** The light of a fire under a pot. */
const hearth: FrameDrawer = (pen, { w, h, name }) => {
  glow(pen, w / 2, h * 0.82, w * 0.42, 0.55, '#ff9c3c', 0.7);
  // This reach is a fixed 110 pixels, unlike the one above, which grows with the width.
  glow(pen, w / 2, h * 0.28, 110, 0.9, '#baf6dc', 0.6);
  fireflies(pen, name, 12, w, h);
};

/** Behind the name of an item, in the colour of its quality. Stars fall over the best ones. */
const nameGround: FrameDrawer = (pen, { w, h, name }) => {
  // The quality is the number that ends the name: "frame_tips_title_4" gives 4.
  const colour = qualityColour(Number(/\d+$/.exec(name)?.[0]));
  const shade = pen.createLinearGradient(0, 0, w, 0);
  shade.addColorStop(0, clear(darker(colour, 0.78), 0.95));
  shade.addColorStop(0.7, clear(darker(colour, 0.72), 0.8));
  shade.addColorStop(1, clear(colour, 0));
  box(pen, 0, 0, w, h, 10);
  pen.fillStyle = shade;
  pen.fill();
  if (!name.includes('fairy')) return;
  // The path of the box is still the current one, so it serves as the clip. Without it, halos of
  // up to 16 pixels would spill over the edges of a strip 46 high.
  pen.clip();
  fireflies(pen, name, 14, w, h);
};

/**
 * The patterns are tied to the start of a name only, so whatever follows, such as a number, is
 * left for the drawer to read.
 */
export const FAIRY_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] = [
  [/^fairy_battlebg/, 472, 300, ring],
  [/^fairy_mergebg/, 472, 300, stream],
  [/^fairy_mbg/, 472, 300, hearth],
  [/^frame_tips_(fairy)?title_/, 340, 46, nameGround],
];
