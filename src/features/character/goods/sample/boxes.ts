/*
 * Builds the goods rows of the boxes and, from the same list, the texts that tell what each box
 * holds. Every box is written once with its content as pairs; the content is taken out of the row
 * and goes into a preview table, which the row refers to by a key in p6. Boxes to choose from
 * carry their content in the row as well. The key and the envelopes are no boxes, so they join the
 * exported rows at the end without a preview.
 */
import type { Row } from '#content/define';
import { choicesOf } from '#core/goods/boxKind';
import { StaticData as Known } from '#core/tables/StaticData';
import { supplies } from './sources.ts';

/** Opens a Dragonlock Chest. */
export const DRAGON_KEY = 300300001;

type Content = readonly (readonly [tid: number, count: number])[];

/**
 * Base of the spirit stone ids, itself no stone: adding 3 gives 300100003, the third stone in the
 * sequence that items.ts builds from 300100001.
 */
const SPIRIT_STONE = 300100000;

/**
 * Writes pairs as text, with a comma inside a pair and a bar between pairs: [[7, 2], [9, 1]]
 * becomes "7,2|9,1". Empty content gives empty text.
 */
const goodsText = (content: Content) => content.map((row) => row.join(',')).join('|');

interface Box extends Row {
  tid: number;
  /** All that is in it, or of a mystery box what the player may choose from. */
  content: Content;
}

/**
 * The fields p2 to p4 differ in use from box to box: p2 is a goods id in the Dragonlock Chest but
 * the plain number 2 in the Chest of Two Wishes. The flags mystery and asks only steer how the row
 * is built below and don't reach the exported goods. Each tid must be unique, since the preview
 * key is made from it and a second box with the same tid would replace the first one's preview.
 */
const boxes: readonly Box[] = [
  {
    tid: 500100001,
    name: "Traveller's Chest",
    icon: 'locked-chest',
    qua: 3,
    desc: 'Left at the roadside by somebody who travels lighter now.',
    outsrc: 'Chapters and their bosses',
    content: [
      [Known.TID_GOLD_ID, 20_000],
      [Known.TID_GOODS_2, 10],
      [SPIRIT_STONE + 3, 3],
    ],
  },
  {
    tid: 500100002,
    name: 'Gourd of Insight',
    icon: 'gourd',
    qua: 4,
    desc: 'One sip, and yesterday makes sense.',
    outsrc: 'Daily tasks',
    content: [[Known.TID_EXP_ID, 500]],
  },
  {
    tid: 500100003,
    name: 'Dragonlock Chest',
    icon: 'mimic-chest',
    qua: 6,
    desc: 'The lock breathes. It wants a dragon key.',
    outsrc: 'Chapters and their bosses',
    p2: DRAGON_KEY,
    content: [
      [Known.TID_JADE_ID, 100],
      [Known.EUQIP_EVO, 5],
      [Known.TID_GOODS_11, 1],
      [Known.TID_GOODS_1, 10],
    ],
  },
  {
    tid: 500100004,
    name: 'Casket of the Fox',
    icon: 'strongbox',
    qua: 5,
    desc: 'The fox lets you take one thing. Choose well, it is watching.',
    outsrc: 'Gifts of the season',
    content: [
      [Known.IMM_41, 5],
      [Known.IMM_43, 5],
      [Known.IMM_45, 5],
      [Known.IMM_47, 5],
    ],
    mystery: true,
  },
  {
    tid: 500100005,
    name: 'Chest of Two Wishes',
    icon: 'open-treasure-chest',
    qua: 5,
    desc: 'It grants two wishes, and laughs about the third.',
    outsrc: 'Chapters and their bosses',
    p2: 2,
    content: [
      [Known.TID_GOODS_1, 8],
      [Known.TID_GOODS_2, 30],
      [SPIRIT_STONE + 3, 5],
      [Known.TID_GOLD_ID, 60_000],
    ],
  },
  {
    tid: 500100006,
    name: 'Jade-Bound Chest',
    icon: 'locked-box',
    qua: 6,
    desc: 'The spirit in the lock takes jade, and gives no change.',
    outsrc: 'Chapters and their bosses',
    p3: Known.TID_JADE_ID,
    p4: 20,
    asks: true,
    content: [
      [Known.TID_GOODS_1, 10],
      [Known.TID_GOODS_2, 40],
    ],
  },
  {
    tid: 500100007,
    name: 'Chest for the Grown',
    icon: 'wooden-crate',
    qua: 4,
    desc: 'It opens for whoever is tall enough to see over it.',
    outsrc: 'Chapters and their bosses',
    p3: 1,
    p4: 40,
    content: [[Known.TID_GOODS_2, 25]],
  },
  {
    tid: 500700001,
    name: 'Chest of the Realm',
    icon: 'chest',
    qua: 5,
    desc: 'Its lid weighs as much as your doubts.',
    outsrc: 'Gifts of the season',
    p3: 2,
    p4: 5,
    content: [
      [Known.TID_GOODS_1, 6],
      [Known.TID_JADE_ID, 50],
    ],
  },
];

/**
 * These rows are exported just as they stand: nothing is derived for them, so a selling price or
 * any other field has to be written here.
 */
const others: Row[] = [
  {
    tid: DRAGON_KEY,
    name: 'Dragon Key',
    icon: 'boss-key',
    qua: 5,
    desc: 'Turns in a Dragonlock Chest, and nowhere else.',
    outsrc: supplies,
    revGold: 1000,
  },
  {
    tid: 501400001,
    name: 'Festive Red Envelope',
    icon: 'envelope',
    qua: 5,
    desc: 'Luck grows when it is handed out.',
    outsrc: 'Gifts of the season',
    p1: 3,
    p3: 200,
  },
  {
    tid: 501400002,
    name: 'Family Red Envelope',
    icon: 'envelope',
    qua: 6,
    desc: 'For the people under one roof.',
    outsrc: 'Gifts of the season',
    p1: 4,
    p3: 500,
  },
];

/**
 * Both the p6 of a row and the keys of boxPreviews come from here, so that the two can't drift
 * apart: 500100001 gives box_500100001.
 */
const previewKey = (tid: number) => `box_${tid}`;

/**
 * What follows the spread of row wins over fields of the same name in the list, so a revGold
 * written on a box would be lost; quality 3 gives 1500. A condition that fails spreads false,
 * which adds no field at all. p5 is set only when the box is no mystery, doesn't ask, and
 * choicesOf finds nothing in its p2. A box without p2 passes NaN there, so choicesOf has to cope
 * with that.
 */
export const boxGoods: Row[] = [
  ...boxes.map(({ content, mystery, asks, ...row }) => ({
    ...row,
    p6: previewKey(row.tid),
    p8: 2,
    revGold: 500 * Number(row.qua),
    // A box to choose from is opened by hand; the others can be proposed.
    ...(mystery === true && { p7: goodsText(content) }),
    ...(!mystery && !asks && !choicesOf({ p2: Number(row.p2) }) && { p5: 1 }),
  })),
  ...others,
];

/** What the boxes hold, as their popups show it and the server hands it out. */
export const boxPreviews: Record<string, string> = Object.fromEntries(
  boxes.map((box) => [previewKey(box.tid), goodsText(box.content)]),
);
