/*
 * Names what still keeps a talent from being raised; an empty text means nothing does.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import { mostAwake, pageOfTalent } from '../core/forms.ts';
import { talents } from '../core/growth/awakening.ts';
import { LearnPopup } from './LearnPopup.ts';

/** Raises a talent. Those of a page rise in turn. */
export class FlashTalSkill extends LearnPopup {
  protected override readonly growth = talents;

  protected override needsOf(talent: number): string {
    const opens = Number(templateOf(talents, talent)?.p2) || 0;
    // The awakening comes first, because a closed talent can't be helped by raising another. Only
    // then does the turn within the page count.
    if (mostAwake(App.flash) < opens) return Language.getString('forms_awake_first', opens);
    const [next] = App.flash.getFlashTalInfo(pageOfTalent(talent));
    return next === talent ? '' : Language.getString('forms_other_talent');
  }
}
