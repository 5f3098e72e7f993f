import type { AttackVO } from '#scene/battle/AttackVO';
import { reported } from '#scene/battle/damageCreate';
import type { BattleAvatarHandler } from '#scene/fighters/BattleAvatarHandler';
import type { RoleAttack } from '#scene/fighters/RoleHandler';
import { RoleHandler } from '#scene/fighters/RoleHandler';
import { MapMsgProxy } from '#scene/MapMsgProxy';

/** Common attacks count from here on. */
const COMMON = 10_000;
const LOOKS = 6;

/** A made-up player. His life lies with the server, his ways with the client that he belongs to. */
export class AutoRobotHandler extends RoleHandler {
  override showSkill = false;
  private blows = 0;

  /** Strikes, for the server to say what it does. */
  override attack(foe: BattleAvatarHandler | null): AttackVO | null {
    if (!foe?.data || !this.data || this.isDie) return null;
    this.robotAttack({ s: COMMON + (this.blows++ % LOOKS), d: [] }, foe);
    return null;
  }

  robotAttack(attack: RoleAttack, foe: BattleAvatarHandler): void {
    const { id } = foe.data!;
    this.skillShow(attack, foe);
    const hit = { t: foe.type, id, v: 0, c: 0, ...NOTHING };
    MapMsgProxy.mapAttack(this.data!.id, attack.s ?? COMMON, [hit], reported.seed);
  }
}

const NOTHING = {
  fere: 0,
  pet: 0,
  fire: 0,
  emperor: 0,
  knife: 0,
  wing: 0,
  dbdam: 0,
  godwill: 0,
  fereSkill: 0,
  petSkill: 0,
};
