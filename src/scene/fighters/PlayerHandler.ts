import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { neighbour } from '#core/neighbours';
import { RoleVO } from '#core/player/RoleVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { type SkillInfo, StaticData } from '#core/tables/StaticData';
import { GMath } from '#core/text/GMath';
import { now } from '#engine';
import { ActionConst } from '../ActionConst.ts';
import { BattleAction } from '../BattleAction.ts';
import type { AttackVO } from '../battle/AttackVO.ts';
import { BattleAttr } from '../battle/BattleAttr.ts';
import { DamageFlag, hasFlag } from '../battle/DamageFlag.ts';
import type { DamageVO } from '../battle/DamageVO.ts';
import { skillRegainHp } from '../battle/damage/skills.ts';
import { takePlayer } from '../battle/playerAttr.ts';
import type { RoleRecord } from '../battle/records.ts';
import { type SkillAttackVO, SkillFamily } from '../battle/SkillAttackVO.ts';
import { PlayerSKillAI } from '../battle/skills/PlayerSKillAI.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import { SkillNameAction } from '../presentation/SkillNameAction.ts';
import type { BattleAvatarHandler } from './BattleAvatarHandler.ts';
import { GodBattleVo } from './BattleAvo.ts';
import { showRegain, showTakenNumbers, showWord } from './hitNumbers.ts';
import { RoleHandler } from './RoleHandler.ts';

declare module '#core/player/PlayerVO' {
  /** Looks and followers, as the messages about them say. */
  interface PlayerVO {
    m?: string | number;
    treasure?: string | number;
    pet?: string | number;
    fere?: string | number;
    fire?: string | number;
  }
}

/** What the player's figure takes over from the player's record. */
const LOOKS = [
  ...(['within', 'b', 'w', 'm', 'wing', 'spirit', 'bs', 'sex', 'apid', 'fid', 'fgrade', 'duty'] as const),
  ...(['pet', 'fere', 'fire', 'treasure', 'petName', 'fereName', 'fireName', 'sfs'] as const),
];

const flash = neighbour('flash', { actCount: 0 });
const companions = neighbour('imm', { curPetSkill: 0 });
const darkSeries = neighbour('darkSeries', { bsTatus: false });
const couple = neighbour('cp', { partnerName: '' });
const gods = neighbour('godwill', { skillgrade: 0, battleDic: {} as Readonly<Record<string, number>> });
const animals = neighbour('ma', {
  getAllGoStatus: (): readonly ({ isNull?: boolean; subType?: number } | null)[] => [],
});

/** The skill that takes another form has its name told, too. */
const FLASH = 951;
/** It calls the mythical animals. */
const ANIMALS = 996;
/** Foes are aimed at over their feet. */
const AIM = 50;
/** Milliseconds that the player stands while goods fly into the bag, and between swords of a formation. */
const PICKUP = 400;
const SWORDS = 90;
const LEVEL_UP = 'light_gold_3';

/** The player's own figure. It lives as long as the game and goes from map to map. */
export class PlayerHandler extends RoleHandler {
  /** The player's record as it is now, with attributes of its own. */
  static createRecord(): RoleRecord {
    const { uid, name } = App.playerVo;
    return Object.assign(new RoleVO(), { attr: new BattleAttr(), uid, name }) as RoleRecord;
  }

  protected override init(): void {
    this.takeLooks();
    super.init();
    this.addEvent();
  }

  protected override get _isPlayer(): boolean {
    return true;
  }

  private get _skillai(): PlayerSKillAI {
    return PlayerSKillAI.instance;
  }

  addEvent(): void {
    const listen = (event: string, handler: () => void) =>
      DispatcherManager.addListener(event, handler, this);
    listen(GEvent.LEVEL_CHANGE, this.__levelChangeHandler);
    listen(GEvent.NICK_NAME_CHANGE, this.__nameChangeHandler);
    listen(GEvent.PLAYER_MODEL_CHANGE, this.__modelChangeHandler);
    listen(GEvent.PLAYER_ATTR_UPDATE, this.__attrChangeHandler);
    listen(GEvent.CP_PARTNER_UPINFO, this.__updataCpHandler);
    listen(GEvent.IMM_RENAME_UPDATE, this.__modelChangeHandler);
    listen(GEvent.IMM_NAME_UPDATE, this.__nameChangeHandler);
    listen(GEvent.GOD_WILL_ZHAOHUAN_SKILL, this.__updateSkillInfo);
  }

  // From map to map

  /** Stands on a new map: alive, with full life, and nothing left of the last one. */
  enterMap(x: number, y: number): void {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view) return;
    this._die = this.isHideFollow = false;
    takePlayer(record.attr.init());
    this.initPos(x, y);
    view.show();
    this.__modelChangeHandler();
    this.stand();
    view.updateHp();
    this.start();
  }

  /** Leaves the map; the figure stays for the next one. */
  override dispose(): void {
    this.selectedFoe = null;
    this._waitEndTime = this._bruiseTime = 0;
    this.wait();
    this._avatar?.removeShield();
    if (this._avo) this._avo.attr.shield = 0;
    this.nodeEnd();
    this._avatar?.hide();
    this.stop();
    this.disposeFollow();
    this._actionOverHandler = null;
  }

  // Attacks

  /** What the next attack will be; observers ask how far it reaches. */
  getPreAttack(): AttackVO {
    return this._skillai.getPreSkill();
  }

  override attack(foe: BattleAvatarHandler | null): AttackVO | null {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view || App.clock.serverTime < record.attr.kssz) return null;
    const attack = this._skillai.getSkillAttack(record.attr);
    if (App.playerVo.isBs) flash.actCount += App.player.playerAttrsInfo.senispeed ?? 0;
    if (!attack) return null;
    this._attackVo = attack;
    this.paths = null;
    this.tellSkill(attack.skill);
    this.godwillTimeDamage();
    this.dbTimeDamage();
    const look = attack.skillaction ?? {};
    if (foe) {
      this.strike(
        { x: foe.x, y: foe.y - AIM },
        look.action ?? AvatarConsts.ACTION_ATTACK,
        look.time ?? AvatarConsts.TIME_ATTACK,
      );
      this.showAttack(attack, foe);
    }
    if (look.bust) SkillNameAction.bust();
    this.shake(look);
    if (attack.pasAttr) this.raiseShield(attack);
    DispatcherManager.dispatch(GEvent.MAP_SKILL_POWER, look.power ?? 0);
    attack.skillPetId = companions.curPetSkill;
    attack.uid = record.uid;
    return this.placeAttack(attack);
  }

  private tellSkill(skill: SkillAttackVO | null): void {
    const { _avatar: view } = this;
    if (!skill) SkillNameAction.comboEnd();
    else if (view && (skill.id === FLASH || skill.id === StaticData.FLASH_SKILL_ID))
      SkillNameAction.do(`3${skill.id}`, view.x, view.y - view.height);
  }

  /** What the attack shows, as far as the player wants to see it. */
  private showAttack({ skill, skillaction }: AttackVO, foe: BattleAvatarHandler): void {
    const { _avatar: view } = this;
    if (!view || !foe.avatar || !App.scene.watched) return;
    const isHidden = App.setCache.getIsShieldAll(skill);
    if (skill?.specialSkillType === SkillFamily.SWORD_GROUP && !isHidden) {
      this.skillActionJian(skill, foe);
      return;
    }
    let look: SkillInfo | null = null;
    if (SwitchHelps.isShowEffect()) {
      if (!isHidden && (!skill?.isGodSkill || App.common.showEnc)) look = skillaction;
    } else if (!App.setCache.setCacheVo.isShieldSkills) {
      look = skill?.isMapSkill ? skillaction : this.randomAttack();
    }
    if (look) SkillAction.action(look, view, foe.avatar);
  }

  /** The swords of a formation strike one after the other. */
  skillActionJian({ swordArr }: SkillAttackVO, foe: BattleAvatarHandler): void {
    for (const [index, sword] of swordArr.entries()) {
      App.scene.later(index * SWORDS, () => {
        if (this._avatar && foe.avatar) SkillAction.action(sword, this._avatar, foe.avatar);
      });
    }
  }

  private shake({ shakeRate, shakeRange, shakeTime, bruiseDelay }: SkillInfo): void {
    // Only the picture shakes, so this roll is none of the fight's.
    if (!shakeRate || !App.scene.watched || !GMath.rate(shakeRate)) return;
    BattleAction.do(ActionConst.SHAKE, null, shakeRange ?? 1, bruiseDelay ?? 0, null, null, shakeTime);
  }

  /** Gathers what lies on the ground, and stands still for a moment. */
  pickup(): void {
    this.hold(AvatarConsts.ACTION_STAND, PICKUP);
  }

  // Those who come for a while

  /** The gods stay for some seconds after they were called; where there is harmony, for the whole fight. */
  godwillTimeDamage(): void {
    const skill = TemplateManager.upgradeTempCate?.getTempByParams(
      MasterType.GOD_WILL_SKILL,
      1,
      gods.skillgrade,
    );
    const { _avo: record } = this;
    if (!skill || !record) return;
    const isCalled = App.clock.serverTime <= this._skillai.gtime + 1000 * Number(skill.p3 ?? 0);
    if (!(isCalled && !record.attr.isbs) && !App.scene.isHarmonyCopy()) {
      this.removeGodWill();
      record.attr.gwAttrDic = {};
      return;
    }
    this.updateGodWillAvatar();
    const skills = this._skillai.godWillBattleTemp();
    if (!skills) return;
    for (const god of Object.values(gods.battleDic)) record.attr.gwAttrDic[god] = skills[god];
  }

  updateGodWillAvatar(): void {
    const { _avo: record } = this;
    if (!record) return;
    record.godwillVo = {};
    for (const [place, god] of Object.entries(gods.battleDic)) {
      const template = god && TemplateManager.upgradeTempCate?.getTempByParams(MasterType.GOD, god, 1);
      if (template) record.godwillVo[place] = this.callHelper(template);
    }
    this.updateGodWillModel();
  }

  /** The animals stay until the skill that called them is ready again. */
  dbTimeDamage(): void {
    const { _avo: record } = this;
    if (!record) return;
    const left = (this._skillai.skillDict[ANIMALS]?.atkTime ?? 0) - now();
    if (record.attr.isbs || left < 0) {
      this.removeDb();
      return;
    }
    if (Object.keys(record.dbVo).length) return;
    for (const entry of animals.getAllGoStatus()) {
      if (!entry?.subType || entry.isNull) continue;
      const { subType } = entry;
      const template = TemplateManager.upgradeTempCate?.getTempByParams(
        MasterType.MYTHICAL_ANIMAL,
        subType,
        1,
      );
      if (!template) continue;
      record.dbVo[subType] = this.callHelper(template);
      record.attr.dbAttrDic[subType] = template;
    }
    this.updateDbModel();
  }

  private callHelper({ name = '', p5 = '' }: { name?: string; p5?: string | number }): GodBattleVo {
    return Object.assign(new GodBattleVo(), { name, model: String(p5), gx: this.x, gy: this.y });
  }

  // Hits

  override showDamage(damage: DamageVO): void {
    const { _avatar: view } = this;
    if (!view) return;
    if (hasFlag(damage.c, DamageFlag.SPECIAL)) showWord(DamageFlag.SPECIAL, view);
    else showTakenNumbers(view, damage);
  }

  /** Where defeat leads nowhere, the player holds out with the last bit of life. */
  override conutDamage(damage: DamageVO): void {
    const attr = this._avo?.attr;
    if (!attr) return;
    if (!this.canFall) attr.lefthp = Math.max(attr.lefthp, damage.v + 1);
    super.conutDamage(damage);
  }

  private get canFall(): boolean {
    const obiter = App.scene.scene?.obiter;
    return !!obiter && 'failFrame' in obiter && !!obiter.failFrame;
  }

  /** Life that a hit gives back: by the attributes, and by some big skills. */
  suckHp(_isSyn: boolean, _damage: number, attack: AttackVO, _combat: number, hit: DamageVO | null): void {
    const attr = this._avo?.attr;
    if (!attr || !hit || this._die) return;
    this.spiritRegainHp(attr, hit);
    this.regain(attr, skillRegainHp(attack, attr, hit));
  }

  spiritRegainHp(attr: BattleAttr, damage: DamageVO): void {
    if (!damage.allHp) return;
    if (!darkSeries.bsTatus) damage.allHp = Math.trunc((damage.v * attr.vampire) / 1000);
    this.regain(attr, damage.allHp);
  }

  private regain(attr: BattleAttr, life: number): void {
    if (life <= 0 || !this._avatar) return;
    attr.lefthp = Math.min(attr.maxhp, attr.lefthp + life);
    showRegain(life, this._avatar);
    this._avatar.updateHp();
  }

  // What becomes of the player

  private __levelChangeHandler(): void {
    const view = this._avatar;
    if (view && App.scene.scene) SkillAction.do(LEVEL_UP, AvatarConsts.B_B, view.x, view.footy);
  }

  private __attrChangeHandler(): void {
    if (!this._avo) return;
    takePlayer(this._avo.attr);
    this._avatar?.updateHp();
  }

  private __modelChangeHandler(): void {
    if (!this._avo || !this._avatar) return;
    this.takeLooks();
    this.updateModel();
  }

  private __nameChangeHandler(): void {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view) return;
    const { uid, name, petName, fereName, fireName } = App.playerVo;
    Object.assign(record, { uid, name, petName, fereName, fireName });
    view.updateData(record);
    this.retinue.rename();
  }

  private __updataCpHandler(): void {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view) return;
    Object.assign(record, { partnerName: couple.partnerName || App.playerVo.partnerName });
    view.updateData(record);
  }

  private __updateSkillInfo(): void {
    if (App.scene.scene) this.godwillTimeDamage();
  }

  private takeLooks(): void {
    const record = this._avo!;
    for (const field of LOOKS) Object.assign(record, { [field]: App.playerVo[field] });
    record.petSkill = App.playerVo.petSkill || companions.curPetSkill;
  }
}
