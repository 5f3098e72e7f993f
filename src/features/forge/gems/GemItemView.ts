/*
 * Turns a hole into the look of a growth cell: the gem's icon, quality and name, or the hole's own
 * icon when it is empty.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';

/** A hole of a slot, and the gem in it. */
export interface Hole {
  slot: number;
  hole: number;
  gem: GoodsInfo | undefined;
}

export class GemItemView extends GrowthRow<Hole> {
  protected override lookOf({ slot, hole, gem }: Hole): CellLook {
    // The dot has two reasons: checkOneGemRedPoint reports the hole, or the gem in it can be
    // upgraded.
    const dot =
      RedPointUtils.checkOneGemRedPoint(slot, hole) || (!!gem && RedPointUtils.hasCanUpgradeGem(gem));
    // An empty hole looks locked unless it has a dot.
    return gem
      ? { icon: IconManager.getGoodsIconURL(gem.icon), quality: gem.quality, text: gem.name, dot }
      : { icon: IconManager.getGemIcon(hole), locked: !dot, text: Language.getString('role7'), dot };
  }
}
