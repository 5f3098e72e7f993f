import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { now } from '#engine';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import { AvatarHandler } from '../AvatarHandler.ts';
import { type AvatarView, createView } from '../AvatarView.ts';
import { NpcView } from '../avatar/NpcView.ts';
import { BattleAction } from '../BattleAction.ts';
import { AttackVO } from '../battle/AttackVO.ts';
import { AvatarType, isSynchronised } from '../battle/AvatarType.ts';
import { DamageFlag, hasFlag } from '../battle/DamageFlag.ts';
import { DamageVO, type ServerHit } from '../battle/DamageVO.ts';
import { damageCreate } from '../battle/damageCreate.ts';
import type { FighterRecord } from '../battle/records.ts';
import { isDue } from '../isDue.ts';
import { DamageAction } from '../presentation/DamageAction.ts';

/** The poses of the timed actions that carry a fighter. */
const POSES: Partial<Record<number, string>> = {
  2: AvatarConsts.ACTION_ROTATE,
  3: AvatarConsts.ACTION_ATTACK_III,
  4: AvatarConsts.ACTION_HIT,
  8: AvatarConsts.ACTION_STAND,
  9: AvatarConsts.ACTION_STAND,
};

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

  protected override init(): void {
    const record = this._avo!;
    this.speed = record.speed ?? this.speed;
    const view = createView(NpcView);
    this._avatar = view as AvatarView as View;
    this.initPos(record.x, record.y);
    view.updateData(record);
    view.updatePart(record.model);
    view.setAction(AvatarConsts.ACTION_STAND);
    view.direction8 = AvatarConsts.R_B;
    this.start();
    view.show();
  }

  get type(): number {
    return this._type;
  }

  get isDie(): boolean {
    return this._die;
  }

  /** The server counts this fighter's life. */
  get isSyn(): boolean {
    return isSynchronised(this._type);
  }

  /** The record, brought to where the view stands. */
  get data(): Record | null {
    if (this._avo && this._avatar) Object.assign(this._avo, { x: this.x, y: this.y });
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

  /** Strikes. The victims take the record; nothing while the foe may not be attacked. */
  attack(foe: BattleAvatarHandler | null): AttackVO | null {
    if (foe?.data && App.clock.serverTime < foe.data.attr.kssz) return null;
    this._attackVo ??= GObj.create(AttackVO);
    return this._attackVo;
  }

  /** Takes a hit. Nothing when it is refused; the record is valid until the next hit. */
  bruise(attack: AttackVO, isSyn = false): DamageVO | null {
    const record = this._avo;
    if (!record || !this._avatar || this._die || !attack.atkAttr) return null;
    const damage = this._damageVo ?? GObj.create(DamageVO);
    Object.assign(damage, { t: record.type ?? this._type, id: record.id, atkvo: attack, isSyn, v: 0 });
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
    if (hasFlag(damage.c, DamageFlag.MISS)) return damage;
    if (!isSyn) this.conutDamage(damage);
    this.$bruise();
    return damage;
  }

  /** Shows the hit that is pending. */
  $bruise(): void {
    const damage = this._damageVo;
    if (this._avatar && damage?.atkvo) this.showDamage(damage, damage.atkvo);
  }

  /** The server tells of a hit. */
  bruiseSyn({ l = 0 }: ServerHit): void {
    if (this._avo) this._avo.attr.lefthp = l;
  }

  conutDamage({ v }: DamageVO): void {
    if (!this._avo) return;
    this._avo.attr.lefthp -= v;
    if (this._avo.attr.lefthp <= 0) this.die();
  }

  showDamage({ v, c }: DamageVO, _attack: AttackVO): void {
    DamageAction.do(c, v, this.x, this.y);
  }

  die(): void {
    this._die = true;
  }

  override acrAction(type: number, x: number, y: number): boolean {
    const view = this._avatar;
    if (!view) return false;
    view.direction8 = AvatarHelp.getDirection8(view.x, view.y, x, y);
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

  /** Turns to the foe and holds a pose for some milliseconds. */
  protected strike(foe: BattleAvatarHandler, action: string, time: number): void {
    const view = this._avatar;
    if (!view) return;
    this.paths = null;
    this._onaction = true;
    this._waitEndTime = now() + time;
    view.direction8 = AvatarHelp.getDirection8(view.x, view.y, foe.x, foe.y);
    view.setAction(action);
  }
}
