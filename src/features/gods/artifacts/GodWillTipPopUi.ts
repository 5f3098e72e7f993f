/*
 * Shows the phase of a god's master, its effect, and how many pieces of equipment are ready for
 * the next phase. The popup is opened with the god's number as skillType, which textsOf and raises
 * both use as the key.
 */
import { App } from '#core/App';
import type { Growth } from '#core/growth/Growth';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { godWillAttrAdd } from '../core/curves.ts';
import { PIECES } from '../core/gods.ts';
import { godMasters } from '../core/growth/gods.ts';

const QUALITY = 6;

/** Explains and raises the master of a god. He follows the level that all six pieces of equipment have. */
export class GodWillTipPopUi extends SkillPopup<{ skillType: number }> {
  protected override textsOf({ skillType: god }: { skillType: number }): SkillTexts {
    const { godwill } = App;
    const { [god]: phase = 0 } = godwill.masterDic;
    // Counts towards the next phase, not the present one. In phase 1, pieces of levels 2, 2, 2, 2,
    // 2 and 1 count as 5, one short of PIECES.
    const count = godwill.getEquipCount(god, phase + 1);
    const colour = count >= PIECES ? Color.B_S : Color.C_S;
    const title = Language.getString('godwill11');
    return {
      icon: 'icons/sign/laurel-crown.png',
      quality: QUALITY,
      name: phase ? `${title} ${Language.getString('465', phase)}` : title,
      caption: Language.getString('godwill13', phase, Color.B_S),
      effect: phase ? effectAt(phase) : '',
      next:
        phase < godMasters.top(god)
          ? {
              caption: Language.getString('godwill12', phase + 1, colour, count),
              effect: effectAt(phase + 1),
            }
          : undefined,
    };
  }

  protected override raises({ skillType }: { skillType: number }): readonly [Growth, number] {
    return [godMasters as Growth, skillType];
  }
}

/**
 * The share becomes a whole percentage, rounded down: 0.02 reads as 2.
 */
const effectAt = (phase: number): string =>
  Language.getString('godwill18', Math.floor(100 * godWillAttrAdd(phase)));
