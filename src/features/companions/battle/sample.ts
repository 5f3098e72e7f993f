import { upgradeId } from '#content/define';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';

const { BATTLE_PARTNER_EQUIPMENT, BATTLE_PARTNER_STUDY } = MasterType;

/** By partner, the first of whom is 501: the signs of her skill, and of how she fights by herself. */
const SKILLS = [
  ['lotus-flower', 'quick-slash'],
  ['lightning-storm', 'spear-hook'],
  ['blade-drag', 'spinning-blades'],
];
/** What all of them wear, in the order of the pieces. */
const PIECES = ['samurai-helmet', 'lamellar', 'gauntlet', 'boots'];

const iconOf = (master: number, subType: number) =>
  `icons/immbattle/${UpgradeTemplate.getIconIdByTid(upgradeId(master, subType, 1))}.png`;
const drawn = (sign: string) => `icons/skill/${sign}.png`;

export const pictures: Record<string, string> = Object.fromEntries([
  ['icons/immbattle/0.png', 'icons/sign/uncertainty.png'],
  ...SKILLS.flatMap(([skill, form], index) => [
    [`icons/immbattle/s_${501 + index}.png`, drawn(skill)],
    [`icons/immbattlebigskill/${501 + index}.png`, drawn(form)],
    [iconOf(BATTLE_PARTNER_STUDY, 501 + index), drawn('spell-book')],
    ...PIECES.map((piece, place) => [
      iconOf(BATTLE_PARTNER_EQUIPMENT, PIECES.length * index + place + 1),
      drawn(piece),
    ]),
  ]),
]);
