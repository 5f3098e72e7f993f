/*
 * Draws one row of an envelope's list of first shares: the place by its text key, then finder and
 * amount. A row without a finder gets a dash and no amount.
 */
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** One of the first shares of a bag, and who has had it. */
export interface FirstShare {
  place: 'redbag07' | 'redbag08' | 'redbag09' | 'redbag10';
  name?: string;
  count?: number;
}

export class FirstShareItem extends BaseItemRenderer<FirstShare> {
  declare placeLab: Label;
  declare nameLab: Label;
  declare countLab: Label;

  protected override draw({ place, name, count }: FirstShare): void {
    this.placeLab.text = Language.getString(place);
    this.nameLab.text = name ?? '—';
    // A count of 0 is left blank, just like a missing one.
    this.countLab.text = count ? Language.getString('bags_gold', count) : '';
  }
}
