import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { partsOf, templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, type Request, thePart } from '#core/growth/Growth';
import { masterGrowth } from '#core/growth/masterGrowth';
import { reached } from '#core/growth/membersAbove';
import { type StarCards, starBands, starCards } from '#core/growth/starCards';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';

export type Grades = Record<string, number>;

/** What client and server keep of knights, and of the cards of both collections. */
export interface KnightRecord {
  /** By knight the level and the star, and by order the level of all of its knights. */
  knightInfos: Grades;
  knightUpInfos: Grades;
  knightTypeInfos: Grades;
  /** By mask. */
  collKnightInfo: Grades;
  singleStar: Grades;
  /** By shadow. */
  diffInfo: Grades;
  diffStar: Grades;
}

/** What the general request of knights is about. */
export const KnightOp = { STAR: 1, TYPE: 2, MASK_STAR: 3, SHADOW_STAR: 4, ANCESTOR: 5 } as const;

const { sendKnightUpgrade, sendCollKnightUpgrade, sendDiffGodUpg, sendKnightOp } = Outgoing.KnightMsgProxy;

const state = (): KnightRecord => App.knight;
const gates = (who: Raiser) => [
  gate(() => who.chapter() >= StaticData.KNIGHT_CH, 'public044', StaticData.KNIGHT_CH),
];

// Knights

/** Souls that a level costs. */
export const getUpKnightCount = (base: number, level: number): number => growthCurve('cost', level, base);

export const KNIGHT_EVENTS = [
  GEvent.KNIGHT_INFO_UPDATE,
  GEvent.KNIGHT_UPINFO_UPDATE,
  GEvent.KNIGHTTYPE_UPDATE,
];

export const { levels: knightLevels, stars: knightStars } = starCards<KnightRecord>({
  master: MasterType.KNIGHT_CARD,
  state,
  levels: ({ knightInfos }) => knightInfos,
  stars: ({ knightUpInfos }) => knightUpInfos,
  rules: starBands({
    master: MasterType.KNIGHT_CARD,
    soul: StaticData.TID_KNIGHT_SOUL,
    count: getUpKnightCount,
  }),
  gates,
  send: { level: sendKnightUpgrade, star: [sendKnightOp, KnightOp.STAR, thePart] },
  event: [GEvent.KNIGHT_INFO_UPDATE, GEvent.KNIGHT_UPINFO_UPDATE],
});

export const typeOf = (knight: number): number => Number(templateOf(knightLevels, knight)?.p4) || 0;
export const knightsOf = (type: number): number[] =>
  partsOf(knightLevels).filter((knight) => typeOf(knight) === type);

const levelsIn = ({ knightInfos }: KnightRecord, type: number): number =>
  knightsOf(type).reduce((sum, knight) => sum + (knightInfos[knight] ?? 0), 0);

/** Each order rises with the levels of its knights, and makes all of them stronger. */
export const knightTypes = masterGrowth<KnightRecord>({
  master: MasterType.KNIGHT_TYPE,
  field: 'p1',
  state,
  grade: ({ knightTypeInfos }, type) => knightTypeInfos[type] ?? 0,
  reach: (record, type, need) => reached(levelsIn(record, type), need),
  attributes: () => undefined,
  behind: 'knights_behind',
  send: [sendKnightOp, KnightOp.TYPE, thePart],
  event: KNIGHT_EVENTS,
});

/** In percent, what an order of a level adds to its knights. */
export const bonusOf = (type: number, level: number): number =>
  ((Number(templateOf(knightTypes, type)?.p2) || 0) * level) / 10;

// Both collections: stars have templates of their own

/** Without a template for its star a card rises as far as this. */
const UNSTARRED = 50;
/** Higher stars allow no more than this one. */
const LAST_CAP = 20;

interface CollectionOptions {
  master: number;
  starMaster: number;
  levels(record: KnightRecord): Grades;
  stars(record: KnightRecord): Grades;
  /** The goods that a level takes. */
  count(card: number, level: number): number;
  send: { level: Request; star: Request };
  event: readonly string[];
}

function collection({ starMaster, count, ...row }: CollectionOptions): StarCards<KnightRecord> {
  const starTemp = (card: number, star: number) =>
    TemplateManager.upgradeTempCate?.getTempByParams(starMaster, card, star);
  const cards: StarCards<KnightRecord> = starCards<KnightRecord>({
    ...row,
    starMaster,
    state,
    gates,
    rules: {
      lastStar(card) {
        let star = 0;
        while (star < MaxLevel.KNIGHT_CLL_MAX && starTemp(card, star + 1)) star++;
        return star;
      },
      cap: (card, star) => starTemp(card, Math.min(Math.max(star, 1), LAST_CAP))?.maxgrade ?? UNSTARRED,
      starCost: (card, star) => starTemp(card, star + 1)?.cost,
      levelCost: (card, level) => ({
        tid: Number(templateOf(cards.levels, card)?.cost) || 0,
        count: count(card, level),
      }),
    },
    texts: { limit: 'knight035' },
  });
  return cards;
}

/** Grease paint that a mask takes for its next level. Its template says how dear that is. */
export function paintFor(mask: number, level: number): number {
  const [, numbers = []] = parseNotation(templateOf(collLevels, mask)?.p5, 'rows');
  const rate = (numbers[4] ?? 0) / 10_000;
  const left = 0.998776 ** level;
  return Math.round(20 * rate * 0.020833 * (left + (1 - left) / (1 - 0.998776)));
}

export const { levels: collLevels, stars: collStars } = collection({
  master: MasterType.KNIGHT_COLLECTION_CARD,
  starMaster: MasterType.KNIGHT_COLLECTION_STAR,
  levels: ({ collKnightInfo }) => collKnightInfo,
  stars: ({ singleStar }) => singleStar,
  count: paintFor,
  send: { level: sendCollKnightUpgrade, star: [sendKnightOp, KnightOp.MASK_STAR, thePart] },
  event: [GEvent.COLL_KNIGHT_INFO_UPDATE, GEvent.KNIGHT_STAR_UPDATE],
});

/** Lamp oil that a shadow takes for its next level. */
const cardExpFunc = (shadow: number, level = App.knight.getDiffUpg(shadow)): number =>
  growthCurve('cost', level, Number(templateOf(diffLevels, shadow)?.p5) || 0);

export const { levels: diffLevels, stars: diffStars } = collection({
  master: MasterType.DIFF_GOD_CARD,
  starMaster: MasterType.DIFF_GOD_STAR,
  levels: ({ diffInfo }) => diffInfo,
  stars: ({ diffStar }) => diffStar,
  count: cardExpFunc,
  send: { level: sendDiffGodUpg, star: [sendKnightOp, KnightOp.SHADOW_STAR, thePart] },
  event: [GEvent.DIFF_UPG, GEvent.DIFF_STAR],
});

/** Gods and light, demons and shadow. */
export type CardGroup = 1 | 2;

/** The cards of a group. One without a group belongs to both. */
export const groupOf = (levels: Growth<KnightRecord>, group: CardGroup): UpgradeTemp[] =>
  partsOf(levels).flatMap((card) => {
    const template = templateOf(levels, card);
    return template && Number(template.p7) !== 3 - group ? template : [];
  });
