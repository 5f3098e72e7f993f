/*
 * Keeps App.talisman up to date from two incoming messages and sends the feature's two requests.
 * The table given to stateMessages says which record a message belongs to, which fields have rules
 * of their own, and which event goes with which field. Screens can therefore listen for the change
 * of one part instead of the whole record.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { CombatOp, TalismanOp } from './requests.ts';

const { TalismanMsgProxy: In } = Incoming;
const { TalismanMsgProxy: Out } = Outgoing;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.talismanLegendInfoUpdate]: Partial<typeof App.talisman>;
    [In.combatCultivateUpdate]: object;
  }
}

export class TalismanMsgProxy extends stateMessages({
  [In.combatCultivateUpdate]: {
    // A function, because this table is built while the module loads, and feature.ts imports this
    // module before it can register the talisman service.
    record: () => App.talisman,
    fields: {
      combattalismenvo: { merge: true },
      combatTalentVo: { merge: true },
      bigSkillDic: { into: 'combattalismenvo' },
    },
    event: {
      combattalismenvo: GEvent.COMBAT_CULTIVATE_UPDATE,
      combatTalentVo: GEvent.COMBAT_TALENT_SKILL,
      bigSkillDic: GEvent.COMBAT_SKILL_UPDATE,
    },
  },
  [In.talismanLegendInfoUpdate]: {
    record: () => App.talisman,
    event: {
      tailsmanAuxInfos: GEvent.TALISMAN_AUX_INFO_UPDATE,
      tailsmanAuxUpInfos: GEvent.TALISMAN_AUX_UPINFO_UPDATE,
      tailsmanAuxTypeInfos: GEvent.TALISMAN_AUX_TYPE_UPDATE,
      tailsmanLegendInfos: GEvent.TALISMAN_LEGEND_INFO_UPDATE,
    },
  },
}) {
  /** The flag says more where an operation needs it: smelt all at once, or the kind of a pill. */
  static readonly combatTailsmanCultivate = request<[op: CombatOp, subType: number, flag?: number]>(
    Out.combatTailsmanCultivate,
  );
  /**
   * The second value is the part: waking the first legend sends 2, 1.
   */
  static readonly sendTalisman = request<[op: TalismanOp, subType: number]>(Out.sendTalisman);
}
