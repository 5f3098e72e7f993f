import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { isopen } from '#core/gates/switches';
import type { RewardSteps } from '#core/growth/rewardSteps';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import {
  type LadderName,
  ladders,
  PLANS,
  type Standing,
  stepsOf,
  termsOf,
  type WealthStone,
} from './ladders.ts';
import { RewardHallInfo } from './RewardHallInfo.ts';

const sect = neighbour('martialArt', { info: {} as { feats?: number } });
const config = (name: string) => TemplateManager.getConfigValue(name);

/** The state of the reward hall, found as `App.rewardHall`. */
export class RewardHallManager extends RewardHallInfo {
  readonly stone: WealthStone = { bosses: 0, stones: 0 };
  /** When the first free award falls due, and its value. */
  fristAwardTime = 0;
  fristAward = 0;
  isFristClose = false;

  /** Where there are bosses to beat, there are stones to break. */
  get isShowWs(): boolean {
    return App.playerVo.chapter >= StaticData.REWARDHALL_CH;
  }

  get wsisred(): boolean {
    return this.isLit('wealth');
  }

  /** Time cards have a page here. */
  get isShowFairyJade(): boolean {
    return App.playerVo.chapter >= StaticData.TEN_PRIVILEGE_CHAPTER;
  }

  /** The card of the ten privileges is on sale, or lasts. */
  get isShowPrivilege(): boolean {
    return !!App.funny.tenPrivilegeVo?.isExist || App.privilege.checkTenPrivilege();
  }

  /** The bank is offered until every reward of every plan is taken. */
  get checkBank(): boolean {
    if (App.playerVo.chapter < StaticData.BANK_CH || !isopen(45, false)) return false;
    const plans = [
      [ConfigConst.BANK_POINT_BAG, this.bankgold],
      [ConfigConst.BANK_GROWING_BAG, this.bankgrow],
      [ConfigConst.BANK_LEVEL_BAG, this.bankgrow1],
    ] as const;
    return plans.some(([name, taken]) => taken < 2 ** parseNotation(config(name), 'numbers').length - 1);
  }

  get online(): number {
    return this.onlinetime + App.clock.onlineTime;
  }

  steps(name: LadderName): RewardSteps {
    const { days, award, grade } = App.playerVo;
    const standing: Standing = {
      info: this,
      stone: this.stone,
      days,
      award,
      grade,
      feats: sect.info.feats ?? 0,
      online: this.online,
      config,
    };
    return stepsOf(name, standing);
  }

  claim(name: LadderName, index: number): void {
    CommonMsgProxy.getBox(ladders[name].box, index);
  }

  isLit(name: LadderName): boolean {
    return this.steps(name).claimable.length > 0;
  }

  planTerms(plan: number): { vip: number; price: number } {
    const key = App.tavrelSDK.isWeiXin() ? ConfigConst.INVEST_TOSK_WXXYX : ConfigConst.INVEST;
    return termsOf(plan, config, key);
  }

  /** A plan that isn't bought yet is within reach. */
  canBuyPlan(plan: number): boolean {
    const { vip, price } = this.planTerms(plan);
    return !hasBit(this.bankbuy, plan) && vip <= App.vip.vipInfo.vipGrade && price <= App.playerVo.fjade;
  }

  get canBuy(): boolean {
    return PLANS.some((_, plan) => this.canBuyPlan(plan));
  }
}
