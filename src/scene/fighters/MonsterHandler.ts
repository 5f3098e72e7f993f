import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { SkillInfo } from '#core/tables/StaticData';
import { now } from '#engine';
import type { Direction } from '#widgets/figure/AvatarHelp';
import { ActionConst } from '../ActionConst.ts';
import { approach, distanceOf } from '../approach.ts';
import { BattleAction } from '../BattleAction.ts';
import { AvatarType } from '../battle/AvatarType.ts';
import type { MonsterVO } from '../battle/MonsterVO.ts';
import { isDue } from '../isDue.ts';
import { BattleAvatarHandler } from './BattleAvatarHandler.ts';
import { headingOf } from './headingOf.ts';
import { Ring } from './Ring.ts';

const CLAW: SkillInfo = { bruise: 'hit_red_1' };
/** Milliseconds from the beginning of its pose until the blow lands. */
const BLOW = 320;
/** How far the dead fly, and those who are pushed out of the way. */
const FALL = 90;
const SHOVE = 320;
/** Those who surround somebody stand so far within their reach. */
const INSIDE = 15;

/** A foe that the client runs. */
export class MonsterHandler extends BattleAvatarHandler<MonsterVO> {
  /** When its blow lands, as a moment of `GApp.timer`; 0 for none. */
  private blowTime = 0;
  private isFalling = false;

  constructor(record: MonsterVO) {
    super(record);
    this._type = record.type ?? AvatarType.MONSTER;
  }

  override update(): void {
    super.update();
    if (!this._avo) return;
    if (this._die) this.fall();
    else if (this.blowTime && isDue(this.blowTime)) this.blow();
    else if (this.isIdle) this.goOn();
  }

  /** Whoever led it only forgets it; it falls by itself and is gone. */
  override die(): void {
    if (this._die || !this._avatar) return;
    super.die();
    this._waitEndTime = this.blowTime = 0;
    this.wait();
  }

  /** Is pushed out of somebody's way, and has enough of fighting. */
  shove(x: number, y: number, direction: Direction): void {
    if (!this._avatar || this._die) return;
    this.selectedFoe = null;
    this.wait();
    const ahead = headingOf(direction);
    const away = Math.atan2(this.y - y, this.x - x);
    const angle = Math.atan2(ahead.y + Math.sin(away), ahead.x + Math.cos(away));
    this.fly(ActionConst.REPEL, angle, SHOVE);
  }

  /** Fights its foe, or walks its round as long as there is none. */
  private goOn(): void {
    const { _selectedFoe: foe, _avo: record } = this;
    if (foe && !foe.isDie) this.fight(foe);
    else if (record && record.paths.length > 1) this.paths = record.paths;
  }

  private fight(foe: BattleAvatarHandler): void {
    const { atkdis } = this._avo!;
    const ring = Ring.around(foe);
    const isThere = ring.has(this) && distanceOf(this, foe) <= atkdis;
    const point = isThere
      ? undefined
      : (ring.take(this, foe, atkdis - INSIDE) ?? approach(this, foe, atkdis));
    if (point) {
      this.paths = [point];
      return;
    }
    if (!this.attack(foe)) return;
    this.strike(foe, AvatarConsts.ACTION_ATTACK, AvatarConsts.TIME_ATTACK_NPC);
    this.blowTime = now() + BLOW;
  }

  private blow(): void {
    this.blowTime = 0;
    const { _selectedFoe: foe, _avo: record } = this;
    if (!foe || foe.isDie || !record) return;
    foe.bruise(Object.assign(this.attackVo, { atkAttr: record.attr, uid: record.id, skillaction: CLAW }));
  }

  /** Begins once the last blow has been seen, and leads away from where it came from. */
  private fall(): void {
    if (this.isFalling || this._bruiseTime || !this._avatar) return;
    this.isFalling = true;
    this._avatar.setAction(AvatarConsts.ACTION_DIE);
    const { atkx, atky } = this._damageVo?.atkvo ?? { atkx: this.x, atky: this.y - 1 };
    this.fly(ActionConst.DIE, Math.atan2(this.y - atky, this.x - atkx), FALL, this.dispose);
  }

  private fly(type: number, angle: number, distance: number, then?: () => void): void {
    const { x, y } = this;
    BattleAction.do(
      type,
      this._avatar,
      x + Math.cos(angle) * distance,
      y + Math.sin(angle) * distance,
      then,
      this,
    );
  }
}
