import { AvatarConsts } from '#core/tables/AvatarConsts';
import { AvatarType } from '../battle/AvatarType.ts';
import type { NpcRecord } from '../battle/records.ts';
import type { PathPoint } from '../MapData.ts';
import { BattleAvatarHandler } from './BattleAvatarHandler.ts';

/** Somebody who belongs to the map, and stands there or goes a round for ever. */
export class NpcHandler extends BattleAvatarHandler<NpcRecord> {
  private _patrolPaths: readonly PathPoint[] | null = null;

  constructor(record: NpcRecord) {
    super(record);
    this._type = AvatarType.NPC;
    if (record.paths && record.paths.length > 1) this.patrolPaths = record.paths;
  }

  set patrolPaths(paths: readonly PathPoint[] | null) {
    if (paths === this._patrolPaths) return;
    this._patrolPaths = paths;
    this.paths = paths;
  }

  override actionOver(): void {
    super.actionOver();
    if (this._patrolPaths && this.isIdle) this.paths = this._patrolPaths;
  }

  /** A staged attack: whoever stages it plays the effects and hits. */
  attackFake(): void {
    this.hold(AvatarConsts.ACTION_ATTACK, AvatarConsts.TIME_ATTACK_NPC);
  }
}
