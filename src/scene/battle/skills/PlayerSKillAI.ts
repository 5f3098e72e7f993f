import { instanceOf } from '#core/services';
import { SkillAI } from './SkillAI.ts';

/** The skills of the player, from all features that give some. */
export class PlayerSKillAI extends SkillAI {
  static get instance(): PlayerSKillAI {
    return instanceOf(PlayerSKillAI);
  }
}
