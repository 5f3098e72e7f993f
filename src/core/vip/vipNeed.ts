import { TemplateManager } from '../data/TemplateManager.ts';
import { neighbour } from '../neighbours.ts';
import { instanceOf } from '../services.ts';
import { MasterType } from '../tables/MasterType.ts';
import { VipManager } from './VipManager.ts';

/** The way to a VIP grade. */
export interface VipNeed {
  grade: number;
  /** The points that reach it, and those that lack. */
  points: number;
  missing: number;
  /** How much of the way is done, in whole percent. */
  share: number;
  /** The smallest amount of the recharge page that leads there, in currency units; the largest where none does. */
  purchase: number;
}

const platform = neighbour('tavrelSDK', { getChargeConfig: (): Record<string, object> => ({}) });

/** What it takes to reach a VIP grade, the next one unless told otherwise; nothing for a grade that there is not. */
export function vipNeed(grade?: number): VipNeed | undefined {
  const vip = instanceOf(VipManager);
  const { vipGrade = 0, vipGp = 0 } = vip.vipInfo;
  const wanted = grade ?? vipGrade + 1;
  const points = pointsOf(wanted);
  if (points === undefined) return undefined;
  const missing = Math.max(points - vipGp, 0);
  const amounts = Object.keys(platform.getChargeConfig())
    .map(Number)
    .filter((amount) => amount > 0)
    .sort((a, b) => a - b);
  return {
    grade: wanted,
    points,
    missing,
    share: points > 0 ? Math.min(Math.trunc((vipGp / points) * 100), 100) : 100,
    purchase: amounts.find((amount) => amount >= missing) ?? amounts.at(-1) ?? 0,
  };
}

/** The points with which a VIP grade is reached. */
export function pointsOf(grade: number): number | undefined {
  const sonType = instanceOf(VipManager).getVipSonType();
  const template = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.VIP_GRADE, sonType, grade);
  return template && Number(template.cost ?? 0);
}
