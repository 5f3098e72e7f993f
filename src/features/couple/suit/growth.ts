import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';

/** What decides about its stars, as client and server know it. */
export interface Suit {
  grade: number;
  allBuy: boolean;
}

/** The one part of the suit. */
export const SUIT = 1;

/** What so many stars give; each has a template of its own. */
export const starsGive = (stars: number) =>
  stars > 0
    ? TemplateManager.getAttriTempsById((templateOf(suitStars, SUIT)?.attrid ?? 0) + stars)
    : undefined;

/** The stars of a suit that is complete. */
export const suitStars: Growth<Suit> = {
  master: MasterType.COUPLE_SUIT,
  parts: [SUIT],
  state: () => App.cp.cpSuitInfo,
  grade: ({ grade }) => grade,
  top: () => templateOf(suitStars, SUIT)?.maxgrade ?? 0,
  cost: () => {
    const [, count = 0] = parseNotation(String(templateOf(suitStars, SUIT)?.cost ?? ''), 'numbers');
    return { tid: StaticData.TID_POINT_ID, count };
  },
  gates: (who) => [gate(() => who.stateOf(suitStars).allBuy, 'suit_incomplete')],
  attributes: (_part, stars) => starsGive(stars),
  send: [Outgoing.CpMsgProxy.upstarCpsuit],
  event: GEvent.CP_SUIT_UPDARE,
  texts: { top: 'public014' },
};
