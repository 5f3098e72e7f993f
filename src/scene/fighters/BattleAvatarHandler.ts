import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { now } from '#engine';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import { AvatarHandler } from '../AvatarHandler.ts';
import { type AvatarView, createView } from '../AvatarView.ts';
import { npcViewOf } from '../avatar/npcViewOf.ts';
import { BattleAction } from '../BattleAction.ts';
import { AttackVO } from '../battle/AttackVO.ts';
import { AvatarType, isSynchronised } from '../battle/AvatarType.ts';
import type { BattleAttr } from '../battle/BattleAttr.ts';
import { DamageFlag, hasFlag } from '../battle/DamageFlag.ts';
import { DamageVO, type ServerHit } from '../battle/DamageVO.ts';
import { damageCreate } from '../battle/damageCreate.ts';
import type { FighterRecord } from '../battle/records.ts';
import { isDue } from '../isDue.ts';
import { NpcHpView } from '../presentation/bars/NpcHpView.ts';
import { HitFlash } from '../presentation/HitFlash.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import { comeIn } from './comeIn.ts';
import { showFoeNumbers, showWord } from './hitNumbers.ts';

/** The poses of the timed actions that carry a fighter. */
const POSES: Partial<Record<number, string>> = {
  2: AvatarConsts.ACTION_ROTATE,
  3: AvatarConsts.ACTION_ATTACK_III,
  4: AvatarConsts.ACTION_HIT,
  8: AvatarConsts.ACTION_STAND,
  9: AvatarConsts.ACTION_STAND,
};

/** A buff that makes invulnerable, and the node whose monsters only the server hurts. */
const INVULNERABLE = 3;
const SERVER_NODE = 101;

/** Somebody who attacks and is hit. */
export class BattleAvatarHandler<
  Record extends FighterRecord = FighterRecord,
  View extends AvatarView = AvatarView,
> extends AvatarHandler<Record, View> {
  protected _type: number = AvatarType.MONSTER;
  protected _die = false;
  /** Moments of `GApp.timer` at which the pose ends and a delayed hit shows; 0 for none. */
  protected _waitEndTime = 0;
  protected _bruiseTime = 0;
  /** One record each, for all hits and all attacks. */
  protected _damageVo: DamageVO | null = null;
  protected _attackVo: AttackVO | null = null;
  protected _selectedFoe: BattleAvatarHandler | null = null;
  /** It fights on, but the player doesn't see it, nor anything of its fight. */
  protected _isHidden = false;

  protected override init(): void {
    const record = this._avo!;
    this.speed = record.speed ?? this.speed;
    const view = createView(npcViewOf(record.model));
    this._avatar = view as View;
    this.initPos(record.x, record.y);
    view.updateData(record);
    view.updatePart(record.model);
    view.setAction(AvatarConsts.ACTION_STAND);
    view.direction8 = AvatarConsts.R_B;
    this.start();
    comeIn(view);
  }

  get type(): number {
    return this._type;
  }

  get isDie(): boolean {
    return this._die;
  }

  get isHidden(): boolean {
    return this._isHidden;
  }

  /** The server counts this fighter's life. */
  get isSyn(): boolean {
    return isSynchronised(this._type);
  }

  /** The record, brought to where the view stands. */
  get data(): Record | null {
    if (this._avo && this._avatar) {
      this._avo.x = this.x;
      this._avo.y = this.y;
    }
    return this._avo;
  }

  get selectedFoe(): BattleAvatarHandler | null {
    return this._selectedFoe;
  }

  set selectedFoe(foe: BattleAvatarHandler | null) {
    this._selectedFoe = foe;
  }

  set selected(selected: boolean) {
    if (this._avatar) this._avatar.selected = selected;
  }

  override update(): void {
    super.update();
    if (this._bruiseTime && isDue(this._bruiseTime)) {
      this._bruiseTime = 0;
      this.$bruise();
    }
    if (this._waitEndTime && isDue(this._waitEndTime)) {
      this._waitEndTime = 0;
      this.actionOver();
    }
  }

  // Striking

  /** Strikes. The victims take the record; nothing while the foe may not be attacked. */
  attack(foe: BattleAvatarHandler | null): AttackVO | null {
    const attr = foe?._avo?.attr;
    return attr && App.clock.serverTime < attr.kssz ? null : this.attackVo;
  }

  /** Turns to the foe and holds a pose for some milliseconds. */
  protected strike(foe: { x: number; y: number }, action: string, time: number): void {
    this.paths = null;
    this.turnTo(foe);
    this.hold(action, time);
  }

  /** Holds a pose; its end is the end of an action. */
  protected hold(action: string, time: number): void {
    if (!this._avatar) return;
    this._onaction = true;
    this._waitEndTime = now() + time;
    this._avatar.setAction(action);
  }

  protected turnTo({ x, y }: { x: number; y: number }): void {
    const view = this._avatar;
    if (view) view.direction8 = AvatarHelp.getDirection8(view.x, view.y, x, y);
  }

  /** The record of its attacks, from where it stands now. */
  protected get attackVo(): AttackVO {
    this._attackVo ??= GObj.create(AttackVO);
    return this.placeAttack(this._attackVo);
  }

  protected placeAttack(attack: AttackVO): AttackVO {
    attack.atkx = this.x;
    attack.atky = this.y;
    attack.direction8 = this._avatar?.direction8;
    return attack;
  }

  // Being hit

  /** Takes a hit. Nothing when it is refused; the record is valid until the next hit. */
  bruise(attack: AttackVO, isSyn = false): DamageVO | null {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view || this._die) return null;
    if (record.buffType === INVULNERABLE && App.clock.serverSecond < (record.buffTime ?? 0)) {
      showWord(DamageFlag.INVULNERABLE, view);
      return null;
    }
    const damage = this.Otherbruise(attack, isSyn);
    if (!damage || hasFlag(damage.c, DamageFlag.MISS)) return damage;
    if (!isSyn && record.nodeType !== SERVER_NODE) this.conutDamage(damage);
    const delay = attack.skillaction?.bruiseDelay ?? 0;
    if (!isSyn && delay > 0) this._bruiseTime = now() + delay;
    else this.$bruise();
    return damage;
  }

  /** Works a hit out; only a miss is shown, and no life is lost. */
  Otherbruise(attack: AttackVO, isSyn = false): DamageVO | null {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view || this._die) return null;
    const damage = this.blankDamage(record, attack, isSyn);
    if (this._type === AvatarType.ELITE || !attack.atkAttr) return damage;
    this._damageVo = damageCreate(
      isSyn,
      damage,
      attack.atkAttr,
      record.attr,
      attack.skill,
      App.scene.isPvPScene(this._type),
      record.nodeType ?? 1,
      this._type,
    );
    if (hasFlag(this._damageVo.c, DamageFlag.MISS)) showWord(DamageFlag.MISS, view);
    return this._damageVo;
  }

  /** The record of its hits, with nothing in it yet. A hit that was still to be shown gives way. */
  protected blankDamage(record: Record, attack: AttackVO, isSyn = false): DamageVO {
    this._bruiseTime = 0;
    if (this._damageVo) this._damageVo.recycle();
    else this._damageVo = GObj.create(DamageVO);
    this._damageVo.t = record.type ?? this._type;
    this._damageVo.id = record.id;
    this._damageVo.atkvo = attack;
    this._damageVo.isSyn = isSyn;
    return this._damageVo;
  }

  /** Shows the hit that is pending. Of two that come close together, only the later one is seen. */
  $bruise(): void {
    const { _avatar: view, _avo: record, _damageVo: damage } = this;
    const attack = damage?.atkvo;
    if (!view || !record || !attack || !App.scene.watched) return;
    const effect = attack.skillaction?.bruise;
    if (effect && !App.setCache.setCacheVo.isShieldSkills)
      SkillAction.do(effect, AvatarHelp.reverseDirection8(view.direction8), view.x, view.footy);
    HitFlash.do(view);
    this.showDamage(damage, attack);
    this.showLife();
  }

  /** The server tells of a hit. */
  bruiseSyn({ l = 0 }: ServerHit): void {
    if (!this._avo) return;
    this._avo.attr.lefthp = l;
    this.showLife();
  }

  conutDamage({ v }: DamageVO): void {
    if (!this._avo) return;
    this._avo.attr.lefthp -= v;
    if (this._avo.attr.lefthp <= 0) this.die();
  }

  showDamage(damage: DamageVO, attack: AttackVO): void {
    const { _avatar: view } = this;
    if (!view) return;
    const { v, fere, pet, enc, fire, emperor } = damage;
    const main = Math.trunc((v || 1) - fere - pet - enc - fire - emperor);
    const isBig = attack.skill?.isMapSkill && attack.atkAttr;
    showFoeNumbers(view, damage, attack, isBig ? this.getDzDamage(isBig, main) : main);
  }

  /** What a big skill shows of its main hit. */
  getDzDamage(attr: BattleAttr, value: number): number {
    const rate = attr.fjdamp / 1000;
    const { crit, hit, def, redef, dodge, recr } = attr;
    return Math.round(value * (1 + rate) + rate * (crit + hit + def + redef + dodge + recr));
  }

  die(): void {
    this._die = true;
  }

  /** The bars show what is left. */
  protected showLife(): void {
    this._avatar?.updateHp();
    if (this._avo) NpcHpView.instance.progress(this._avo);
  }

  override acrAction(type: number, x: number, y: number): boolean {
    const view = this._avatar;
    if (!view) return false;
    this.turnTo({ x, y });
    const pose = POSES[type];
    if (!pose) return false;
    view.setAction(pose);
    this._actionOver = false;
    this._onaction = true;
    view.acrAction();
    BattleAction.do(type, view, x, y, this.acrOver, this);
    return true;
  }

  override dispose(): void {
    super.dispose();
    this._die = true;
    this._selectedFoe = null;
  }
}
