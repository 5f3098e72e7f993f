/*
 * Shows one skill of a beast in a ring cell and opens its explanation on a tap. The same cell
 * serves the player's own beast and one from the chat, and the presence of states decides which.
 * Own skills take their state from App.animalsManager and are drawn again on its events.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { AnimalsSkillPopui } from './AnimalsSkillPopui.ts';
import { levelAndStar, unlocksAt } from './beasts.ts';
import { beastSkills } from './growth.ts';

/**
 * Leave states out for an own beast; 0 already means another's beast with the skill not learnt.
 */
export interface AnimalsSkillVo {
  fatherSubType: number;
  skillSubType: number;
  /** Whether another player's beast has learnt it. The own ones know by themselves. */
  states?: 0 | 1;
  /** The stars of who has taught it to another player's beast. */
  star?: number;
}

/** A skill of a beast: a tap explains it, and there it is learnt. */
export class AnimalsSkillItem extends RingCell<AnimalsSkillVo> {
  override initEvent(): void {
    // Data is read at the tap, so the cell opens the skill it holds by then.
    this.addEventListener(Events.TOUCH_TAP, () => {
      const { data } = this;
      if (data)
        App.ui.popup(data.states === undefined ? UIConst.ANIMALS : null, AnimalsSkillPopui, null, data);
    });
    this.listen([GEvent.ANIMALS_UPGRADE, GEvent.ANIMALS_SKILL], this.dataChanged);
  }

  protected override lookOf({ fatherSubType, skillSubType, states }: AnimalsSkillVo): CellLook {
    const isOwn = states === undefined;
    const isLearnt = isOwn ? App.animalsManager.getSkillLv(skillSubType) > 0 : states === 1;
    // Another player's skill gets no dot, and neither does one already learnt.
    const dot = isOwn && !isLearnt && RedPointUtils.checkAnimalsSkillRedPoint(fatherSubType, skillSubType);
    // The total that unlocks a skill is told as a level: 11 becomes level 1.
    const [level] = levelAndStar(unlocksAt(skillSubType));
    // A skill with a dot is not drawn as locked, though it still counts as not learnt.
    const waits = isLearnt ? Language.getString('beasts_learnt') : Language.getString('public028', level);
    return {
      icon: IconManager.getAnimalsSkillItem(skillSubType),
      quality: templateOf(beastSkills, skillSubType)?.qua,
      locked: !isLearnt && !dot,
      dot,
      text: isOwn ? waits : undefined,
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    AnimalsSkillItem: AnimalsSkillItem;
  }
}

registerPart('AnimalsSkillItem', AnimalsSkillItem);
