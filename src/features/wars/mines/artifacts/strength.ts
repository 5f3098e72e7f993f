import { App } from '#core/App';
import { attributesAt, partsOf } from '#core/growth/attributes';
import { artifactSkills } from './growth.ts';

/** By how many percent the artifacts let the player strike harder in the mines, and his foes less hard. */
function given(name: 'fortwaratk' | 'fortwardef'): number {
  return partsOf(artifactSkills).reduce((sum, skill) => {
    const level = artifactSkills.grade(App.dragon, skill);
    return sum + Number(attributesAt(artifactSkills, skill, level)?.[name] ?? 0);
  }, 0);
}

/** What becomes of a hit in the mines: one of the player's own, or one on him. */
export const strengthInMines = (isOwn: boolean): number =>
  isOwn ? 1 + given('fortwaratk') / 100 : 1 / (1 + given('fortwardef') / 100);
