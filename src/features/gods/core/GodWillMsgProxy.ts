/*
 * Carries the state of the gods from the server into App.godwill and sends what the player asks
 * for them. Five messages need no code of their own: the table given to stateMessages says which
 * field goes where and which event follows. godWillInfo has a handler instead, because steps that
 * arrive there must also reach App.flash before the event goes out. The senders pass plain
 * numbers, whose order carries their meaning.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { applyFields } from '#core/net/applyFields';
import type { OfParts } from '#core/net/bodies';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { GodWillMsgProxy: In } = Incoming;
const { GodWillMsgProxy: Out } = Outgoing;

/**
 * A function, so that App.godwill is looked up when a message needs it and not while the class and
 * its table are being built at import.
 */
const record = () => App.godwill;
const ask = (id: number, ...values: (number | undefined)[]) => App.socket.sendArgs(id, ...values);

declare module '#core/net/bodies' {
  interface Bodies {
    [In.godWillInfo]: object;
    [In.godWillEquipInfo]: Record<string, number | Record<string, number | undefined> | undefined>;
    [In.godBattleInfo]: Record<number, number>;
    /**
     * Numbered keys go into battleDic here as well, the same table that godBattleInfo fills, so
     * either message can change who stands in battle.
     */
    [In.skillUpdateInfo]: { sg?: number } & Record<number, number>;
    [In.godwillCall]: OfParts<'b' | 's'> & Partial<typeof App.godwill.godwillTaskInfo>;
    [In.godArtifactInfo]: OfParts<'scap' | 'cap' | 's' | 'gp'> & Record<number, number> & { cap?: number };
  }
}

export class GodWillMsgProxy extends stateMessages({
  [In.godWillEquipInfo]: {
    record,
    fields: { 'm_#': { into: 'masterDic' }, '#': { into: 'gwEquipDic' } },
    event: GEvent.GOD_WILL_EQUIP_INFO,
  },
  [In.godBattleInfo]: {
    record,
    fields: { '#': { into: 'battleDic' } },
    event: GEvent.GOD_WILL_BATTLE_INFO,
  },
  [In.skillUpdateInfo]: {
    record,
    fields: { sg: { to: 'skillgrade', except: 'zero' }, '#': { into: 'battleDic' } },
    event: GEvent.GOD_WILL_SKILL_INFO,
  },
  [In.godwillCall]: {
    record,
    fields: {
      'b_#': { into: 'godwillCallInfo', whole: true },
      's_#': { into: 'gwCallStateInfo', whole: true },
      '*': { into: 'godwillTaskInfo' },
    },
    event: GEvent.GOD_WILL_CALL_INFO,
  },
  [In.godArtifactInfo]: {
    record,
    fields: {
      'scap_#': 'scap',
      cap: 'cap',
      'cap_#': 'cap',
      's_#': { into: 'grStepDic' },
      'gp_#': { into: 'grGpDic' },
      '#': { into: 'grGradeDic' },
    },
    event: GEvent.GOD_ARTIFAC_INFO,
  },
}) {
  /**
   * The override must call super, or the base class would lose its own addEvent, on which the
   * messages of the table rest.
   */
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.godWillInfo, this.__godWillInfoHandler);
  }

  /** The memories of forms wait for steps of their gods. */
  private __godWillInfoHandler(body: object): void {
    const taken = applyFields(body, App.godwill, {
      'g_#': { into: 'gwGradeDic' },
      's_#': { into: 'gwStepDic' },
      'gp_#': { into: 'gwGpDic' },
      god_will_cap: 'godCap',
    });
    // `s_12` hands on god 12. The other prefixes, `g_` and `gp_`, fail the test, so grades and
    // points pass by. This follows applyFields, since the forms are to find the new step in
    // gwStepDic.
    for (const field of taken) if (field.startsWith('s_')) App.flash.getAbhijnanaGod(Number(field.slice(2)));
    DispatcherManager.dispatch(GEvent.GOD_WILL_INFO);
  }

  /** Once, or as often as leads to the next grade. */
  static readonly sendGodWillUpGrade = request<[god: number, op: 1 | 2]>(Out.sendGodWillUpGrade);
  static readonly sendGodWillStep = (god: number): void => ask(Out.sendGodWillStep, 1, god);
  static readonly sendGodWillEquipStep = (god: number, piece: number): void =>
    ask(Out.sendGodWillEquipStep, 1, god, piece);
  /** The god 0 leaves the place vacant. */
  static readonly sendGodWillBattle = request<[place: number, god: number]>(Out.sendGodWillBattle);
  /**
   * The first value stays undefined to hold its place: for god 7 the call passes undefined and
   * then 7, so the god remains second, as in sendGodWillStep.
   */
  static readonly sendGodWillMaster = (god: number): void => ask(Out.sendGodWillMaster, undefined, god);
  /** Raises the skill that calls the gods. */
  static readonly sendTenMountSkillUpgrade = (): void => ask(Out.sendTenMountSkillUpgrade, undefined, 1, 1);
  /**
   * The op is one of `CallOp` in calls.ts: 1 starts a call, 2 claims it.
   */
  static readonly sendGodWillCall = request<[op: 1 | 2, call: number]>(Out.sendGodWillCall);
  static readonly sendGodArtifactInfo = request<[op: 1 | 2 | 3 | 4, artifact: number]>(
    Out.sendGodArtifactInfo,
  );
}
