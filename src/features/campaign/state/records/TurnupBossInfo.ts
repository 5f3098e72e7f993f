import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

export interface TurnupBossState {
  bid: number;
  /** Set on the one that the player fights now. */
  rban?: number;
  /** It has fallen. */
  die?: number;
}

/** Hours of the day between which fallen bosses return. */
const HOURS = [11, 19];

/** The bosses of the reborn. The names of most fields are the server's. */
export class TurnupBossInfo {
  /** Challenges left, and bought so far. */
  rbac = 0;
  rbec = 0;
  /** The server second until which nobody may challenge. */
  rbkt = 0;
  rbab = 0;
  /** The player's greatest damage of today. */
  rbhac = 0;
  boss: TurnupBossState[] = [];

  /** The boss to fight now; 0 for none. */
  get challengeBossId(): number {
    return this.boss.find(({ rban }) => rban)?.bid ?? 0;
  }

  getBossInfoById(bid: number): TurnupBossState | undefined {
    return this.boss.find((one) => one.bid === bid);
  }

  // As the configuration has it

  /** Nobody has more challenges than these by buying. */
  get maxCount(): number {
    return setting(0);
  }

  get buyDamage(): number {
    return setting(1);
  }

  get buyDamagePoint(): number {
    return setting(2);
  }

  /** Seconds until the fallen stand up again, and the price in jade for whoever doesn't wait. */
  get revivalTime(): number {
    return setting(3);
  }

  get revivelPoint(): number {
    return setting(4);
  }

  get hurtRate(): number {
    return setting(7);
  }

  /** Challenges to buy, and the price of one. */
  get maxBuyNum(): number {
    return setting(8);
  }

  get price(): number {
    return setting(9);
  }

  get startTime(): number {
    return hours()[0];
  }

  get endTime(): number {
    return hours()[1];
  }

  /** The damage that brings each stage's reward, in thousandths of the boss's life. */
  get stageScore(): number[] {
    return parseNotation(TemplateManager.getConfigValue(ConfigConst.REBORN_BOSS_STAGE_AWARD), 'numbers');
  }
}

function setting(place: number): number {
  return parseNotation(TemplateManager.getConfigValue(ConfigConst.REBORN_BOSS), 'numbers')[place] || 0;
}

function hours(): number[] {
  const [start, end] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.REBORN_BOSS_RELIVE_TIME_SPACE),
    'numbers',
  );
  return [start || HOURS[0], end || HOURS[1]];
}
