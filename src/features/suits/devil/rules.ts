/*
 * Decides when the red points of the devil suit light up, all of them resting on canRaise for one
 * part or for any of them.
 */
import { App } from '#core/App';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { DEVIL_PARTS, devilEvolution, devilGrades, devilSkills } from './growth.ts';

const evolves = (part: number) => canRaise(devilEvolution, part);
const anyEvolves = () => DEVIL_PARTS.some(evolves);

export const devilRules: Partial<RedPointRules> = {
  checkDevilUpgradeRedpoint: () => DEVIL_PARTS.some((part) => canRaise(devilGrades, part)),
  checkDevilEvoPageRedPoint: anyEvolves,
  checkOnekeyDevilEvoRedpoint: anyEvolves,
  checkDevilEvoRedpoint: evolves,
  checkDevilEvoItemRedpoint: evolves,
  /** The next evolution unlocks it. */
  checkDevilSkillRedPoint: (id) => {
    // Undoes the numbering of devilSkills: 3002 / 1000 cuts down to part 3. If that skill unlocks
    // at 8, its dot needs the part at evolution 7 and able to evolve.
    const part = Math.trunc(id / 1000);
    const skill = devilSkills(part).find((one) => one.id === id);
    const next = devilEvolution.grade(App.superSuit, part) + 1;
    return !App.superSuit.devilEvoSKillStatus[id] && skill?.from === next && evolves(part);
  },
};
