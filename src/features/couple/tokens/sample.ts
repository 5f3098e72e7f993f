/*
 * Builds the data of the couple tokens: templates, attributes, goods, offers, the skill and its
 * pictures. One list of kinds drives most of it, and a kind's number is its place in that list
 * plus one, used alike for template, goods and attribute ids. Hidden kinds keep their templates,
 * attributes and goods, but drop out of keepsakes and tokenOffers.
 */
import { cast, picturesOf } from '#content/cast';
import { type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { ShopType } from '#core/shop/rules';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';

const { COUPLE_TOKEN_KIND, COUPLE_TOKEN_LEVEL, FEATURE_BATTLE_SKILL } = MasterType;

/** What raises all tokens together. */
export const PETALS = 396_901_001;
/**
 * A base to count from: kind 1 becomes 396901011 and kind 4 becomes 396901014.
 */
const KEEPSAKES = 396_901_010;
/**
 * The same number stands in skill.ts and CpTokenSkillView.ts and has to stay equal there.
 */
const SKILL = 451;
const COUPLE_COINS = 21;

/**
 * With SKILL_STEP at 10 in skill.ts, 100 levels give the skill ten steps.
 */
const LEVELS = 100;
export const STARS = 10;

interface Kind {
  name: string;
  /** The painted thing that it is. */
  relic: string;
  quality: number;
  desc: string;
  /** In couple coins. */
  price: number;
  hide?: 1;
}

/**
 * The place in the list is the identity of a kind. Moving or inserting an entry changes the ids of
 * those after it, and with them the kind that owned stars are counted for.
 */
const kinds: readonly Kind[] = [
  {
    name: 'Love Knot',
    relic: 'knot',
    quality: 4,
    price: 40,
    desc: 'Tied by two hands, and undone by none.',
  },
  {
    name: 'Umbrella for Two',
    relic: 'umbrella',
    quality: 5,
    price: 60,
    desc: 'Too small for two. That is the point.',
  },
  {
    name: 'Fan of the First Evening',
    relic: 'fan',
    quality: 6,
    price: 80,
    desc: 'Behind it somebody has blushed.',
  },
  {
    name: 'Mirror of Old Age',
    relic: 'mirror',
    quality: 7,
    price: 0,
    hide: 1,
    desc: 'It shows both as they will be in fifty years.',
  },
];

export const keepsakeOf = (kind: number) => KEEPSAKES + kind;
/** Of the kinds that players can have. */
export const keepsakes = kinds.flatMap(({ hide }, index) => (hide ? [] : keepsakeOf(index + 1)));

/**
 * The first id goes to the shared level and kind 1 starts at the next, so the two don't collide.
 * Offers have no such extra row, and there kind 1 takes firstOffer itself.
 */
const attributes = reserveIds('attrtemp', 'couple tokens');
const firstOffer = reserveIds('shoptemp', 'couple tokens');

/**
 * Rows exist for grade 1 alone; growth.ts computes higher stars and levels from the attributes of
 * that row. The cost is the tid of the goods, of which each raise takes one, and relic travels as
 * p5 to the scenes and cards.
 */
export const tokenTemplates: Row[] = [
  ...kinds.map(({ name, relic, quality, hide = 0 }, index) => ({
    tid: upgradeId(COUPLE_TOKEN_KIND, index + 1, 1),
    name,
    qua: quality,
    maxgrade: STARS,
    hide,
    p5: relic,
    cost: String(keepsakeOf(index + 1)),
    attrid: attributes + index + 1,
  })),
  {
    tid: upgradeId(COUPLE_TOKEN_LEVEL, 1, 1),
    name: 'Tokens',
    maxgrade: LEVELS,
    cost: String(PETALS),
    attrid: attributes,
  },
  {
    tid: upgradeId(FEATURE_BATTLE_SKILL, SKILL, 1),
    name: 'As One',
    qua: 6,
    p4: 45,
    desc: 'Your tokens strengthen the blow by {1}%.\nYour bond adds {2} damage.\nYour children add {3}‰ of their power.',
  },
];

/**
 * A kind's worth follows its quality: quality 5 gives worth(26).
 */
export const tokenAttributes: Row[] = [
  // The couple's skill takes the place of a common strike, which grows faster than it does.
  { tid: attributes, ...worth(11), coupleatkrate: 80 },
  ...kinds.map(({ quality }, index) => ({ tid: attributes + index + 1, ...worth(5.2 * quality) })),
];

/**
 * utid links a keepsake to the first template of its kind. Petals carry none, as they raise the
 * common level.
 */
export const tokenGoods: Row[] = [
  ...kinds.map(({ name, relic, quality, desc }, index) => ({
    tid: keepsakeOf(index + 1),
    name,
    icon: relic,
    qua: quality,
    desc,
    utid: upgradeId(COUPLE_TOKEN_KIND, index + 1, 1),
  })),
  {
    tid: PETALS,
    name: 'Pressed Petals',
    icon: 'flower-twirl',
    qua: 4,
    desc: 'Between two pages, from a day that both remember.',
  },
];

/** Sold where a couple lacks them. */
export const tokenOffers: Row[] = kinds.flatMap(({ price, hide }, index) =>
  hide
    ? []
    : {
        tid: firstOffer + index,
        type: ShopType.NONE,
        itemid: keepsakeOf(index + 1),
        count: 1,
        price,
        moneytype: COUPLE_COINS,
      },
);
/**
 * Kinds count from 1: kind 2 gives firstOffer + 1 and the price 60. Ask only for kinds that are
 * sold, since hidden ones have no row in tokenOffers.
 */
export const offerOf = (kind: number) => ({
  shopid: firstOffer + kind - 1,
  price: kinds[kind - 1].price,
});

export const tokenSkill = { [SKILL]: cast({ attack: 'slash_pink_3', bruise: 'burst_pink_2' }) };
export const tokenPictures = Object.fromEntries(picturesOf(FEATURE_BATTLE_SKILL, SKILL, 'glass-heart'));

export const COINS = StaticData.TID_GOODS_22;
