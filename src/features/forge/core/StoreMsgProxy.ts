import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { GemOp, StarOp } from './operations.ts';

const { StoreMsgProxy: Out } = Outgoing;

const MASTER = GEvent.STORE_MASTER_UPDATE;

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.StoreMsgProxy.intensifyUpdate]: Partial<typeof App.store>;
  }
}

/** The forge's record comes in one message, of which each field has its event. */
export class StoreMsgProxy extends stateMessages({
  [Incoming.StoreMsgProxy.intensifyUpdate]: {
    record: () => App.store,
    event: {
      intensifyInfo: GEvent.INTENSIFY_UPDATE,
      intensifyCap: GEvent.INTENSIFY_UPDATE,
      upstarInfo: GEvent.UPSTAR_UPDATE,
      upstarCap: GEvent.UPSTAR_UPDATE,
      gemCap: GEvent.GEM_UPDATE,
      soulItem: GEvent.GET_CASTSOUL_ITEM_INFO,
      soulUpCap: GEvent.GET_CASTSOUL_ITEM_INFO,
      evoInfo: GEvent.STORE_EVO_UPDATE,
      evoCap: GEvent.STORE_EVO_UPDATE,
      storeEvoPhase: GEvent.STORE_EVOMAS_UPDATE,
      godSuitCast: GEvent.GET_GODSUITCAST_INFO,
      storeUpTid: GEvent.STORE_UP_UPDATE,
      intensifyBlessingphase: MASTER,
      intensifyMasterPhase: MASTER,
      gemBlessphase: MASTER,
      gemMasterphase: MASTER,
      upstarMasterphase: MASTER,
      legendForgephase: MASTER,
      superChainphase: MASTER,
      suitMasterphase: MASTER,
      godSuitCastMasterphase: MASTER,
      soulYearMasterphase: MASTER,
      godwillMasterphase: MASTER,
    },
  },
}) {
  /** Strengthens a slot, 1 to 10. */
  static readonly sendInstensify = request<[slot: number]>(Out.sendInstensify);
  /** Strengthens slots by a grade each, in their order. */
  static readonly sendIntensifyAll = request<[slots: readonly number[]]>(Out.message31015);
  /** Tries each slot for a star, those that are behind first. */
  static readonly sendStarsAll = request<[op: typeof StarOp.ALL]>(Out.message31017);
  /** The hole of a slot, 1 to 4, and the goods where one of several is meant. */
  static readonly sendGem = request<
    [op: (typeof GemOp)[keyof typeof GemOp], slot?: number, hole?: number, gem?: number]
  >(Out.message31016);
  /** Takes the next phase of a master, by its sub type. */
  static readonly updateGradeInfoHandler = request<[master: number]>(Out.updateGradeInfo);
  /** Casts a slot with a soul stone, and with luck where the stone is named again. */
  static readonly sendCasteSoulInfo = request<[slot: number, stone: string, luck?: readonly number[]]>(
    Out.sendCasteSoulInfo,
  );
  /** Uses one soul item, or all. */
  static readonly sendCasteSoulItemInfo = request<[soul: number, count: 1, all?: 1]>(
    Out.sendCasteSoulItemInfo,
  );
  static readonly sendStoreEvo = request<[slot: number]>(Out.sendStoreEvo);
  static readonly sendStoreEvoMas = request(Out.sendStoreEvoMas);
  /** Makes a golden piece of the pieces offered. */
  static readonly sendStoreUpOk = request<[one: 1, tid: number, offer: { cost: readonly number[] }]>(
    Out.sendStoreUpOk,
  );
  static readonly sendUpGodSuitCast = request<[slot: number]>(Out.sendUpGodSuitCast);
}
