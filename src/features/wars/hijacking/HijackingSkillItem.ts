/*
 * Shows one skill as a growth cell: its icon, its level once there is one, and a lock with the
 * rank that opens it as long as the player hasn't climbed far enough.
 */
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { GrowthCell } from '#widgets/growth/GrowthCell';
import { opensAt } from './growth.ts';

interface Standing {
  /** The player has climbed far enough for it. */
  isOpen: boolean;
  level: number;
  dot: boolean;
}

export const skillIcon = (skill: number): string => `icons/skill/hijacking_${skill}.png`;

/** One of the five skills that robbers teach. */
export class HijackingSkillItem extends GrowthCell {
  show(skill: number, { isOpen, level, dot }: Standing): void {
    // Quality rises with the skill's number and stops at 6: skills 1 to 5 get 3, 4, 5, 6 and 6.
    // Level 0 shows no grade.
    this.look = {
      icon: skillIcon(skill),
      quality: 3 + Math.min(skill - 1, 3),
      locked: !isOpen,
      grade: level || '',
      dot,
      text: isOpen ? '' : Language.getString('hijack_opens', opensAt(skill)),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    HijackingSkillItem: HijackingSkillItem;
  }
}

registerPart('HijackingSkillItem', HijackingSkillItem);
