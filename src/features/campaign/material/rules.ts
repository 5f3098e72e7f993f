import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { CondHelp } from '#core/gates/CondHelp';
import { realmName } from '#core/gates/realmName';
import { standing, turnOf } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { type Amount, amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import type { CampVO } from '../state/CampVO.ts';

/** Kinds of conditions. */
export const REALM = 2;
export const REBIRTH = 4;
export const DAY = 6;

/** The kind for spirit gear, which begins on a day of its own. */
export const GEAR = 33;
export const SOUL = 9;

/** Copies ask for power while this is on. */
const POWER_SWITCH = 1156;

/** The kind of a share that brings one more try of a copy. */
export const COPY_SHARE = 4;

const POWERS: Record<number, string> = {
  7: ConfigConst.MATERIAL_COMBAT_CAPABILITY,
  11: ConfigConst.MATERIAL_COMBAT_CAPABILITY,
  13: ConfigConst.MATERIAL_COMBAT_CAPABILITY,
  [SOUL]: ConfigConst.CASTING_SPIRIT,
  [GEAR]: ConfigConst.WAR_SPIRIT,
};

export const asksPower = () => isopen(POWER_SWITCH);

/** The power that a kind of copy asks for, by the place in its list; 0 for none. */
export function powerNeed(kind: number, place: number): number {
  const list = POWERS[kind];
  return list ? (parseNotation(TemplateManager.getConfigValue(list), 'numbers')[place] ?? 0) : 0;
}

/** The level of a copy by the experience won there. */
export function levelAt(kind: number, experience = 0): number {
  const steps = stepsOf(kind);
  const reached = steps.findLast(([need]) => experience >= need);
  return reached?.[1] ?? 1;
}

/** Experience needed, and the level that it brings. */
export function stepsOf(kind: number): number[][] {
  return parseNotation(
    TemplateManager.getConfigValue(StaticData.CAMPAIGN_FRAME_CONFIG_KEY[kind] as never),
    'rows',
  );
}

export function getMaterialLv(kind: number): number {
  return levelAt(kind, App.campaign.materialCounterpartExpInfo[kind]);
}

/** What the player reads of a condition that isn't met. */
export function condText(kind: number, need: number): string {
  if (kind === REALM) return Language.getString('campaign6', realmName(need));
  if (kind === REBIRTH) return Language.getString('campaign7', turnOf(need));
  return kind === DAY ? Language.getString('public082', need) : '';
}

export function checkCond(kind: number, need: number, showTip = true): boolean {
  const isMet = CondHelp.isReach(kind, need);
  if (!isMet && showTip) msgTip(condText(kind, need));
  return isMet;
}

export const isMet = ({ con = 0, conval = 0 }: Partial<BossTemp> = {}): boolean =>
  CondHelp.isReach(con, conval);

/** Whether a copy can be bought: from its third level on by power alone, before that by its condition. */
export function checkMaterialChallenge({
  type,
  templateInfo,
}: Pick<CampVO, 'type' | 'templateInfo'>): boolean {
  const place = getMaterialLv(type) - 1;
  if (place > 1 && asksPower()) return standing.power() >= powerNeed(type, place);
  return isMet(templateInfo);
}

/** Whether a copy is open to the player. A sweep takes all of these along. */
const isOpen = (copy: Pick<CampVO, 'type' | 'templateInfo'>): boolean =>
  checkMaterialChallenge(copy) && (copy.type !== GEAR || isGearDay());

/** It can be fought now: its red dot. */
export const isDue = (copy: Pick<CampVO, 'type' | 'templateInfo' | 'atkno'>): boolean =>
  copy.atkno > 0 && isOpen(copy) && standing.power() >= fightNeed(copy.type);

/** The tries that a sweep would use up: those of all copies that are open to the player. */
export const triesToSweep = (copies: readonly CampVO[]): number =>
  copies.filter(isOpen).reduce((sum, { atkno }) => sum + (Number(atkno) || 0), 0);

/** The VIP privilege of sweeping. Owners of the silver card may do so, too. */
const SWEEP = 14;

export const maySweepCopies = (): boolean =>
  App.vip.getPrivilegeByVipGradeAndType(App.vip.vipInfo.vipGrade, SWEEP) > 0 ||
  App.supreme.checkSilverlegeOpen();

/** The power that a fight asks for; 0 for none. It is more than that by which the copy is listed as open. */
export function fightNeed(type: number): number {
  const level = getMaterialLv(type);
  return level > 1 && asksPower() ? powerNeed(type, level) : 0;
}

/** One more try is sold to whoever can use it, by a fight or by a sweep. */
export const isForSale = (copy: CampVO): boolean =>
  isOpen(copy) && (standing.power() >= fightNeed(copy.type) || maySweepCopies());

/** Whether the player can still use one of today's tries. */
export const isOpenToday = (copy: CampVO): boolean => copy.atkno > 0 && isForSale(copy);

export const isGearDay = () => checkCond(DAY, StaticData.LINGZHUANG_OPENTIME, false);

/** The price in jade of the next purchase; nothing where the list names none. */
export function priceOf(bought: number): number | undefined {
  const prices = parseNotation(TemplateManager.getConfigValue(ConfigConst.MATERIAL_BUY), 'rows');
  return (prices[bought] ?? prices.at(-1))?.[1];
}

/** What a rebirth adds to the spoils: the grade of the bonus, and the rebirth grade that brings the next one. */
export interface Earnings {
  level: number;
  next: number;
}

const MOST = 100;

export function earningsAt(rebirth: number): Earnings | undefined {
  const text = TemplateManager.getConfigValue(ConfigConst.FEATS_EARNINGS_ADD);
  if (!text) return undefined;
  const bonus = parseNotation(text, 'table');
  const level = Math.max(
    1,
    ...Object.keys(bonus).map((grade) => (Number(grade) <= rebirth ? bonus[grade] : 1)),
  );
  let next = rebirth + 1;
  while (next < MOST && bonus[next] !== undefined && bonus[next] <= level) next++;
  return { level, next };
}

/** Each level of a copy brings so much more, and so does each grade of the bonus. */
const PER_LEVEL = 0.25;
const PER_BONUS = 0.1;

/** What a grade of the bonus adds to all spoils, in percent. */
export const bonusOf = (grade: number): number => Math.round(100 * PER_BONUS * (grade - 1));

/** What one victory brings. */
export function spoilsOf({ pre = '' }: Partial<BossTemp> = {}, level = 1, bonus = 1): Amount[] {
  const factor = 1 + PER_LEVEL * (level - 1) + bonusOf(bonus) / 100;
  return amountsOf(TemplateManager.getPreviewByKey(String(pre))).map(({ tid, count }) => ({
    tid,
    count: Math.round(count * factor),
  }));
}
