/*
 * Builds the box list once, with a row for each score that brings a box.
 */
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import '../parts.ts';
import { boxScores } from '../rules.ts';
import type { ScoreBox } from './HarryBoxItem.ts';

/** The boxes that the player's score brings. */
export class HarryBoxFrame extends PopUI {
  declare boxList: List;

  override initView(): void {
    // Counted after boxScores has dropped zeros, as claimBox counts its bits.
    const boxes = boxScores().map((score, index): ScoreBox => ({ index, score }));
    this.boxList.dataProvider = new ArrayCollection(boxes);
  }
}
