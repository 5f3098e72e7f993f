/*
 * Carries the messages about bones between server and client. Incoming stages, grades and groups
 * are written into the tables of `SoulBoneInfo` and announced by an event each, which the views
 * answer by reading the tables again. The result of a forge is passed on with its event instead of
 * being kept.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import type { OfParts } from '#core/net/bodies';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { BoneOp } from './growth.ts';
import type { SoulBoneInfo } from './SoulBoneManager.ts';

const { SoulBoneMsgProxy: In } = Incoming;
const { SoulBoneMsgProxy: Out } = Outgoing;

/** What a forge has made. */
export interface Forged {
  list: readonly Amount[];
}

/**
 * A function, so that `App.soulBone` is looked up when a message needs it, not while this module
 * loads.
 */
const record = () => App.soulBone.soulBoneInfo;
/**
 * The type parameter ties the name to a real table of `SoulBoneInfo`, so a misspelt one fails to
 * compile.
 */
const into = <Table extends keyof SoulBoneInfo>(table: Table) => ({ into: table, goesOn: true });

/**
 * The letters given to `OfParts` match the prefixes of the fields mapped below: `g`, `gp` and
 * `scap`. A new field has to be added in both places.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.soulBoneStoreInfo]: Forged;
    [In.soulBoneStepInfo]: OfParts<'g' | 'scap'>;
    [In.soulBoneGradeInfo]: OfParts<'g' | 'gp' | 'scap'>;
    [In.soulBoneGroupInfo]: OfParts<'g' | 'scap'>;
  }
}

export class SoulBoneMsgProxy extends stateMessages({
  [In.soulBoneStepInfo]: {
    record,
    fields: { 'g_#': into('stepGradeDic'), 'scap_#': into('stepCapDic') },
    event: GEvent.SOUL_BONE_STEP_INFO,
  },
  [In.soulBoneGradeInfo]: {
    record,
    fields: {
      'g_#': into('gradeDic'),
      'scap_#': into('gradeCapDic'),
      'gp_#': into('gradeExpDic'),
    },
    event: GEvent.SOUL_BONE_GRADE_INFO,
  },
  [In.soulBoneGroupInfo]: {
    record,
    fields: { 'g_#': into('groupGradeDic'), 'scap_#': into('groupCapDic') },
    event: GEvent.SOUL_BONE_GROUP_INFO,
  },
}) {
  protected override addEvent(): void {
    super.addEvent();
    // No table holds what was forged, so a view that isn't listening at this moment can't find it
    // later.
    this.hear(In.soulBoneStoreInfo, (forged: Forged) =>
      DispatcherManager.dispatch(GEvent.SOUL_BONE_STORE_INFO, forged),
    );
  }

  static readonly sendSoulBoneStep = request<[op: BoneOp, bone: number]>(Out.sendSoulBoneStep);
  static readonly sendSoulBoneGrade = request<[op: BoneOp, bone: number]>(Out.sendSoulBoneGrade);
  static readonly sendSoulBoneGroup = request<[op: BoneOp, group: number]>(Out.sendSoulBoneGroup);
  /**
   * The type admits a count of 1 or 10 and nothing between.
   */
  static readonly sendSoulBoneStore = request<[forge: number, count: 1 | 10]>(Out.sendSoulBoneStore);
}
