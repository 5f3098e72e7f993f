import { parseNotation, type Shape } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';

/** How many floors are open says the grade of this switch. */
const FLOORS_SWITCH = 6022;

/** Somebody who can be invited: 1 of the family, 2 of the server. */
export interface SwordGuest extends SeatPlayer {
  type: 1 | 2;
  familyname?: string;
}

const config = <Name extends Shape>(name: keyof typeof ConfigConst, shape: Name) =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst[name] as never), shape);

interface Purchases {
  max?: number;
  cost?: string;
}

/** How far the player is in the sword tower. */
export class SwordRaidsInfo {
  /** The highest floor cleared, and the floor of the last great reward. */
  level = 0;
  stage = 0;
  /** Challenges left, and bought. */
  count = 0;
  buy = 0;
  /** Invitations used: to the family, and to all. */
  family = 0;
  server = 0;
  /** The reward for all cleared floors has been taken today. */
  mop = 0;
  /** The floors whose boxes were opened. */
  onekeyInfo: Record<string, unknown> = {};
  // The best of the tower
  levelName = '';
  maxLevel = 0;
  moodsName = '';
  /** Players who can be invited now. */
  guests: SwordGuest[] = [];

  /** The highest floor. */
  get maxPass(): number {
    return TemplateManager.getSwitchObjById(FLOORS_SWITCH)?.grade ?? config('SWORD_MAX_LEVEL', 'number');
  }

  /** Challenges that one can have. */
  get maxCount(): number {
    return config('SWORD_DAY_COUNT', 'number');
  }

  get familyInviMaxCount(): number {
    return config('SWORD_FAMILY_INVITE', 'number');
  }

  get serverInviMaxCount(): number {
    return config('SWORD_SERVER_INVITE', 'number');
  }

  get familInviteCount(): number {
    return this.familyInviMaxCount - this.family;
  }

  get serverInviteCount(): number {
    return this.serverInviMaxCount - this.server;
  }

  get maxWipeCount(): number {
    return config('SWORD_MAX_MOP_COUNT', 'number');
  }

  /** Purchases in a day, and what each costs. */
  get purchases(): { max: number; cost: Amount } {
    const { max = 0, cost = '' } = (config('SWORD_BUY', 'json') ?? {}) as Purchases;
    const [tid = 0, count = 0] = parseNotation(cost, 'numbers');
    return { max, cost: { tid, count } };
  }

  get swordLeftBuyCount(): number {
    return this.purchases.max - this.buy;
  }

  /** The floor of the next great reward; the last one's once all were taken. */
  getBigRewardNum(): number {
    const floors = config('SWORD_STAGE', 'rows').map(([floor]) => floor);
    const above = floors.findIndex((floor) => floor > this.maxPass);
    const open = above < 0 ? floors : floors.slice(0, above);
    if (this.stage >= (open.at(-1) ?? 0)) return this.stage;
    return open.find((floor) => floor > this.stage) ?? this.stage;
  }
}
