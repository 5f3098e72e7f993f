/*
 * Draws a place of the main list on top of what CharmRankFansItem already shows, adding the mark
 * of the place and a button for roses. The base class does the drawing and asks for the list, the
 * text key and the colours declared here.
 */
import { Color } from '#core/tables/Color';
import { RankType } from '#core/tables/RankType';
import { type Button, Events, type Image, type Label } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { CORE_MEDAL, showPlace } from '#widgets/goals/showPlace';
import { CharmRankFansItem } from './CharmRankFansItem.ts';
import { giveRoses, mayGive } from './giveRoses.ts';
import { CharmList } from './records.ts';

/** A place behind the first one, with a button that gives roses to whoever holds it. */
export class CharmPlaceItem extends CharmRankFansItem {
  declare rankImg: Image;
  declare rankLab: Label;
  declare roseBtn: Button;
  protected override readonly ranking = CharmList.MAIN;
  protected override readonly counts = 'charm15';

  protected override colorsFor(): readonly [name: number, score: string] {
    return [Color.G, Color.D_S];
  }

  override initEvent(): void {
    super.initEvent();
    // The entry is read at the tap, not when the listener is added, so the roses go to whoever the
    // row shows by then.
    this.roseBtn.addEventListener(
      Events.TOUCH_TAP,
      () => this.data && giveRoses(this.data, RankType.ROSE_CHARM_ROUGE_RANK),
    );
  }

  override dataChanged(): void {
    super.dataChanged();
    // Without finished parts or an entry there is nothing to fill in.
    if (!this.initFinish || !this.data) return;
    const { rank } = this.data;
    showPlace(this, rank, CORE_MEDAL);
    showPart(this.roseBtn, mayGive(this.data));
  }
}
