/*
 * Works out the stage from the grade and shows its figure with the player's power, or a note if
 * there is no grade yet. Both parts are switched before the early return, so a redraw leaves
 * neither in its old state.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import type { OtherPlayerVo } from '#core/player/OtherPlayerVo';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { DisplayObject } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { CardView } from './CardView.ts';

/** How far another player has come in the practice of magic: the figure of the stage, and its power. */
export class PracticeView extends CardView {
  declare showcase: DisplayObject;
  declare noneLab: DisplayObject;
  readonly isShort = true;

  protected override draw({ practiceInfo, basicInfo }: OtherPlayerVo): void {
    const { g_1: grade = 0, cap = 0 } = practiceInfo as { g_1?: number; cap?: number };
    const stages =
      TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.MAGIC_PRACTICE_STAGE) ?? {};
    // Stages count from 1. If a stage took 10 grades, grade 25 would give floor(2.5) + 1 = 3, or 2
    // if the table had just two stages. The cap relies on keys that run from 1 without gaps.
    const stage = Math.min(
      Math.floor(grade / StaticData.MAGIC_PRACTICE_STAGE_GRADE) + 1,
      Object.keys(stages).length,
    );
    showPart(this.showcase, grade > 0);
    showPart(this.noneLab, !grade);
    if (!grade) return;
    // The last character of the model is cut and the player's own sex put in: 'abc1' for sex 2
    // becomes 'abc2'.
    setScene(this.showcase, {
      name: Language.getString('card_stage', stage, grade),
      note: Language.getString('card_power'),
      value: cap,
      // Models of people end with their sex.
      figure: {
        [AvatarConsts.PART_BODY]: `${String(stages[stage]?.[1]?.p6 ?? '').slice(0, -1)}${basicInfo.sex || StaticData.SEX_BOY}`,
      },
    });
  }
}
