/*
 * Drives a role that fights by itself. Choosing a foe starts an attack, which either sets a path
 * towards the foe or strikes with a random look, and the end of an action starts the next attack
 * on the same foe. Once no living foe is selected, a callback gets the robot and the last node
 * number, and can give it new work.
 */
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { StaticData } from '#core/tables/StaticData';
import { approach } from '../approach.ts';
import type { AttackVO } from '../battle/AttackVO.ts';
import type { PathPoint } from '../MapData.ts';
import type { BattleAvatarHandler } from './BattleAvatarHandler.ts';
import { RoleHandler } from './RoleHandler.ts';
import { randomAttack } from './randomAttack.ts';

type OverCall = (robot: RobotHandler, node: number) => void;

/** Walks about and strikes at monsters without hurting them, so that a map looks busy. */
export class RobotHandler extends RoleHandler {
  override showSkill = false;
  /** The node that its way leads to. */
  private _nodeid = -1;
  private _overHandler: OverCall | null = null;
  private _thisObj: unknown = null;

  override get selectedFoe(): BattleAvatarHandler | null {
    return super.selectedFoe;
  }

  override set selectedFoe(foe: BattleAvatarHandler | null) {
    if (foe === this._selectedFoe) return;
    this._selectedFoe = foe;
    if (foe) this.attack(foe);
  }

  /** Runs whenever the robot has nothing left to do. */
  setActionCall(call: OverCall | null, thisObj?: unknown): void {
    this._overHandler = call;
    this._thisObj = thisObj;
  }

  /** Goes to the foe, or plays an attack. */
  override attack(foe: BattleAvatarHandler | null): AttackVO | null {
    if (!this._avatar || !foe) return null;
    if (foe.isDie) {
      // Cleared because the setter ignores a foe that is already selected, so the same one could
      // not be chosen again.
      this._selectedFoe = null;
      this.actionOver();
      return null;
    }
    const point = approach(this, foe, StaticData.ROLE_ATTACK_DIS);
    if (point) {
      this.paths = [point];
      return null;
    }
    const { action, attack } = randomAttack();
    this.strike(foe, action ?? AvatarConsts.ACTION_ATTACK, AvatarConsts.TIME_ATTACK);
    if (this.showSkill) this.playLook({ attack });
    return null;
  }

  override actionOver(): void {
    const foe = this._selectedFoe;
    if (foe && !foe.isDie) {
      // The return below skips the base method, so these flags are set here, before the next
      // attack begins.
      this._onaction = false;
      this._actionOver = true;
      this.attack(foe);
      return;
    }
    super.actionOver();
    this._overHandler?.call(this._thisObj, this, this._nodeid);
  }

  override dispose(): void {
    this._overHandler = this._thisObj = null;
    super.dispose();
  }

  protected override computePaths([first]: readonly PathPoint[]): void {
    // A first point without a node number keeps the old one, so the callback gets -1 until a
    // numbered point has come.
    if (first?.n !== undefined && first.n >= 0) this._nodeid = first.n;
  }
}
