/*
 * Turns the record of a god's battle skill into the texts of a popup. textsOf finds the god's
 * template, builds the effect for the given step and for the one after it, and leaves out what
 * doesn't exist. updateData then adds a line under them while the god's artifact has no part in
 * the skill yet.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import type { GodWillSkillVo } from '#widgets/tips/TipManager';
import { battleText } from '../core/battleSkill.ts';
import { artifactOf, godTemplate } from '../core/gods.ts';
import { LISTENS } from '../core/growth/artifacts.ts';

/** What a god does in a fight at a step, the player's own or somebody else's, and at the next one. */
export class GodWillBattleTip extends SkillPopup<GodWillSkillVo> {
  protected override textsOf({ subType, step = 0, sg = 0 }: GodWillSkillVo): SkillTexts | undefined {
    const god = Number(subType);
    const template = godTemplate(MasterType.GOD_BATTLE_SKILL, god);
    if (!template) return undefined;
    const { desc = '' } = TemplateManager.getAttriTempsById(template.attrid ?? 0) ?? {};
    // A grade of 0 counts as 1, so the effect can be told for a skill without a grade.
    const effectAt = (at: number) =>
      battleText({ grStepDic: App.godwill.grStepDic, skillgrade: Math.max(sg, 1) }, god, at);
    // Step 0 has no effect of its own and shows what step 1 brings. At maxgrade the next block
    // falls away.
    return {
      icon: IconManager.getGodWillSkillIcon(god),
      quality: godTemplate(MasterType.GOD, god)?.qua,
      name: String(desc).split('|')[0] || (template.name ?? ''),
      caption: Language.getString('godwill25', step),
      effect: step ? effectAt(step) : '',
      next:
        step < (template.maxgrade ?? 0)
          ? { caption: Language.getString('godwill26', step + 1), effect: effectAt(step + 1) }
          : undefined,
    };
  }

  override updateData(): void {
    super.updateData();
    const { subType, step = 0 } = this._skillVo!;
    // Gods without an artifact get an empty line, which also wipes what an earlier god left there.
    const waits = step < LISTENS && artifactOf(Number(subType)) > 0;
    this.desc.text = waits ? Language.getString('god_artifact15') : '';
  }
}
