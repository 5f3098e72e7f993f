import { App } from '#core/App';
import { LINES } from '#core/companions/lines';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import type { ImmortalLifeVo } from '../records.ts';

interface Bond {
  grades: 'immLifeFereTalisGrade' | 'immLifePetTalisGrade';
  counts: 'immLifeFereTalisCount' | 'immLifePetTalisCount';
  event: string;
  /** What the first condition of a talisman counts. */
  own: (who: Raiser) => number;
}

export const BONDS: Readonly<Record<number, Bond>> = {
  [MasterType.PARTNER]: {
    grades: 'immLifeFereTalisGrade',
    counts: 'immLifeFereTalisCount',
    event: GEvent.IMM_LIFE_FERE,
    own: (who) => who.greatPrizes(),
  },
  [MasterType.PET]: {
    grades: 'immLifePetTalisGrade',
    counts: 'immLifePetTalisCount',
    event: GEvent.IMM_LIFE_PET,
    own: (who) => who.vip(),
  },
};

/** What can open a talisman: how far somebody is with it, how far that must be, and the text that says so. */
export interface BondCondition {
  have: number;
  need: number;
  text: TextKey;
}

/** The conditions of a talisman, any of which opens it. */
export function bondConditions(type: number, talisman: number, who: Raiser): BondCondition[] {
  const growth = type === MasterType.PARTNER ? partnerBonds : petBonds;
  const { p1, p2, p3 } = templateOf(growth, talisman) ?? {};
  const { own, counts } = BONDS[type];
  const counted = who.stateOf(growth)[counts][String(p2)] ?? 0;
  return [
    { have: own(who), need: Number(p1) || 0, text: `imm176_${growth.master}` as TextKey },
    { have: counted, need: Number(p3) || 0, text: `imm177_${p2}` as TextKey },
  ].filter(({ need }) => need > 0);
}

/** The talismans that bind a companion of a line to the player. They cost nothing. */
function talismans(type: number): Growth<ImmortalLifeVo> {
  const { grades, event } = BONDS[type];
  const growth: Growth<ImmortalLifeVo> = {
    master: LINES[type]?.talismans ?? 0,
    state: () => App.imm.immLifeInfo,
    grade: (life, talisman) => life[grades][talisman] ?? 0,
    top: (talisman) => templateOf(growth, talisman)?.maxgrade ?? 0,
    cost: () => undefined,
    gates: (who, talisman) => [
      gate(() => bondConditions(type, talisman, who).some(({ have, need }) => have >= need), 'imm147'),
    ],
    attributes: (talisman) => TemplateManager.getAttriTempsById(templateOf(growth, talisman)?.attrid ?? 0),
    send: [Outgoing.ImmortalMsgProxy.sendImmLife, LINES[type]?.talismans, thePart],
    event,
    texts: { top: 'imm21' },
  };
  return growth;
}

export const partnerBonds = talismans(MasterType.PARTNER);
export const petBonds = talismans(MasterType.PET);
