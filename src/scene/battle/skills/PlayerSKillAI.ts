import { App } from '#core/App';
import { contributions } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import type { GradeTable } from '#core/data/UpgradeTempCate';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { ComConst } from '#core/tables/ComConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { type SkillInfo, StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { now } from '#engine';
import { isDue } from '../../isDue.ts';
import { AttackVO } from '../AttackVO.ts';
import type { BattleAttr } from '../BattleAttr.ts';
import type { BattleSkillRow } from '../contributions.ts';
import { cooldown } from '../damage/inner.ts';
import { NEVER_CAST, SkillAttackVO, SkillFamily } from '../SkillAttackVO.ts';
import { SkillAI } from './SkillAI.ts';

type Skills = Record<number, SkillAttackVO>;

/** A learnt skill, as far as the fight asks. */
interface Learnt {
  grade: number;
  p1?: number;
  p2?: number;
  scr?: number;
  scd?: number;
  igdef?: number;
  hig?: number;
}

const learnt = neighbour('skill', {
  skillInalyInfo: [] as readonly number[],
  getActSkillInfoBySonType: (_skill: string | number): Learnt | undefined => undefined,
});
const flash = neighbour('flash', {
  using: false,
  allbs: false,
  abhijnanaSkill: 0,
  ontime: 0,
  cdtime: 0,
  isShowFlashBtn: (): boolean => false,
  playSkill: (): void => {},
});
const darkSeries = neighbour('darkSeries', { bsTatus: false, bsSkill: 0 });
const gods = neighbour('godwill', { raisedSkill: (_god: number, skill: UpgradeTemp): UpgradeTemp => skill });

/** The flash form strikes with a skill of its own. */
const FLASH_ATTACK = 997;
/** Where there is harmony, god-will skills are ready again after so many milliseconds. */
const HARMONY = 1000;

/** The skills of the player, from all features that give some. */
export class PlayerSKillAI extends SkillAI {
  /** The server's time of the last god-will cast. */
  gtime = Number.NEGATIVE_INFINITY;
  /** What the flash form strikes with; none as long as the player can't take it. */
  flashAtkInfo: SkillAttackVO | null = null;
  private readonly _flashSkillDict: Skills = {};
  private readonly _darkSkillDict: Skills = {};
  /** What can be cast in a dark form, and what was asked for. */
  private readonly _darkGoSkillDict: Skills = {};
  private readonly _darkGoSkillList: number[] = [];
  private readonly rows: readonly BattleSkillRow[] = contributions('battleSkills');
  /** When the skill that a family has lost is ready: the one that takes its place cools down as long. */
  private readonly readyTimes = new Map<BattleSkillRow, number>();
  /** Attributes that the player has from here. */
  private readonly given: Record<string, number> = {};

  static get instance(): PlayerSKillAI {
    return instanceOf(PlayerSKillAI);
  }

  init(): void {
    this.addEvent();
  }

  get flashSkillDict(): Skills {
    return this._flashSkillDict;
  }

  get darkSkillDict(): Skills {
    return this._darkSkillDict;
  }

  addEvent(): void {
    DispatcherManager.addListener(GEvent.SKILL_INLAY_UPDATE, this.__skillUpdateHandler, this);
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.__clearSkillCD, this);
    for (const row of this.rows) {
      for (const event of [row.event].flat())
        DispatcherManager.addListener(event, (value?: unknown) => this.changed(row, value), row);
    }
  }

  /** Brings all families up to date, and leaves none of them what the player no longer has. */
  updateBigSkill(): void {
    for (const row of this.rows) this.update(row, true);
  }

  // Forms

  /** In another form the player has other attacks. They are chosen anew each time, unless a skill was asked for. */
  override getPreSkill(): AttackVO {
    if (!this._preAtk && !this._skillList.length) {
      if (flash.using) return this.getPreFlashSkill();
      if (darkSeries.bsTatus) return this.getDarkSkill();
    }
    return super.getPreSkill();
  }

  getPreFlashSkill(): AttackVO {
    const attack = this.formatAttackVO(null, GObj.create(AttackVO));
    attack.skill = this.flashAtkInfo;
    return attack;
  }

  /** A skill of the dark form that was asked for, or else the blow of the skill that it was taken with. */
  getDarkSkill(): AttackVO {
    const [asked] = this._darkGoSkillList;
    const attack = this.formatAttackVO(this._darkGoSkillDict[asked] ?? null, GObj.create(AttackVO));
    attack.skill ??= this._darkSkillDict[darkSeries.bsSkill] ?? null;
    return attack;
  }

  /** Asks for a skill of the dark form. */
  addbsBSSkill(id: number): void {
    if (this._darkGoSkillDict[id] && StaticData.SKILL_INFO[id]) this._darkGoSkillList.push(id);
  }

  protected override commonLook(index: number): SkillInfo | undefined {
    const { SKILL_INFO_FLASH: forms, SKILL_INFO_ABHIJNANA: memories } = StaticData;
    if (flash.using) return memories[flash.abhijnanaSkill] ?? forms[0] ?? super.commonLook(index);
    return (darkSeries.bsTatus && forms[0]) || super.commonLook(index);
  }

  // Casting

  protected override cast(skill: SkillAttackVO, attr: BattleAttr): void {
    super.cast(skill, attr);
    if (skill.id === this._darkGoSkillList[0]) this._darkGoSkillList.shift();
    if (!skill.isGodWillSkill) return;
    this.gtime = App.clock.serverTime;
    if (App.scene.isHarmonyCopy()) skill.atkTime = now() + HARMONY;
  }

  /** Where the player wants it, the fight calls what has a button of its own. */
  protected override calledSkill(): number | undefined {
    if (!App.player.isAuto) return undefined;
    this.playFlashSkill();
    if (App.playerVo.isBs) return undefined;
    for (const row of this.rows) {
      if (!row.called) continue;
      const skill = Object.values(this._skillDict).find((known) => belongs(known, row));
      if (!skill || this._skillList.includes(skill.id) || !isCallable(skill, row) || !row.called()) continue;
      skill.atkcd = 1000 * (row.lasts?.(skill) ?? skill.cd);
      return skill.id;
    }
    return undefined;
  }

  /** Takes the flash form, if that is possible now. */
  playFlashSkill(): void {
    const canFlash = Object.keys(this._flashSkillDict).length > 0 && flash.isShowFlashBtn();
    if (!canFlash || App.playerVo.isBs || flash.allbs) return;
    const time = App.clock.serverTime;
    if (flash.ontime <= time && flash.cdtime <= time) flash.playSkill();
  }

  /** What the gods do in a fight, by god. */
  godWillBattleTemp(): Record<number, UpgradeTemp> | undefined {
    const skills = TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.GOD_BATTLE_SKILL);
    const now = ([god, { 1: skill }]: [string, GradeTable]) => [god, gods.raisedSkill(Number(god), skill)];
    return skills && Object.fromEntries(Object.entries(skills).map(now));
  }

  // The skill book

  /** The skills in the slots. Whatever was cast goes on cooling down. */
  private __skillUpdateHandler(): void {
    if (ComConst.IS_WX_AUDIT) return;
    const { skillInalyInfo: slots } = learnt;
    if (!slots.length) return;
    const grades: Record<number, number> = {};
    for (const slot of slots) {
      const info = slot > 0 && learnt.getActSkillInfoBySonType(String(slot));
      if (info) grades[slot] = info.grade;
    }
    this.skillUpdate(grades);
    for (const id of Object.keys(grades)) {
      const skill = this._skillDict[Number(id)];
      const info = learnt.getActSkillInfoBySonType(id);
      if (!skill || !info) continue;
      takeLearnt(skill, info);
      skill.atkcd = cooldown(skill.cd, App.player.playerAttrsInfo.cdrate ?? 0);
    }
    this.updateBigSkill();
  }

  /** On every map the fight begins with fresh skills; only what is called by a button goes on cooling down. */
  private __clearSkillCD(): void {
    for (const skill of Object.values(this._skillDict)) {
      if (!this.rows.some((row) => row.called && belongs(skill, row))) skill.atkTime = 0;
    }
    for (const row of this.rows) if (!row.called) this.readyTimes.delete(row);
  }

  // Families

  private changed(row: BattleSkillRow, value: unknown): void {
    if (!row.of || row.of.includes(Number(value))) this.update(row);
  }

  private update(row: BattleSkillRow, isWhole = false): void {
    const skills = row.skill();
    if (skills === undefined && !isWhole) return;
    const ids = [skills ?? []].flat();
    const dictionary = this.dictionaryOf(row);
    for (const skill of Object.values(dictionary)) {
      const { id, atkTime } = skill;
      if (!belongs(skill, row) || ids.includes(id) || (row.stays && !isWhole)) continue;
      this.readyTimes.set(row, atkTime);
      delete dictionary[id];
      delete this._skillGodDict[id];
    }
    for (const id of ids) {
      const skill = dictionary[id] ?? this.create(row, id);
      if (!skill) continue;
      dictionary[id] = skill;
      if (row.atOnce) this._skillGodDict[id] = true;
      // What has raised the family may shorten its cooldown. Whoever calls a skill says himself how long it takes.
      if (!row.called) skill.atkcd = cooldownOf(skill, row);
      row.prepare?.(skill);
    }
    this.give(row.gives?.() ?? {});
    if (row.flags.isWarShipSkill) DispatcherManager.dispatch(GEvent.FAMILY_WAR_SHIP_SKILL);
  }

  private create(row: BattleSkillRow, id: number): SkillAttackVO | undefined {
    const template = templateOf(id, row.master);
    if (!template) return undefined;
    const skill = this.temp2svo(template, GObj.create(SkillAttackVO));
    Object.assign(skill, row.flags);
    skill.atkcd = cooldownOf(skill, row);
    // One that is cast by itself waits for its first time as if it had been cast when the game began.
    skill.atkTime = this.readyTimes.get(row) ?? (row.called ? NEVER_CAST : skill.atkcd);
    if (row.flags.isFlashSkill) this.prepareFlash();
    if (row.flags.specialSkillType === SkillFamily.DARK) this.prepareDark(skill);
    return skill;
  }

  private prepareFlash(): void {
    const template = templateOf(FLASH_ATTACK);
    if (template) this.flashAtkInfo ??= this.temp2svo(template, GObj.create(SkillAttackVO));
  }

  /** Each dark form has a skill that can only be cast in it. */
  private prepareDark({ p2: id }: SkillAttackVO): void {
    const template = templateOf(id);
    if (!template || this._darkGoSkillDict[id]) return;
    const skill = this.temp2svo(template, GObj.create(SkillAttackVO));
    skill.specialSkillType = SkillFamily.DARK;
    this._darkGoSkillDict[id] = skill;
  }

  /** What the server says of an attribute counts; what was given here grows with its feature, in a fight, too. */
  private give(attributes: Record<string, number | undefined>): void {
    const player = App.player.playerAttrsInfo;
    for (const [name, value] of Object.entries(attributes)) {
      if (value === undefined || (player[name] && player[name] !== this.given[name])) continue;
      player[name] = this.given[name] = value;
      App.player.playerHandler?.data?.attr.take({ [name]: value });
    }
  }

  private dictionaryOf({ flags }: BattleSkillRow): Skills {
    if (flags.isFlashSkill) return this._flashSkillDict;
    return flags.specialSkillType === SkillFamily.DARK ? this._darkSkillDict : this._skillDict;
  }
}

function templateOf(id: number, master: number = MasterType.FEATURE_BATTLE_SKILL): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(master, id, 1);
}

function belongs(skill: SkillAttackVO, { flags }: BattleSkillRow): boolean {
  return Object.entries(flags).every(([flag, value]) => skill[flag as keyof SkillAttackVO] === value);
}

function cooldownOf(skill: SkillAttackVO, row: BattleSkillRow): number {
  return row.cooldown?.(skill) ?? cooldown(skill.cd, App.player.playerAttrsInfo.cdrate ?? 0);
}

/** What was called stays for a while; only then does the rest of its cooldown begin. */
function isCallable(skill: SkillAttackVO, { lasts }: BattleSkillRow): boolean {
  if (skill.atkTime === NEVER_CAST) return true;
  return isDue(skill.atkTime + (lasts ? 1000 * (skill.cd - lasts(skill)) : 0));
}

function takeLearnt(skill: SkillAttackVO, { p1 = 0, p2 = 0, scr = 0, scd = 0, igdef = 0, hig = 0 }: Learnt) {
  Object.assign(skill, { p1, p2, critrate: scr, crdamrate: scd, igdef, hig });
}
