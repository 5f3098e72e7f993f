import { upgradeId } from '#content/define';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { FileConst } from '#core/tables/FileConst';
import { PATH } from '#core/tables/PATH';
import type { SkillInfo } from '#core/tables/StaticData';

/** The radius of a hit, in pixels. */
export const REACH = 180;

/** How a skill is cast, unless it says otherwise. */
export function cast(look: SkillInfo): SkillInfo {
  return {
    action: 'attack',
    bruiseDelay: 260,
    atkDis: 150,
    atkrange: REACH,
    count: 8,
    power: 12,
    ...look,
  };
}

/** A skill's icons, small, large and in the skill bar, all drawn from one sign. */
export function picturesOf(
  master: number,
  subType: number,
  icon: string,
): [address: string, drawn: string][] {
  const tid = upgradeId(master, subType, 1);
  const small = UpgradeTemplate.getIconIdByTid(tid);
  const drawn = `${PATH.skill_icon}${icon}${FileConst.png}`;
  return [
    `${PATH.skill_icon}${small}`,
    `${PATH.skill_icon}${tid}`,
    `icons/skillbar/${small}`,
    `${PATH.bigskill}${subType}`,
  ].map((address) => [address + FileConst.png, drawn]);
}
