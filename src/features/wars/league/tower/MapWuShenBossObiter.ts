import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { Color } from '#core/tables/Color';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { Label } from '#engine';
import type { AvatarHandler } from '#scene/AvatarHandler';
import { approach } from '#scene/approach';
import type { BattleAvatarHandler } from '#scene/fighters/BattleAvatarHandler';
import type { PathPoint } from '#scene/MapData';
import type { BossAttack } from '#scene/observers/bossNodes';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import type { RoleMessage } from '#scene/observers/roles';
import { BLOWS } from '../rules.ts';

/** Above the bars of the map. */
const COUNTER_BOTTOM = 300;

/** The boss of the war gods' tower. Everybody begins at a place of his own around it, and stands so many of its blows. */
export class MapWuShenBossObiter extends DungeonObiter {
  initPoint: PathPoint[] = [];
  /** The boss's blows that the player has taken. */
  atkCount = 0;
  private isOver = false;
  private countLab: Label | null = null;

  protected override init(): void {
    super.init();
    this.initPoint = this._playerNodes.flatMap(({ paths = [] }) => paths.slice(0, 1));
    this.atkCount = 0;
    if (this._playerHandler) this.initPlayerPoint(this._playerHandler);
  }

  /** Places somebody at the start that his id gives him. */
  initPlayerPoint(handler: AvatarHandler): void {
    const { uid = 0 } = (handler as BattleAvatarHandler).data as { uid?: number | string };
    const point = this.initPoint[Number(uid) % this.initPoint.length];
    if (point) handler.initPos(point.x, point.y);
  }

  protected override __addRoleHandler(messages: readonly RoleMessage[]): void {
    const unplaced = messages.filter(({ id, x, y }) => !this._roleDict[id] && !x && !y);
    super.__addRoleHandler(messages);
    for (const { id } of unplaced) if (this._roleDict[id]) this.initPlayerPoint(this._roleDict[id]);
  }

  protected override __bossAttackHandler(attack: BossAttack | undefined): void {
    if (!attack?.u) return;
    const boss = this._nodeDict[attack.u];
    boss?.attack(this._playerHandler);
    for (const hit of attack.d ?? []) {
      this.takeHit(hit, attack.u);
      if (!this.isOwn(hit.id)) continue;
      this.atkCount++;
      this.updateAtkCount();
      if (!this._playerHandler?.isDie) continue;
      this._playerHandler.selectedFoe = null;
      if (boss) boss.selectedFoe = null;
      this.isOver = true;
    }
  }

  private updateAtkCount(): void {
    if (!App.scene.watched) return;
    if (!this.countLab) {
      this.countLab = Object.assign(new Label(), {
        size: 26,
        height: 30,
        textColor: Color.C,
        stroke: 1,
        strokeColor: Color.storke,
        horizontalCenter: 0,
        bottom: COUNTER_BOTTOM,
        touchEnabled: false,
      });
      LayerManager.instance.addToLayer(this.countLab, LayerManager.UI);
    }
    this.countLab.text = Language.getString('kunlun11', BLOWS - this.atkCount);
  }

  /** Nobody walks on here, steps back or gathers anything: the fight goes on until it is over. */
  override actionNext(): boolean {
    const player = this._playerHandler;
    if (this.isOver || this._isend || !player) return false;
    if (!player.selectedFoe || player.selectedFoe.isDie) player.selectedFoe = this.selected();
    const foe = player.selectedFoe;
    if (!foe) return true;
    const point = approach(player, foe, StaticData.ROLE_ATTACK_DIS);
    if (point) {
      player.paths = [point];
      return true;
    }
    // What a victory brings falls there.
    Object.assign(this, { _attackX: Math.trunc(foe.x), _attackY: Math.trunc(foe.y) });
    this.updateBossInfo();
    this.playerAttack(player.attack(foe));
    return true;
  }

  /** Whoever falls stays where he lies. */
  protected override gotoBirth(): void {}

  override exit(): void {
    this.isOver = true;
    super.exit();
  }

  override dispose(): void {
    this.initPoint = [];
    GObj.disposeObject(this.countLab);
    this.countLab = null;
    super.dispose();
  }
}
