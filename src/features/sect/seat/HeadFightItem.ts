/*
 * Draws one place in the contest for the head seat: its rank, name and score, and a title for the
 * leading places. The title comes from the shared App.martialArt by the row's position, not from
 * the row's data.
 */
import { App } from '#core/App';
import { toChars } from '#core/globals';
import type { Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import { CORE_MEDAL, showPlace } from '#widgets/goals/showPlace';
import { DUTIES, type DutyRank } from '../state/protocol.ts';

/** A place in the fight for the head seat, with the title that the first ones win. */
export class HeadFightItem extends BaseItemRenderer<DutyRank['rank'][number]> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare nameLab: Label;
  declare scoreLab: Label;
  declare titleIcon: AppellIcon;

  protected override draw({ name, score }: DutyRank['rank'][number]): void {
    // The position counts from 0, so there are as many titled rows as there are duties.
    const hasTitle = this.itemIndex < DUTIES.length;
    showPlace(this, this.itemIndex + 1, CORE_MEDAL);
    this.nameLab.text = name;
    this.scoreLab.text = toChars(score);
    showPart(this.titleIcon, hasTitle);
    // Asked only within the range of DUTIES; the rows after it have the icon hidden.
    if (hasTitle) this.titleIcon.setData(App.martialArt.titleOf(this.itemIndex), 1);
  }
}
