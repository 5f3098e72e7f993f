/*
 * Explains one part of an awakening and offers to raise it. textsOf chooses between three states
 * by the part's level: not opened, on its way, and at the top. raises names the growth and the
 * part that the button works on.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { awakenings } from '../core/growth/awakening.ts';

/** Raises a part of a form's awakening, which it is opened with. It may take three kinds of goods at once. */
export class FlashAwakePartPopui extends SkillPopup<number> {
  override initEvent(): void {
    this.upBtn.shortText = () => Language.getString('flash41');
  }

  protected override textsOf(part: number): SkillTexts | undefined {
    const template = templateOf(awakenings, part);
    if (!template) return undefined;
    const level = App.flash.getGodItemLv(part);
    const isTop = level >= awakenings.top(part);
    // An unopened part already shows the effect of level 1 as its main one, so a next block would
    // say the same twice.
    const goesOn = level > 0 && !isTop;
    // At level 0 the caption is flash49 and the effect a preview of level 1. Between, it is
    // flash50 with the next level below; at the top, flash48 alone.
    return {
      icon: IconManager.getGodItemSource(template.tid),
      quality: template.qua,
      name: template.name ?? '',
      note: level ? Language.getString('skill117', level) : '',
      caption: Language.getString(isTop ? 'flash48' : level ? 'flash50' : 'flash49'),
      effect: givenAt(awakenings, part, Math.max(level, 1)),
      next: goesOn
        ? { caption: Language.getString('flash51'), effect: givenAt(awakenings, part, level + 1) }
        : undefined,
    };
  }

  protected override raises(part: number): readonly [Growth, number] {
    return [awakenings as Growth, part];
  }
}
