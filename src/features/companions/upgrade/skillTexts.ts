import { type Companion, companionBy } from '#core/companions/Companion';
import { COMPANION_TYPES, LINES } from '#core/companions/lines';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { Growth } from '#core/growth/Growth';
import { player } from '#core/growth/raiseState';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { MasterType } from '#core/tables/MasterType';
import { PATH } from '#core/tables/PATH';
import type { UpgradeTemp } from '#core/tables/templates';

/** A skill of a companion, by its template and its place. */
export interface CompanionSkill {
  companion: Companion | undefined;
  skills: Growth | undefined;
  level: number;
}

/** The master type of a skill tells whose it is. */
export function skillOf({ tid }: UpgradeTemp, slot: number): CompanionSkill {
  const master = UpgradeTemplate.getMasterTypeByTid(tid);
  const companion = companionBy(COMPANION_TYPES.find((type) => LINES[type]?.skills === master) ?? 0);
  const skills = companion?.skills;
  return { companion, skills, level: skills?.grade(player.stateOf(skills), slot) ?? 0 };
}

/** The picture of a skill, by its number under the companions' pictures. */
export const skillIcon = (id: number | string): string =>
  `${ComConst.RES_URL}${PATH.imm}${id}${FileConst.png}`;
export const iconOf = ({ tid }: UpgradeTemp): string => skillIcon(UpgradeTemplate.getSonTypeByTid(tid));

/** How a companion type fights. */
const FIGHTS: Readonly<Record<number, string | undefined>> = {
  [MasterType.PARTNER]: 'conversation',
  [MasterType.PET]: 'fangs',
  [MasterType.FIRE]: 'small-fire',
  [MasterType.ZEDLING]: 'sword-array',
};
export const fightSign = (type: number): string => `icons/sign/${FIGHTS[type] ?? 'sparkles'}.png`;
