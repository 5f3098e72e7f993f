/*
 * Builds the rows for all looks from four hand-written lists. The lists are joined into entries,
 * which number each look within its kind and across all kinds, and templates, attributes, goods
 * and shop offers are computed from those two numbers. The rows refer to each other by these ids,
 * so the id formulas have to stay in step. Other modules also take the ids of goods from here, for
 * the bag of new players and for festivals.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import { BUBBLE, EVENTS, FRAME, HEAD, type LookKind, THEME } from './lookKinds.ts';

/**
 * Optional fields get their defaults where rows are made: page, quality and maxGrade count as 1.
 * Without a price a look isn't in the shop.
 */
interface Look {
  name: string;
  desc: string;
  /** The page that lists it; for frames also how they are drawn: 2 a picture, 3 and 4 animations. */
  page?: number;
  quality?: number;
  /** How it is obtained, and the number that goes with it. */
  way?: readonly [way: number, value?: number];
  maxGrade?: number;
  /** The steps of an animated frame. */
  steps?: string;
  /** In jade, where the shop has it. */
  price?: number;
}

/**
 * The place in the list is the look's identity: the first is sub type 1, and pictures, goods and
 * records of owned heads go by that number. New looks belong at the end, since one put in between
 * would renumber those after it.
 */
const heads: Look[] = [
  { name: 'Newcomer', desc: 'Everybody looked like this on the first day.', way: [2, 1] },
  { name: 'Tea Drinker', desc: 'Has time, and a second cup.', quality: 2, way: [9], price: 20 },
  { name: 'River Guard', desc: 'Knows every ford, and who may cross it.', quality: 3, way: [9], price: 40 },
  { name: 'Herb Gatherer', desc: 'Smells of rain and mint.', quality: 2, way: [2, 30] },
  { name: 'Star Reader', desc: 'Sleeps by day, and is right at night.', quality: 4, way: [2, 80] },
  { name: 'Gatekeeper', desc: 'Nobody passes without a story.', quality: 4, way: [3, 20] },
  { name: 'Lantern Bearer', desc: 'Walks ahead when it gets dark.', page: 2, quality: 4, way: [8] },
  { name: 'Envoy of Spring', desc: 'Brings letters and pollen.', page: 2, quality: 5, way: [8] },
  { name: 'Guest of the Moon', desc: 'Came down for the cakes.', page: 2, quality: 6, way: [8] },
  { name: 'Arena Victor', desc: 'Still bows to whoever lost.', page: 3, quality: 5, way: [4, 2] },
  { name: 'Tower Climber', desc: 'Counts steps, not falls.', page: 3, quality: 5, way: [3, 60] },
  { name: 'Bearer of Names', desc: 'Ten titles, one pair of shoes.', page: 3, quality: 6, way: [5, 10] },
  {
    name: 'Faithful Friend',
    desc: 'Was here every day, also in the rain.',
    page: 3,
    quality: 4,
    way: [6, 7],
  },
  { name: 'Patron of Jade', desc: 'The merchants rise when he enters.', page: 4, quality: 5, way: [1, 3] },
  { name: 'Heir of the Clouds', desc: 'Has never needed stairs.', page: 4, quality: 6, way: [1, 6] },
  { name: 'Friend of Dragons', desc: 'Is invited, not hunted.', page: 4, quality: 7, way: [7, 1000] },
];

/**
 * In steps, each part names the grade it starts from, then 1 for a picture or 2 for a movie, then
 * which one. Waking Dragon is picture 6 at grades 1 and 2, the movie dragon at 3 and 4, and
 * dragon_king at 5.
 */
const frames: Look[] = [
  { name: 'Plain Ring', desc: 'Holds what it should.', page: 2, way: [2, 1] },
  { name: 'River Ring', desc: 'Cool to the touch.', page: 2, quality: 3, way: [2, 40] },
  { name: 'Amber Ring', desc: 'A summer, kept for later.', page: 2, quality: 5, way: [9], price: 60 },
  { name: 'Ember Ring', desc: 'Never quite goes out.', page: 2, quality: 6, way: [3, 40], maxGrade: 5 },
  {
    name: 'Ring of Fireflies',
    desc: 'A light runs around it, looking for the others.',
    page: 3,
    quality: 6,
    way: [8],
    steps: '1,2,fireflies',
    maxGrade: 3,
  },
  {
    name: 'Waking Dragon',
    desc: 'Sleeps at first. From grade 3 on it opens its eyes.',
    page: 4,
    quality: 7,
    way: [8],
    steps: '1,1,6|3,2,dragon|5,2,dragon_king',
    maxGrade: 5,
  },
];

const bubbles: Look[] = [
  { name: 'Plain Words', desc: 'Nothing to hide behind.', way: [2, 1] },
  { name: 'Quill', desc: 'For those who weigh their words.', quality: 3, way: [9], price: 30 },
  { name: 'Dragon Speech', desc: 'Short sentences. Everybody listens.', quality: 4, way: [8], maxGrade: 3 },
  { name: 'Moonlit Talk', desc: 'Best after midnight.', quality: 5, way: [8] },
  { name: 'Fireside', desc: 'Come closer, there is room.', quality: 6, way: [1, 4] },
  { name: 'Golden Tongue', desc: 'Worth more than silence, for once.', quality: 7, way: [7, 500] },
];

const themes: Look[] = [
  { name: 'Clear Morning', desc: 'Blue bars under a blue sky.', quality: 3, way: [9], price: 80 },
  { name: 'Plum Dusk', desc: 'The day folds its sleeves.', quality: 4, way: [8], maxGrade: 3 },
  { name: 'Amber Night', desc: 'One window is still lit.', quality: 5, way: [8] },
  { name: 'Crimson Dawn', desc: 'For early risers, and those who never slept.', quality: 6, way: [1, 5] },
];

/** Goods that unlock looks, by kind; the last digits are the look's. */
const GOODS = {
  [HEAD.master]: 399100000,
  [FRAME.master]: 399200000,
  [BUBBLE.master]: 399300000,
  [THEME.master]: 399400000,
};
/**
 * Head 3 gives 399100003. World and tests use this too, so that nobody else has to know the bases.
 */
export const unlockGoods = ({ master }: LookKind, sub: number) => GOODS[master] + sub;

/** What the shop sells them as. */
const OFFERS = 991000;
const JADE = 6;
/**
 * The distance between the attribute ids of two looks. A look may have at most this many grades
 * before its rows run into those of the next.
 */
const GRADES = 10;

const attributes = reserveIds('attrtemp', 'looks');
/**
 * The last two digits of the master keep the kinds apart. A master ending in 62 gives look 2 the
 * id 991000 + 6200 + 2 = 997202, so a kind has room for 99 looks.
 */
const sale = (kind: LookKind, sub: number) => OFFERS + (kind.master % 100) * 100 + sub;

interface Catalogue {
  kind: LookKind;
  looks: Look[];
  /** The first words of the goods' names, and their icon. */
  goods: string;
  /**
   * A function, because heads and frames have an icon for each look, while bubbles and themes
   * share one for the kind.
   */
  icon: (sub: number) => string;
}

/**
 * The order of the kinds decides the index of each look, and with it the attribute ids.
 */
const catalogues: Catalogue[] = [
  { kind: HEAD, looks: heads, goods: 'Portrait', icon: (sub) => `look_head_${sub}` },
  { kind: FRAME, looks: frames, goods: 'Frame', icon: (sub) => `look_frame_${sub}` },
  { kind: BUBBLE, looks: bubbles, goods: 'Chat Bubble', icon: () => 'conversation' },
  { kind: THEME, looks: themes, goods: 'Theme', icon: () => 'palette' },
];

interface Entry extends Omit<Catalogue, 'looks'> {
  look: Look;
  sub: number;
  /** Of all looks, for what is counted through. */
  index: number;
}

/**
 * The index is given after joining, so it runs on across kinds while sub begins again at 1. After
 * 16 heads the first frame has sub 1 and index 16.
 */
const entries: Entry[] = catalogues
  .flatMap(({ looks, ...catalogue }) => looks.map((look, place) => ({ ...catalogue, look, sub: place + 1 })))
  .map((entry, index) => ({ ...entry, index }));

/**
 * Each look gets one row, for grade 1. Its attrid is the id just before the look's first attribute
 * row, so that adding the grade finds the right one. The cost is text here, and its readers turn
 * it into a number.
 */
export const lookTemplates: Row[] = entries.map(({ kind, look, sub, index }) => ({
  tid: upgradeId(kind.master, sub, 1),
  name: look.name,
  desc: look.desc,
  qua: look.quality ?? 1,
  p1: look.way?.[0],
  p2: look.way?.[1],
  p3: look.page ?? 1,
  p5: look.steps,
  cost: String(unlockGoods(kind, sub)),
  maxgrade: look.maxGrade ?? 1,
  attrid: attributes + index * GRADES,
}));

/** Better looks are worth much more, and each grade a little. */
export const lookAttributes: Row[] = entries.flatMap(({ look: { quality = 1, maxGrade = 1 }, index }) =>
  Array.from({ length: maxGrade }, (_, step) => {
    // Quality counts by its square, rounded up so that even quality 1 is worth 1. At quality 4
    // that is 4.8, so 5, and grade 3 adds 2 * 2 for a worth of 9 and 324 hp.
    const worth = Math.ceil(0.3 * quality ** 2) + 2 * step;
    return {
      tid: attributes + index * GRADES + step + 1,
      hp: 36 * worth,
      atk: 4 * worth,
      atkmax: 4 * worth,
      p1: 25 * worth,
    };
  }),
);

/** Whatever nobody sells, and one grade of those that have more. */
const isFromFestivals = ({ way, price, maxGrade = 1 }: Look) =>
  !price && (way?.[0] === EVENTS || maxGrade > 1);

/** The goods for looks that festivals bring. */
export const festivalLooks = entries
  .filter(({ look }) => isFromFestivals(look))
  .map(({ kind, sub }) => unlockGoods(kind, sub));

/**
 * The quality is at least 2, even for plain looks, and utid leads back to the template that the
 * goods unlock. The source is added only for festival goods; otherwise false is spread, which adds
 * nothing. Ember Ring counts among them although its way is a chapter, since it has five grades
 * and no price.
 */
export const lookGoods: Row[] = entries.map(({ kind, look, sub, goods, icon }) => ({
  tid: unlockGoods(kind, sub),
  name: `${goods}: ${look.name}`,
  icon: icon(sub),
  qua: Math.max(2, look.quality ?? 1),
  desc: look.desc,
  utid: upgradeId(kind.master, sub, 1),
  ...(isFromFestivals(look) && { outsrc: `Festivals,${UIConst.ACTIVITY_ENTRY}` }),
}));

/**
 * Offers and outputs are both made from this list, so each shopid in the outputs has its offer.
 */
const onSale = entries.filter(({ look }) => look.price);

export const lookOffers: Row[] = onSale.map(({ kind, look, sub }) => ({
  tid: sale(kind, sub),
  type: 0,
  itemid: unlockGoods(kind, sub),
  count: 1,
  price: look.price,
  moneytype: JADE,
}));

/** Where the goods come from that the shop has. */
export const lookOutputs = Object.fromEntries(
  onSale.map(({ kind, look, sub }) => [
    unlockGoods(kind, sub),
    { shopid: sale(kind, sub), price: look.price },
  ]),
);

/** Goods for heads and frames show what they unlock. */
export const lookIcons: Record<string, string> = Object.fromEntries([
  ...heads.map((_, place) => [`icons/look_head_${place + 1}.png`, `icons/head/1_${place + 1}.png`]),
  ...frames.map((_, place) => [`icons/look_frame_${place + 1}.png`, `icons/headframe/${place + 1}.png`]),
]);

/** What every new player finds in the bag. */
export const firstLooks = [
  [HEAD, 3, 1],
  [FRAME, 6, 4],
  [BUBBLE, 3, 2],
  [THEME, 2, 1],
] as const;
