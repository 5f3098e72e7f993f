/*
 * The tab button of a group of cards, which takes its name, its two pictures and its dot from the
 * group number. It looks again when goods or cards change, as either may alter the dot.
 */
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { type SignLook, SignTab } from '../SignTab.ts';

/** What the groups of cards are called. */
export const groupName = (group: number): string => Language.getString(`exclusive_group${group}`);

/** A group of exclusive cards. */
export class ExclusiveBtn extends SignTab {
  protected override readonly events = [GEvent.GOODS_UPDATE, GEvent.EXCLUSIVE_INFO_UPDATE];

  /**
   * Group 2, for instance, uses exclusive_nsel2 while it is not chosen and exclusive_sel2 once it
   * is.
   */
  protected override lookOf(type: number): SignLook {
    return {
      name: groupName(type),
      plain: IconManager.getExclusiveByType(`exclusive_nsel${type}`),
      chosen: IconManager.getExclusiveByType(`exclusive_sel${type}`),
      dot: RedPointUtils.checkExclusiveItemRed(type),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ExclusiveBtn: ExclusiveBtn;
  }
}

registerPart('ExclusiveBtn', ExclusiveBtn);
