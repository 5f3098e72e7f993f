import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { neighbour } from '#core/neighbours';
import { RoleVO } from '#core/player/RoleVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import type { AttackVO } from '../battle/AttackVO.ts';
import { BattleAttr } from '../battle/BattleAttr.ts';
import { DamageFlag, hasFlag } from '../battle/DamageFlag.ts';
import type { DamageVO } from '../battle/DamageVO.ts';
import { skillRegainHp } from '../battle/damage/skills.ts';
import { takePlayer } from '../battle/playerAttr.ts';
import type { RoleRecord } from '../battle/records.ts';
import { PlayerSKillAI } from '../battle/skills/PlayerSKillAI.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import { SkillNameAction } from '../presentation/SkillNameAction.ts';
import type { BattleAvatarHandler } from './BattleAvatarHandler.ts';
import { showRegain, showTakenNumbers, showWord } from './hitNumbers.ts';
import { shakeBy, showAttack, tellSkill } from './playerAttackLook.ts';
import { RoleHandler } from './RoleHandler.ts';
import { Summons } from './Summons.ts';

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
  ...([
    'within',
    'b',
    'w',
    'm',
    'wing',
    'spirit',
    'bs',
    'sex',
    'apid',
    'fid',
    'fgrade',
    'duty',
    'partnerName',
  ] as const),
  ...(['pet', 'fere', 'fire', 'treasure', 'petName', 'fereName', 'fireName', 'sfs', 'apgrade'] as const),
];

const flash = neighbour('flash', { actCount: 0 });
const companions = neighbour('imm', { curPetSkill: 0 });
const darkSeries = neighbour('darkSeries', { bsTatus: false });

/** Foes are aimed at over their feet. */
const AIM = 50;
/** Milliseconds that the player stands while goods fly into the bag. */
const PICKUP = 400;
const LEVEL_UP = 'light_gold_3';

/** The player's own figure. It lives as long as the game and goes from map to map. */
export class PlayerHandler extends RoleHandler {
  /** The player's record as it is now, with attributes of its own. */
  static createRecord(): RoleRecord {
    const { uid, name } = App.playerVo;
    return Object.assign(new RoleVO(), { attr: new BattleAttr(), uid, name }) as RoleRecord;
  }

  private readonly summons = new Summons(this);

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

  /** Where nobody can fall, each stretch of the road begins with fresh strength. */
  override nodeEnd(): void {
    const attr = this._avo?.attr;
    if (!attr || this.canFall) return;
    attr.lefthp = attr.maxhp;
    this._avatar?.updateHp();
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

  override get selectedFoe(): BattleAvatarHandler | null {
    return super.selectedFoe;
  }

  /** The one whom the player fights is marked. */
  override set selectedFoe(foe: BattleAvatarHandler | null) {
    if (this._selectedFoe) this._selectedFoe.selected = false;
    super.selectedFoe = foe;
    if (foe) foe.selected = true;
  }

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
    tellSkill(attack.skill, view);
    this.summons.godwillTimeDamage();
    this.summons.dbTimeDamage();
    const look = attack.skillaction ?? {};
    if (foe) {
      this.strike(
        { x: foe.x, y: foe.y - AIM },
        look.action ?? AvatarConsts.ACTION_ATTACK,
        look.time ?? AvatarConsts.TIME_ATTACK,
      );
      showAttack(attack, view, foe.avatar);
    }
    if (look.bust) SkillNameAction.bust();
    shakeBy(look);
    if (attack.pasAttr) this.raiseShield(attack);
    DispatcherManager.dispatch(GEvent.MAP_SKILL_POWER, look.power ?? 0);
    attack.skillPetId = companions.curPetSkill;
    attack.uid = record.uid;
    return this.placeAttack(attack);
  }

  /** Gathers what lies on the ground, and stands still for a moment. */
  pickup(): void {
    this.hold(AvatarConsts.ACTION_STAND, PICKUP);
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
    return !!obiter && 'canFall' in obiter && !!obiter.canFall;
  }

  /**
   * Life that a hit gives back: by the attributes, and by some big skills. Where the server counts the fight (`isSyn`), it
   * also tells how much life is left.
   */
  suckHp(isSyn: boolean, _damage: number, attack: AttackVO, _combat: number, hit: DamageVO | null): void {
    const attr = this._avo?.attr;
    if (isSyn || !attr || !hit || this._die) return;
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

  private __updateSkillInfo(): void {
    if (App.scene.scene) this.summons.godwillTimeDamage();
  }

  private takeLooks(): void {
    const record = this._avo!;
    for (const field of LOOKS) Object.assign(record, { [field]: App.playerVo[field] });
    record.petSkill = App.playerVo.petSkill || companions.curPetSkill;
  }
}
