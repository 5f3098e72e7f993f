/*
 * Turns a life talisman into the texts of the shared skill popup and tells the popup what its
 * button raises. Both textsOf and raises find the growth through growthOf, so the texts and the
 * button speak of the same talisman. The player's state is read when the texts are built.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { player } from '#core/growth/raiseState';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { bondConditions } from '../core/growth/bonds.ts';
import { growthOf, type LifeTalisman } from './bondOf.ts';

const QUALITY = 5;

/** What a life talisman gives, how far the player is with what opens it, and the button that activates it. */
export class ImmortalLifeTalisView extends SkillPopup<LifeTalisman> {
  protected override textsOf({ type, sonType }: LifeTalisman): SkillTexts | undefined {
    const growth = growthOf(type);
    const talisman = templateOf(growth, sonType);
    if (!talisman) return undefined;
    const grade = growth.grade(player.stateOf(growth), sonType);
    const conditions = bondConditions(type, sonType, player);
    // The conditions are alternatives, so a single one that is met is enough, and the list of
    // needs is then left empty.
    const isOpen = grade > 0 || conditions.some(({ have, need }) => have >= need);
    const ways = conditions.map(({ text, have, need }) =>
      Language.getString(text, Language.getString('public022', have, need)),
    );
    // At grade 0 the effect is taken from Math.max(0, 1) = 1, so the popup shows what activating
    // would give.
    return {
      icon: IconManager.getImmLifeIcon(UpgradeTemplate.getIconIdByTid(talisman.tid)),
      quality: QUALITY,
      name: talisman.name ?? '',
      note: Language.getString(grade ? 'bonds_held' : 'public010'),
      caption: Language.getString('ssuit2'),
      effect: givenAt(growth, sonType, Math.max(grade, 1)),
      needs: isOpen ? '' : ways.join(Language.getString('immpet29')),
    };
  }

  /**
   * The same growth and id with which the cell asks canRaise for its dot.
   */
  protected override raises({ type, sonType }: LifeTalisman): readonly [Growth, number] {
    return [growthOf(type), sonType];
  }
}
