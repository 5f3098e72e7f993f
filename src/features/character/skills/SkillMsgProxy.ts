/*
 * Keeps the player's skills in step with the server and sends the requests that change them.
 * Messages that merely fill fields of App.skill are described in the table handed to
 * stateMessages, while four others have handlers, because they create skill entries, merge slots
 * or announce something newly learnt. A handler writes to App.skill first and dispatches its
 * update event last, so listeners find the new state. The requests are static and change nothing
 * here themselves.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { int } from '#core/globals';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { ActSkillInfo, type SkillEntry } from './ActSkillInfo.ts';
import type { SkillManager } from './SkillManager.ts';
import { showLearnt } from './showLearnt.ts';

const { SkillMsgProxy: In } = Incoming;
const { SkillMsgProxy: Out } = Outgoing;

/** Learnt skills by sub type, beside their fighting power and other values. */
type ActiveSkills = Record<string, SkillEntry | number> & { cap?: number; xcs?: number };
/**
 * Unlike an active skill, a passive one comes as a bare number, its level.
 */
type PassiveSkills = Record<string, number> & { cap?: number };

/** Tables of grades by sub type, each with the event that tells of a change. */
const grades = (into: keyof SkillManager, event: string) => ({
  // A function, because the table is built while this module loads; App.skill is looked up when
  // the function is called.
  record: () => App.skill,
  fields: { '#': { into, whole: true } },
  event,
});

/**
 * Bodies mix skills with other values under one roof. A key of digits alone, such as '12', is a
 * skill; 'cap', 'xcs' and 'op' are not.
 */
const isSubType = (key: string) => /^\d+$/.test(key);

/**
 * Types for the message bodies only, with no effect at run time. Partial marks bodies that may
 * carry just some of the keys.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.actSkillInfo]: ActiveSkills;
    [In.pasSkillInfo]: PassiveSkills;
    [In.skillMountInfo]: number[];
    [In.newbigSkillInfo]: Record<string, number>;
    [In.skillMapInfo]: Partial<typeof App.skill._skillmapActive>;
    [In.bigSkillPillInfo]: Partial<typeof App.skill.bigSkillPillDic>;
    [In.skillActive]: Partial<typeof App.skill.skillActiveStatue>;
    [In.realmInfo]: { grade?: number; gp?: number };
    [In.bigSkillInfo]: Record<string, number>;
    [In.bigSkillStarInfo]: Record<string, number>;
    [In.bigSkillCultivateInfo]: Record<string, number>;
  }
}

export class SkillMsgProxy extends stateMessages({
  [In.tendonsInfo]: {
    record: () => App.skill,
    fields: { '#': { into: 'tendonsGradeDict', whole: true }, cap: 'tendonsCap' },
    event: GEvent.TENDONS_GRADE_UPDATE,
  },
  [In.skillMapInfo]: { record: () => App.skill._skillmapActive, replace: true, event: GEvent.BIG_SKILL_NEW },
  [In.realmInfo]: {
    record: () => App.skill,
    fields: { grade: { to: 'realmGrade', whole: true }, gp: 'realmGp' },
    event: GEvent.SKILL_REALM_UPDATE,
  },
  [In.bigSkillInfo]: grades('bigSkillballDic', GEvent.BIG_SKILL),
  [In.bigSkillCultivateInfo]: {
    record: () => App.skill,
    fields: {
      '#': { into: 'bigSkillCultivateDic', whole: true },
      'gp_#': { into: 'bigSkillCultivateGp', whole: true },
    },
    event: GEvent.BIG_SKILL_CULTIVATE,
  },
  [In.bigSkillStarInfo]: grades('bigSkillStarDic', GEvent.BIG_SKILL_STAR),
  [In.bigSkillPillInfo]: { record: () => App.skill.bigSkillPillDic, event: GEvent.BIG_SKILL_PILL },
  [In.wildTendonsInfo]: grades('wildTendonsGradeDict', GEvent.WILD_TENDONS_UPDADE),
  [In.skillActive]: { record: () => App.skill.skillActiveStatue, event: GEvent.SKILL_STATUE },
}) {
  /** What a log-in lists is nothing new to the player. */
  private isActSkillFirst = true;
  /**
   * Kept apart from the active flag, since the two lists come in separate messages and the first
   * of one must not end the silence for the other.
   */
  private isPasSkillFirst = true;

  /**
   * None of the four messages heard here has an entry in the table above.
   */
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.actSkillInfo, this.__actSkillInfoHandler);
    this.hear(In.pasSkillInfo, this.__pasSkillInfoHandler);
    this.hear(In.skillMountInfo, this.__skillMountInfoHandler);
    this.hear(In.newbigSkillInfo, this.__newbigSkillInfoHandler);
  }

  /**
   * Takes in active skills, whether the whole list or a few changes. Skills that the body leaves
   * out stay as they are.
   */
  private __actSkillInfoHandler(body: ActiveSkills): void {
    const { skill } = App;
    // A missing cap and a cap of 0 both leave the old value standing.
    if (body.cap) skill.totalCap = body.cap;
    if (body.xcs) {
      skill.currentSkillXCS = body.xcs;
      DispatcherManager.dispatch(GEvent.ACTIVE_BIG_SKILL_UPDATE);
    }
    const changed = Object.keys(body).filter(isSubType);
    for (const key of changed) {
      const known = skill.getActSkillInfoBySonType(key);
      // An entry already held is updated in place; a new one is created only for a sub type not
      // seen before.
      const info = known ?? newInfo(MasterType.ACTIVE_SKILL, key);
      if (!known) skill.addActSkillinfo(info);
      // The cast rests on the filter: cap and xcs, the named plain numbers, have been dropped by
      // now.
      info.take(body[key] as SkillEntry);
      // The grade is read after take has filled the entry. Only a skill that was unknown and
      // arrives at grade 1 is announced, so later raises stay quiet.
      if (!known && info.grade === 1 && !this.isActSkillFirst) this.showSkillActiveView(info);
    }
    tellOf(GEvent.ACT_SKILLINFO_UPDATE, changed);
    // Cleared after the loop, so the whole first message passes without a popup, however many
    // skills it lists.
    this.isActSkillFirst = false;
  }

  private __pasSkillInfoHandler(body: PassiveSkills): void {
    const { skill } = App;
    const changed = Object.keys(body).filter(isSubType);
    for (const key of changed) {
      const known = skill.getPasSkillInfoBySonType(key);
      const info = known ?? newInfo(MasterType.PASSIVE_SKILL, key);
      if (!known) skill.addPasSkillinfo(info);
      info.lv = int(body[key]);
      if (!known && info.grade === 1 && !this.isPasSkillFirst) this.showPASSkillActiveView(info);
    }
    // Set before the event, so listeners read the new cap along with the new levels.
    if (body.cap) skill.pasCap = body.cap;
    tellOf(GEvent.PAS_SKILLINFO_UPDATE, changed);
    this.isPasSkillFirst = false;
  }

  private __skillMountInfoHandler(slots: number[]): void {
    // The length of the present list holds. A slot that the message lacks keeps its value, while a
    // 0 is taken over: [5, 6, 7] with [5, 0] becomes [5, 0, 7].
    App.skill.skillInalyInfo = App.skill.skillInalyInfo.map((value, slot) => slots[slot] ?? value);
    DispatcherManager.dispatch(GEvent.SKILL_INLAY_UPDATE);
  }

  private __newbigSkillInfoHandler(body: Record<string, number>): void {
    const { skill } = App;
    if (body.op) skill.bgSkillType = body.op;
    this.oto(body, skill.bigSkillDic);
    for (const key of Object.keys(body).filter(isSubType)) {
      // Big skills share the list of active ones. A sub type already there is passed over, so its
      // entry is not replaced.
      if (skill.getActSkillInfoBySonType(key)) continue;
      const info = newInfo(MasterType.BIG_SKILL, key);
      info.lv = body.key ?? 0;
      skill.addActSkillinfo(info);
    }
    DispatcherManager.dispatch(GEvent.BIG_SKILL_NEW);
  }

  /** The player has learnt an active skill, which fights from now on. */
  private showSkillActiveView(info: ActSkillInfo): void {
    // Set ahead of the popup and the event, so both find the new skill. If one message brings
    // several, the last one shown remains.
    App.skill.currentActivateInfo = info;
    showLearnt(info.upgradeTemp);
    DispatcherManager.dispatch(GEvent.SKILL_INLAY_UPDATE);
  }

  /**
   * A passive skill leaves currentActivateInfo alone and tells of no change to the slots.
   */
  private showPASSkillActiveView(info: ActSkillInfo): void {
    showLearnt(info.upgradeTemp);
  }

  /** Learns an active skill that is ready for it. */
  static readonly sendActiveSkill = request<[subType: number]>(Out.message31003);
  /** Puts a learnt skill into a slot, counted from 0. */
  static readonly sendSkillInlay = request<[subType: number, slot: number]>(Out.message31004);
  /**
   * The growth rules in growth.ts name this same message as their way to send raises, so its
   * arguments concern both.
   */
  static readonly sendUpActSkill = request<[subType: number, levels: number]>(Out.sendUpActSkill);
  /** Raises the placed skills as far as the practice points go. */
  static readonly sendOneKeyUpActSkill = request(Out.sendOneKeyUpActSkill);
  /** Puts the best learnt skills into the open slots. */
  static readonly sendSkillAutoInlay = request(Out.sendSkillAutoInlay);
  /** Activates a passive skill, or raises it. */
  static readonly sendUpPasSkill = request<[subType: number]>(Out.sendUpPasSkill);
  static readonly encircleAdvance = request(Out.encircleAdvance);
  /** Cultivates a big skill once (2), or as far as the goods go (3). */
  static readonly sendBigSkillCultivate = request<[op: 2 | 3, subType: number]>(Out.sendBigSkillCultivate);
  static readonly sendBigSkillStar = request<[op: 1, subType: number]>(Out.sendBigSkillStar);
  static readonly sendUpTendons = request<[subType: number]>(Out.sendUpTendons);
  static readonly sendWildTendons = request<[subType: number]>(Out.sendWildTendons);
}

/**
 * Sets what identifies the skill; the level is left to the caller. Message keys are strings, so
 * the sub type is turned into a number.
 */
function newInfo(masType: number, subType: string): ActSkillInfo {
  const info = GObj.create(ActSkillInfo);
  info.masType = masType;
  info.subType = Number(subType);
  return info;
}

/**
 * Says nothing when no skill was in the body: { cap: 900 } alone raises no event, while keys '3'
 * and '7' give one event with [3, 7].
 */
function tellOf(event: string, changed: string[]): void {
  if (changed.length) DispatcherManager.dispatch(event, changed.map(Number));
}
