/*
 * Makes round paintings, the eight lids that cover them and the scraps that show what was found.
 * One index, the place, links them all: it picks the hidden thing, its angle on the painting, the
 * turn of the lid and the trigram on it. Paintings and lids are squares of the same size with the
 * same centre, so a lid fits when laid on a painting without an offset. The scraps are built from
 * the same `PAINTINGS`, so sign and material agree in both.
 */
import { apart, box, type Canvas, clear, disc, downwards, outwards, type Pen, picture } from './canvas.ts';
import type { Folder } from './index.ts';
import { MATERIALS, type Material, type MaterialName, OUTLINE } from './materials.ts';
import { crease, type Piece, paintRelic, placed, type Relic, solid } from './relicKit.ts';
import { sign } from './relicsOfHonour.ts';
import { paintStage } from './scenes.ts';
import type { Land } from './themes.ts';

// Round paintings that lie under eight lids, each with a sign of three lines. Somebody or something hides below each.

interface Painting {
  /**
   * `land` and `things` make up the background. `hidden` needs one entry for each lid, and its
   * order is the place. `paper` is used for the scraps.
   */
  land: Land;
  things: readonly string[];
  /** Clockwise from the top, and what each is made of. */
  hidden: readonly (readonly [sign: string, material: MaterialName])[];
  paper: Material;
}

/**
 * The position gives the number in the address, counted from 1. Signs must differ across all
 * paintings, because `scrap-` and the sign form the key of a relic and a later one would replace
 * an earlier one.
 */
const PAINTINGS: readonly Painting[] = [
  {
    land: 'peach',
    things: ['pavilion', 'willow'],
    hidden: [
      ['rooster', 'fire'],
      ['clothesline', 'blue'],
      ['duck', 'gold'],
      ['goat', 'bone'],
      ['cat', 'bronze'],
      ['drum', 'red'],
      ['cooking-pot', 'iron'],
      ['frog', 'leaf'],
    ],
    paper: ['#fdfff4', '#dff0d0', '#93b98c'],
  },
  {
    land: 'maple',
    things: ['gate', 'lantern'],
    hidden: [
      ['umbrella', 'red'],
      ['handheld-fan', 'violet'],
      ['fish-bucket', 'blue'],
      ['cabbage', 'leaf'],
      ['pumpkin', 'fire'],
      ['gong', 'brass'],
      ['dumpling-bao', 'bone'],
      ['teapot', 'jade'],
    ],
    paper: ['#fffaea', '#f7dfae', '#c0935a'],
  },
  {
    land: 'moon',
    things: ['pagoda', 'crystal'],
    hidden: [
      ['polar-star', 'gold'],
      ['windchimes', 'jade'],
      ['well', 'stone'],
      ['stone-stack', 'iron'],
      ['rabbit', 'bone'],
      ['firework-rocket', 'red'],
      ['candle-flame', 'fire'],
      ['lotus-flower', 'pink'],
    ],
    paper: ['#f6f8ff', '#c6d1f4', '#7381bd'],
  },
];

/** Whole and broken lines, from the middle outwards. */
const TRIGRAMS = [0b111, 0b011, 0b010, 0b001, 0b000, 0b100, 0b101, 0b110];
/**
 * The number of trigrams sets the number of lids and, through `TURN`, the angle of each: an eighth
 * of a circle, 45 degrees.
 */
const COUNT = TRIGRAMS.length;
const TURN = (Math.PI * 2) / COUNT;

/** Of a painting, and of the sign in its middle. */
const R = 360;
/**
 * The painted hub reaches 4 pixels beyond this, to 76, and the lids begin at 78.
 */
const HUB = 72;
const RIM = 18;
const DARK = '#231620';
const LID = '#1d120e';

/** Whoever hides there, in natural colours. */
const painted = (name: string, material: MaterialName): Piece[] => [
  { ...sign(name, 100, 100, 104, OUTLINE), kind: 'solid', material: MATERIALS[material] },
];

/** A torn piece of the painting, as it lay there. */
const scrap =
  ({ paper, hidden }: Painting, place: number): Relic =>
  () => [
    ...placed(
      [
        solid(
          'M22,52 L40,30 L62,36 L82,20 L104,28 L124,18 L144,33 L166,32 L178,56 L164,84 L160,112 L140,138 L134,168 L102,184 L72,170 L62,140 L42,116 L36,82Z',
          paper,
        ),
        crease('M36,56 C70,36 130,36 164,56', 3, paper[2]),
      ],
      100,
      100,
      1.06,
      place * 45,
    ),
    ...painted(...hidden[place]),
  ];

/** What is found of them: "scrap-duck". */
export const relicsOfPuzzles: Readonly<Record<string, Relic>> = Object.fromEntries(
  PAINTINGS.flatMap((painting) =>
    painting.hidden.map(([name], place) => [`scrap-${name}`, scrap(painting, place)] as const),
  ),
);

/**
 * All strokes follow one circle around the current origin. They must come from wide to narrow,
 * since a wider one would cover those before it.
 */
function ring(
  pen: Pen,
  radius: number,
  strokes: readonly (readonly [width: number, colour: string])[],
): void {
  for (const [width, colour] of strokes) {
    pen.beginPath();
    pen.arc(0, 0, radius, 0, Math.PI * 2);
    pen.strokeStyle = colour;
    pen.lineWidth = width;
    pen.stroke();
  }
}

function hub(pen: Pen): void {
  const r = HUB - 4;
  for (const [more, colour] of [
    [8, DARK],
    [4, '#f2c865'],
    [0, '#f6efe0'],
  ] as const)
    disc(pen, 0, 0, r + more, colour);
  // The dark half of the sign is one path of three arcs: down the right side, back to the centre
  // with a bite out of the lower half, then up with a bulge to the left. Each arc starts where the
  // last one ended, so no straight line appears between them.
  const [up, down] = [-Math.PI / 2, Math.PI / 2];
  pen.beginPath();
  pen.arc(0, 0, r, up, down);
  pen.arc(0, r / 2, r / 2, down, up, true);
  pen.arc(0, -r / 2, r / 2, down, up);
  pen.fillStyle = '#2a2533';
  pen.fill();
  disc(pen, 0, -r / 2, r * 0.14, '#2a2533');
  disc(pen, 0, r / 2, r * 0.14, '#f6efe0');
}

function painting({ land, things, hidden }: Painting): Canvas {
  const [far, size] = [R * 0.63, 116];
  return picture(2 * R, 2 * R, (pen) => {
    // The stage fills a square, so a circle of radius 356 cuts it. The rim painted later spans 341
    // to 359 and hides the cut.
    apart(pen, () => {
      pen.beginPath();
      pen.arc(R, R, R - 4, 0, Math.PI * 2);
      pen.clip();
      paintStage(pen, 2 * R, 2 * R, land, things);
    });
    pen.translate(R, R);
    for (const [place, one] of hidden.entries()) {
      // Place 0 is at the top and the places run clockwise: place 2 lands at about (227, 0), to
      // the right of the centre.
      const [x, y] = [Math.sin(place * TURN) * far, -Math.cos(place * TURN) * far];
      // A pale glow that fades out at 87 pixels sets the figure off from the landscape.
      disc(pen, x, y, size * 0.75, outwards(pen, x, y, size * 0.75, '#fffbe6aa', '#fffbe600'));
      // Painted in a picture of its own and set down by its centre, so each figure stays upright
      // wherever it is on the circle.
      const somebody = picture(size, size, (own) => paintRelic(own, size, painted(...one)));
      pen.drawImage(somebody, x - size / 2, y - size / 2);
      apart(pen, () => {
        // Half a turn further than the figure, so the line falls between two places: the first at
        // 22.5 degrees.
        pen.rotate((place + 0.5) * TURN);
        pen.strokeStyle = '#2b1d1866';
        pen.lineWidth = 3;
        pen.beginPath();
        pen.moveTo(0, -HUB);
        // Both ends run under the hub and the rim, which are painted afterwards.
        pen.lineTo(0, 6 - R);
        pen.stroke();
      });
    }
    ring(pen, R - 10, [
      [RIM, DARK],
      [12, '#b07a2e'],
      [6, '#f2c865'],
    ]);
    hub(pen);
  });
}

/** An eighth of the ring around the middle, at the top. */
function eighth(pen: Pen, outer: number, inner: number, gap: number): void {
  // Half the angle, less the gap as an angle. Dividing by the radius keeps the gap equally wide
  // along the lid: 2 pixels are about 0.006 at radius 342 but 0.026 at 78.
  const edge = (radius: number) => TURN / 2 - gap / radius;
  pen.beginPath();
  pen.arc(0, 0, outer, -Math.PI / 2 - edge(outer), -Math.PI / 2 + edge(outer));
  // Runs backwards, so that the outline goes around the piece instead of crossing it.
  pen.arc(0, 0, inner, -Math.PI / 2 + edge(inner), -Math.PI / 2 - edge(inner), true);
  pen.closePath();
}

function trigram(pen: Pen, lines: number): void {
  for (let line = 0; line < 3; line++) {
    // The lines lie about 158, 189 and 220 pixels from the centre, the first one innermost.
    const y = -R * (0.44 + line * 0.085);
    // The highest bit belongs to the innermost line: 0b011 has a broken line inside and two whole
    // ones outside it.
    const isWhole = lines & (4 >> line);
    for (const [x, width] of isWhole
      ? [[-46, 92]]
      : [
          [-46, 38],
          [8, 38],
        ]) {
      box(pen, x, y, width, 18, 4);
      pen.fillStyle = LID;
      pen.fill();
      // Smaller than the dark box below it by 1 pixel at the top and the sides and by 3 at the
      // bottom, so the line looks raised.
      box(pen, x + 1, y + 1, width - 2, 14, 4);
      pen.fillStyle = downwards(pen, y, y + 16, '#ffe9b0', '#d99b3a');
      pen.fill();
    }
  }
}

/** Only the lid is opaque: whoever taps it means it, and not its neighbours. */
function lid(place: number): Canvas {
  const [outer, inner] = [R - RIM, HUB + 6];
  return picture(2 * R, 2 * R, (pen) => {
    pen.translate(R, R);
    // From here everything is drawn as if the lid were at the top. `place` must be from 0 to 7, or
    // there is no trigram for it.
    pen.rotate(place * TURN);
    eighth(pen, outer, inner, 2);
    pen.fillStyle = outwards(pen, 0, 0, R, '#5c4334', '#4a3429', '#33231d');
    pen.fill();
    // Clips to the eighth that was just filled. The grooves replace that path, so it is traced
    // again for the outline.
    apart(pen, () => {
      pen.clip();
      // The remainder varies the distance between the grooves, so they look less regular.
      for (let i = 0; i < 14; i++) ring(pen, 90 + i * 20 + (i % 3) * 4, [[2, clear(LID, 0.25)]]);
    });
    eighth(pen, outer, inner, 2);
    pen.strokeStyle = LID;
    pen.lineWidth = 5;
    pen.stroke();
    eighth(pen, outer - 8, inner + 8, 8);
    pen.strokeStyle = '#b98a4a';
    pen.lineWidth = 2.5;
    pen.stroke();
    trigram(pen, TRIGRAMS[place]);
  });
}

/** "puzzle/painting_1.png" and the lids that fit all of them: "puzzle/lid_8.png". */
export const puzzles: Folder = {
  start: 'puzzle/',
  batch: (name) => name,
  draw(_, address) {
    // "puzzle/lid_8.png" gives "lid" and "8", hence place 7. If nothing matches, the first
    // painting is drawn.
    const [, kind, number] = /(\w+)_(\d+)\.\w+$/.exec(address) ?? [];
    const place = Math.max(Number(number) || 1, 1) - 1;
    // Numbers that are too high still give a picture: lids start over, so `lid_9` is the first
    // again, while paintings stay at the last one.
    const canvas =
      kind === 'lid' ? lid(place % COUNT) : painting(PAINTINGS[Math.min(place, PAINTINGS.length - 1)]);
    return { [address]: canvas };
  },
};
