import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';

type Grades = Record<string, number>;

export const ExclusiveOp = { RAISE: 1, STATE: 3 } as const;

/** Cards that are made for one player each. The first of their own goods activates one, and each more raises it. */
export const exclusiveCards: Growth<Grades> = {
  master: MasterType.EXCLUSIVE_CARD,
  state: () => App.exclusive.grades,
  grade: (grades, card) => grades[card] ?? 0,
  top: (card) => templateOf(exclusiveCards, card)?.maxgrade ?? 0,
  cost: (card) => ({
    tid: Number.parseInt(String(templateOf(exclusiveCards, card)?.cost), 10) || 0,
    count: 1,
  }),
  send: [Outgoing.ImmortalMsgProxy.sendExclusiveUp, ExclusiveOp.RAISE, thePart],
  event: GEvent.EXCLUSIVE_INFO_UPDATE,
  texts: { top: 'imm21' },
};

/** Somebody for whom a card was made. */
export interface Owner {
  name: string;
  vip: number;
  sex: number;
}

/** Who a card was made for, and on which servers there is one: all of them if none is named. */
export function madeFor(rank: UpgradeTemp): Owner & { uid: number; servers: readonly number[] } {
  const { p1, p2, p3, p4, p5 = '' } = rank;
  return {
    name: String(p5),
    uid: Number(p1) || 0,
    servers: parseNotation(p2, 'numbers'),
    vip: Number(p3) || 0,
    sex: Number(p4) || 1,
  };
}

/** A card without an owner is made for whoever plays. */
export const isMadeFor = (rank: UpgradeTemp, uid: number): boolean => {
  const { uid: owner } = madeFor(rank);
  return !owner || owner === uid;
};

/** The most fans that count. */
export const fanLimit = (): number =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.CUSTOMIZED_LIMIT), 'number');

/** What makes a card stronger, as an attribute template and how often it counts: the fans of the own one, or the VIP of its owner. */
export function bonusOf(isMy: boolean, fans: number, vip: number): { attributes: number; times: number } {
  const [ofOwner = 0, ofFans = 0] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.CUSTOMIZED_ATTR),
    'numbers',
  );
  return isMy
    ? { attributes: ofFans, times: Math.min(fans, fanLimit()) }
    : { attributes: ofOwner, times: vip };
}
