import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { soulUps } from '../core/growth/guides.ts';

/** A skill that a line has brought. */
export interface UpSkill {
  subType: number;
  skillId: number;
}

export class SoulUpSkillItem extends GrowthRow<UpSkill> {
  protected override lookOf({ subType: line, skillId }: UpSkill): CellLook {
    const level = Math.max(App.soul.getSoulUpLv(line), 1);
    return {
      icon: IconManager.getSoulUpSkillIcon(skillId),
      quality: templateOf(soulUps, line, level)?.qua,
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulUpSkillItem: SoulUpSkillItem;
  }
}

registerPart('SoulUpSkillItem', SoulUpSkillItem);
