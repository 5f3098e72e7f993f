import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { hasBit } from '../hasBit.ts';
import { PlayerManager } from '../player/PlayerManager.ts';
import type { PlayerVO } from '../player/PlayerVO.ts';
import { GEvent } from '../tables/GEvent.ts';
import { MasterType } from '../tables/MasterType.ts';
import { ClockManager } from '../time/ClockManager.ts';
import { DAY_SECONDS, dayStart } from '../time/dayStart.ts';

/** Privileges by their type. */
type Privileges = Record<string, number>;

/** Grades above the usual ones hold what the gold and the point card give. */
const CARD_GRADES = 100;
const VIP_TEMPLATES = 1;

/** The player's VIP grade, what it brings, and the rewards of the first recharge. */
export class VipManager {
  /** Grade and points stand on the player's record. */
  readonly vipInfo: Pick<PlayerVO, 'vipGrade' | 'vipGp'> = PlayerManager.instance.playerVo;
  /** The page that the VIP screen opens with. */
  vipIndex = 0;

  hasFirstCharge = false;
  /** The days whose reward was taken, the first in bit 0. */
  firsrtChargeState = 0;
  /** The second of the first recharge. */
  firstChargeTime = 0;

  /** Whether the reward of a grade was taken. */
  isVipReward(grade: number): boolean {
    return hasBit(PlayerManager.instance.playerVo.vipaward, grade);
  }

  /** The sub type of the templates of VIP grades. */
  getVipSonType(): number {
    return VIP_TEMPLATES;
  }

  getPrivilegeByVipGrade(grade: number): Privileges {
    const templates = TemplateManager.upgradeTempCate;
    const template = templates?.getTempByParams(MasterType.VIP_GRADE, this.getVipSonType(), grade);
    return parseNotation(template?.p5, 'table');
  }

  /** 0 for a grade without the privilege. */
  getPrivilegeByVipGradeAndType(grade: number, type: number): number {
    return this.getPrivilegeByVipGrade(grade)[type] ?? 0;
  }

  /** The lowest grade that has a privilege; 0 when none has it. */
  getMinVipGradeByType(type: number): number {
    const templates = TemplateManager.upgradeTempCate;
    const grades = templates?.getGradeTempByMasTypeAndSubType(MasterType.VIP_GRADE, this.getVipSonType());
    const usual = Object.keys(grades ?? {})
      .map(Number)
      .filter((grade) => grade < CARD_GRADES);
    return usual.find((grade) => this.getPrivilegeByVipGradeAndType(grade, type) > 0) ?? 0;
  }

  /** Whether the first recharge's reward of a day can be taken. The first day is that of the recharge. */
  checkFirstCharge(day: number): boolean {
    if (!this.hasFirstCharge || hasBit(this.firsrtChargeState, day - 1)) return false;
    const since = ClockManager.instance.midnightTime - dayStart(this.firstChargeTime);
    return since >= (day - 1) * DAY_SECONDS;
  }

  /** The server has changed how the first recharge is rewarded. */
  checkVipFirstSwich(): void {
    DispatcherManager.dispatch(GEvent.FIRST_CHARGE_INFO);
  }
}
