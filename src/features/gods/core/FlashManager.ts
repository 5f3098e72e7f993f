import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { player } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { MapEffectAction } from '#scene/MapEffectAction';
import { SkillNameAction } from '#scene/presentation/SkillNameAction';
import { AbhijnanaVo } from './AbhijnanaVo.ts';
import { trainingCost } from './curves.ts';
import { FlashMsgProxy } from './FlashMsgProxy.ts';
import {
  allLevels,
  awakeningParts,
  type FormRecord,
  formOfPart,
  formTemplate,
  freshForms,
  subTypesOf,
  talentsInTurn,
} from './forms.ts';
import { trainingSkillCount } from './growth/awakening.ts';
import { forms, mainSkillNeeds, masteryWaitsFor, passiveWaitsFor } from './growth/forms.ts';
import { memoryOf, strikeOf } from './growth/memories.ts';

const {
  FLASH_COMPANION,
  FLASH_AWAKENING,
  FLASH_AWAKENING_PART,
  FLASH_TALENT_SKILL,
  FLASH_TRAINING,
  FLASH_TRAINING_SKILL,
  ABHIJNANA_FORM,
} = MasterType;

/** So many others help a form. */
const HELPERS = 6;

/** Somebody who can help a form. */
interface Helper {
  subType: number;
  cap: number;
}

/** The next level at which something opens, and what that is. */
interface Unlock {
  tarLv: number;
  subArr: number[];
}

/** The forms that the player has won from his gods, with all that raises them, and the one that he takes in a fight. */
export class FlashManager implements FormRecord {
  declare use: number;
  declare upInfo: Record<string, number>;
  declare masInfo: Record<string, number>;
  declare helpInfo: FormRecord['helpInfo'];
  declare msInfo: Record<string, number>;
  declare mainSkillInfo: Record<string, number>;
  declare godInfo: Record<string, number>;
  declare godItemInfo: Record<string, number>;
  declare talSkillInfo: Record<string, number>;
  declare traInfo: FormRecord['traInfo'];
  declare traSkillInfo: Record<string, number>;
  declare abhijnanaInfo: Record<string, number>;
  declare abhijnanaSkillInfo: Record<string, number>;
  declare abhijnanaNum: number;

  /** Milliseconds that a form lasts, and that pass from its beginning until it can be taken again. */
  ot = 0;
  cd = 0;
  /** The server's time until which the form lasts, and until which it cools down. */
  ontime = 0;
  cdtime = 0;
  /** Grows with every blow in the form. */
  actCount = 0;
  /** The fighting power of those who help. */
  _helpCap = 0;
  /** No fight takes the form by itself. */
  allbs = false;
  /** Since the log-in, the player has heard of the form that the server praises. */
  isPraised = false;
  private _using = false;

  /** By their own numbers, by their gods and by their forms. */
  readonly abhijnanaDict: Record<string, AbhijnanaVo> = {};
  readonly abhijnanaGod: Record<string, AbhijnanaVo | undefined> = {};
  readonly abhijnanaFlash: Record<string, AbhijnanaVo | undefined> = {};

  constructor() {
    Object.assign(this, freshForms());
  }

  init(): void {
    for (const subType of subTypesOf(ABHIJNANA_FORM)) {
      const temp = formTemplate(ABHIJNANA_FORM, subType);
      if (!temp) continue;
      const memory = Object.assign(new AbhijnanaVo(), { subType, temp });
      memory.upSubType();
      this.abhijnanaDict[subType] = memory;
      this.abhijnanaGod[memory.godS] = memory;
      this.abhijnanaFlash[memory.flashS] = memory;
    }
    // Whoever leaves, falls or loses the connection has his own body again.
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.endForm, this);
    DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, this.endForm, this);
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.__heartbeatHandler, this);
  }

  // Forms

  getUpLv(form: number): number {
    return this.upInfo[form] ?? 0;
  }

  /** The levels of all forms together. */
  getAllLv(): number {
    return allLevels(this);
  }

  getUpCap(form: number): number {
    return forms.attributes?.(form, Math.max(this.getUpLv(form), 1))?.p1 as number;
  }

  getMasLv(form: number): number {
    return this.masInfo[form] ?? 0;
  }

  /** The level of the form for which its mastery, or what it knows, still waits; 0 when that may be raised. */
  getMasTarLv(subType: number): number {
    return formTemplate(FLASH_COMPANION, subType)
      ? masteryWaitsFor(player, subType, this.getMasLv(subType))
      : passiveWaitsFor(player, subType, this.getMsLv(subType));
  }

  getMsLv(passive: number): number {
    return this.msInfo[passive] ?? 0;
  }

  getMainSkillLv(skill: number): number {
    return this.mainSkillInfo[skill] ?? 0;
  }

  getMainTarLv(level: number): number {
    return mainSkillNeeds(level);
  }

  // Helpers

  getHelpList(form: number): number[] {
    return [...(this.helpInfo[form] ?? [])];
  }

  /** All other forms that the player has. */
  getBetterHelpList(form: number): { subType: number }[] {
    return subTypesOf(FLASH_COMPANION)
      .filter((other) => other !== form && this.getUpLv(other) > 0)
      .map((subType) => ({ subType }));
  }

  /** The strongest of them, at most six. */
  getMaxHelpList(form: number): number[] {
    const candidates = this.getBetterHelpList(form);
    if (candidates.length <= HELPERS) return this.getSubArr(candidates);
    const helpers = candidates.map(({ subType }): Helper => {
      const template = formTemplate(FLASH_COMPANION, subType, this.getUpLv(subType));
      return { subType, cap: TemplateManager.getAttriTempsById(template?.attrid ?? 0)?.p1 ?? 0 };
    });
    return this.getSubArr(helpers.sort(this.helpItemSort).slice(0, HELPERS));
  }

  getSubArr(helpers: readonly Pick<Helper, 'subType'>[]): number[] {
    return helpers.map(({ subType }) => subType);
  }

  helpItemSort(a: Helper, b: Helper): number {
    return b.cap - a.cap || a.subType - b.subType;
  }

  // Awakening

  getGodLv(form: number): number {
    return this.godInfo[form] ?? 0;
  }

  getGodItemLv(part: number): number {
    return this.godItemInfo[part] ?? 0;
  }

  getGodSubTypeByGodItem(part: number): number {
    return formOfPart(part);
  }

  getPartSubTypeByGodSubType(form: number): number[] {
    return awakeningParts(form);
  }

  getPartLvVecByGodSubType(form: number): number[] {
    return awakeningParts(form).map((part) => this.getGodItemLv(part));
  }

  getPartItemByGodSubType(form: number): UpgradeTemp[] {
    return awakeningParts(form).flatMap((part) => formTemplate(FLASH_AWAKENING_PART, part) ?? []);
  }

  // Talents and training

  getTalSkillLv(talent: number): number {
    return this.talSkillInfo[talent] ?? 0;
  }

  /** The open talents of a page, the one that rises next before the others. */
  getFlashTalInfo(page: number): number[] {
    return talentsInTurn(this, page);
  }

  /** What opens next above a level of the awakening. What was left at a lower one comes with the next. */
  getTalActSkill(level: number): Unlock {
    const top = formTemplate(FLASH_AWAKENING, 1)?.maxgrade ?? 0;
    for (let tarLv = level + 1; tarLv <= top; tarLv++) {
      const subArr = subTypesOf(FLASH_TALENT_SKILL).filter((talent) => {
        const opens = formTemplate(FLASH_TALENT_SKILL, talent)?.p2;
        return opens !== undefined && Number(opens) <= tarLv && this.getTalSkillLv(talent) <= 0;
      });
      if (subArr.length) return { tarLv, subArr };
    }
    return { tarLv: Math.max(level, top), subArr: [] };
  }

  getTraLv(kind: number): number {
    return this.traInfo[kind]?.lv ?? 0;
  }

  getTraExp(kind: number): number {
    return this.traInfo[kind]?.exp ?? 0;
  }

  getTraTarExp(level: number): number {
    return trainingCost(level);
  }

  getTraSkillLv(skill: number): number {
    return this.traSkillInfo[skill] ?? 0;
  }

  getTraSkillCount(level: number): number {
    return trainingSkillCount(level);
  }

  /** The next skill that the training opens above a level. */
  getTraActSkill(level: number): Unlock {
    const top = formTemplate(FLASH_TRAINING, 1)?.maxgrade ?? 0;
    if (level >= top) return { tarLv: top, subArr: [] };
    const skills = subTypesOf(FLASH_TRAINING_SKILL).flatMap((subType) => {
      const opens = formTemplate(FLASH_TRAINING_SKILL, subType)?.p2;
      return opens === undefined ? [] : { subType, opens: Number(opens) };
    });
    const next = skills.find(({ opens }) => opens > level);
    return { tarLv: (next ?? skills.at(-1))?.opens ?? top, subArr: next ? [next.subType] : [] };
  }

  getTraActSkillName(level: number): string {
    const [next] = this.getTraActSkill(level).subArr;
    return formTemplate(FLASH_TRAINING_SKILL, next ?? 0)?.name ?? '';
  }

  // Memories

  /** The memory that shows itself when the form is taken; 0 for none. */
  get abhijnanaSkill(): number {
    return memoryOf(this, this.use);
  }

  /** A god has taken a step. */
  getAbhijnanaGod(god: number): void {
    const memory = this.abhijnanaGod[god];
    if (!memory) return;
    memory.godLv = App.godwill.gwStepDic[god] ?? 0;
    DispatcherManager.dispatch(GEvent.ABHIJNANA_UPDATE);
  }

  /** Brings the memories up to date with what the server has told. */
  updateMemories(): void {
    for (const memory of Object.values(this.abhijnanaDict)) {
      const { subType, flashS } = memory;
      memory.skillLv = this.abhijnanaSkillInfo[subType] ?? 0;
      memory.flashLv = this.getUpLv(flashS);
      memory.grade = this.abhijnanaInfo[subType] ?? 0;
    }
  }

  // In a fight

  isShowFlashBtn(): boolean {
    return this.use > 0 && App.player.isOpenFlaash();
  }

  /** The player is in the form. It ends by itself, whatever the server says. */
  get using(): boolean {
    return this._using && App.clock.serverTime < this.ontime;
  }

  set using(using: boolean) {
    this._using = using;
  }

  /** Takes the form. Whoever calls this has seen that it is ready. */
  playSkill(): void {
    const { serverTime } = App.clock;
    this.ontime = serverTime + this.ot;
    this.cdtime = serverTime + this.cd;
    this.using = true;
    this.actCount = App.player.playerAttrsInfo.seniinit ?? 0;
    Object.assign(PlayerSKillAI.instance.flashAtkInfo ?? {}, strikeOf(this));
    FlashMsgProxy.useFlash(2, 1);
    const avatar = App.player.playerHandler?.avatar;
    if (!avatar) return;
    const { x, y, height } = avatar;
    if (this.abhijnanaSkill) MapEffectAction.do({ name: `abhijnana${this.use}`, x, y, loop: 1 });
    else SkillNameAction.do(StaticData.FLASH_SKILL_NAME, x, y - height);
  }

  /** The player has his own body again, at once. It goes on cooling down. */
  endForm(): void {
    if (!this._using) return;
    this._using = false;
    App.player.playerAttrsInfo.isbs = 0;
    App.playerVo.bs = '';
    DispatcherManager.dispatch(GEvent.PLAYER_MODEL_CHANGE);
    if (App.socket.isConnected()) FlashMsgProxy.useFlash(2, 0);
  }

  private __heartbeatHandler(): void {
    if (this._using && (!this.using || App.player.playerHandler?.isDie)) this.endForm();
  }
}
