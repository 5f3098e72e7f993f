/*
 * Draws what a shop deals in: chests, coins, ingots, gems, tickets and tools, as a table from name
 * to drawing function. Coin, ingot, crown and chest body are helpers that several relics share;
 * the first two are drawn about 100,100 and take the place and size they shall have. Later pieces
 * cover earlier ones, so treasure is listed before the chest or bowl that holds it, and what
 * should tilt together goes into one placed group.
 */
import {
  both,
  cord,
  crease,
  gem,
  light,
  mark,
  type Piece,
  placed,
  type Relic,
  round,
  slab,
  solid,
  sparkle,
  without,
} from './relicKit.ts';

/** A coin with a square hole, seen a little from above. */
const coin = (x: number, y: number, size = 1, turn = 0): Piece[] =>
  placed(
    [
      solid(round(100, 108, 40, 34), ['#e0a23c', '#b8742a', '#7a4418']),
      solid(round(100, 100, 40, 34), 'gold'),
      cord('M92,94 L108,94 L108,106 L92,106Z', ['#a9601a', '#a9601a', '#a9601a'], 2),
      mark(slab(92, 94, 16, 12, 1), '#6b3a12'),
      crease(round(100, 100, 31, 26), 2.4, '#b8742a'),
    ],
    x,
    y,
    size,
    turn,
  );

/** A shoe of gold. */
const ingot = (x: number, y: number, size = 1): Piece[] =>
  placed(
    [
      solid(
        'M40,84 C60,92 76,78 100,78 C124,78 140,92 160,84 C162,112 142,132 118,134 L82,134 C58,132 38,112 40,84Z',
        'gold',
      ),
      solid(round(100, 84, 32, 17), ['#fff6cc', '#ffd566', '#d99a34']),
      mark(round(90, 79, 10, 4, -12), '#ffffff', 0.85),
    ],
    x,
    y,
    size,
  );

/**
 * Paired knobs and gems mirror about x 100. With the knobs the crown is 160 wide, from 20 to 180,
 * a figure that matters to anyone who shrinks it.
 */
const crownOf = (): Piece[] => [
  solid('M30,70 L66,104 L100,40 L134,104 L170,70 L156,152 L44,152Z', 'gold'),
  solid(slab(40, 144, 120, 22, 6), 'red'),
  solid(round(30, 66, 10), 'gold'),
  solid(round(170, 66, 10), 'gold'),
  ...gem(100, 36, 12, 'jade'),
  ...gem(100, 118, 11, 'red'),
  ...gem(68, 128, 7, 'blue'),
  ...gem(132, 128, 7, 'blue'),
  mark('M50,150 L150,150 L150,154 L50,154Z', '#ffffff', 0.35),
];

/**
 * The front of the box, shared by the open and the closed chest. Its golden rim, from y 96 to 110,
 * hides the joint with whatever stands above, so a lid or treasure has to be listed before it. The
 * lock plate comes after the rim, and the keyhole last.
 */
const chestBody = (): Piece[] => [
  solid('M26,104 L174,104 L168,176 L32,176Z', 'wood'),
  crease('M28,128 L172,128 M30,152 L170,152', 2.2),
  solid('M26,104 L48,104 L52,176 L32,176Z', 'gold'),
  solid('M174,104 L152,104 L148,176 L168,176Z', 'gold'),
  solid(slab(22, 96, 156, 14, 5), 'gold'),
  solid(slab(84, 94, 32, 40, 6), 'gold'),
  mark('M100,104 a7,7 0 0 1 4,13 L106,126 L94,126 L96,117 a7,7 0 0 1 4,-13Z', '#4a2410'),
];

export const relicsOfShop: Record<string, Relic> = {
  // From the back: raised lid, dark inside, treasure, then the body. A coin at y 86 and size 0.62
  // reaches down to about 112, so the rim cuts it off and it seems to lie in the chest.
  chest: () => [
    light(100, 84, 84, '#ffe9a0', 0.85),
    solid('M24,58 C30,24 170,24 176,58 L170,86 L30,86Z', 'wood'),
    solid('M24,58 C28,36 40,30 54,27 L56,86 L30,86Z', 'gold'),
    solid('M176,58 C172,36 160,30 146,27 L144,86 L170,86Z', 'gold'),
    mark('M34,72 L166,72 L168,96 L32,96Z', '#3a1d14'),
    ...coin(62, 86, 0.62, -14),
    ...coin(138, 86, 0.62, 14),
    ...ingot(100, 72, 0.56),
    ...gem(80, 92, 10, 'red'),
    ...gem(120, 92, 10, 'jade'),
    ...chestBody(),
    sparkle(66, 52, 10),
    sparkle(140, 46, 13),
  ],
  // The lid ends at y 104, within the rim of the body, so no line shows between them.
  strongbox: () => [
    solid('M26,104 C26,36 174,36 174,104Z', 'wood'),
    solid('M26,104 C26,70 38,58 56,53 L56,104Z', 'gold'),
    solid('M174,104 C174,70 162,58 144,53 L144,104Z', 'gold'),
    ...chestBody(),
  ],
  // Each stack goes from the bottom up in steps of 14, as 134, 120, 106 on the right. A coin's
  // edge is 8 thick, about 7 at size 0.9, so the edge and a strip of face show for every coin
  // beneath. The middle stack stands lowest and is listed after the side ones, which puts it in
  // front.
  coins: () => [
    ...coin(56, 134, 0.9),
    ...coin(144, 134, 0.9),
    ...coin(56, 120, 0.9),
    ...coin(144, 120, 0.9),
    ...coin(144, 106, 0.9),
    ...coin(100, 148, 0.9),
    ...coin(100, 134, 0.9),
    ...coin(100, 58, 1.05, -18),
    sparkle(150, 54, 13),
    sparkle(44, 70, 8),
  ],
  // The upper ingot must be last: its foot at about 117 overlaps the tops of the lower two at
  // about 102, and so it rests on them.
  ingots: () => [
    ...ingot(62, 130, 0.84),
    ...ingot(138, 130, 0.84),
    ...ingot(100, 84, 0.98),
    sparkle(150, 44, 13),
    sparkle(52, 62, 8),
  ],
  // The facets are thin washes of white and dark green over one jade shape, light at the top and
  // left, dark at the right and below. They share the five corners of the middle face with the
  // crease, so a corner has to be moved in every path that names it.
  jade: () => [
    light(100, 100, 94, '#9ff5d4', 0.45),
    solid('M100,20 L164,54 L174,116 L128,172 L72,172 L26,116 L36,54Z', 'jade'),
    mark('M100,24 L160,56 L132,74 L68,74 L40,56Z', '#ffffff', 0.45),
    mark('M132,74 L160,56 L170,114 L140,118Z', '#0d5848', 0.25),
    mark('M68,74 L40,56 L30,114 L60,118Z', '#ffffff', 0.22),
    mark('M60,118 L100,140 L140,118 L126,168 L74,168Z', '#0d5848', 0.32),
    crease('M68,74 L132,74 L140,118 L100,140 L60,118Z', 2.2, '#0f5a4a'),
    sparkle(140, 48, 15),
    sparkle(58, 132, 8),
  ],
  // The vertical ribbon follows box and lid and so runs over both. The knot is last, because it
  // hides where the two loops meet at 98 and 102.
  gift: () => [
    solid('M36,92 L164,92 L158,178 L42,178Z', 'red'),
    solid(slab(28, 70, 144, 30, 6), 'red'),
    solid('M86,70 L114,70 L114,178 L86,178Z', 'gold'),
    solid('M98,70 C70,66 38,62 42,38 C46,16 86,30 98,66Z', 'gold'),
    solid('M102,70 C130,66 162,62 158,38 C154,16 114,30 102,66Z', 'gold'),
    mark(
      'M88,60 C74,56 56,52 58,42 C60,34 78,42 88,60Z M112,60 C126,56 144,52 142,42 C140,34 122,42 112,60Z',
      '#7a4418',
      0.55,
    ),
    solid(round(100, 66, 13, 12), 'gold'),
    sparkle(150, 124, 9),
    sparkle(60, 148, 7),
  ],
  // The thick golden cord lies over the line at y 70 where the frill meets the bag, and has to
  // follow both.
  purse: () => [
    solid('M72,70 C30,96 18,140 34,162 C52,184 148,184 166,162 C182,140 170,96 128,70Z', 'red'),
    solid(
      'M70,70 C56,54 54,36 62,26 C74,36 84,26 100,34 C116,26 126,36 138,26 C146,36 144,54 130,70Z',
      'red',
    ),
    cord('M66,70 C86,78 114,78 134,70', 'gold', 9),
    cord('M122,76 C134,88 132,104 142,112', 'gold', 4),
    ...coin(100, 126, 0.86),
  ],
  crown: () => [light(100, 96, 92, '#ffe9a0', 0.5), ...crownOf(), sparkle(146, 44, 11)],
  // The crown's 160 shrink to about 58 at 0.36, which just fits the dark field, 60 at its widest.
  // A larger scale would push the knobs onto the golden border.
  token: () => [
    cord('M100,34 C84,10 116,10 100,34', 'red', 5),
    solid(both('M101,30 L70,36 L58,58 L58,132 L76,154 L101,160Z'), 'gold'),
    solid(both('M101,44 L78,48 L70,62 L70,128 L82,142 L101,146Z'), 'dark'),
    ...placed(crownOf(), 100, 94, 0.36),
    cord('M100,162 L100,170', 'red', 8),
    solid('M90,168 L110,168 L116,194 L84,194Z', 'red'),
  ],
  // Eight days in rows of four: the remainder by 4 gives the column, 30 apart, and the whole part
  // the row, 42 apart. Day 5 is column 1 of row 1, at 74,128. The first five are both brighter and
  // ticked, so the limit in `day < 5` and the list of ticks must agree. The red gem sits on the
  // last day.
  calendar: () => [
    solid(slab(30, 36, 140, 142, 10), 'paper'),
    solid('M30,46 Q30,36 40,36 L160,36 Q170,36 170,46 L170,72 L30,72Z', 'red'),
    cord('M62,26 L62,48', 'gold', 8),
    cord('M138,26 L138,48', 'gold', 8),
    ...[0, 1, 2, 3, 4, 5, 6, 7].map((day) =>
      mark(
        slab(44 + (day % 4) * 30, 86 + Math.floor(day / 4) * 42, 22, 30, 4),
        day < 5 ? '#e8b65a' : '#cbb48a',
      ),
    ),
    ...[0, 1, 2, 3, 4].map((day) =>
      crease(`M${49 + (day % 4) * 30},${101 + Math.floor(day / 4) * 42} l5,6 l8,-12`, 3.6, '#2f8f6c'),
    ),
    ...gem(148, 154, 15, 'red'),
  ],
  // The coin is placed inside the group and therefore turns with the ticket. The notches at both
  // ends span y 86 to 114, centred on 100.
  ticket: () => [
    ...placed(
      [
        solid(
          'M14,62 L186,62 L186,86 C172,88 172,112 186,114 L186,138 L14,138 L14,114 C28,112 28,88 14,86Z',
          'gold',
        ),
        crease('M54,68 L54,132', 3, '#a9601a'),
        ...coin(120, 100, 0.72),
      ],
      100,
      100,
      0.98,
      -22,
    ),
  ],
  // The hole is cut out of the outline, not painted on it, so whatever lies behind shows through.
  tag: () => [
    cord('M52,50 C24,20 18,56 40,62', 'red', 5),
    solid(
      without(
        'M44,36 L104,30 L178,104 Q184,112 178,120 L124,176 Q116,182 108,176 L34,102Z',
        round(62, 58, 10),
      ),
      'gold',
    ),
    ...placed(
      [
        solid('M100,76 L124,100 L100,124 L76,100Z', 'jade'),
        mark('M100,80 L120,100 L80,100Z', '#ffffff', 0.45),
      ],
      112,
      110,
    ),
  ],
  // The bowl starts at y 96 and its rim at 88, and both come after the treasure, hiding its lower
  // part so that it seems to fill the bowl.
  bowl: () => [
    light(100, 78, 80, '#ffe9a0', 0.9),
    ...coin(56, 86, 0.6, -20),
    ...coin(144, 86, 0.6, 20),
    ...ingot(100, 66, 0.7),
    ...gem(72, 90, 10, 'red'),
    ...gem(128, 90, 10, 'blue'),
    solid('M18,96 L182,96 C180,140 150,164 124,166 L76,166 C50,164 20,140 18,96Z', 'bronze'),
    solid(slab(14, 88, 172, 16, 8), 'gold'),
    solid('M72,162 L128,162 L138,182 L62,182Z', 'bronze'),
    ...gem(100, 130, 14, 'jade'),
    crease('M46,118 C54,136 66,144 78,146 M154,118 C146,136 134,144 122,146', 3, '#ffd98a'),
    sparkle(152, 40, 13),
    sparkle(50, 46, 9),
  ],
  // The inner rectangle is cut away, which leaves a frame 14 thick on all four sides.
  abacus: () => [
    solid(without(slab(18, 46, 164, 112, 9), slab(32, 60, 136, 84, 3)), 'wood'),
    ...[0, 1, 2, 3, 4].flatMap((rod) => {
      // Five rods at 46, 73, 100, 127 and 154, evenly spread about the middle.
      const x = 46 + rod * 27;
      // One red bead sits above the crossbar at y 88 and three jade ones below. Their step of 14
      // is twice the half height of 7, so they touch. Even rods have them at 110, 124 and 138, odd
      // rods 6 higher, which breaks up the rows. The crossbar is added after all rods so that it
      // passes in front.
      return [
        cord(`M${x},58 L${x},146`, 'brass', 3),
        solid(round(x, 70, 11, 7), 'red'),
        ...[0, 1, 2].map((bead) => solid(round(x, (rod % 2 ? 104 : 110) + bead * 14, 11, 7), 'jade')),
      ];
    }),
    cord('M28,88 L172,88', 'wood', 7),
  ],
  // The strap precedes the body, which hides its ends, and the flap precedes the clasp that lies
  // on it.
  bag: () => [
    cord('M72,40 C72,14 128,14 128,40', 'leather', 9),
    solid('M40,50 C40,36 160,36 160,50 L172,158 C172,184 28,184 28,158Z', 'leather'),
    solid('M36,56 C38,40 162,40 164,56 L166,92 C150,122 50,122 34,92Z', 'jade'),
    solid(slab(84, 96, 32, 34, 7), 'gold'),
    mark(slab(92, 106, 16, 12, 3), '#6b3a12'),
    solid(slab(30, 124, 32, 42, 9), 'leather'),
    solid(slab(138, 124, 32, 42, 9), 'leather'),
  ],
  // The key is drawn upright and turned by 32 as a whole, so its parts can be edited in straight
  // lines. The gem of radius 15 sits in a hole of 22, leaving a gap of 7 around it, and the collar
  // at y 84 covers the shaft just where the ring ends. The sparkle is outside the group and is not
  // turned.
  key: () => [
    ...placed(
      [
        solid(slab(91, 70, 18, 118, 5), 'gold'),
        solid('M104,146 L136,146 L136,160 L120,160 L120,166 L136,166 L136,180 L104,180Z', 'gold'),
        solid(without(both('M101,8 C74,6 52,22 52,46 C52,70 76,84 101,84Z'), round(100, 46, 22)), 'gold'),
        ...gem(100, 46, 15, 'red'),
        solid(slab(82, 84, 36, 13, 5), 'gold'),
      ],
      100,
      100,
      0.98,
      32,
    ),
    sparkle(54, 36, 12),
  ],
};
