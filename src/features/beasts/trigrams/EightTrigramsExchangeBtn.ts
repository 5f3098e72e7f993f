/*
 * Fills a tab of the exchange from its page number: name from the painting's template, picture by
 * number, and a red point while something can be traded there. It redraws when goods or stars
 * change.
 */
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { type SignLook, SignTab } from '../SignTab.ts';
import { eightTrigrams } from './growth.ts';
import { canTrade } from './rules.ts';

/** A page of the exchange: what belongs to one of the paintings. */
export class EightTrigramsExchangeBtn extends SignTab {
  protected override readonly events = [GEvent.GOODS_UPDATE, GEvent.ET_PART_STAR];

  protected override lookOf(page: number): SignLook {
    const icon = IconManager.getEightTrigramsExchangeIcon(`btn${page}`);
    // Both states share one picture, so the sign does not change when the tab is chosen.
    return {
      name: templateOf(eightTrigrams.groups, page)?.name ?? '',
      plain: icon,
      chosen: icon,
      dot: canTrade(page),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    EightTrigramsExchangeBtn: EightTrigramsExchangeBtn;
  }
}

registerPart('EightTrigramsExchangeBtn', EightTrigramsExchangeBtn);
