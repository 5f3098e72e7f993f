import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';

// Which cards can be combined: screen and server ask alike.

/** A kind of cards. Two of a kind become another one. */
interface CardKind {
  /** The configuration that lists them. */
  cards: string;
  masType: number;
  /** Both must have one quality. */
  byQuality: boolean;
}

export const Kind = { SUPPORT: 1, HERO: 2, DEMON: 3 } as const;

export const KINDS: Readonly<Record<number, CardKind>> = {
  [Kind.SUPPORT]: {
    cards: ConfigConst.COMBINE_SUPPAS_CARD,
    masType: MasterType.TALISMAN_CARD,
    byQuality: true,
  },
  [Kind.HERO]: { cards: ConfigConst.COMBINE_HERO_CARD, masType: MasterType.KNIGHT_CARD, byQuality: true },
  [Kind.DEMON]: {
    cards: ConfigConst.COMBINE_DEMON_CARD,
    masType: MasterType.TALISMAN_CARD,
    byQuality: false,
  },
};

/** Better cards stay as they are. */
const TOP_QUALITY = 8;

export const qualityOf = (tid: number): number => TemplateManager.getGoodsTempsById(tid)?.qua ?? 0;
export const canCombine = (tid: number): boolean => qualityOf(tid) < TOP_QUALITY;

/** All cards of a kind, in the order of the configuration. */
export const cardsOfKind = (kind: number): number[] =>
  parseNotation(TemplateManager.getConfigValue(KINDS[kind].cards), 'numbers').filter(
    (tid) => !!TemplateManager.getGoodsTempsById(tid),
  );

/** Cards under one number can be combined with each other. */
export const groupOf = (kind: number, tid: number): number => (KINDS[kind].byQuality ? qualityOf(tid) : 0);

/** The kind of a card that can be combined. */
export const kindOf = (tid: number): number | undefined =>
  Object.keys(KINDS)
    .map(Number)
    .find((kind) => cardsOfKind(kind).includes(tid) && canCombine(tid));
