import { templateOf } from '#core/growth/attributes';
import { registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { type SignLook, SignTab } from '../SignTab.ts';
import { eightTrigrams } from './growth.ts';

/** A page of the exchange: what belongs to one of the paintings. */
export class EightTrigramsExchangeBtn extends SignTab {
  protected override readonly events = [];

  protected override lookOf(page: number): SignLook {
    const icon = IconManager.getEightTrigramsExchangeIcon(`btn${page}`);
    return {
      name: templateOf(eightTrigrams.groups, page)?.name ?? '',
      plain: icon,
      chosen: icon,
      dot: false,
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    EightTrigramsExchangeBtn: EightTrigramsExchangeBtn;
  }
}

registerPart('EightTrigramsExchangeBtn', EightTrigramsExchangeBtn);
