import { Language } from '#core/text/Language';
import type { Label, ProgressBar } from '#engine';
import type { BossNodeRecord } from '#scene/battle/records';

export type Rat = Pick<BossNodeRecord, 'name' | 'attr'>;

/** How much has been knocked out of a rat: as a bar, and in percent with one digit. */
export function showKnocked({ attr }: Rat, bar: ProgressBar, label: Label): void {
  const share = attr.maxhp ? (attr.maxhp - attr.lefthp) / attr.maxhp : 0;
  bar.value = 100 * share;
  label.text = Language.getString('public096', Math.floor(1000 * share) / 10);
}
