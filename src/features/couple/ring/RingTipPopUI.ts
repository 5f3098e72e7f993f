/*
 * Fills the popup of one ring skill with its grade, its effect now and at the next grade, and what
 * it still waits for. The skill's position arrives as index of the TipsVo that CpRingItem makes.
 * Texts and the raise both rest on ringSkills, so the popup holds no rules of its own.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { player, raiseState } from '#core/growth/raiseState';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import type { TipsVo } from '#widgets/tips/TipManager';
import { ringSkills } from './growth.ts';

/**
 * Gives one attribute a line, unlike the ring's popup, which sets them side by side.
 */
const effectAt = (skill: number, grade: number): string =>
  attributeLines(attributesAt(ringSkills, skill, grade))
    .map((line) => `${line.name} +${shownValue(line)}`)
    .join('\n');

/** A ring that is worn no more keeps its grade. */
const waitsFor = (grade: number): string =>
  App.cp.isMarried ? Language.getString('Cp119', grade) : Language.getString('CP55');

/** A skill of the ring, and the press that raises it. */
export class RingTipPopUI extends SkillPopup<TipsVo> {
  /**
   * An index without a template, such as the default 0, gives no texts at all.
   */
  protected override textsOf({ index = 0 }: TipsVo): SkillTexts | undefined {
    const template = templateOf(ringSkills, index);
    if (!template) return undefined;
    const grade = ringSkills.grade(player.stateOf(ringSkills), index);
    // At the top the next effect is left out, and only a closed skill says what it waits for: the
    // marriage first, then the grade of the ring.
    const { is } = raiseState(ringSkills, index);
    const { needgrade = 0 } = templateOf(ringSkills, index, grade + 1) ?? {};
    return {
      icon: `cptask_json.cp_skill${index}_png`,
      quality: template.qua,
      name: template.name ?? '',
      note: Language.getString('Cp118', grade),
      effect: effectAt(index, grade),
      next: is === 'top' ? undefined : { effect: effectAt(index, grade + 1) },
      needs: is === 'closed' ? waitsFor(needgrade) : '',
    };
  }

  /**
   * The cast is needed because ringSkills is typed for a Bond, while the popup takes growths of
   * whatever state.
   */
  protected override raises({ index = 0 }: TipsVo): readonly [Growth, number] {
    return [ringSkills as Growth, index];
  }
}
