/*
 * Shows each set of the handbook as a tab, with its name, its two pictures and a red dot, and
 * registers the part for skins.
 */
import { GEvent } from '#core/tables/GEvent';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { type SignLook, SignTab } from '../SignTab.ts';
import { setTemplate } from './rules.ts';

/** A set of the handbook. */
export class HandBookBtn extends SignTab {
  /**
   * Goods count as well as grades, since a new card in the bag can light the dot.
   */
  protected override readonly events = [GEvent.GOODS_UPDATE, GEvent.HANDBOOK_UPDATE];

  /**
   * A set without a template gets an empty name.
   */
  protected override lookOf(type: number): SignLook {
    return {
      name: setTemplate(type)?.name ?? '',
      plain: IconManager.getHandbookIcon(`handbook_nsel${type}`),
      chosen: IconManager.getHandbookIcon(`handbook_sel${type}`),
      dot: RedPointUtils.checkHandBookItemRed(type),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    HandBookBtn: HandBookBtn;
  }
}

registerPart('HandBookBtn', HandBookBtn);
