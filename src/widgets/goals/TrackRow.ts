/*
 * Turns a row's index into a grade, picks the skin state by the grade reached, and leaves labels
 * and rewards to `showGrade`.
 */
import type { Label, List } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import { showGrade, type Track } from './Track.ts';

/** A grade of a track: the first row is the first grade. */
export class TrackRow extends BaseItemRenderer<Track | undefined> {
  declare gradeLab: Label;
  declare itemGroup1: List;
  declare itemGroup2: List;

  override dataChanged(): void {
    const { data: track, itemIndex, itemGroup1, itemGroup2 } = this;
    if (!this.initFinish || !track) return;
    // RewardTrack gives every row the same track, so the index alone tells them apart: index 0 is
    // grade 1.
    const grade = itemIndex + 1;
    const reached = track.reached();
    this.skinState = grade < reached ? 'passed' : grade === reached ? 'reached' : undefined;
    showGrade(track, grade, this, [itemGroup1, itemGroup2], true);
  }
}
