import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { SuperSuitMsgProxy: Out } = Outgoing;

/** What an enchanting is to end with: a quality, counted from 0, and maybe an attribute. */
export interface EnchantGoal {
  quality: number;
  type?: string;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.SuperSuitMsgProxy.devilsuitGradeUpdate]: Partial<typeof App.superSuit>;
  }
}

/** The suits' record comes in one message, of which each field has its event. */
export class SuperSuitMsgProxy extends stateMessages({
  [Incoming.SuperSuitMsgProxy.devilsuitGradeUpdate]: {
    record: () => App.superSuit,
    event: {
      devilGradeInfo: GEvent.DEVILSUIT_GRADE_UPDATE,
      devilSuitMasterGrade: GEvent.DEVILSUIT_MASTER_UPDATE,
      devilEvoGradeInfo: GEvent.DEVISUIT_EVO_UPDATE,
      devilEvoSKillStatus: GEvent.DEVISUIT_EVO_SKILL_UPDATE,
      enchantList: GEvent.IMMOR_ENCHANT_EVENT_ONE_KEY,
      immorGradeinfo: GEvent.IMMOR_STEP_EVENT,
      immorStepGradeInfo: GEvent.IMMOR_STEP_EVENT,
      immorMaster: GEvent.IMMOR_STEP_MASTER_EVENT,
      immorStepMasterGrade: GEvent.IMMOR_STEP_MASTER_EVENT,
    },
  },
}) {
  static readonly sendDevilEvoUpgrade = request<[part: number]>(Out.sendDevilEvoUpgrade);
  /** Evolves several parts by a grade each. */
  static readonly sendOneKeyDevilEvoUpgrade = request<[parts: readonly number[]]>(
    Out.sendOneKeyDevilEvoUpgrade,
  );
  static readonly sendImmorEnchantOneKey = request<
    [part: number, place: number, rolls: number, goal: EnchantGoal]
  >(Out.sendImmorEnchantOneKey);
  static readonly sendImmorStep = request<[merge: number, part: number]>(Out.sendImmorStep);
  static readonly sendImmorStepMaster = request<[master: number]>(Out.sendImmorStepMaster);
}
