/*
 * Fills a list with a copy of the children in another player's answer, or with none if
 * `goTotalList` is missing; asking and redrawing come from `CardView`.
 */
import type { OtherPlayerVo } from '#core/player/OtherPlayerVo';
import { ArrayCollection, type List } from '#engine';
import { CardView } from './CardView.ts';

/** The children of another player. */
export class ChildOtherView extends CardView {
  declare childList: List;
  readonly isShort = true;
  protected override readonly section = 'child';

  protected override draw({ childInfo }: OtherPlayerVo): void {
    this.childList.dataProvider = new ArrayCollection([...((childInfo.goTotalList as unknown[]) ?? [])]);
  }
}
