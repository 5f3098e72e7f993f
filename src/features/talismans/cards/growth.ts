/*
 * Defines how the helping talismans rise, all on one record: cards have levels and stars, and
 * kinds have a level of their own. A card's star sets how far its level may go, and the summed
 * levels of the cards in a kind set how far the kind may go. The page, the red points and the
 * server's books work with the growths that are built here.
 */
import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { partsOf, templateOf } from '#core/growth/attributes';
import { thePart } from '#core/growth/Growth';
import { masterGrowth } from '#core/growth/masterGrowth';
import { reached } from '#core/growth/membersAbove';
import { starBands, starCards } from '#core/growth/starCards';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { TalismanOp } from '../frame/requests.ts';

type Grades = Record<string, number>;

/** What client and server keep of the talismans that help. */
export interface CardRecord {
  /** By card its level and its star, and by kind the level of all of them. */
  tailsmanAuxInfos: Grades;
  tailsmanAuxUpInfos: Grades;
  tailsmanAuxTypeInfos: Grades;
}

const { sendTalisman, sendKnightUpgrade } = Outgoing.TalismanMsgProxy;
const { TALISMAN_AUX_INFO_UPDATE, TALISMAN_AUX_UPINFO_UPDATE, TALISMAN_AUX_TYPE_UPDATE } = GEvent;
export const CARD_EVENTS = [TALISMAN_AUX_INFO_UPDATE, TALISMAN_AUX_UPINFO_UPDATE, TALISMAN_AUX_TYPE_UPDATE];

/** The kind that keeps no order: it has no level of its own. */
export const CHAOS = 5;

/**
 * A function, so that the record is looked up at each use and not held from the time of loading.
 */
const state = (): CardRecord => App.talisman;

/** Souls that a level costs. */
const getTalismanAuxCost = (base: number, level: number): number => growthCurve('cost', level, base);

/**
 * One call makes both growths, because they depend on each other: a level can't pass the cap that
 * the star sets.
 */
export const { levels: cardLevels, stars: cardStars } = starCards<CardRecord>({
  master: MasterType.TALISMAN_CARD,
  state,
  levels: ({ tailsmanAuxInfos }) => tailsmanAuxInfos,
  stars: ({ tailsmanAuxUpInfos }) => tailsmanAuxUpInfos,
  rules: starBands({
    master: MasterType.TALISMAN_CARD,
    soul: StaticData.TID_TALISMAN_SOUL,
    count: getTalismanAuxCost,
  }),
  // Below the chapter the cards are shut, and the text for it is given the chapter that opens
  // them.
  gates: (who) => [
    gate(() => who.chapter() >= StaticData.TALISMAN_AUX_CH, 'public044', StaticData.TALISMAN_AUX_CH),
  ],
  send: { level: sendKnightUpgrade, star: [sendTalisman, TalismanOp.AUX, thePart] },
  event: [TALISMAN_AUX_INFO_UPDATE, TALISMAN_AUX_UPINFO_UPDATE],
});

/** The cards of a kind. */
export const cardsOf = (type: number): number[] =>
  partsOf(cardLevels).filter((card) => Number(templateOf(cardLevels, card)?.p4) === type);

const master = masterGrowth<CardRecord>({
  master: MasterType.AUXILIARY_TALISMAN_TYPE,
  field: 'p1',
  state,
  // A kind that has not risen yet has no entry, which counts as level 0.
  grade: ({ tailsmanAuxTypeInfos }, type) => tailsmanAuxTypeInfos[type] ?? 0,
  reach({ tailsmanAuxInfos }, type, need) {
    // Cards without an entry add 0. Six cards at level 5 give 30, which reaches a need of 25.
    const levels = cardsOf(type).map((card) => tailsmanAuxInfos[card] ?? 0);
    return reached(
      levels.reduce((sum, level) => sum + level, 0),
      need,
    );
  },
  behind: 'cards_behind',
  send: [sendTalisman, TalismanOp.TYPE, thePart],
  event: CARD_EVENTS,
});
/**
 * Taken out before the assignment below replaces top on this same object. Calling master.top in
 * there would make it call itself without end.
 */
const { top } = master;

/** Each kind rises with the levels of its cards. */
export const cardTypes = Object.assign(master, {
  // A top of 0 keeps chaos from rising. The attributes lie behind the kind's attrid, one row for
  // each level, so level 3 reads attrid + 3.
  top: (type: number) => (type === CHAOS ? 0 : top(type)),
  attributes: (type: number, level: number) =>
    TemplateManager.getAttriTempsById((templateOf(master, type)?.attrid ?? 0) + level),
});
