import type { Label, List } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import { showGrade, type Track } from './Track.ts';

/** A grade of a track: the first row is the first grade. */
export class TrackRow extends BaseItemRenderer<Track | undefined> {
  declare captionLab: Label;
  declare gradeLab: Label;
  declare itemGroup1: List;
  declare itemGroup2: List;

  override dataChanged(): void {
    const { data: track, itemIndex, itemGroup1, itemGroup2 } = this;
    if (this.initFinish && track) showGrade(track, itemIndex + 1, this, [itemGroup1, itemGroup2], true);
  }
}
