import { attributesAt } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { Language } from '#core/text/Language';
import { showPart } from '#widgets/dialogs/showPart';
import { SkillPopup } from '#widgets/tips/SkillPopup';
import type { FormRecord } from '../core/forms.ts';

/** The fighting power that a part gives at a level. */
export function powerNote(growth: Growth<FormRecord>, part: number, level: number): string {
  if (!level) return Language.getString('public010');
  return `${Language.getString('power_held')} ${attributesAt(growth as Growth, part, level)?.p1 ?? 0}`;
}

/** Something that rises with the forms, and costs nothing. As long as it waits for one, it says so in place of its button. */
export abstract class FormSkillPopup extends SkillPopup<number> {
  protected abstract readonly growth: Growth<FormRecord>;

  protected override raises(part: number): readonly [Growth, number] {
    return [this.growth as Growth, part];
  }

  override updateData(): void {
    super.updateData();
    if (this.gradeTxt.text) showPart(this.upBtn, false);
  }
}
