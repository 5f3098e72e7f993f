import { TemplateManager } from '#core/data/TemplateManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { Subject } from '#widgets/figure/SubjectView';
import { layerTemplate } from './growth.ts';
import { branchStages } from './MagicPracticeManager.ts';

/**
 * Somebody in all that practice has brought: the robe of the main stage, and around it the look worn on each branch
 * stage.
 */
export function layeredFigure(
  stage: number,
  worn: (branch: number) => number | undefined,
  sex: number = StaticData.SEX_BOY,
): Subject {
  const robe = TemplateManager.upgradeTempCate?.getTempByParams(
    MasterType.MAGIC_PRACTICE_STAGE,
    stage,
    1,
  )?.p6;
  return {
    // Models of people end with their sex.
    figure: {
      [AvatarConsts.PART_BODY]: robe ? `${String(robe).slice(0, -1)}${sex || StaticData.SEX_BOY}` : '',
    },
    floats: true,
    company: branchStages().map((branch) => {
      const look = layerTemplate(branch, worn(branch) ?? 0)?.p6;
      return look ? String(look) : undefined;
    }),
  };
}
