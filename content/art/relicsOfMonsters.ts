/*
 * Describes small creatures as data and turns each description into two relics, one awake and one
 * asleep, beside a few foods and a door with eyes behind it. Awake, body, eyes and face lie over
 * each other in that order, the eyes being built by eyeOf. Asleep, the body is filtered and
 * recoloured for the dark, the eyes become slits and the face is dropped. Small helpers supply
 * mouths, cheeks, feet, arms and flames. The record at the end sends every description through
 * both ways of painting and names the results.
 */
import type { Material, MaterialName } from './materials.ts';
import {
  both,
  cord,
  crease,
  light,
  mark,
  type Piece,
  type Relic,
  round,
  slab,
  solid,
  sparkle,
} from './relicKit.ts';

// Small monsters of fire, water and wind, from the front. Each is also painted asleep: a dark shape that watches.

type Eye = readonly [x: number, y: number, size: number];

/**
 * What stands in body also shapes the sleeper's outline, whereas face shows in the waking picture
 * alone. So horns and hats belong in body, glasses and moustaches in face.
 */
interface Monster {
  /** In the order in which they lie, up to the face. */
  body: readonly Piece[];
  /**
   * Centre and radius of each eye. The creatures here have one, two or three; both ways of
   * painting go through the list, so the number is free.
   */
  eyes: readonly Eye[];
  /** Mouth, cheeks, and whatever else lies over the eyes. */
  face: readonly Piece[];
}

/**
 * These triples run from light to dark. Several colour more than one creature, so a change can
 * reach further than the name tells: this one serves the toad and the calf.
 */
const coal: Material = ['#8a6f78', '#4a3640', '#22161d'];
const ember: Material = ['#ffd08a', '#f2703a', '#9c2c24'];
const potato: Material = ['#f7d9a0', '#d29a55', '#84532a'];
/**
 * The smoke above the potato has this colour too.
 */
const ash: Material = ['#f3eef2', '#b9aeb8', '#736774'];
/**
 * Also used for the lantern's lamp and the bolts of the storm cloud.
 */
const sun: Material = ['#fff6b8', '#ffcb3c', '#dd7a24'];
/**
 * Shared by the puddle, the baron's ears, the drops beside the sock and the whale's spout.
 */
const pond: Material = ['#d4f6ff', '#63c4e6', '#2b6ca6'];
const wool: Material = ['#dfe6ff', '#7d93d8', '#3c4a8c'];
const glacier: Material = ['#ffffff', '#bfe8f7', '#6aa5cc'];
const deep: Material = ['#9db6f0', '#42529c', '#1e2456'];
/**
 * Used for the whale, for the kraken's legs and for the mash in its bowl.
 */
const moss: Material = ['#d0f2c4', '#58b0a0', '#24606a'];
const fluff: Material = ['#ffffff', '#dcd6e8', '#9a90b4'];
/**
 * The hen's wing takes it as well as the sneeze.
 */
const breeze: Material = ['#f2fff0', '#a9e4c6', '#4f9a8c'];
/**
 * The owl wears it too, besides the cloud of the same name.
 */
const storm: Material = ['#c9c4ea', '#7a70b8', '#3e376e'];

/**
 * Names and colours are matched by position. The first serves pupils, smiles and brows, the second
 * the match's belly, the third the cheeks.
 */
const [DARK, CREAM, BLUSH] = ['#2a1720', '#fff4dc', '#ff8f8f'];

/**
 * The width counts from the middle to one corner. A curve of this kind goes half way to its
 * control point, so doubling the deepness makes the line sink by exactly that much: at 100,134
 * with width 14 it runs from x 86 to 114 and is lowest at 134 + 5.6 = 139.6.
 */
const smile = (x: number, y: number, wide: number, deepness = wide * 0.4): Piece =>
  crease(`M${x - wide},${y} Q${x},${y + deepness * 2} ${x + wide},${y}`, 4.5, DARK);

/** An open mouth with two teeth: they stand up from below, or hang. */
function grin(x: number, y: number, wide: number, high: number, up = false): Piece[] {
  // A triangle 12 wide around the given x. A hanging tooth starts 1 below the lip line and ends at
  // 0.45 of the height; a standing one rises from 0.8 to 0.28. So the potato's mouth, at y 122 and
  // 22 high, has its tips at 131.9, and the chili's, at 118 and equally high, at about 124.2.
  const tooth = (at: number) =>
    up
      ? `M${at - 6},${y + high * 0.8} L${at},${y + high * 0.28} L${at + 6},${y + high * 0.8}Z`
      : `M${at - 6},${y + 1} L${at},${y + high * 0.45} L${at + 6},${y + 1}Z`;
  // Mouth, tongue and teeth have to follow in this order, or the dark mouth would cover the
  // others. The width is again half of the whole, and the teeth sit half way out on each side:
  // with 20 around x 100 they are at 90 and 110. The upper lip sags by 4 in the middle, whatever
  // the size.
  return [
    solid(
      `M${x - wide},${y} Q${x},${y + 8} ${x + wide},${y} C${x + wide * 0.9},${y + high * 1.25} ${x - wide * 0.9},${y + high * 1.25} ${x - wide},${y}Z`,
      ['#8c2f3c', '#6a1c2c', '#3c0e1a'],
    ),
    mark(round(x, y + high * 0.82, wide * 0.42, high * 0.17), '#f0808a'),
    mark(`${tooth(x - wide * 0.5)} ${tooth(x + wide * 0.5)}`, '#fffaf0'),
  ];
}

/**
 * Takes the left cheek, and both adds its counterpart. The pair is therefore centred on x 100,
 * even for a creature whose eyes are not.
 */
const cheeks = (x: number, y: number, size = 8): Piece =>
  mark(both(round(x, y, size, size * 0.65)), BLUSH, 0.65);
/**
 * The right foot is mirrored here by hand: x 44 gives a second one at 156. A size of 24 makes
 * ovals 24 by about 14.9, measured from the centre. Most creatures list their feet before the
 * trunk, which then hides the upper part.
 */
const feet = (x: number, y: number, material: MaterialName | Material, size = 17): Piece[] => [
  solid(round(x, y, size, size * 0.62), material),
  solid(round(200 - x, y, size, size * 0.62), material),
];
/**
 * The outline is that of the left arm, starting at the shoulder. It goes in before the trunk, so
 * the start may lie well inside the body.
 */
const arms = (outline: string, material: MaterialName | Material, width = 13): Piece =>
  cord(both(outline), material, width);
/**
 * The point is the foot of the flame, and the other measures are multiples of the size. For the
 * match, at 100,58 with size 40, the tip is at y -2 and the light is centred at y 42 with radius
 * 60. The match's head starts at y 52 and is listed later, so it covers the foot.
 */
const flame = (x: number, y: number, size: number): Piece[] => [
  light(x, y - size * 0.4, size * 1.5, '#ffb04a', 0.7),
  solid(
    `M${x},${y - size * 1.5} C${x + size * 0.5},${y - size * 0.9} ${x + size * 0.8},${y - size * 0.5} ${x + size * 0.55},${y} C${x + size * 0.3},${y + size * 0.3} ${x - size * 0.4},${y + size * 0.3} ${x - size * 0.6},${y - size * 0.1} C${x - size * 0.7},${y - size * 0.5} ${x - size * 0.4},${y - size * 0.6} ${x - size * 0.3},${y - size * 0.95} C${x - size * 0.1},${y - size * 0.8} ${x},${y - size} ${x},${y - size * 1.5}Z`,
    'fire',
  ),
];

/**
 * The values are functions, so the pieces of a creature are made when it is painted, and anew for
 * each call. The keys become parts of relic names: match gives monster-match and asleep-match.
 */
const MONSTERS: Readonly<Record<string, () => Monster>> = {
  // Fire
  match: () => ({
    body: [
      ...flame(100, 58, 40),
      arms('M64,128 C44,132 38,120 34,104', ember),
      ...feet(78, 178, ember),
      solid(
        'M100,52 C142,52 150,92 148,128 C146,166 128,176 100,176 C72,176 54,166 52,128 C50,92 58,52 100,52Z',
        ember,
      ),
      mark(round(100, 142, 30, 26), CREAM, 0.9),
    ],
    eyes: [[100, 96, 24]],
    face: [smile(100, 134, 14)],
  }),
  // The bumps at 56,66 and their mirror image carry the eyes, so bumps and eyes have to move
  // together. The light stands at the end of the face, over mouth and teeth, which makes the glow
  // seem to come from inside.
  toad: () => ({
    body: [
      solid(both(round(56, 66, 25)), coal),
      ...feet(44, 166, coal, 24),
      solid(
        'M100,62 C160,58 190,96 184,132 C178,166 140,172 100,172 C60,172 22,166 16,132 C10,96 40,58 100,62Z',
        coal,
      ),
      mark(both('M26,118 L40,110 L36,124 L48,128 L34,136Z'), '#ffa040'),
    ],
    eyes: [
      [56, 64, 16],
      [144, 64, 16],
    ],
    face: [
      solid('M34,106 Q100,134 166,106 C158,154 132,160 100,160 C68,160 42,154 34,106Z', 'fire'),
      mark('M60,118 L70,132 L80,122Z M120,122 L130,132 L140,118Z', '#fffaf0'),
      light(100, 136, 54, '#ffd25a', 0.5),
    ],
  }),
  // The spots are arcs that take the long way round to a point 1 unit to the right, and Z closes
  // the small gap. The end must differ from the start, since an arc that ends where it began is
  // not drawn. The eyes differ in size, 15 and 19, and are spaced unevenly.
  potato: () => ({
    body: [
      cord('M74,30 C66,20 80,14 72,2 M104,24 C96,14 110,8 102,-4 M132,32 C124,22 138,16 130,4', ash, 5),
      arms('M46,120 C28,112 24,96 30,82', potato, 12),
      ...feet(74, 180, potato, 15),
      solid(
        'M98,34 C140,30 164,66 160,112 C156,158 132,180 100,178 C64,176 40,152 40,108 C40,64 62,38 98,34Z',
        potato,
      ),
      mark(
        `M62,58 a6,4 0 1,0 1,0Z M138,64 a5,4 0 1,0 1,0Z M130,154 a6,4 0 1,0 1,0Z M64,150 a5,3 0 1,0 1,0Z`,
        '#8a5a30',
        0.6,
      ),
    ],
    eyes: [
      [80, 92, 15],
      [118, 90, 19],
    ],
    face: [cheeks(62, 118), ...grin(100, 122, 20, 22)],
  }),
  // The last argument of grin makes the teeth stand up from below. The brows fall toward the
  // middle, from y 74 to 84, which gives the angry look; the leaf cap follows the fruit so that it
  // lies over the top.
  chili: () => ({
    body: [
      cord('M104,36 C102,22 112,14 124,14', 'leaf', 9),
      arms('M62,116 C44,120 40,136 44,148', 'red', 11),
      ...feet(82, 176, 'red', 13),
      solid(
        'M100,40 C146,36 158,74 150,108 C144,138 130,160 108,178 C100,186 88,184 84,172 C64,150 48,126 48,92 C48,60 66,42 100,40Z',
        'red',
      ),
      solid(
        'M56,56 C64,34 84,28 104,28 C126,28 142,38 148,56 L130,52 L120,66 L102,54 L84,66 L74,52Z',
        'leaf',
      ),
    ],
    eyes: [
      [80, 92, 16],
      [120, 92, 16],
    ],
    face: [crease('M62,74 L92,84 M138,74 L108,84', 6, DARK), ...grin(100, 118, 24, 22, true)],
  }),
  // The glasses are rings of radius 20 around eyes of radius 13 and repeat their centres, so
  // moving an eye means moving its ring. The ball at 100,26 follows the large outline, though it
  // stands higher.
  ash: () => ({
    body: [
      light(100, 130, 90, '#ff9c5a', 0.3),
      solid(both(round(58, 64, 26)), ash),
      solid(round(100, 44, 32), ash),
      solid(
        'M100,44 C150,44 164,84 160,120 C158,148 172,160 160,176 C148,186 142,170 128,178 C116,186 110,172 100,178 C90,172 84,186 72,178 C58,170 52,186 40,176 C28,160 42,148 40,120 C36,84 50,44 100,44Z',
        ash,
      ),
      mark(both('M58,160 a5,5 0 1,0 1,0Z M82,166 a4,4 0 1,0 1,0Z'), '#ff8a3c'),
      solid(round(100, 26, 16), ash),
    ],
    eyes: [
      [80, 98, 13],
      [120, 98, 13],
    ],
    face: [
      cord(round(80, 98, 20), 'brass', 4),
      cord(round(120, 98, 20), 'brass', 4),
      cheeks(64, 128),
      smile(100, 130, 12),
    ],
  }),
  // The muzzle is centred at y 128 and 25 high to each side, so it begins at 103, just where the
  // eyes end at 88 + 15. Nostrils and smile must follow it. The smile names its own deepness of 4,
  // where the width of 14 would give 5.6.
  calf: () => ({
    body: [
      solid(both('M66,50 C40,52 22,36 24,12 C36,28 54,28 78,34Z'), 'bone'),
      solid(both('M56,70 C36,62 18,70 14,84 C28,92 46,90 58,84Z'), coal),
      ...feet(68, 176, 'dark', 19),
      solid(
        'M100,36 C144,36 160,70 160,110 C160,154 142,176 100,176 C58,176 40,154 40,110 C40,70 56,36 100,36Z',
        coal,
      ),
      mark(
        'M100,38 C116,50 104,60 114,72 C100,78 96,64 86,62 C94,54 92,46 100,38Z M52,140 C66,134 70,150 82,148 C80,162 62,166 54,156Z M148,132 C136,130 134,146 124,146 C128,160 144,158 150,148Z',
        '#ff8f3c',
      ),
    ],
    eyes: [
      [78, 88, 15],
      [122, 88, 15],
    ],
    face: [
      solid(round(100, 128, 36, 25), ['#ffe2c8', '#f0a98a', '#a85c4c']),
      mark(both(round(87, 122, 5, 7)), '#7a3a34'),
      smile(100, 136, 14, 4),
    ],
  }),
  // The light comes first, then the rays, then the disc that hides the feet of the rays. The third
  // eye sits higher and is smaller than the other two.
  sun: () => ({
    body: [
      light(100, 100, 99, '#ffd65a', 0.8),
      ...Array.from({ length: 12 }, (_, i) => {
        // The rays stand 30 degrees apart. Taking off a quarter turn lets ray 0 point straight up
        // instead of to the right.
        const angle = (i / 12) * Math.PI * 2 - Math.PI / 2;
        // Gives a path point around the centre of the disc, 100,102: turn is an offset in radians
        // from the ray's own direction, reach the distance. One decimal is kept in the text.
        const at = (turn: number, reach: number) =>
          `${(100 + Math.cos(angle + turn) * reach).toFixed(1)},${(102 + Math.sin(angle + turn) * reach).toFixed(1)}`;
        // The base corners lie at 68, inside the disc of radius 72, so no gap opens between ray
        // and disc. Even rays reach 98 and odd ones 88; with an even number of rays the change
        // goes on cleanly round the circle. Ray 0 becomes M86.5,35.4 L100.0,4.0 L113.5,35.4Z.
        return solid(`M${at(-0.2, 68)} L${at(0, i % 2 ? 88 : 98)} L${at(0.2, 68)}Z`, 'fire');
      }),
      solid(round(100, 102, 72), sun),
    ],
    eyes: [
      [74, 74, 15],
      [126, 74, 15],
      [100, 60, 11],
    ],
    face: [
      solid('M42,100 Q100,118 158,100 C156,146 130,164 100,164 C70,164 44,146 42,100Z', [
        '#8c2f3c',
        '#5a1424',
        '#2e0810',
      ]),
      mark(
        'M52,104 L62,122 L74,108Z M80,110 L90,126 L100,111Z M100,111 L110,126 L120,110Z M126,108 L138,122 L148,104Z',
        '#fffaf0',
      ),
      mark(round(100, 152, 30, 10), '#f0808a'),
    ],
  }),

  // Water
  puddle: () => ({
    body: [
      solid(
        'M100,20 C112,56 156,84 158,126 C186,130 190,160 168,170 C140,182 60,182 32,170 C10,160 14,130 42,126 C44,84 88,56 100,20Z',
        pond,
      ),
      mark('M70,92 C76,78 88,68 92,60 C84,82 82,92 80,104 C74,108 68,104 70,92Z', '#ffffff', 0.7),
    ],
    eyes: [[104, 112, 23]],
    face: [smile(104, 148, 13)],
  }),
  // The gold ring of the eyeglass has the same centre as the larger eye, 122,98, with radius 21
  // around 17. The crown comes after the round body because its lower edge at y 50 lies inside it,
  // the body's top being at 44.
  baron: () => ({
    body: [
      solid(both(round(28, 56, 13)), pond),
      ...feet(78, 180, 'violet', 15),
      solid(round(100, 112, 68), ['#ffffff', '#b9dcfb', '#7a8fe0']),
      mark('M56,84 C66,62 84,54 98,54 C80,64 68,78 66,96Z', '#ffffff', 0.85),
      solid('M70,50 L66,16 L84,32 L100,8 L116,32 L134,16 L130,50Z', 'gold'),
      solid(round(100, 38, 6), 'red'),
    ],
    eyes: [
      [80, 98, 13],
      [122, 98, 17],
    ],
    face: [
      cord(round(122, 98, 21), 'gold', 4),
      solid(both('M101,124 C88,116 74,128 56,118 C62,138 88,140 101,132Z'), 'dark'),
      smile(100, 146, 9),
    ],
  }),
  // The pink toe shares the points 118,178 and 184,150 with the outline of the wool, so a change
  // to one has to be made in the other. The cuff reaches from y 10 to 36 and covers the straight
  // upper edge of the wool at 20.
  sock: () => ({
    body: [
      solid(
        'M58,20 L134,20 C138,60 136,90 140,108 C160,118 184,124 184,150 C184,176 152,180 118,178 C80,176 62,164 58,128 C54,92 60,56 58,20Z',
        wool,
      ),
      solid('M118,178 C140,180 184,178 184,150 C184,138 178,130 168,124 C150,136 128,152 118,178Z', 'pink'),
      solid(slab(50, 10, 92, 26, 10), 'pink'),
      mark('M66,14 h5 v18 h-5Z M82,14 h5 v18 h-5Z M98,14 h5 v18 h-5Z M114,14 h5 v18 h-5Z', '#ffffff', 0.6),
      solid('M46,150 C36,164 34,176 44,180 C54,180 54,166 46,150Z', pond),
      solid('M24,110 C16,122 14,132 22,136 C32,136 32,124 24,110Z', pond),
    ],
    eyes: [
      [80, 74, 16],
      [114, 74, 16],
    ],
    face: [cheeks(66, 100, 7), ...grin(98, 104, 18, 18)],
  }),
  // Four legs are strokes of a single cord, the right two being mirror images of the left two
  // written out in full. Legs, handle and spout precede the trunk, which hides where they are
  // joined. The pale band along the bottom has to stay after it.
  kraken: () => ({
    body: [
      cord(
        'M52,128 C30,134 14,150 18,172 M72,140 C56,160 50,172 58,184 M128,140 C144,160 150,172 142,184 M148,128 C170,134 186,150 182,172',
        moss,
        16,
      ),
      cord('M146,74 C176,66 178,104 150,112', 'jade', 11),
      solid('M52,84 C36,80 28,66 14,62 C18,84 30,104 54,112Z', 'jade'),
      solid(
        'M100,44 C144,44 158,76 156,106 C154,140 132,152 100,152 C68,152 46,140 44,106 C42,76 56,44 100,44Z',
        'jade',
      ),
      solid('M62,50 C70,32 130,32 138,50 C122,58 78,58 62,50Z', 'jade'),
      solid(round(100, 28, 10), 'gold'),
      mark(
        'M54,124 C80,138 120,138 146,124 C142,134 132,142 124,145 C108,150 92,150 76,145 C68,142 58,134 54,124Z',
        '#ffffff',
        0.35,
      ),
    ],
    eyes: [
      [80, 86, 16],
      [120, 86, 16],
    ],
    face: [cheeks(64, 108), smile(100, 112, 11)],
  }),
  // The two white faces reuse corners of the ice block, such as 48,62 and 158,56, to look like
  // planes of it. Shift a corner and it has to be shifted in those marks as well.
  glacier: () => ({
    body: [
      arms('M44,122 C30,128 28,140 34,150', glacier, 13),
      ...feet(72, 178, glacier, 18),
      solid('M48,62 L78,30 L128,24 L158,56 L162,160 L142,176 L58,176 L38,158Z', glacier),
      mark('M48,62 L78,30 L128,24 L158,56 L112,66Z', '#ffffff', 0.75),
      mark('M38,158 L48,62 L70,66 L62,172Z', '#ffffff', 0.3),
      solid(
        'M70,26 C66,14 82,8 92,12 C100,2 120,6 120,16 C134,16 136,30 124,32 C106,36 84,36 70,26Z',
        'bone',
      ),
    ],
    eyes: [
      [82, 104, 13],
      [122, 104, 13],
    ],
    face: [cheeks(66, 124, 11), smile(102, 128, 7)],
  }),
  // The drops hang from the ends of the two spouts, at 78,34 and 134,34; the second drop is the
  // first one moved 56 to the right. The spouts mirror each other around x 106 and not 100. The
  // pale belly follows the trunk and the small tree follows both.
  whale: () => ({
    body: [
      cord('M106,58 C106,26 86,16 78,34 M106,58 C106,26 126,16 134,34', pond, 10),
      solid(
        'M78,34 C88,48 84,56 77,56 C70,55 69,47 78,34Z M134,34 C144,48 140,56 133,56 C126,55 125,47 134,34Z',
        pond,
      ),
      solid(both('M30,132 C10,128 -2,142 2,158 C20,162 36,156 44,146Z'), moss),
      solid(
        'M100,54 C160,54 188,92 182,130 C176,166 140,176 100,176 C60,176 24,166 18,130 C12,92 40,54 100,54Z',
        moss,
      ),
      solid('M24,142 C50,156 150,156 176,142 C166,168 136,176 100,176 C64,176 34,168 24,142Z', 'bone'),
      cord('M46,78 L40,52', 'wood', 6),
      solid(round(38, 44, 18, 15), 'leaf'),
      solid('M30,92 C36,74 46,70 52,80 C58,66 70,64 72,76 C60,84 46,90 30,92Z', 'leaf'),
    ],
    eyes: [
      [58, 112, 12],
      [142, 112, 12],
    ],
    face: [cheeks(44, 130), smile(100, 132, 26, 9)],
  }),
  // Light and lamp share the centre 152,34, and the rod ends near it at 148,26, so the three move
  // together. The lamp follows the rod and covers its end. The teeth are written out here because
  // there are three above and two below, more than grin can give.
  lantern: () => ({
    body: [
      light(152, 34, 44, '#fff2a0', 0.9),
      cord('M92,56 C88,18 128,4 148,26', deep, 8),
      solid(round(152, 34, 15), sun),
      solid('M40,120 C20,100 8,104 4,88 C-2,118 4,148 14,160 C22,152 32,150 44,144Z', deep),
      solid(
        'M100,50 C152,50 184,84 184,118 C184,154 148,174 106,174 C62,174 34,152 34,116 C34,80 58,50 100,50Z',
        deep,
      ),
      mark('M60,70 a4,4 0 1,0 1,0Z M78,60 a3,3 0 1,0 1,0Z M56,88 a3,3 0 1,0 1,0Z', '#9fe4ff', 0.8),
    ],
    eyes: [
      [90, 92, 17],
      [140, 92, 17],
    ],
    face: [
      solid('M58,122 Q116,140 172,116 C168,152 140,162 112,162 C84,162 62,152 58,122Z', [
        '#6a3060',
        '#3c1638',
        '#1c081c',
      ]),
      mark(
        'M64,126 L72,144 L82,131Z M92,133 L102,150 L112,133Z M124,132 L136,146 L142,127Z M152,124 L160,138 L168,119Z',
        '#fffaf0',
      ),
      mark('M84,159 L90,146 L98,161Z M116,162 L122,148 L130,159Z', '#fffaf0'),
    ],
  }),

  // Wind
  dust: () => ({
    body: [
      solid(both('M74,66 C56,50 50,20 62,4 C78,10 90,40 90,64Z'), fluff),
      mark(both('M74,54 C66,42 62,24 66,14 C76,22 82,42 82,54Z'), '#ffb8cc', 0.8),
      ...feet(74, 178, fluff, 17),
      solid(
        'M100,50 C112,42 124,48 130,58 C144,56 156,66 156,80 C170,88 172,104 164,116 C172,132 164,146 150,150 C146,166 130,172 116,166 C106,176 92,176 84,166 C68,172 54,164 50,150 C36,146 28,132 36,116 C28,104 30,88 44,80 C44,66 56,56 70,58 C76,48 88,42 100,50Z',
        fluff,
      ),
    ],
    eyes: [
      [78, 102, 16],
      [122, 102, 16],
    ],
    face: [mark('M94,122 L106,122 L100,129Z', '#f08aa4'), cheeks(60, 126), smile(100, 132, 8)],
  }),
  // The legs come after the cloud and start at y 152 and 156, near its lower edge; the red feet
  // then cover the legs' lower ends. The nose is part of the face, so the sleeper goes without it.
  sneeze: () => ({
    body: [
      cord('M168,78 C182,72 192,78 194,88 M172,112 C184,112 190,120 188,130', breeze, 6),
      solid(
        'M60,60 C64,32 104,22 122,44 C150,34 174,56 168,82 C186,96 180,130 156,134 C150,158 112,166 96,150 C74,166 40,156 38,132 C14,128 8,96 28,84 C24,62 42,52 60,60Z',
        breeze,
      ),
      cord('M70,152 L66,178 M120,156 L126,178', breeze, 9),
      ...feet(62, 182, 'red', 13),
    ],
    eyes: [
      [66, 84, 13],
      [126, 84, 13],
    ],
    face: [
      solid(round(96, 106, 27, 23), ['#ffd6cc', '#f58a7a', '#b04848']),
      mark(round(86, 96, 8, 6), '#ffffff', 0.7),
      smile(96, 138, 11),
    ],
  }),
  // Stem and leaves go first, then a ring of tufts, then the round head over their inner parts.
  dandelion: () => ({
    body: [
      cord('M100,118 C98,140 102,156 100,176', 'leaf', 13),
      solid(both('M100,172 C84,150 62,146 46,154 C58,172 80,180 100,178Z'), 'leaf'),
      ...Array.from({ length: 18 }, (_, i) => {
        // The 18 tufts stand 20 degrees apart, beginning at the right.
        const angle = (i / 18) * Math.PI * 2;
        // Odd tufts stand further out than even ones, which roughens the edge. An even count keeps
        // the change regular where the ring closes.
        const reach = i % 2 ? 74 : 66;
        // The factors 0.92 and 0.9 flatten the ring slightly. Tuft 0 lies at about 160.7,76, so
        // with radius 12 it reaches in to 48.7 from the middle and is tucked under the head of
        // radius 58. Larger reaches or smaller tufts could open a gap.
        return solid(
          round(100 + Math.cos(angle) * reach * 0.92, 76 + Math.sin(angle) * reach * 0.9, 12),
          fluff,
        );
      }),
      solid(round(100, 76, 58), fluff),
      ...[
        [172, 22],
        [186, 44],
        [18, 30],
      ].map(([x, y]) => sparkle(x, y, 9, '#ffffff')),
    ],
    eyes: [
      [80, 72, 13],
      [120, 72, 13],
    ],
    face: [
      solid(
        'M72,92 C82,86 94,88 100,94 C106,88 118,86 128,92 C120,104 106,104 100,100 C94,104 80,104 72,92Z',
        'brass',
      ),
      crease('M70,52 L90,56 M130,52 L110,56', 4.5, DARK),
    ],
  }),
  // With radius 23 and centres 52 apart, the eyes leave 6 units between them. The beak begins at y
  // 92, below their centres, and lies over their lower inner rims because it is part of the face.
  owl: () => ({
    body: [
      solid(both('M62,56 C48,44 44,26 48,10 C66,16 82,28 90,44Z'), storm),
      solid(both('M50,96 C28,104 18,132 26,158 C44,154 56,140 60,122Z'), ['#dad2ff', '#988ad8', '#4a4088']),
      ...feet(78, 180, 'gold', 13),
      solid(
        'M100,36 C146,36 158,72 156,112 C154,158 134,178 100,178 C66,178 46,158 44,112 C42,72 54,36 100,36Z',
        storm,
      ),
      solid(
        'M100,104 C130,104 136,128 130,150 C124,168 114,172 100,172 C86,172 76,168 70,150 C64,128 70,104 100,104Z',
        'bone',
      ),
      mark('M84,130 q6,8 12,0 q6,8 12,0 q6,8 12,0 M90,146 q5,7 10,0 q5,7 10,0', '#9a90b4', 0.7),
    ],
    eyes: [
      [74, 78, 23],
      [126, 78, 23],
    ],
    face: [solid('M90,92 L110,92 L100,110Z', 'gold'), cord('M118,112 L150,120 L150,128', 'brass', 6)],
  }),
  // Shown from the side, with the beak to the right, hence the single eye. The pole starts at y
  // 150, inside the body that is listed later, so the bird seems to sit on it.
  hen: () => ({
    body: [
      cord('M100,150 L100,188 M66,184 L134,184', 'iron', 8),
      solid('M16,66 C22,44 44,40 58,58 L60,96 C40,100 20,88 16,66Z', 'red'),
      solid('M80,36 C76,20 88,14 96,22 C98,8 114,8 116,20 C128,14 136,24 130,38Z', 'red'),
      solid(
        'M108,30 C142,30 154,58 150,84 C176,100 170,150 112,158 C60,164 26,130 40,86 C46,66 66,92 78,74 C76,46 86,30 108,30Z',
        'bone',
      ),
      solid('M62,110 C80,96 110,102 112,122 C100,142 72,140 62,110Z', breeze),
      cord('M168,112 L196,112', 'gold', 7),
      solid('M184,98 L200,112 L184,126Z', 'gold'),
    ],
    eyes: [[116, 64, 15]],
    face: [
      solid('M138,62 L166,72 L138,82Z', 'gold'),
      solid('M134,86 C144,92 142,108 134,108 C126,106 126,92 134,86Z', 'red'),
    ],
  }),
  // The boots start at y 144 and precede the cloud, whose lower edge hides their tops. The brows
  // slope down toward the middle like the chili's, but steeper in their place on the face.
  storm: () => ({
    body: [
      solid(both('M56,58 L34,44 L44,36 L14,10 L52,24 L46,32 L76,46Z'), sun),
      solid(slab(54, 144, 30, 40, 12), 'red'),
      solid(slab(116, 144, 30, 40, 12), 'red'),
      mark(slab(57, 152, 24, 6, 1), '#ffffff', 0.8),
      mark(slab(119, 152, 24, 6, 1), '#ffffff', 0.8),
      solid(
        'M52,72 C48,36 100,24 116,46 C144,34 172,58 162,84 C190,92 190,138 160,144 C148,162 116,162 104,152 C86,164 54,160 46,144 C10,142 6,98 34,88 C32,76 40,70 52,72Z',
        storm,
      ),
      sparkle(178, 46, 12, '#fff2a0'),
    ],
    eyes: [
      [76, 92, 17],
      [126, 92, 17],
    ],
    face: [crease('M56,72 L88,82 M146,72 L114,82', 6.5, DARK), ...grin(101, 118, 26, 22)],
  }),
};

/**
 * White, pupil and glint have to stay in this order, as each is smaller and lies on the one
 * before. The pupil is moved slightly to the lower right, the glint to the upper left. For an eye
 * of 24 at 100,96 the pupil is at about 101.9,98.4 with radius 13.9, and the glint at 96.2,91.2
 * with radius 5.3.
 */
const eyeOf = ([x, y, size]: Eye): Piece[] => [
  solid(round(x, y, size), ['#ffffff', '#fffdf6', '#d9d2dc']),
  mark(round(x + size * 0.08, y + size * 0.1, size * 0.58), DARK),
  mark(round(x - size * 0.16, y - size * 0.2, size * 0.22), '#ffffff'),
];

/**
 * One colour for the sleepers and for the darkness behind the open door.
 */
const NIGHT: Material = ['#4a4166', '#2b2440', '#171226'];

/** All that is seen of it in the dark. */
function asleep({ body, eyes }: Monster): Piece[] {
  // Keeps solid pieces and cords that have a width; a missing width counts as 0, which drops the
  // cord. Details of other kinds would spoil the plain silhouette. The face is not even read, so a
  // solid beak or nose listed there stays out too.
  const shape = body.filter(({ kind, width = 0 }) => kind === 'solid' || (kind === 'cord' && width > 0));
  // The pieces are spread into new objects, so the given ones keep their own material. The yellow
  // ovals follow the silhouette, and the narrow slits follow the ovals. An eye of 24 becomes an
  // oval of about 17.3 by 10.1, with a slit of 3.1 by 9.1.
  return [
    ...shape.map((piece) => ({ ...piece, material: NIGHT })),
    ...eyes.map(([x, y, size]) => mark(round(x, y, size * 0.72, size * 0.42), '#ffd66a')),
    ...eyes.map(([x, y, size]) => mark(round(x, y, size * 0.13, size * 0.38), '#3a2030')),
  ];
}

/** Where they come from. Somebody is always behind it. */
const door = (): Piece[] => [
  light(112, 108, 90, '#ffd27a', 0.5),
  solid('M18,194 L18,86 C18,20 182,20 182,86 L182,194Z', 'stone'),
  solid('M38,194 L38,92 C38,42 162,42 162,92 L162,194Z', NIGHT),
  ...[
    [102, 88, 8],
    [112, 116, 12],
    [102, 150, 9],
  ].flatMap(([x, y, size]) =>
    [x, x + size * 2.7].flatMap((at) => [
      mark(round(at, y, size, size * 0.62), '#ffd66a'),
      mark(round(at, y, size * 0.2, size * 0.5), '#3a2030'),
    ]),
  ),
  solid('M38,194 L38,92 C38,68 56,56 76,52 L84,70 L84,198Z', 'wood'),
  crease('M54,66 L54,193 M69,56 L69,195', 2.6, '#5c3620'),
  solid(round(76, 130, 6), 'gold'),
  solid('M84,24 L100,8 L116,24 L100,44Z', 'gold'),
];

/**
 * Forms the body of both cakes; the colour after it makes the glaze of one and the top of the
 * other.
 */
const crust: Material = ['#ffe2a4', '#e2a04c', '#8f4f1e'];
const honey: Material = ['#fff0a0', '#ffb52e', '#c46a14'];

/** What they like to eat. */
const FOOD: Readonly<Record<string, Relic>> = {
  'honey-cake': () => [
    solid('M30,92 L170,92 L164,168 C130,180 70,180 36,168Z', crust),
    mark('M34,122 L166,122 L165,134 L35,134Z', '#fff4dc', 0.9),
    solid(
      'M26,74 C26,50 60,40 100,40 C140,40 174,50 174,74 C176,92 168,96 164,110 C160,122 150,120 148,108 C146,98 136,98 134,110 C132,134 116,134 114,112 C112,100 102,100 98,108 C94,124 80,122 78,108 C76,98 66,98 64,106 C60,116 46,116 44,104 C42,94 26,92 26,74Z',
      honey,
    ),
    mark('M48,62 C62,52 84,50 100,50 C84,56 66,60 56,70Z', '#ffffff', 0.8),
    solid(round(122, 42, 15), 'red'),
  ],
  'moon-cake': () => [
    ...Array.from({ length: 12 }, (_, i) => {
      // Twelve bumps, 30 degrees apart, form the wavy rim of the cake.
      const angle = (i / 12) * Math.PI * 2;
      // The centres lie on an oval of 62 by 56, inside the cake's own 66 by 60, so the cake laid
      // over them leaves just their outer parts visible. Bump 0 is centred at 162,104 and reaches
      // x 184, where the cake ends at 166.
      return solid(round(100 + Math.cos(angle) * 62, 104 + Math.sin(angle) * 56, 22, 21), crust);
    }),
    solid(round(100, 104, 66, 60), crust),
    solid(round(100, 100, 48, 43), honey),
    mark(
      'M112,68 C86,72 74,92 80,112 C86,130 108,138 126,128 C108,126 98,112 100,96 C102,82 106,74 112,68Z',
      '#a45a1c',
      0.85,
    ),
    mark(both('M28,96 a3,3 0 1,0 1,0Z'), '#fff4dc', 0.8),
  ],
  'monster-mash': () => [
    solid(
      'M38,86 C36,54 66,58 70,46 C78,28 108,32 112,46 C128,36 152,48 148,64 C166,66 168,84 160,92Z',
      moss,
    ),
    ...eyeOf([88, 62, 15]),
    ...eyeOf([128, 70, 10]),
    cord('M150,52 L178,16', 'wood', 9),
    solid('M18,86 L182,86 C180,140 150,172 100,172 C50,172 20,140 18,86Z', 'red'),
    mark('M26,104 C60,114 140,114 174,104 L171,116 C138,126 62,126 29,116Z', '#fff0c8', 0.9),
    solid('M66,168 L134,168 L140,184 L60,184Z', 'red'),
  ],
};

/**
 * When a key occurs twice, the later entry wins. Since creatures come last, one called door or
 * mash would replace the door or the dish whose name already starts with monster-.
 */
export const relicsOfMonsters: Readonly<Record<string, Relic>> = Object.fromEntries([
  ...Object.entries(FOOD),
  ['monster-door', door],
  ...Object.entries(MONSTERS).flatMap(([name, monster]): [string, Relic][] => [
    [
      `monster-${name}`,
      () => {
        // The description is fetched anew for each painting, and the sleeping version below makes
        // its own call, so the two do not share piece objects through this step.
        const { body, eyes, face } = monster();
        // Eyes have to go between the two lists: over the head, but under glasses, brows and
        // beaks.
        return [...body, ...eyes.flatMap(eyeOf), ...face];
      },
    ],
    [`asleep-${name}`, () => asleep(monster())],
  ]),
]);
