/*
 * Lists the gods of another player from a copy of `godwillInfo`, whose age `CardView` checks under
 * a section of its own, `godwillstage`.
 */
import type { OtherPlayerVo } from '#core/player/OtherPlayerVo';
import { ArrayCollection, type List } from '#engine';
import { CardView } from './CardView.ts';

/** The gods of another player. */
export class GodWillView extends CardView {
  declare godList: List;
  protected override readonly section = 'godwillstage';

  protected override draw({ godwillInfo }: OtherPlayerVo): void {
    this.godList.dataProvider = new ArrayCollection([...godwillInfo]);
  }
}
