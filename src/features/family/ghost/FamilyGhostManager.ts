import { TemplateManager } from '#core/data/TemplateManager';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import { callPrice, configNum, crowdBonus } from './rules.ts';

/** The family's boss, and the player's part in the fight. */
class FamilyGhostVo {
  /** Attacks left, and how many may still be bought. */
  atk_count = 0;
  buy_count = 0;
  /** Relatives who have struck the boss. */
  player_num = 0;
  /** Life of the boss, in thousandths. */
  f_boss_hp = 0;
  /** None stands without it. */
  boss_id?: number;
  call_point?: number;
  /** Inspirations of the family and of the player, and who they came from. */
  h_all = 0;
  h_one = 0;
  h_uids: (number | string)[] = [];
  /** Bosses that the family has beaten. */
  f_boss_no = 0;
  /** The second at which the player's fight ends. */
  finish = 0;
  force = 0;
  big_award: object[] = [];
  /** One attack follows the other by itself. */
  autoState = false;
}

export class FamilyGhostManager {
  readonly info = new FamilyGhostVo();
  readonly familyGhostBossList = TemplateManager.getfamilyGhostBossList();
  readonly maxBossNum = this.familyGhostBossList.length - 1;

  static get instance(): FamilyGhostManager {
    return instanceOf(FamilyGhostManager);
  }

  getConfigNum(key: string, index: number): number {
    return configNum(key, index);
  }

  getPlayerAdd(): number {
    return crowdBonus(this.info.player_num);
  }

  /** What the player strikes harder by, in thousandths: for company, and for inspirations. */
  get bonus(): number {
    return this.getPlayerAdd() + this.info.h_all * configNum(ConfigConst.FAMILY_BOSS_HEARTEN_ADD, 1);
  }

  checkEnoughPoint(): boolean {
    return (this.info.call_point ?? 0) >= callPrice();
  }
}
