import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import { STAGE, TRAINING, trainingSkills } from '../core/growth/awakening.ts';
import { LearnPopup } from './LearnPopup.ts';

/** What a lesson of the training waits for; '' once it is open. */
export function lessonNeeds(skill: number): string {
  const { p1 = TRAINING, p2 = 0 } = templateOf(trainingSkills, skill) ?? {};
  const isOpen = App.flash.getTraLv(Number(p1)) >= Number(p2);
  return isOpen ? '' : Language.getString('flash11', Math.floor(Number(p2) / STAGE));
}

/** Raises what the training teaches. */
export class FlashTraSkill extends LearnPopup {
  protected override readonly growth = trainingSkills;
  protected override readonly needsOf = lessonNeeds;
}
