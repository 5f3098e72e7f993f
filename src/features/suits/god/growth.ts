import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { amountsOf } from '#core/goods/enough';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import { StaticData } from '#core/tables/StaticData';
import type { ForgeStanding } from '../../forge/core/ForgeRecord.ts';
import { COLOUR_SLOTS } from '../../forge/core/slots.ts';

/** From a slot of the god suit to the sub type of its casting. */
const CASTING = 2010;
/** Casting begins once all ten pieces are of this step. */
const FIRST_STEP = 2;

/** The highest casting grade by the step of the piece. */
const castingCaps = () =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.CASTING_GOD_UPLIMIT), 'rows');

const capOf = ({ suitSteps }: ForgeStanding, slot: number): number => {
  const step = suitSteps[COLOUR_SLOTS.indexOf(slot)];
  return castingCaps().find(([own]) => own === step)?.[1] ?? 0;
};

const gradeOf = ({ godSuitCast }: ForgeStanding, slot: number): number => godSuitCast[slot] ?? 0;

/** The slots of the god suit are cast, each as far as its piece allows. */
export const godCasting: Growth<ForgeStanding> = {
  master: MasterType.GOD_SUIT_CASTING,
  parts: COLOUR_SLOTS,
  subType: (slot) => slot - CASTING,
  state: () => App.store,
  grade: gradeOf,
  top: () => Math.max(0, ...castingCaps().map(([, cap]) => cap)),
  limit: (who, slot) => capOf(who.stateOf(godCasting), slot),
  gates: (who) => {
    const suit = who.stateOf(godCasting);
    return [
      gate(() => who.chapter() >= StaticData.GODSUIT_CH, 'public044', StaticData.GODSUIT_CH),
      gate(() => COLOUR_SLOTS.some((slot) => gradeOf(suit, slot) < capOf(suit, slot)), 'godsuitcast3'),
      gate(() => suit.suitSteps.every((step) => step >= FIRST_STEP), 'godsuitcast2'),
    ];
  },
  cost: (slot, grade) =>
    amountsOf(templateOf(godCasting, slot)?.cost).map(({ tid, count }) => ({
      tid,
      count: growthCurve('cost', grade + 1, count),
    })),
  evenly: true,
  send: Outgoing.StoreMsgProxy.sendUpGodSuitCast,
  event: [GEvent.GET_GODSUITCAST_INFO, GEvent.COLOR_EQUIP_BAG_UPDATE],
  sound: SoundIds.STORE,
  texts: { limit: 'god_cast_further' },
};
