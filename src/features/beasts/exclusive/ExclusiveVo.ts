import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { canRaise } from '#core/growth/raiseState';
import { LoginManager } from '#core/login/LoginManager';
import type { UpgradeTemp } from '#core/tables/templates';
import { exclusiveCards, isMadeFor, madeFor, type Owner } from './growth.ts';

/** A card that was made for one player. */
export class ExclusiveVo {
  declare temp: UpgradeTemp;
  /** Tells of its owner. */
  declare rank: UpgradeTemp;
  /** 0 while the player has none. */
  grade = 0;
  /** Its bundle is, or was, on sale. */
  open = false;
  /** The second at which the sale ends, and that of the purchase. */
  getTime = 0;
  chargeTime = 0;
  /** How many there are of its goods. */
  count = 0;

  get subType(): number {
    return UpgradeTemplate.getSubTypeByTid(this.temp.tid);
  }

  /** There is such a card on the player's server. */
  get isServer(): boolean {
    const { servers } = madeFor(this.rank);
    const here = LoginManager.instance.serverData?.id;
    return !servers.length || here === undefined || servers.includes(here);
  }

  /** It can be activated or raised. */
  get isRed(): boolean {
    return !this.temp.hide && canRaise(exclusiveCards, this.subType);
  }

  /** It is at its top, or the goods for that are there. */
  get isFull(): boolean {
    return this.grade + this.count >= (this.temp.maxgrade ?? 0);
  }

  get isMy(): boolean {
    return isMadeFor(this.rank, App.playerVo.uid);
  }

  /** The player wears all that belongs to it. */
  get isWC(): boolean {
    return App.exclusive.getIsUse(this.subType);
  }

  get rankVo(): Owner {
    const { name, sex } = App.playerVo;
    return this.isMy ? { name, sex, vip: App.vip.vipInfo.vipGrade } : madeFor(this.rank);
  }

  get allFans(): number {
    return this.isMy ? App.exclusive.fans : 0;
  }

  /** The sale of its bundle goes on. It stays so after the purchase. */
  get isBuy(): boolean {
    return this.open && this.getTime > App.clock.serverSecond;
  }

  get isCharge(): boolean {
    return this.chargeTime > 0;
  }

  /** The end of the sale in milliseconds. */
  get buyTime(): number {
    return 1000 * this.getTime;
  }
}
