/*
 * Builds all sample data of the paintings from one list. The paintings are first flattened into
 * numbered pieces, and from both come templates, attributes, goods, shop wares, pictures, sources
 * and German phrases. Pieces, scraps and papers get their ids by adding a number to a base, so the
 * order of the list is part of the data: moving a painting renumbers everything after it.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { evenWorth } from '#content/worth';
import { ShopType } from '#core/shop/rules';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { Output } from '#widgets/dialogs/outputs';
import { EXCHANGE } from './exchange.ts';

const { EIGHT_TRIGRAMS_PART_LEVEL, EIGHT_TRIGRAMS_PART_STAR, EIGHT_TRIGRAMS_GROUP } = MasterType;

/** What pieces are painted over with. */
export const INK = 389_800_001;
/**
 * The group is added to this: the first paper is 389800011, clear of the ink at 389800001.
 */
const PAPERS = 389_800_010;
const SCRAPS = 389_600_000;
/**
 * The top level of each piece. Eight pieces at 100 make the sum of 800 at which isComplete calls a
 * painting complete.
 */
const LEVELS = 100;

type Words = readonly [english: string, german: string];

interface Painting {
  name: Words;
  /** What its pieces are traded for. */
  paper: Words;
  /**
   * Serves as the icon of the paper and as the button of the painting's page in the exchange.
   */
  papersign: string;
  /**
   * The pieces, their scraps and the paper take the same quality.
   */
  qua: number;
  /** The chapter whose bosses begin to leave that paper. */
  from: number;
  /**
   * The scraps of the painting carry this text too.
   */
  desc: Words;
  /** Who or what hides there, clockwise from the top, with the sign of its picture. */
  hidden: readonly (readonly [...Words, sign: string])[];
}

/**
 * The place in this list, counted from 1, is the group. Each painting needs exactly eight hidden
 * entries, because the lids, the rim and isComplete all reckon with eight.
 */
const paintings: readonly Painting[] = [
  {
    name: ['Dawn Village', 'Morgendorf'],
    paper: ['Torn Paper', 'Zerrissenes Papier'],
    papersign: 'papers',
    qua: 4,
    from: 55,
    desc: ['Somebody in the Dawn Village is missing.', 'Im Morgendorf fehlt jemand.'],
    hidden: [
      ['Early Rooster', 'Früher Hahn', 'rooster'],
      ['Runaway Laundry', 'Entflohene Wäsche', 'clothesline'],
      ['Duck on Duty', 'Ente im Dienst', 'duck'],
      ['Hilltop Goat', 'Hügelziege', 'goat'],
      ['Cat, Asleep', 'Katze, schlafend', 'cat'],
      ['Distant Drum', 'Ferne Trommel', 'drum'],
      ['Soup of the Day', 'Tagessuppe', 'cooking-pot'],
      ['Frog with a View', 'Frosch mit Aussicht', 'frog'],
    ],
  },
  {
    name: ['Noon Market', 'Mittagsmarkt'],
    paper: ['Gilded Paper', 'Vergoldetes Papier'],
    papersign: 'scroll-unfurled',
    qua: 5,
    from: 115,
    desc: [
      'Something at the Noon Market was sold by mistake.',
      'Am Mittagsmarkt wurde versehentlich etwas verkauft.',
    ],
    hidden: [
      ['Careful Umbrella', 'Vorsichtiger Schirm', 'umbrella'],
      ['Fan with a Breeze', 'Fächer mit Brise', 'handheld-fan'],
      ['Fish of the Day', 'Fisch des Tages', 'fish-bucket'],
      ['Mount Cabbage', 'Kohlgebirge', 'cabbage'],
      ['Prize Pumpkin', 'Preiskürbis', 'pumpkin'],
      ['Gong at Noon', 'Mittagsgong', 'gong'],
      ['Last Dumpling', 'Letzte Teigtasche', 'dumpling-bao'],
      ['Tea for Eleven', 'Tee für elf', 'teapot'],
    ],
  },
  {
    name: ['Moon Palace', 'Mondpalast'],
    paper: ['Moonlit Paper', 'Mondbeschienenes Papier'],
    papersign: 'tied-scroll',
    qua: 6,
    from: 190,
    desc: [
      'The Moon Palace would like it back by full moon.',
      'Der Mondpalast hätte es gern bis Vollmond zurück.',
    ],
    hidden: [
      ['Star off Duty', 'Stern außer Dienst', 'polar-star'],
      ['Windless Chimes', 'Windloses Spiel', 'windchimes'],
      ['Doubtful Well', 'Zweifelnder Brunnen', 'well'],
      ['Almost a Mountain', 'Beinahe ein Berg', 'stone-stack'],
      ['Rabbit at Home', 'Hase zu Hause', 'rabbit'],
      ['Leftover Firework', 'Übriges Feuerwerk', 'firework-rocket'],
      ['Patient Candle', 'Geduldige Kerze', 'candle-flame'],
      ['Far Side Lotus', 'Lotus der Rückseite', 'lotus-flower'],
    ],
  },
];

const pieces = paintings.flatMap(({ hidden, qua, desc }, index) =>
  hidden.map(([english, german, sign], place) => {
    // Pieces are numbered through all paintings. The third of the second painting is 8 * 1 + 2 + 1
    // = 11, so its scrap is 389600011. This gives unique numbers only while all paintings have
    // equally many pieces.
    const part = hidden.length * index + place + 1;
    return { english, german, sign, qua, desc, part, group: index + 1, tid: SCRAPS + part };
  }),
);

const attributes = reserveIds('attrtemp', 'old paintings');
/**
 * Two runs of ids, ten apart, with one row for each painting in both. An eleventh painting would
 * make the first run reach into the second.
 */
const [OF_LEVELS, OF_PIECES] = [attributes, attributes + 10];

/**
 * Two rows for each piece, one for levels paid in ink and one for the single star paid with its
 * scrap, then a row for each painting. The painting lists its pieces in p5, for the second one 9
 * to 16 joined by commas.
 */
export const paintingTemplates: Row[] = [
  ...pieces.flatMap(({ part, group, english, qua, tid }) => [
    {
      tid: upgradeId(EIGHT_TRIGRAMS_PART_LEVEL, part, 1),
      name: english,
      qua,
      maxgrade: LEVELS,
      cost: String(INK),
      attrid: OF_LEVELS + group,
    },
    {
      tid: upgradeId(EIGHT_TRIGRAMS_PART_STAR, part, 1),
      name: english,
      qua,
      maxgrade: 1,
      cost: String(tid),
      attrid: OF_PIECES + group,
    },
  ]),
  ...paintings.map(({ name, desc, qua }, index) => ({
    tid: upgradeId(EIGHT_TRIGRAMS_GROUP, index + 1, 1),
    name: name[0],
    desc: desc[0],
    qua,
    sort: index + 1,
    maxgrade: 1,
    p5: pieces.flatMap(({ part, group }) => (group === index + 1 ? part : [])).join(),
  })),
];

/**
 * Levels are worth the same in every painting, while finding pieces is worth more in later ones.
 * For the third, evenWorth gets 34.8 and p2 is 3. That p2 is what foundBonus and levelBonus read.
 */
export const paintingAttributes: Row[] = paintings.flatMap((_, index) => [
  { tid: OF_LEVELS + index + 1, hp: 4, p1: 1, p2: 1 },
  { tid: OF_PIECES + index + 1, ...evenWorth(34 + 0.4 * index, { p2: 1 + index }) },
]);

const paperOf = (group: number) => PAPERS + group;

/**
 * The goods are the scraps, one paper for each painting, and the ink. Their names are English, and
 * paintingPhrases holds the German for them.
 */
export const paintingGoods: Row[] = [
  ...pieces.map(({ tid, english, sign, qua, desc }) => ({
    tid,
    name: english,
    icon: `scrap-${sign}`,
    qua,
    desc: desc[0],
  })),
  ...paintings.map(({ paper, papersign, qua }, index) => ({
    tid: paperOf(index + 1),
    name: paper[0],
    icon: papersign,
    qua,
    desc: 'The restorer trades it for scraps of old paintings.',
  })),
  {
    tid: INK,
    name: 'Fresh Ink',
    icon: 'quill-ink',
    qua: 4,
    desc: 'Still wet. Please do not lean.',
  },
];

/** What the restorer has besides scraps: goods, how many of them, and for how much paper. */
const extras: readonly (readonly [tid: number, count: number, price: number])[][] = [
  [
    [INK, 40, 2],
    [StaticData.TID_GOODS_10, 1, 12],
  ],
  [
    [INK, 80, 2],
    [StaticData.ENCHANT_STONE, 3, 10],
    [StaticData.TID_STAR_1, 1, 14],
  ],
  [
    [INK, 160, 2],
    [StaticData.EUQIP_EVO, 1, 14],
    [StaticData.TID_STAR_1, 2, 14],
  ],
];
/**
 * All eight scraps of a painting together cost 64 of its paper.
 */
const SCRAP_PRICE = 8;

/** A page for each painting, with a paper of its own. Each scrap is needed once, and sold once. */
const wares = reserveIds('shoptemp', 'restorer');
/**
 * Scraps lead each page and the extras follow. On the second page, with 8 + 3 wares, sort runs
 * from 11 down to 1 and the ids start at wares + 100, which leaves room for a hundred wares a
 * page.
 */
export const restorerGoods: Row[] = paintings.flatMap((_, index) => {
  const scraps = pieces
    .filter(({ group }) => group === index + 1)
    .map(({ tid }) => ({ itemid: tid, count: 1, price: SCRAP_PRICE, smbc: 1 }));
  // Every painting needs an entry in extras, even an empty one, or this map fails.
  const others = extras[index].map(([itemid, count, price]) => ({ itemid, count, price }));
  const page: Row[] = [...scraps, ...others];
  return page.map((ware, place) => ({
    tid: wares + 100 * index + place,
    type: ShopType.EIGHT_TRIGRAMS,
    moneytype: paperOf(index + 1),
    ...ware,
    discount: 100,
    sort: page.length - place,
  }));
});

/**
 * Leads from the icon paths that the game asks for to the pictures that exist. The big and small
 * icons share one picture. Lids are the same for all paintings, so the first eight pieces suffice
 * for them, while the popup needs a picture for every piece.
 */
export const paintingPictures: Record<string, string> = Object.fromEntries([
  ...paintings.flatMap((_, index) => [
    [`icons/eighttrigramsbig/${index + 1}.png`, `puzzle/painting_${index + 1}.png`],
    [`icons/eighttrigramssmall/${index + 1}.png`, `puzzle/painting_${index + 1}.png`],
    [`icons/eighttrigramsexchange/btn${index + 1}.png`, `icons/${paintings[index].papersign}.png`],
  ]),
  ...pieces.slice(0, 8).map(({ part }) => [`icons/eighttrigramsmask/${part}.png`, `puzzle/lid_${part}.png`]),
  ...pieces.map(({ part, sign }) => [`icons/eighttrigramspopui/${part}.png`, `relic/scrap-${sign}.png`]),
]);

/** What bosses leave, with the chapter from which on they do. */
export const paperTrail = paintings.map(({ from }, index) => ({ tid: paperOf(index + 1), from }));
/**
 * Both belong to the first painting, which is never covered.
 */
export const firstScraps = pieces.slice(0, 2).map(({ tid }) => tid);
/**
 * In the order of the parts, so index 0 is the scrap of part 1.
 */
export const allScraps = pieces.map(({ tid }) => tid);

/**
 * The tab is the group, so the way leads straight to the page that sells the scrap.
 */
const byRestorer = (group: number): Output => ({
  way: [{ name: 'The Restorer', frame: EXCHANGE, tab: group }],
});
/**
 * Ink is sold on every page, but its way leads to the first, the only one open from the start.
 */
export const paintingOutputs: Record<number, Output> = {
  ...Object.fromEntries(pieces.map(({ tid, group }) => [tid, byRestorer(group)])),
  [INK]: byRestorer(1),
};

/**
 * Keyed by the English text itself. A changed name or description needs the same change here where
 * the key is written out, or the German is no longer found.
 */
export const paintingPhrases: Record<string, string> = {
  ...Object.fromEntries(paintings.flatMap(({ name, paper, desc }) => [name, paper, desc])),
  ...Object.fromEntries(pieces.map(({ english, german }) => [english, german])),
  'The Restorer': 'Der Restaurator',
  'The restorer trades it for scraps of old paintings.':
    'Der Restaurator tauscht es gegen Fetzen alter Gemälde.',
  'Fresh Ink': 'Frische Tusche',
  'Still wet. Please do not lean.': 'Noch feucht. Bitte nicht anlehnen.',
};
