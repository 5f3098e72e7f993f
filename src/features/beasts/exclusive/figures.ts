import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { figureOfGoods } from '#widgets/figure/ItemAvatarView';
import type { Subject } from '#widgets/figure/SubjectView';
import { looksOf } from './ExclusiveManager.ts';
import type { ExclusiveVo } from './ExclusiveVo.ts';

/** How the cards of a group are shown: somebody in full dress, in words, or by the first thing that belongs to them. */
export const Group = { FIGURES: 1, SELFHOOD: 2 } as const;

const templateOf = (look: number) => TemplateManager.upgradeTempCate?.getGradeTempByTId(look);

/** The owner of a card with all its looks on. */
function dressed(card: ExclusiveVo): Subject['figure'] {
  const { PART_BODY, PART_WEAPON, PART_WING } = AvatarConsts;
  const looks = looksOf(card);
  const modelBy = (master: number) =>
    templateOf(looks.find((look) => UpgradeTemplate.getMasterTypeByTid(look) === master) ?? 0)?.p5;
  const body = modelBy(MasterType.FASHION) || GConfig.AVATAR_DEFAULT;
  const weapon = App.exclusive.divStr(modelBy(MasterType.WEAPON_SKIN)) || GConfig.AVATAR_DEFAULT;
  const wing = App.exclusive.divStr(modelBy(MasterType.WING_SKIN));
  return {
    [PART_BODY]: `${body}${card.rankVo.sex}`,
    [PART_WEAPON]: `${weapon}${StaticData.SEX_BOY}`,
    [PART_WING]: wing ? `${wing}${StaticData.SEX_BOY}` : null,
  };
}

/** What stands for a card. Those of words have no figure. */
export function figureOf(card: ExclusiveVo): Subject['figure'] {
  const group = Number(card.temp.p1);
  if (group === Group.SELFHOOD) return undefined;
  if (group === Group.FIGURES) return dressed(card);
  const [first = 0] = looksOf(card);
  return figureOfGoods(Number.parseInt(String(templateOf(first)?.cost), 10) || 0);
}
