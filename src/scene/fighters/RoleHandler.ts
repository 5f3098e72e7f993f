import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { type SkillInfo, StaticData } from '#core/tables/StaticData';
import { createView } from '../AvatarView.ts';
import { RoleView } from '../avatar/RoleView.ts';
import type { AttackVO } from '../battle/AttackVO.ts';
import { AvatarType } from '../battle/AvatarType.ts';
import { DamageFlag, hasFlag, OF_OTHERS } from '../battle/DamageFlag.ts';
import type { DamageVO, ServerHit } from '../battle/DamageVO.ts';
import type { RoleRecord } from '../battle/records.ts';
import { DamageAction } from '../presentation/DamageAction.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import { BattleAvatarHandler } from './BattleAvatarHandler.ts';
import type { GodBattleVo } from './BattleAvo.ts';
import { comeIn } from './comeIn.ts';
import type { Companion } from './Follower.ts';
import { Retinue } from './Retinue.ts';
import { randomAttack } from './randomAttack.ts';

/** What the server tells of another player's attack. */
export interface RoleAttack {
  /** The skill; common attacks count from 10000 on. */
  s?: number;
  /** It set passive skills off. */
  pas?: unknown[];
  d?: { fere?: number }[];
}

const COMMON = 10_000;
/** The emperor's flame, and the realm, strike where the foe stands. */
const EMPEROR = 'fire_gold_2';
const REALM = 'circle_gold_2';

/** What a role wears beside its body, and takes off in another form. */
const WORN = [
  [AvatarConsts.PART_WEAPON, 'w'],
  [AvatarConsts.PART_MOUNT, 'm'],
  [AvatarConsts.PART_WING, 'wing'],
  [AvatarConsts.PART_SOUL, 'spirit'],
] as const;

/** A player's figure on the map, with its followers. */
export class RoleHandler extends BattleAvatarHandler<RoleRecord, RoleView> {
  /** Attacks that the server reports look like the skills they are, not like common ones. */
  showSkill = true;
  /** The role has taken another form. */
  showFlash!: boolean;
  /** The followers stay away. */
  isHideFollow!: boolean;
  /** The player's settings let followers be seen. */
  private followShown!: boolean;
  protected retinue!: Retinue;
  /** What the view shows of each part, and of the realm. */
  private worn!: Record<string, string | number>;
  private within!: number;

  constructor(record: RoleRecord) {
    super(record);
    this._type = AvatarType.ROLE;
  }

  protected override init(): void {
    this.showFlash = this.isHideFollow = false;
    this.followShown = true;
    this.worn = {};
    this.within = 0;
    this.retinue = new Retinue(this);
    const record = this._avo!;
    this.speed = Number(record.speed) || this.speed;
    const view = createView(RoleView);
    this._avatar = view;
    view.isPlayer = this._isPlayer;
    this.initPos(record.x, record.y);
    this.updateModel();
    view.setAction(AvatarConsts.ACTION_STAND);
    view.direction8 = AvatarConsts.R_B;
    comeIn(view);
    this.start();
  }

  protected get _isPlayer(): boolean {
    return false;
  }

  // Looks

  /** Looks and followers follow the record. */
  updateModel(): void {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view) return;
    view.updateData(record);
    for (const [part, field] of WORN) this.wear(part, record[field]);
    if (record.within !== this.within) {
      this.within = record.within;
      view.updateRealm(record.within);
    }
    const wasFlash = this.showFlash;
    this.updateFlash();
    if (wasFlash && !this.showFlash) this.isHideFollow = false;
    const { isShieldPetName, isShieldOtherPetName } = App.setCache.setCacheVo;
    const isOwn = record.uid === App.playerVo.uid;
    this.updateFollow(!isShieldPetName && (!isShieldOtherPetName || isOwn));
  }

  /** In another form a role shows its body alone, and the followers leave. */
  updateFlash(): void {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view) return;
    this.showFlash = !!record.bs;
    if (this.showFlash) this.isHideFollow = true;
    for (const [part, field] of WORN) view.updateVisible(record[field], part, !this.showFlash);
    this.wear(AvatarConsts.PART_BODY, this.showFlash ? record.bsmodel : record.b);
    this.showRetinue();
  }

  private wear(part: string, model: string | number): void {
    if (this.worn[part] === model) return;
    this.worn[part] = model;
    this._avatar?.updatePart(model, part);
  }

  /** Where only some of many roles are drawn. The followers of the hidden ones go, too. */
  shield(): void {
    this._isHidden = true;
    this._avatar?.hide();
    this.showRetinue();
  }

  unshield(): void {
    this._isHidden = false;
    this._avatar?.show();
    this.showRetinue();
  }

  showAvatar(): void {
    this.unshield();
  }

  hideAvatar(): void {
    this.shield();
  }

  // Followers

  updateFollow(show: boolean): void {
    this.followShown = show;
    this.retinue.update();
    this.showRetinue();
  }

  showFollow(): void {
    this.isHideFollow = false;
    this.showRetinue();
  }

  hideFollow(): void {
    this.isHideFollow = true;
    this.showRetinue();
  }

  private showRetinue(): void {
    this.retinue.show(this.followShown && !this.isHideFollow && !this._isHidden);
  }

  /** Gods by their place in the formation. They leave a transformed role. */
  updateGodWillModel(): void {
    const record = this._avo;
    if (!record?.godwillVo) return;
    if (record.attr.isbs) this.removeGodWill();
    else this.retinue.updateGods(record.godwillVo as Record<string, GodBattleVo>);
  }

  removeGodWill(): void {
    this.retinue.removeGods();
  }

  /** Mythical animals, by their kinds. */
  updateDbModel(): void {
    const record = this._avo;
    if (!record?.dbVo) return;
    if (record.attr.isbs) this.removeDb();
    else this.retinue.updateAnimals(record.dbVo as Record<string, GodBattleVo>);
  }

  removeDb(): void {
    if (this.retinue.hasAnimals && !this.showFlash) this.showFollow();
    this.retinue.removeAnimals();
    if (this._avo) this._avo.dbVo = {};
    const attr = this._attackVo?.atkAttr;
    if (attr) attr.dbAttrDic = {};
  }

  disposeFollow(): void {
    this.removeDb();
    this.retinue.dispose();
  }

  fereAttack(foe: Companion | null): void {
    this.retinue.get('fere')?.attack(foe);
  }

  petAttack(foe: Companion | null): void {
    this.retinue.get('pet')?.attack(foe);
  }

  fireAttack(foe: Companion | null, emperor = 0): void {
    this.retinue.get('fire')?.attack(foe);
    if (emperor && foe?.avatar) SkillAction.do(EMPEROR, AvatarConsts.B_B, foe.x, foe.avatar.footy);
  }

  /** The realm strikes along with its skill. */
  encAttack(foe: Companion | null): void {
    if (foe?.avatar) SkillAction.do(REALM, AvatarConsts.B_B, foe.x, foe.avatar.footy);
  }

  /** A value that is no damage, over the head. */
  showAttackDesc(first: number, value: number): void {
    const view = this._avatar;
    if (view) DamageAction.do(DamageFlag.SPECIAL, first + value, view.x, view.y - view.heady);
  }

  /** After the player's hits: those whose parts are in them attack, too. */
  toBruiseList(hits: readonly DamageVO[], foe: BattleAvatarHandler | null): void {
    if (!App.scene.watched) return;
    const sum = { fere: 0, pet: 0, fire: 0, emperor: 0, enc: 0 };
    let special = 0;
    for (const hit of hits) {
      for (const field of Object.keys(sum) as (keyof typeof sum)[]) sum[field] += hit[field];
      if (hasFlag(hit.c, DamageFlag.SPECIAL)) special = hit.v;
    }
    if (sum.fere) this.fereAttack(foe);
    if (sum.pet) this.petAttack(foe);
    if (sum.fire || sum.emperor) this.fireAttack(foe, sum.emperor);
    if (sum.enc) this.encAttack(foe);
    if (special) this.showAttackDesc(0, special);
    this.retinue.attack(foe);
  }

  // Attacks that the server reports

  skillShow({ s, pas, d }: RoleAttack, target: BattleAvatarHandler | null): void {
    const view = this._avatar;
    const look = view && s !== undefined ? this.lookOf(s) : null;
    if (!view || !look) return;
    if (pas) this.raiseShield(this._attackVo);
    if (target) this.turnTo(target);
    if (!App.scene.avatarHide && !this._isHidden) this.playLook(this.showSkill ? look : randomAttack());
    if (d?.some(({ fere }) => fere)) this.fereAttack(null);
  }

  /** Others are told by the number of their attack alone. */
  private lookOf(skill: number): SkillInfo | null {
    const isCommon = skill >= COMMON;
    const index = isCommon ? skill % COMMON : skill || 1;
    const { SKILL_INFO, SKILL_INFO_COMMON, SKILL_INFO_COMMON_LENGTH } = StaticData;
    if (this._avo?.uid !== App.playerVo.uid) return SKILL_INFO_COMMON[index % SKILL_INFO_COMMON_LENGTH];
    return (isCommon ? SKILL_INFO_COMMON[index] : SKILL_INFO[index]) ?? null;
  }

  /** The pose of an attack, and the effect at the attacker. Whoever is on the way goes on. */
  protected playLook({ action, attack, time }: SkillInfo): void {
    const view = this._avatar;
    if (!view) return;
    if (action && !this.isMoving) this.hold(action, time ?? AvatarConsts.TIME_ATTACK);
    if (attack && SwitchHelps.isShowEffect()) SkillAction.do(attack, view.direction8, view.x, view.footy);
  }

  // Hits

  /** Each charge of a shield takes one hit, and nothing of it gets through. */
  override bruise(attack: AttackVO, isSyn = false): DamageVO | null {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view || this._die) return null;
    if (record.attr.shield <= 0) return super.bruise(attack, isSyn);
    record.attr.shield--;
    if (record.attr.shield <= 0) view.removeShield();
    return this.blankDamage(record, attack, isSyn);
  }

  /** Passive skills can give charges; more never come on top, only the larger number counts. */
  protected raiseShield(attack: AttackVO | null): void {
    const { attr } = this._avo!;
    attr.shield = Math.max(attr.shield, attack?.pasAttr?.s ?? 0);
    if (attr.shield > 0) this._avatar?.addShield();
  }

  /** The server counts the life, and whoever asks right after this knows whether the role has fallen. */
  override bruiseSyn(hit: ServerHit): void {
    if (!this._avo || !this._avatar) return;
    const lost = this._avo.attr.lefthp - (hit.l ?? 0);
    if (lost > 0) this.showLoss(lost);
    this.updateHp(hit.l ?? 0);
  }

  protected showLoss(value: number): void {
    if (this._isHidden) return;
    const kind = this._avo?.id === App.playerVo.uid ? DamageFlag.TAKEN : OF_OTHERS;
    const y = this.y - StaticData.DAMAGE_DEFAULT_DISTANCE;
    DamageAction.do(kind, value, this.x, y, this._avatar ?? undefined);
  }

  /** Life that the role has now, by the server. The fallen rise when they have some again. */
  updateHp(hp: number): void {
    if (!this._avo) return;
    this._avo.attr.lefthp = hp;
    if (hp <= 0 && !this._die) this.die();
    else if (hp > 0 && this._die) this.revive();
    this.showLife();
  }

  /** Lies there until somebody takes it off the map, or it comes back to life. */
  override die(): void {
    if (this._die) return;
    super.die();
    this._waitEndTime = 0;
    this.wait();
    this._avatar?.setAction(AvatarConsts.ACTION_DIE);
  }

  protected revive(): void {
    this._die = false;
    this.stand();
  }

  override dispose(): void {
    this.disposeFollow();
    super.dispose();
  }
}
