/*
 * Builds the sample data of the spirits: evolutions, pieces and suits as upgrade rows, their
 * attributes, their goods and their pictures. Four short tables hold what differs, and ids are
 * computed from the place in them. EVOLUTIONS and SUITS follow the order of the imported spirits,
 * so moving an entry ties it to another spirit. STEPS and shapes are likewise matched by place,
 * one entry per level.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { evenWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { LEFT_BY_BOSSES, spirits, tokenOf } from '../core/sample/companions.ts';

const { SPIRIT, SPIRIT_EVOLUTION, SPIRIT_EQUIPMENT, SPIRIT_SUIT } = MasterType;

/** What lets a spirit evolve. */
export const MOONSTONE = 385_700_021;

/**
 * Needs one colour for each entry of STEPS, because the rows below look the colour up by the step.
 */
interface Evolution {
  name: string;
  /** The colours that it takes, level by level. */
  shapes: readonly number[];
}

/** In the order of the spirits. */
const EVOLUTIONS: readonly Evolution[] = [
  { name: 'Evening Sun', shapes: [2, 4, 3, 7] },
  { name: 'Full Moon', shapes: [3, 5, 6, 7] },
  { name: 'Open Flower', shapes: [5, 4, 3, 7] },
  { name: 'High Tide', shapes: [5, 4, 6, 7] },
];
/** By level: the stars that it asks for, and by how many thousandths it makes the spirit stronger. */
const STEPS = [
  [2, 200],
  [5, 450],
  [9, 750],
  [14, 1100],
];

/** In the order of their kinds, which are the last digits of the pieces. */
const PIECES = [
  ['Crown', 'jewel-crown'],
  ['Necklace', 'pearl-necklace'],
  ['Ring', 'ring'],
  ['Mirror', 'mirror'],
  ['Lamp', 'lantern'],
  ['Fan', 'fan'],
  ['Ribbon', 'ribbon'],
  ['Orb', 'orb'],
  ['Feather', 'feather'],
  ['Bell', 'ringing-bell'],
] as const;
/**
 * The top grade for pieces and suits alike. It also bounds what spiritEquip and spiritSuit allow,
 * since both read maxgrade from the template.
 */
const PIECE_GRADES = 10;
/**
 * One frame for each kind of piece, counted from 1: the crown gets equip_2001 and the bell, the
 * tenth, equip_2010.
 */
export const kindPictures = PIECES.map((_, index) => `frame_json.equip_${2001 + index}_png`);

/**
 * The place in SUITS plus one is the number of the suit, from which its template, pieces and
 * attributes are all derived.
 */
interface Suit {
  name: string;
  /** What its pieces are of. */
  of: string;
  /**
   * A file name under icons/skill. The same drawing serves the suit and its skill.
   */
  icon: string;
  /** What its skill strengthens, in thousandths. */
  bonus: Row;
  /**
   * The braces leave room for a number. The German phrases are keyed by this exact English text,
   * so a changed wording needs the same change there.
   */
  desc: string;
}

/** Each belongs to the spirit in the same place. */
const SUITS: readonly Suit[] = [
  {
    name: 'Ember Suit',
    of: 'Embers',
    icon: 'small-fire',
    bonus: { origincridam: 200 },
    desc: 'A critical blow of your spirit does {}% of its damage, and you hear the fire in it.',
  },
  {
    name: 'Moon Suit',
    of: 'Moonlight',
    icon: 'moon-orbit',
    bonus: { origincridamplus: 250 },
    desc: "With a critical blow your spirit's light strikes again, at {}% of its strength.",
  },
  {
    name: 'Lotus Suit',
    of: 'Lotus',
    icon: 'lotus',
    bonus: { origincridam: 350 },
    desc: 'A critical blow of your spirit does {}% of its damage, one petal after the other.',
  },
  {
    name: 'Cloud Suit',
    of: 'Clouds',
    icon: 'fluffy-cloud',
    bonus: { origincricut: 30 },
    desc: 'In duels a critical blow of your spirit also takes {}% of the life that is left.',
  },
];

/** The pieces of a suit, in the order of their kinds. */
export const piecesIn = (suit: number): number[] =>
  PIECES.map((_, index) => PIECES.length * (suit - 1) + index + 1);
/**
 * Goods ids are this base plus the number of the piece: piece 12 becomes 385900012.
 */
const GOODS = 385_900_000;
export const pieceGoods = (piece: number): number => GOODS + piece;

/**
 * One reserved range serves two sets of rows, told apart by their offset.
 */
const attributes = reserveIds('attrtemp', 'spirit equipment');
/**
 * Suits 1 to 4 take the offsets 1 to 4, one row shared by all pieces of a suit.
 */
const pieceAttributes = (suit: number) => attributes + suit;
/**
 * The ten added here keeps these rows apart: suits 1 to 4 take the offsets 11 to 14. An eleventh
 * suit would make its piece row collide with the first row of this set.
 */
const suitAttributes = (suit: number) => attributes + 10 + suit;

/**
 * Flattens the suits into one list of forty pieces, used for both the upgrade rows and the goods.
 * The first piece of suit 2 is number 10 * (2 - 1) + 0 + 1 = 11, named "Crown of Moonlight", with
 * quality 5.
 */
const pieces = SUITS.flatMap(({ of }, place) =>
  piecesIn(place + 1).map((piece, index) => ({
    piece,
    suit: place + 1,
    qua: 4 + place,
    icon: PIECES[index][1],
    name: `${PIECES[index][0]} of ${of}`,
  })),
);

/**
 * An evolution has a row for every level, as stars, growth and shape differ between them; a piece
 * or suit has a single row at level 1 and states its range in maxgrade. The model of an evolved
 * shape is the spirit's first model with its first '0' replaced by the colour, so "Evening Sun" at
 * level 3 puts a 3 there. The suit lists its pieces in p5, joined by commas, and the evolution
 * names its spirit in p4, which spiritOf reads.
 */
export const templates: Record<string, Row[]> = {
  upgradetemp: [
    ...EVOLUTIONS.flatMap(({ name, shapes }, index) =>
      STEPS.map(([stars, growth], step) => ({
        tid: upgradeId(SPIRIT_EVOLUTION, index + 1, step + 1),
        name,
        qua: 4 + index,
        maxgrade: STEPS.length,
        cost: String(MOONSTONE),
        p1: stars,
        p2: 0,
        p3: 0,
        p4: spirits[index].skin,
        p6: growth,
        p5: spirits[index].models[0].replace('0', String(shapes[step])),
      })),
    ),
    ...pieces.map(({ piece, suit, name, qua }) => ({
      tid: upgradeId(SPIRIT_EQUIPMENT, piece, 1),
      name,
      qua,
      maxgrade: PIECE_GRADES,
      cost: String(pieceGoods(piece)),
      attrid: pieceAttributes(suit),
    })),
    ...SUITS.map(({ name, desc }, index) => ({
      tid: upgradeId(SPIRIT_SUIT, index + 1, 1),
      name,
      desc,
      qua: 4 + index,
      maxgrade: PIECE_GRADES,
      sort: index + 1,
      // The later ones show once their spirit is near.
      hide: index > 1 ? 1 : 0,
      cost: String(tokenOf(SPIRIT, index + 1)),
      attrid: suitAttributes(index + 1),
      p5: piecesIn(index + 1).join(','),
      p6: spirits[index].models[0],
    })),
  ],
  attrtemp: [
    ...SUITS.map((_, index) => ({
      tid: pieceAttributes(index + 1),
      ...evenWorth(10, { origindam: 1 + index }),
    })),
    ...SUITS.map(({ name, bonus }, index) => ({
      tid: suitAttributes(index + 1),
      ...bonus,
      desc: name,
      p1: 40 * (index + 1),
    })),
  ],
  itemtemp: [
    {
      tid: MOONSTONE,
      name: 'Moonstone',
      icon: 'moon',
      qua: 6,
      desc: 'Spirits look into it, and see what they could be.',
      outsrc: LEFT_BY_BOSSES,
    },
    ...pieces.map(({ piece, name, icon, qua }) => ({
      tid: pieceGoods(piece),
      name,
      icon,
      qua,
      desc: 'Light as a thought, and made for a spirit.',
      outsrc: LEFT_BY_BOSSES,
    })),
  ],
};

/** The chapter from which on foes leave the pieces of a suit. */
export const suitsFrom = spirits.map(({ from }, index) => ({ suit: index + 1, from: from + 8 }));

/**
 * Turns a bare icon name into the path of the drawing that stands behind it.
 */
const drawn = (icon: string) => `icons/skill/${icon}.png`;
/**
 * Maps each path the program asks for to an existing drawing. Evolution pictures are named by kind
 * and level, both from 1, as in 2_3, and all levels of a kind share one drawing.
 */
export const pictures: Record<string, string> = Object.fromEntries([
  ...SUITS.flatMap(({ icon }, index) => {
    // This must be the same id as in the suit's template, because getSpiritIcon builds the path
    // from that tid.
    const tid = upgradeId(SPIRIT_SUIT, index + 1, 1);
    // Two entries per suit, one for the plain icon and one for the path with the skill_ prefix
    // that SpiritTalentPopUi asks for.
    return [
      [`icons/spirit/${tid}.png`, drawn(icon)],
      [`icons/spirit/skill_${tid}.png`, drawn(icon)],
    ];
  }),
  ...EVOLUTIONS.flatMap((_, index) =>
    STEPS.map((_, step) => [
      `icons/spiritevo/${index + 1}_${step + 1}.png`,
      drawn(['sunset', 'moon', 'lotus-flower', 'big-wave'][index]),
    ]),
  ),
]);
